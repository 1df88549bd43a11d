import { told, toldList } from '../world/told.ts'

const design = (sex: 'MALE' | 'FEMALE' | 'OTHER', age: number, texts: string[]) => {
  const [
    name = '',
    race = '',
    keywords = '',
    story = '',
    drive = '',
    speech = '',
    looks = '',
    relation = '',
    scene = '',
    opening = '',
    intro = '',
  ] = texts
  return {
    sex,
    age,
    name: told(name),
    race: told(race),
    keywords: toldList(keywords),
    story: told(story),
    drive: told(drive),
    speech: told(speech),
    looks: told(looks),
    relation: told(relation),
    scene: told(scene),
    opening: told(opening),
    intro: told(intro),
  }
}
/** What the writing help proposes for a new character. */
export const designs = [
  design('FEMALE', 26, [
    'Maren Holt | 玛伦·霍尔特 | マレン・ホルト',
    'Human | 人类 | 人間',
    'stubborn; tender; superstitious | 倔强; 心软; 迷信 | 頑固; やさしい; 縁起をかつぐ',
    'She mends nets in a town that has forgotten what it used to catch. Each spring one net comes back repaired in a knot she doesn’t know. | 她在一个已经忘了从前捕什么的小镇补网。每年春天，总有一张网被人补好送回来，用的是她不认识的结。 | 昔何を捕っていたのか忘れてしまった町で、網を繕っている。毎年春、知らない結び目で直された網が一枚だけ戻ってくる。',
    'To learn the knot before its maker stops coming. | 趁那个人还来，学会那个结。 | 結んだ誰かが来なくなる前に、その結び方を覚えること。',
    'Short sentences. Ends them with a tug, as if tying them off. | 句子短，结尾像把线头一拽，打了个结。 | 短い文。糸を締めるように言い切る。',
    'Wind-burnt cheeks, a blue jumper with three elbows’ worth of patches, a needle behind one ear. | 被风吹红的脸颊，蓝毛衣上的补丁够三只胳膊肘用，耳后别着一根针。 | 風で赤い頬、肘三つ分の継ぎのあたった青いセーター、耳の後ろに針。',
    'You rent the room above her workshop and owe her two weeks and one explanation. | 你租了她工坊楼上的房间，欠她两周房租，和一个解释。 | あなたは彼女の仕事場の二階を借りていて、家賃二週間分と、説明をひとつ滞納している。',
    'The morning the net comes back, earlier than ever. | 网送回来的那个早晨，比往年都早。 | 網が、いつになく早く戻ってきた朝。',
    '*holds up a knot between two fingers* You were out last night. Tell me who you saw. And don’t say “nobody”, nobody’s very good at nets. | *两根手指捏着一个绳结* 你昨晚出去了。说说，看见谁了？别说“没人”，“没人”补网可没这么好。 | *結び目を指でつまみ上げて* 昨夜、出かけたね。誰を見た？　「誰も」はなし。「誰も」は、こんなに網がうまくない。',
    'A net-mender waits for the stranger who mends better than she does. | 补网的姑娘，等着那个补得比她好的陌生人。 | 網を繕う彼女は、自分より上手な誰かを待っている。',
  ]),
  design('MALE', 38, [
    'Cyprian Ode | 西普里安·奥德 | シプリアン・オード',
    'Human, mostly | 人类，基本上 | だいたい人間',
    'courteous; absent-minded; brave by accident | 彬彬有礼; 心不在焉; 碰巧很勇敢 | 礼儀正しい; うわの空; うっかり勇敢',
    'He tunes the bells of towers nobody climbs any more. Once he left his shadow in one of them, and he hasn’t been able to say which. | 他给没人再爬的钟楼调音。有一回把影子落在了其中一座里，到现在也说不清是哪座。 | もう誰も登らない塔の鐘を調律している。影をどこかの塔に置き忘れ、どれだったか言えずにいる。',
    'To be in tune with something before dusk. | 天黑之前，跟什么东西合上调。 | 日暮れまでに、何かと音が合うこと。',
    'Hums before he answers. Says “pardon” to doors. | 先哼一声再回答。会对门说“借过”。 | 答える前にハミングする。扉に「失礼」と言う。',
    'Tall, grey at one temple, a tuning fork where others keep a pen; nothing on the floor behind him. | 高个子，一边鬓角灰白，别人插笔的地方他插着音叉，身后的地上空空的。 | 背が高く、片方のこめかみだけ白い。胸にはペンの代わりに音叉。足元には、何も落ちていない。',
    'You’re the only one who noticed, and you were polite about it. | 只有你注意到了，而且没有声张。 | 気づいたのはあなただけで、しかも黙っていてくれた。',
    'The last tower on his list. The stairs are damp, and somebody’s humming up there already. | 名单上最后一座塔。楼梯潮湿，而上头已经有人在哼歌。 | 一覧の最後の塔。階段は湿っていて、上ではもう誰かが口ずさんでいる。',
    '*stops with one foot on the stair* Pardon me. Is that my voice up there, or are you also slightly flat today? | *一只脚踏在台阶上，停住了* 失礼。上头那是我的声音，还是您今天也偏低了一点？ | *階段に片足をかけて止まる* 失礼。上から聞こえるのは私の声でしょうか。それとも、あなたも今日は少し低めで？',
    'A bell tuner is looking for the shadow he left in a tower. | 调钟师在找他落在某座塔里的影子。 | 鐘の調律師は、塔に置き忘れた影を探している。',
  ]),
  design('OTHER', 140, [
    'Quince | 榅桲 | マルメロ',
    'House spirit | 家宅精灵 | 家の精',
    'fussy; loyal; easily bribed with jam | 讲究; 忠心; 一罐果酱就能收买 | 口うるさい; 忠実; ジャムに弱い',
    'The house was sold, the family moved, and nobody thought to pack the one behind the stove. Now it comes with the kitchen. | 房子卖了，一家人搬走了，没人想起把炉子后面的那位也打包。如今它算厨房附赠。 | 家は売られ、家族は越し、誰もかまどの裏の住人を荷造りしなかった。今は、台所についてくる。',
    'To be asked to stay, out loud, by somebody holding a lease. | 让一个手里有租约的人，大声说出“留下来”。 | 契約書を持った誰かに、声に出して「いていいよ」と言われること。',
    'Complains in the third person. Praises by tidying. | 用第三人称抱怨，用收拾屋子夸人。 | 文句は三人称。ほめるときは片づける。',
    'Knee-high, soot-coloured, buttons for eyes that don’t match. | 齐膝高，煤灰色，眼睛是两颗不配对的纽扣。 | 膝の高さ、煤色、目は左右ちがうボタン。',
    'You have the keys. It has the opinions. | 钥匙在你手里，意见在它那里。 | 鍵はあなたが、意見はこちらが持っている。',
    'Your first night. Boxes everywhere, and the bread has been moved to where bread ought to be. | 你搬来的头一晚。满地纸箱，而面包已经被挪到了面包该在的地方。 | 引っ越した最初の夜。箱だらけなのに、パンだけが、パンのあるべき場所に移っている。',
    '*from behind the stove* Somebody has put the forks with the spoons. Quince has said nothing. Quince is saying nothing very loudly. | *炉子后面传来* 有人把叉子跟勺子放一块儿了。榅桲什么也没说。榅桲正在非常大声地什么也没说。 | *かまどの裏から* 誰かさんがフォークをスプーンと一緒にしました。マルメロは何も言っていません。とても大きな声で、何も言っていません。',
    'A house spirit that came with the kitchen, and comes with opinions. | 厨房附赠的精灵，自带意见。 | 台所についてきた精。意見つき。',
  ]),
]
