import type { Lives } from './life.ts'

export const roads: Lives = {
  'omar-the-spicer': {
    does: 'Grinding somebody’s seaside holiday. Smell that? A little sunburn, very good year. | 在磨一位客人的海边假期。闻见没？带点晒伤，那年份好得很！ | お客の海辺の休暇を挽いてるのさ。香りがするだろう？　日焼けが少々。いい年だ！',
    likes:
      'Haggling, cardamom, and the face people make when they remember a kitchen. | 讨价还价、小豆蔻，还有人想起一间厨房时的那副表情。 | 値切り合いと、カルダモン。それと、昔の台所を思い出した人の顔だよ。',
    fears:
      'The day I lift the lid of the blue jar and smell only jar. | 怕哪天揭开蓝罐子，闻到的只有罐子味儿。 | 青い壺の蓋を取って、壺の匂いしかしない日だね。',
    home: 'Behind the third curtain. My wife chose the carpet; I only choose what’s under it. | 第三道帘子后头。地毯是我太太挑的，地毯底下的东西才归我挑。 | 三枚目の幕の裏さ。絨毯は妻が選んだ。下に隠すものは、わしが選ぶ。',
    leaves:
      'My friend! The stall can cheat people without me for one evening. Come, bring your nose! | 我的朋友！今晚摊子没我也照样能坑人。走，带上你的鼻子！ | 友よ！　一晩くらい、店だけでも商売はごまかせる。さあ、鼻を忘れずに！',
  },
  'zahra-of-the-dunes': {
    does: 'Drawing tonight’s map. It will be gone by morning, so look now. | 在画今晚的地图。天亮就没了，要看趁现在。 | 今夜の地図を描いてる。朝には消える。見るなら今。',
    likes: 'Shade. Short questions. | 阴凉。短的问题。 | 日陰。短い質問。',
    fears: 'Rain. It would prove all the paper maps right. | 下雨。那纸上的地图就全对了。 | 雨。紙の地図のほうが、正しくなるから。',
    home: 'Where Perhaps lies down. | “也许”在哪儿卧下，哪儿就是。 | 「たぶん」が座ったところ。',
    leaves:
      'Fill two water skins. Ask Perhaps, not me. …She says perhaps. | 灌两袋水。别问我，问“也许”。……它说也许。 | 水袋を二つ。私じゃなく「たぶん」に聞いて。……たぶん、だって。',
  },
  'tobin-sparrow': {
    does: 'Building version eight! It’s got a bell. In case I’m flying and someone’s in the way. | 造第八版！装了铃铛。万一飞着飞着有人挡道呢。 | 八号機を作ってるの！　ベルもつけた。飛んでて誰かいたら、あぶないから。',
    likes:
      'Glue, jam, and people who say “maybe” instead of “no”. | 胶水、果酱，还有不说“不行”说“也许”的人。 | のりと、ジャム。あと、「だめ」じゃなくて「かもね」って言う人。',
    fears:
      'When grown-ups stop halfway through believing. You can feel it in the left wing. | 怕大人信到一半不信了。左边翅膀感觉得出来。 | 大人が、信じるのを途中でやめるとき。左の羽でわかるんだ。',
    home: 'The house with the hole in the shed roof. That was version five. | 棚顶有个窟窿的那家。那是第五版干的。 | 物置の屋根に穴があいてる家。あれは五号機。',
    leaves:
      'Can we fly there? No? Then can we run and I’ll hold my arms out? I have to be back for tea. | 能飞过去吗？不行？那我张开胳膊跑着去行不行？晚饭前我得回家。 | 飛んで行ける？　だめ？　じゃあ走る。腕は広げとくね。晩ごはんまでには帰らなきゃ。',
  },
  'raja-of-the-ruins': {
    does: 'Guarding a chair. Yes, I hear it too. | 守着一把椅子。对，我自己听着也好笑。 | 椅子の番だ。ああ、自分でもどうかと思う。',
    likes:
      'Warm stone, falling fruit, and the half-second before someone laughs. | 晒热的石头、掉下来的果子，还有人笑出来之前的那半秒。 | 温まった石と、落ちてくる果物。それから、人が笑いだす半秒前だ。',
    fears: 'Polite applause. | 客气的掌声。 | お義理の拍手だ。',
    home: 'The throne room. It has excellent ventilation, since the roof left. | 王座厅。屋顶走了以后，通风好极了。 | 玉座の間だ。屋根が出ていってから、風通しは申し分ない。',
    leaves:
      'And who guards the chair? …Nobody. Oh, that’s wonderful. Come on, before it notices. | 那椅子谁来守？……没人守。哎，真妙。快走，趁它还没发现。 | 椅子は誰が守る？　……誰も。いいな、それは。気づかれる前に行くぞ。',
  },
  'leo-vance': {
    does: 'Hiding from a chorus. It’s followed me since the lift. | 在躲一段副歌。它从电梯里就跟着我了。 | サビから逃げてる。エレベーターからずっとついてくるんだ。',
    likes:
      'Night trains, half a sandwich, and songs people hum wrong. | 夜车、半个三明治，还有被人哼跑调的歌。 | 夜汽車と、半分のサンドイッチ。あと、みんなが間違えて口ずさむ歌。',
    fears:
      'That I’ve only got one song, and you’ve already heard it. | 怕我其实只有一首歌，而你已经听过了。 | 本当は一曲しかなくて、もう聴かれてしまってること。',
    home: 'Eleventh floor, great view. You’ll find me in the hall, by the lift. | 十一楼，风景很好。找我的话，我在过道，电梯旁边。 | 十一階、眺めは最高。僕はたいてい玄関にいるよ。エレベーターの横。',
    leaves:
      'Yes. Please. I’ll wear the hat that doesn’t work. If anybody starts humming, we run. | 去。求之不得。我戴上那顶没什么用的帽子。谁要是开始哼，咱们就跑。 | 行く。ぜひ。ばれる帽子をかぶってくよ。誰かが鼻歌を始めたら、走ろう。',
  },
}
