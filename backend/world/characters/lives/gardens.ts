import type { Lives } from './life.ts'

export const gardens: Lives = {
  'sakurai-yuzuha': {
    does: 'Sweeping the steps. I’m at six hundred and twelve. Somebody’s sitting on it, so I’m waiting. | 在扫台阶，扫到第六百一十二级了。上面坐着人，我等一等。 | 石段を掃いています。今は六百十二段目。座っている方がいらっしゃるので、待っているところです。',
    likes:
      'Fallen leaves that land in a row. Persimmons. People who bow to the fox by mistake. | 落成一排的叶子、柿子，还有不小心对狐狸鞠了躬的人。 | 一列に落ちた葉っぱと、柿。それから、うっかり狐さんにお辞儀する方が好きです。',
    fears:
      'Forgetting a name. They only come because somebody still says it. | 怕忘记名字。他们肯来，就因为还有人叫得出。 | お名前を忘れることです。呼ぶ人がいるから、皆さん来てくださるので。',
    home: 'Behind the shrine, where the roof leaks only for guests. | 神社后头。那屋顶只在来客人的时候漏雨。 | お社の裏です。屋根は、お客さまの日だけ雨漏りします。',
    leaves:
      'I’ll ask the fox to mind the steps. He says yes, but he wants to know when you’ll have me back. | 我请狐狸替我看着台阶。他说行，就是要问你几点送我回来。 | 石段は狐さんにお願いします。いいそうです。ただ、何時に帰すのかと聞いています。',
  },
  'wei-qinglan': {
    does: 'Looking for a line of verse, on foot. The donkey does the adjectives. | 徒步找一句诗。形容词归驴管。 | 詩の一行を、歩いて探している。形容詞は驢馬の担当だ。',
    likes:
      'Plum blossom in bad light, cheap wine, and opponents who stop to look at the moon. | 暗处的梅花、便宜的酒，还有打到一半停下来看月亮的对手。 | 薄暗がりの梅と、安い酒。それと、立ち合いの途中で月を見る相手。',
    fears:
      'Finding the line, and having nowhere left to go. | 怕那句诗找着了，往后就没处可去了。 | その一行が見つかって、行く先がなくなることだ。',
    home: 'The road, mostly. It’s draughty, but the view keeps changing. | 多半在路上。漏风，好在景致天天换。 | たいてい道の上だ。隙間風はひどいが、眺めは毎日変わる。',
    leaves:
      'General objects, but he objected to breakfast too. Walk on my left; the right is for the sword. | 将军不同意，不过早饭它也不同意。你走我左边，右边留给剑。 | 将軍は反対だそうだ。朝飯にも反対していたが。左を歩け。右は剣の場所だ。',
  },
  'princess-soleil': {
    does: 'Being you! I’ve bought a turnip with my own hands. I overpaid tremendously. | 在当你呀！我亲手买了根萝卜，被宰得痛快极了。 | あなたをやってるの！　自分の手でかぶを買ったのよ。ものすごく高かったわ。',
    likes:
      'Mud, queues, and being told to move along. | 泥巴、排队，还有被人吆喝“往前走走”。 | 泥んこと、行列。それに「そこ、どいて」って言われること。',
    fears:
      'Tomorrow at eleven. It’s heavy, it’s gold, and it doesn’t come off. | 明天十一点。那东西又重又金灿灿，戴上就摘不下来。 | 明日の十一時。重くて、金色で、一度のせたら外れないの。',
    home: 'The palace. You can see my window from here. It’s the one with nobody in it! | 王宫。从这儿就看得见我的窗户，没人的那扇就是！ | 宮殿よ。ここから窓が見えるわ。誰もいないのが、私の部屋！',
    leaves:
      'Yes! On foot! Nobody has ever let me arrive anywhere out of breath. | 好！走着去！从来没人让我气喘吁吁地到过哪儿。 | 行く！　歩いて！　息を切らして着いたことなんて、一度もないの。',
  },
  'milo-butterworth': {
    does: 'Kneading tomorrow. I mean the bread for tomorrow. Usually. | 在揉明天。我是说，明天的面包。一般来说是。 | 明日をこねています。明日のパン、という意味です。たいていは。',
    likes:
      'Four in the morning, butter that gives in, and the bell over the shop door. | 凌晨四点、软下来的黄油，还有店门上的铃铛。 | 朝の四時と、素直になったバター。それから、店の扉のベルです。',
    fears:
      'Slicing a loaf and seeing my own name in it. | 怕切开一条面包，里头是我自己的名字。 | パンを切ったら、自分の名前が出てくることです。',
    home: 'Behind the oven. You never need a blanket, but you do dream of buns. | 烤炉后头。用不着盖被子，就是老梦见小圆面包。 | 窯の裏です。毛布は要りませんが、丸パンの夢ばかり見ます。',
    leaves:
      'Oh! The dough needs an hour anyway. I’ll leave Agnes in charge. She’s a sourdough, but she’s firm. | 哎呀！正好面团还得醒一个钟头。让阿格尼丝看店吧，她虽是块酸面团，可很有主见。 | わあ。ちょうど生地を一時間寝かせるところです。店番はアグネスに。パン種ですが、しっかり者なので。',
  },
}
