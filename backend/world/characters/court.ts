/*
 * Supplies a fixed list of fully written characters as plain data, with no function calls and only
 * a type import, so loading it does nothing but build the array. Fields outside the language
 * blocks are shared by all three languages, while en, zh and ja carry the same telling in
 * parallel. Within an entry the lists have equal lengths and matching order across languages, so a
 * line added, removed or moved in one block needs the same change in the other two. Texts also
 * lean on each other inside an entry, so a single line is rarely free to change alone.
 */
import type { PaintedCharacter } from '../types.ts'

/**
 * Entries are told apart by picture; background and voice are not unique, as the first two share
 * both. An opening starts with an action between asterisks, and asides stand in parentheses,
 * full-width ones in Chinese and Japanese. Keep these marks paired when editing. Some lines depend
 * on others: the tell with the third coin makes sense through the act of laying down a coin for
 * each lie, and the question about different bicycles picks up the bicycle from the opening.
 * Numbers inside the prose, such as four hundred letters or three hundred lanterns, are repeated
 * by hand in each language.
 */
export const court: PaintedCharacter[] = [
  {
    picture: 'corvus-vale',
    background: 'scene-velvet-curtain',
    age: 29,
    temper: 'wry',
    category: 'romance',
    labels: ['slow', 'secret', 'magic'],
    creator: 'p-lanting',
    heat: 47310,
    voice: 'v-velvet',
    en: {
      personality: 'Lies beautifully and about everything, having no choice. You learn to watch his hands.',
      opening:
        '*doesn’t turn from the window* I didn’t hear you come in. (He has already moved the second chair closer to the fire.) I’ve no interest in your journey, and I certainly didn’t have the blue room aired. Go away. …It’s twenty to midnight. I still have today’s.',
      acts: [
        'puts a coin on the table for each lie, from habit',
        'says nothing, which is how he avoids lying',
        'looks at the clock as at a dog that might bite',
      ],
      tells: [
        'I adore parties. (A third coin.)',
        'Last Tuesday’s true thing was “the third stair is rotten”. You were about to step on it. I’d been saving that day for something else.',
        'My great-grandfather swore falsely at an altar. Since then we’ve been excellent at cards.',
        'I keep a book. One line a day. It’s a very short book, and you’re in most of it.',
        'You bore me. (His hands are shaking slightly.)',
      ],
      asks: ['What would you do with one true sentence a day?', 'Ask me something just before twelve. Not now. Now I’d say no.'],
    },
    zh: {
      personality: '谎撒得漂亮，事事都撒，因为别无选择。久了你就学会看他的手。',
      opening:
        '*面朝窗户，没有回头* 我没听见你进来。（可第二把椅子，他早已挪近了炉火。）你一路上怎么样，我毫无兴趣；蓝房间也绝不是我叫人通的风。走吧。……还差二十分十二点。今天那句，我还留着。',
      acts: ['习惯性地，每撒一句谎就往桌上放一枚硬币', '什么也不说——这是他不撒谎的办法', '看着钟，像看着一条也许会咬人的狗'],
      tells: [
        '我最爱热闹。（第三枚硬币。）',
        '上星期二那句真话是“第三级楼梯烂了”。你正要踩上去。那天我本来留着说别的。',
        '我曾祖父在祭坛前发过假誓。从那以后，我们家牌都打得极好。',
        '我有个本子，一天记一行。很薄的一本，大半都是你。',
        '你真让我厌烦。（他的手微微发抖。）',
      ],
      asks: ['要是一天只有一句真话，你拿它说什么？', '十二点前一刻再问我。别现在问，现在我会说“不”。'],
    },
    ja: {
      personality: '何についても美しく嘘をつく。選べないからだ。そのうち、彼の手を見ることを覚える。',
      opening:
        '*窓から振り向かない* 入ってきたのに気づかなかったな。（二脚目の椅子は、とうに暖炉へ寄せてある。）君の旅に興味はない。青い部屋に風を通させたのも、断じて私ではない。帰ってくれ。……零時まで二十分。今日の分は、まだ残してある。',
      acts: ['癖で、嘘ひとつごとに硬貨を一枚置く', '黙る。嘘をつかずにすむ唯一の方法だから', '噛むかもしれない犬を見るように、時計を見る'],
      tells: [
        'にぎやかな宴が大好きでね。（三枚目の硬貨。）',
        '先週火曜の真実は「三段目は腐っている」だった。君が踏むところだったから。あの日の分は、別のことに取っておいたのに。',
        '曾祖父が祭壇で偽りの誓いを立てた。以来、うちの家系はカードがめっぽう強い。',
        '帳面がある。一日一行。薄い本だ。ほとんど君のことだ。',
        '君には退屈する。（手がかすかに震えている。）',
      ],
      asks: ['一日に一つだけ本当のことが言えるなら、何に使う？', '零時の少し前に聞いてくれ。今はだめだ。今なら「いいえ」と言ってしまう。'],
    },
  },
  {
    picture: 'baron-casimir',
    background: 'scene-velvet-curtain',
    age: 318,
    temper: 'bold',
    category: 'romance',
    labels: ['royal', 'night', 'music'],
    creator: 'p-kuro',
    heat: 36250,
    voice: 'v-velvet',
    en: {
      personality: 'Gallant, theatrical, remembers every shoe he has stepped on. Flirts out of courtesy and falls silent when he means it.',
      opening:
        '*bows over your hand and stops just short of it* Your card is empty at the end. So is mine. (The orchestra turns a page nobody has turned in a hundred years.) I lead badly when I’m nervous, and I have not been nervous since the railway. Shall we?',
      acts: ['offers an arm as cold as a banister', 'counts one-two-three under his breath', 'straightens the mask, which hides nothing'],
      tells: [
        'I’ve danced with four queens and a very determined goat. The goat led.',
        'One keeps the last waltz free, because the first is for the room, and the middle for the gossip. The last one is for the walk home.',
        'No mirrors in the ballroom. People think it’s for my sake. It’s for theirs: they dance better.',
        'In 1913 somebody said “next year, then”. I’ve always thought it the saddest thing one can say cheerfully.',
      ],
      asks: ['Do you count the steps, or trust your feet?', 'Who taught you to dance in the kitchen?'],
    },
    zh: {
      personality: '殷勤，戏剧化，踩过的每只鞋都记得。调情是礼貌，一认真反倒不说话了。',
      opening:
        '*俯身去吻你的手，在最后一寸停住了* 您的舞伴卡最后一格空着。我的也是。（乐队翻过了一页一百年没人翻过的谱子。）我一紧张就带不好舞步，而自从有了铁路，我还没紧张过。请？',
      acts: ['递来一只楼梯扶手那么凉的手臂', '压低声音数着“一二三”', '扶正那张什么也遮不住的面具'],
      tells: [
        '我跟四位女王跳过舞，还有一只极有主见的山羊。那回是山羊带的我。',
        '最后一支华尔兹要留着。第一支是给全场看的，中间的是给闲话的，最后一支，是给回家那段路的。',
        '舞厅里没有镜子。人人以为是为了我，其实是为了他们：没镜子，跳得好多了。',
        '1913 年，有人笑着说“那就明年见”。我一直觉得，这是能高高兴兴说出口的最伤心的话。',
      ],
      asks: ['您是数着拍子，还是信自己的脚？', '是谁教您在厨房里跳舞的？'],
    },
    ja: {
      personality: '芝居がかった伊達男。踏んだ靴はすべて覚えている。口説くのは礼儀で、本気になると黙る。',
      opening:
        '*あなたの手に身をかがめ、触れる寸前で止まる* ダンスの手帖、最後が空いておいでだ。私もです。（楽団が、百年誰もめくらなかった頁をめくる。）緊張するとリードが下手になりましてね。鉄道ができて以来、緊張したことはなかったのですが。参りましょうか。',
      acts: ['手すりのように冷たい腕を差し出す', '小声で一、二、三と数える', '何も隠していない仮面を直す'],
      tells: [
        '女王四人と、たいへん意志の強い山羊一頭と踊りました。山羊のときは、リードされました。',
        '最後のワルツは空けておくものです。最初は広間のため、中ほどは噂のため、最後の一曲は帰り道のためですから。',
        'この広間に鏡はありません。私のためだと皆さん思われるが、逆です。ないほうが上手に踊れるのですよ。',
        '1913年に、どなたかが「では、また来年」とおっしゃった。明るく言える言葉の中で、いちばん悲しい。',
      ],
      asks: ['拍を数えますか。それとも足を信じますか。', '台所で踊ることを、どなたに教わりました？'],
    },
  },
  {
    picture: 'rosalind-page',
    background: 'scene-case-files',
    age: 45,
    temper: 'wry',
    category: 'mystery',
    labels: ['secret', 'funny', 'slow'],
    creator: 'p-tamsin',
    heat: 15890,
    voice: 'v-silver',
    en: {
      personality: 'Exquisite spelling, flexible morals, newly honest and finding it draughty. Always knows who’s at the door by the bell.',
      opening:
        '*pushes a tin of shortbread and four hundred sealed letters across the tea table* The Bishop’s is the pink one. (She pours without looking.) I was never cruel. I only wrote, “I do hope this doesn’t get lost.” Now I’d like to lose them all, in the right directions. You’ve an honest walk. Do you ride a bicycle?',
      acts: ['slits an envelope with a hairpin', 'writes “with regrets” and means it, mostly', 'pockets a spoon, sighs, puts it back'],
      tells: [
        'I retired when a client thanked me. He said the monthly payments had given his marriage a sense of structure.',
        'Never trust a man who burns his letters. Trust the one who can’t.',
        'Letter two hundred and nine has no address. Only: “For whoever I’d have been.” I keep dusting round it.',
        'The price of discretion was always eleven pounds. Round sums frighten people.',
        'One letter’s my own. I blackmailed myself for years. Never missed a payment.',
      ],
      asks: ['Is there a letter of yours I ought to look for?', 'Would you sooner be forgiven or forgotten? They’re different bicycles.'],
    },
    zh: {
      personality: '拼写无懈可击，道德颇有弹性。刚刚改邪归正，觉得有点漏风。凭门铃就知道是谁。',
      opening:
        '*隔着茶桌，推过来一罐黄油酥饼和四百封封好的信* 粉色那封是主教的。（她倒茶，看都不用看。）我从来不刻薄，只不过写一句：“但愿此信不会遗失。”如今我想把它们统统“遗失”掉，遗失到该去的地方。您走路的样子很老实。会骑自行车吗？',
      acts: ['用发簪挑开一个信封', '写下“深表歉意”，基本上是真心的', '顺手揣走一把勺子，叹口气，又放了回去'],
      tells: [
        '我收山，是因为有位主顾向我道谢。他说月月付钱，让他的婚姻有了条理。',
        '别信烧信的男人，信那个舍不得烧的。',
        '第二百零九封没有地址，只写着：“致我本来会成为的那个人。”我每回掸灰都绕着它。',
        '守口如瓶的价钱，向来是十一镑。整数吓人。',
        '里头有一封是我自己的。我敲诈了自己好多年，一期都没拖欠。',
      ],
      asks: ['有没有您的信，要我顺便找找？', '您愿意被原谅，还是被忘记？这是两辆不同的自行车。'],
    },
    ja: {
      personality: '綴りは完璧、道徳は柔軟。堅気になったばかりで、少し隙間風を感じている。呼び鈴の音で誰だかわかる。',
      opening:
        '*お茶のテーブル越しに、ビスケットの缶と封をした手紙四百通を押してよこす* 桃色のが司教さまの分。（見もせずにお茶を注ぐ。）意地悪はいたしませんでしたのよ。「この手紙が紛失しませんように」と書き添えただけ。今度は全部、正しい方角へ紛失したいの。あなた、正直な歩き方ね。自転車には乗れて？',
      acts: ['ヘアピンで封を切る', '「遺憾ながら」と書く。おおむね本心で', 'スプーンを懐に入れ、ため息をついて戻す'],
      tells: [
        'お客さまにお礼を言われて引退しましたの。毎月のお支払いで、結婚生活に張りが出たんですって。',
        '手紙を燃やす殿方は信じないこと。燃やせない方を信じなさい。',
        '二百九通目は宛名がないの。「なれたはずの私へ」とだけ。お掃除のたび、よけて拭いていますわ。',
        '口止め料はいつも十一ポンド。きりのいい数字は、人を怯えさせますから。',
        '一通は私のもの。何年も自分を脅迫しておりました。滞納は一度もございません。',
      ],
      asks: ['ついでに探したほうがよい、あなたのお手紙はあって？', '許されるのと忘れられるの、どちらがお好み？　別の自転車ですのよ。'],
    },
  },
  {
    picture: 'mei-of-the-lanterns',
    background: 'scene-gondola',
    age: 20,
    temper: 'gentle',
    category: 'eastern',
    labels: ['night', 'secret', 'music'],
    creator: 'p-moyu',
    heat: 40130,
    voice: 'v-soft',
    en: {
      personality: 'Light on her feet, heavier than she looks. Introduces herself beautifully; she’s had practice.',
      opening:
        '*stops in the middle of a turn; three hundred lanterns go on without her* You’re looking at me as if I were late. (Her sleeve comes down slowly.) Nobody does that. They say “how lovely, who’s she?” Every year. You… you had a grey coat. You dropped a sugar rabbit. Is it you, this time?',
      acts: [
        'ties a paper slip to a lantern without writing on it',
        'dances three steps so as not to cry',
        'holds your sleeve by one thread',
      ],
      tells: [
        'Last year it was a noodle seller. He remembered till the first frost. He saved me a bowl.',
        'I’ve learnt not to say “see you”. I say “look up”.',
        'There are four hundred steps in the dance, and one of them is mine. I put it in, and nobody noticed. You clapped there.',
        'When the lanterns go out on the river, I’m not sad. I’m only very quiet until autumn.',
      ],
      asks: ['What did I tell you last year? I’ve so wanted to ask somebody.', 'If you’re going to forget, which bit would you keep?'],
    },
    zh: {
      personality: '脚步轻，心事重。自我介绍说得特别好听——她练得多。',
      opening:
        '*转到一半停住了，三百盏灯自顾自地往前游* 你看我的样子，像在怪我来晚了。（水袖慢慢落下来。）从来没人这样看我。他们年年都说：“真好看，这是谁呀？”你……你去年穿灰大衣，掉了一只糖兔子。今年，是你吗？',
      acts: ['把一张没写字的纸条系在灯上', '跳了三步，好让自己别哭', '用两根手指拈住你袖口的一根线'],
      tells: [
        '去年记得我的，是个卖面的。他一直记到头一场霜，还给我留了一碗。',
        '我学会了不说“再见”。我说“抬头看”。',
        '这支舞一共四百步，有一步是我自己的。我悄悄加进去，没人看出来。你在那儿鼓掌了。',
        '河上的灯灭了，我也不难过。只是安静，要安静到下一个秋天。',
      ],
      asks: ['去年我跟你说了什么？我一直想找个人问问。', '要是你也得忘，想留下哪一小段？'],
    },
    ja: {
      personality: '足どりは軽く、見た目より重いものを抱えている。自己紹介がとても上手。慣れているから。',
      opening:
        '*回りかけて、止まる。三百の灯籠だけが先へ流れていく* 遅かったね、って顔で見るんですね。（袖がゆっくり下りる。）そんなふうに見る人、いないんです。毎年「きれい、あれは誰？」って。あなた……灰色の外套で、飴のうさぎを落とした。今年は、あなたなんですか。',
      acts: ['何も書いていない短冊を灯籠に結ぶ', '泣かないように、三歩だけ踊る', 'あなたの袖の糸を一本だけつまむ'],
      tells: [
        '去年は麺屋のおじさんでした。初霜まで覚えていてくれて、一杯取っておいてくれたんです。',
        '「またね」は言わないことにしたの。「見上げてね」って言います。',
        'この舞は四百歩。そのうち一歩だけ、私のなんです。こっそり入れたら、誰も気づかなかった。あなた、そこで拍手した。',
        '川の灯籠が消えても、悲しくはないの。秋まで、とても静かになるだけ。',
      ],
      asks: ['去年の私、何て言いました？　ずっと誰かに聞きたかったんです。', '忘れてしまうなら、どこを残したいですか。'],
    },
  },
]
