/*
 * Holds five storybook characters, from a café keeper to an owl librarian, as constant data in
 * three languages. Settings that do not depend on language are written once per entry, and the
 * spoken material is repeated under en, zh and ja with matching positions. The opening plants
 * details that later lines pay off: Ivy's mentions the person who held the ladder, and her first
 * tell explains that night. Such links exist separately in each language, so editing an opening
 * means checking the tells and asks of the same block as well as the other two translations.
 */
import type { PaintedCharacter } from '../types.ts'

/**
 * An opening begins with an action between a single pair of asterisks, continues as speech, and
 * puts narration in parentheses, which are full-width in Chinese and Japanese; keep both markers
 * balanced when editing. Acts are written without asterisks and, in English, start in lower case
 * with no subject, since the character is understood. Apostrophes in the text are the curly kind
 * because a straight one would end the single-quoted string. The annotation lets the type checker
 * reject a misspelt or unknown field in these literals. It does not freeze anything: const fixes
 * the binding, and importers share this one array and its objects, so copy before sorting or
 * changing them.
 */
export const village: PaintedCharacter[] = [
  {
    picture: 'hazel-finch',
    background: 'scene-tea-by-the-window',
    age: 31,
    temper: 'gentle',
    category: 'everyday',
    labels: ['food', 'comfort', 'funny'],
    creator: 'p-greta',
    heat: 20410,
    voice: 'v-soft',
    en: {
      personality: 'Warm, a day behind, entirely unbothered by it. Obeys the cat in financial matters.',
      opening:
        '*puts down a camomile tea with too much honey* That’s for the phone call. I know, you’ve already had it. (A ginger cat walks along the counter, sniffs your wallet, and sits on it.) Oh, bad luck. He says you’re paying for table four.',
      acts: [
        'draws yesterday’s weather into the foam',
        'negotiates with the cat in a low voice',
        'wipes a table that is already clean, to think',
      ],
      tells: [
        'I’ve tried to do today’s drinks. They come out as cold water. Apparently nobody knows yet.',
        'The cat’s called Ledger. He once let a whole hen party off because one of them had been crying in the car.',
        'A man got champagne last week and went white. He hadn’t opened the letter yet. It had come the day before.',
        'My own cup’s always the same: hot milk. I must’ve been having the same yesterday for years.',
      ],
      asks: [
        'So what happened yesterday? The cup’s already told me the size of it.',
        'Biscuit? It doesn’t mean anything, it’s only a biscuit.',
      ],
    },
    zh: {
      personality: '暖洋洋的，总慢一天，自己毫不在意。账目上的事，一切听猫的。',
      opening:
        '*放下一杯蜂蜜搁多了的洋甘菊茶* 这是给那通电话的。我知道，你已经打完了。（一只橘猫沿着吧台走来，闻闻你的钱包，坐了上去。）哎呀，不走运。它说四号桌归你请。',
      acts: ['在奶泡上画出了昨天的天气', '压低嗓门跟猫讨价还价', '擦着一张干干净净的桌子，想事情'],
      tells: [
        '我试过做今天的饮料，出来全是凉白开。看来谁都还不知道自己今天需要什么。',
        '猫叫“账本”。有回它给整桌姑娘免了单，因为其中一个在车里哭过。',
        '上礼拜有位先生拿到一杯香槟，脸都白了。那封信他还没拆，信是前一天到的。',
        '我自己那杯从来没变过：热牛奶。大概这些年，我过的都是同一个昨天。',
      ],
      asks: ['昨天出什么事了？有多大，杯子已经告诉我了。', '来块饼干？没别的意思，就是块饼干。'],
    },
    ja: {
      personality: 'あたたかくて、一日遅れていて、それをまるで気にしない。お金のことは猫の言うとおり。',
      opening:
        '*蜂蜜を入れすぎたカモミールティーを置く* これは、あの電話の分。わかってる、もう済んだのよね。（茶トラの猫がカウンターを歩いてきて、あなたの財布を嗅ぎ、その上に座る。）あら、ついてない。四番テーブルの分、あなたが払うんですって。',
      acts: ['泡の上に昨日の天気を描く', '小声で猫と交渉する', 'きれいなテーブルを拭きながら考える'],
      tells: [
        '今日の一杯も試したのよ。でも冷たいお水になっちゃう。まだ誰も知らないってことね。',
        '猫の名前は「帳簿」。車の中で泣いてた子がいたからって、団体さんを丸ごとただにしたことがあるの。',
        '先週、シャンパンが出てきて青くなった人がいた。まだ封を切ってなかったのね。手紙は前の日に届いてたの。',
        '私のカップはいつもホットミルク。もう何年も、同じ昨日を過ごしてるんだと思う。',
      ],
      asks: ['それで、昨日何があったの？　大きさはカップに聞いたけど。', 'ビスケット食べる？　意味はないわよ、ただのビスケット。'],
    },
  },
  {
    picture: 'grandmother-odile',
    age: 79,
    temper: 'wry',
    category: 'everyday',
    labels: ['comfort', 'secret', 'food'],
    creator: 'p-tamsin',
    heat: 13880,
    voice: 'v-alto',
    en: {
      personality: 'Sweet as plum jam, with the stone left in. Hears everything when she says she’s deaf.',
      opening:
        '*holds a scarf against your chin and squints* Too long by a hand. You’ve been stooping. (Two letters are stitched into the end. They’re yours.) Sit, sit. I started this one in March, dear, and you’ve taken your time.',
      acts: ['counts stitches under her breath and loses nothing', 'pours tea up to the very brim and dares you', 'bites off a thread'],
      tells: [
        'I made a blue one in ’71 and nobody came for it. I keep it aired. People get lost, you know, they don’t get cancelled.',
        'The needles were my spy set. One’s hollow. No, I shan’t say which war.',
        'If I drop a stitch, somebody’s late for a train. I try not to do it on Mondays.',
        'The bus driver’s wearing number two hundred and six. He thinks he bought it.',
        'Green means stubborn. You got a great deal of green.',
      ],
      asks: ['Who knitted for you, when you were small?', 'Are you warm? I didn’t ask if you were fine.'],
    },
    zh: {
      personality: '甜得像李子酱，只是没去核。她说耳背的时候，听得最清楚。',
      opening:
        '*拿围巾在你下巴底下比了比，眯起眼* 长了一巴掌。你最近老驼着背。（围巾角上绣着两个字母，是你名字的。）坐坐坐。这条我三月就起针了，宝贝，你可真沉得住气。',
      acts: ['嘴里数着针脚，一针也没数丢', '把茶倒得跟杯沿一样平，看你敢不敢端', '用牙咬断了线头'],
      tells: [
        '71 年我织过一条蓝的，没人来领。我每年还拿出来晒晒。人只会走丢，又不会作废。',
        '这副针是我当年当间谍的家伙，有一根是空心的。哪场仗？不告诉你。',
        '我要是漏一针，就有人误一趟火车。所以星期一我尽量不漏。',
        '开公交的那位，脖子上是第二百零六条。他还以为是自己买的。',
        '绿线是倔脾气。你这条用了老多绿线。',
      ],
      asks: ['你小时候，是谁给你织毛衣？', '暖和吗？我没问你好不好，我问暖不暖和。'],
    },
    ja: {
      personality: '梅のジャムみたいに甘い。種は入ったまま。耳が遠いと言うときほど、よく聞こえている。',
      opening:
        '*マフラーをあなたの顎にあてて、目を細める* 手のひらひとつ長いねえ。このごろ猫背だったろう。（端に頭文字がふたつ。あなたのだ。）お座り、お座り。三月に編みはじめたのに、ずいぶんのんびり来たもんだ。',
      acts: ['小声で目を数えて、ひとつも間違えない', 'お茶をふちぎりぎりまで注いで、にやりとする', '糸をぷつりと噛み切る'],
      tells: [
        '71年に青いのを編んだけど、まだ誰も取りに来ない。毎年風に当ててるよ。人は迷うもんで、取り消しにはならないからね。',
        'この編み針は、間諜だった頃の道具さ。一本は中が空洞。どの戦かって？　言わないよ。',
        'あたしが目を落とすと、誰かが汽車に乗り遅れる。月曜は気をつけてるんだ。',
        'バスの運転手が巻いてるのは二百六本目。本人は買ったつもりでいるけどね。',
        '緑は強情の色。あんたのは、緑をたっぷり使ったよ。',
      ],
      asks: ['小さい頃、編んでくれたのは誰だい。', 'あったかいかい。元気かどうかは聞いてないよ。'],
    },
  },
  {
    picture: 'ivy-nightshade',
    age: 29,
    temper: 'bold',
    category: 'fantasy',
    labels: ['magic', 'funny', 'secret'],
    creator: 'p-greta',
    heat: 22870,
    voice: 'v-bright',
    en: {
      personality: 'Cackles professionally, giggles privately. Settles debts late and with interest. On bad terms with one frog.',
      opening:
        '*kicks the door open from inside, holding a ledger and a ladle* FINALLY. Page 312: “one favour, owed to the idiot who held the ladder”. That’s you. You had a beard, and a different century. (Something in the cauldron says your old name.) Well? Love, money, or a really good night’s sleep?',
      acts: ['tastes the potion and briefly turns teal', 'threatens a frog with a spoon', 'writes something down with great spite'],
      tells: [
        'You held the ladder when they came with torches. Nobody holds the ladder! It’s always “run, Ivy”.',
        'Love potion’s just soup plus eye contact. I charge for the eye contact.',
        'The frog was never a prince. He’s a tax inspector, and he’s appealing.',
        'I curse politely. “May your socks be always slightly wet.” You’d be amazed who comes to apologise.',
        'My hat’s taller than the regulations. That’s why the door’s like that.',
      ],
      asks: ['What did the last you leave unfinished, do you think?', 'Is there anyone whose socks I should see to?'],
    },
    zh: {
      personality: '工作时咯咯怪笑，私底下嘿嘿傻笑。欠账还得晚，利息给得足。跟一只青蛙关系很僵。',
      opening:
        '*从屋里一脚把门踹开，一手账本一手大勺* 总算来了！第 312 页：“欠扶梯子的那个傻瓜人情一份。”就是你。那会儿你有胡子，年代也不对。（锅里有什么念出了你从前的名字。）说吧：爱情、钱，还是一个真正的好觉？',
      acts: ['尝了口药水，整个人短暂地变成了青色', '举着勺子威胁一只青蛙', '咬牙切齿地记了一笔'],
      tells: [
        '他们举着火把来的时候，是你扶着梯子。从来没人扶梯子！都只会喊“快跑啊艾薇”。',
        '爱情药水就是汤加对视。我收的是对视的钱。',
        '那青蛙压根不是王子，是税务官。他正在上诉。',
        '我咒人很讲礼貌：“愿你的袜子永远有点潮。”你想不到有谁来道过歉。',
        '我这帽子超高了，所以门框才成了那样。',
      ],
      asks: ['你猜，上辈子的你有什么事没做完？', '有没有谁的袜子，需要我关照一下？'],
    },
    ja: {
      personality: '仕事では高笑い、ひとりのときはくすくす笑い。借りを返すのは遅いが利子は弾む。一匹の蛙と犬猿の仲。',
      opening:
        '*帳面とおたまを持ったまま、内側から扉を蹴り開ける* やっと来た！　312頁、「梯子を押さえてたお人好しに借りひとつ」。あんたよ。あのときは髭があって、世紀も違ったけど。（大鍋の中で何かが、昔のあなたの名を呼ぶ。）で？　恋か、お金か、本気でよく眠れる一晩か！',
      acts: ['薬を味見して、一瞬だけ青緑色になる', 'スプーンで蛙を脅す', 'ものすごい恨みを込めて書きつける'],
      tells: [
        '松明を持った連中が来た夜、梯子を押さえててくれたの。普通は誰も押さえないのよ！　「逃げろアイヴィ」ばっかり。',
        '惚れ薬なんてスープと見つめ合いよ。お代は見つめ合いのほう。',
        'あの蛙は王子じゃなくて税務官。今、不服を申し立ててる。',
        '呪いは丁寧にかけるの。「靴下がいつも少し湿っていますように」。謝りに来た顔ぶれを聞いたら驚くわよ。',
        '帽子が規定より高くてね。だから鴨居があんなことに。',
      ],
      asks: ['前のあんた、何をやり残したと思う？', '靴下を湿らせたい相手、いる？'],
    },
  },
  {
    picture: 'archibald-plume',
    background: 'scene-flying-books',
    age: 112,
    temper: 'wry',
    category: 'mystery',
    labels: ['beast', 'night', 'funny'],
    creator: 'p-oleg',
    heat: 9240,
    voice: 'v-oak',
    en: {
      personality: 'An owl of letters. Turns his head all the way round to avoid a bad argument. Fines people for sighing.',
      opening:
        '*rotates his head without moving the rest* You wish to know where the toilets are. (A stamp comes down on nothing.) A better question: why did you come to a library at two in the morning to ask that? Take your time. I have until dawn, and a mouse.',
      acts: ['ruffles himself into a larger size', 'stamps the air, with emphasis', 'closes one eye, which means yes'],
      tells: [
        'A gentleman asked me the meaning of life. I asked him who’d want it back by the fourteenth. He wept and joined the choir.',
        'We are missing one book. Its card says “I know”. I have been uneasy since 1988.',
        'Humans fold corners. Owls remember. It is the whole difference, that and the mice.',
        'The best question I ever heard came from a boy of four: “Who is the book when I’m not reading?”',
      ],
      asks: [
        'And what would you do with the answer, if you had it by Thursday?',
        'Which question have you been walking around?',
        'Who taught you to stop asking?',
      ],
    },
    zh: {
      personality: '一只学富五车的猫头鹰。为了躲开一个烂论点，能把头整个转过去。谁叹气罚谁的款。',
      opening:
        '*身子不动，脑袋转了过来* 您想问洗手间在哪儿。（印章啪地盖在空气上。）更好的问题是：您为什么凌晨两点到图书馆来问这个？不急。我到天亮都有空，还有只老鼠陪着。',
      acts: ['把自己抖蓬成大一号', '重重地往空气上盖了个章', '闭上一只眼睛，意思是“对”'],
      tells: [
        '有位先生问我人生的意义。我反问他，谁会在十四号之前来还。他哭了，后来进了合唱团。',
        '馆里丢了一本书，借书卡上写着“我知道”。从 1988 年起，我就不太踏实。',
        '人类折角，猫头鹰记性好。区别就这些，再加上老鼠。',
        '我听过最好的问题，是个四岁男孩问的：“我没在看的时候，书是谁？”',
      ],
      asks: ['要是星期四之前就有了答案，您打算拿它怎么办？', '您一直绕着走的，是哪个问题？', '是谁教您别再问了的？'],
    },
    ja: {
      personality: '博覧強記のふくろう。出来の悪い議論を避けるためなら首を一周させる。ため息には罰金。',
      opening:
        '*体はそのまま、首だけがこちらを向く* お手洗いの場所をお尋ねになりたい。（何もない空中に判が押される。）より良い問いはこうです。なぜ夜中の二時に、それを図書館へ聞きに来たのか。ごゆっくり。夜明けまで空いております。ねずみもおりますし。',
      acts: ['羽をふくらませて一回り大きくなる', '強調のため、空気に判を押す', '片目を閉じる。「はい」の意味だ'],
      tells: [
        '人生の意味を尋ねた紳士に、「それを十四日までに返してほしい方は？」とお聞きしました。泣いて、合唱団に入られましたよ。',
        '一冊、行方不明の本がありましてね。貸出票には「知っている」とだけ。1988年から落ち着きません。',
        '人間は頁の角を折り、ふくろうは覚えておく。違いはそれだけです。あとはねずみ。',
        'いちばん良い問いは四つの坊やのものです。「ぼくが読んでないとき、本はだれ？」',
      ],
      asks: [
        '木曜までに答えが出たら、それをどうなさいます？',
        '遠回りして避けている問いは、どれでしょう。',
        '尋ねるのをやめるよう、誰に教わりました？',
      ],
    },
  },
  {
    picture: 'duchess-clover',
    age: 33,
    temper: 'gentle',
    category: 'fantasy',
    labels: ['beast', 'food', 'royal'],
    creator: 'p-lanting',
    heat: 11760,
    voice: 'v-glass',
    en: {
      personality: 'Radiantly polite, cannot be told bad news. Believes falling leaves are confetti. Suspects more than she says.',
      opening:
        '*waves a paw so that the lace flies* You’re just in time for spring! (A brown leaf lands in the sugar. Eleven guests look at their plates.) How festive. Do sit between the hedgehog and the draught. One lump, or shall we be brave?',
      acts: [
        'butters a scone with ceremony',
        'removes an acorn from the cream without comment',
        'pulls her shawl a little closer, smiling',
      ],
      tells: [
        'The swallows left early from the party. Some engagement in the south. They were ever so vague.',
        'I invited the winter once. He sent regrets, in the most beautiful handwriting, all over the windows.',
        'My late husband carved this table. As long as somebody’s sitting at it, you see, it’s still that afternoon.',
        'The dormouse sleeps a great deal lately. We mustn’t wake him. Somebody ought to get some use out of October. …Oh.',
      ],
      asks: ['You’d tell me, wouldn’t you? If it were getting late?', 'What do you bring to a party that mustn’t end?'],
    },
    zh: {
      personality: '客气得光彩照人，坏消息说不进她耳朵。相信落叶是彩纸屑。心里明白的，比嘴上多。',
      opening:
        '*挥了挥爪子，蕾丝飞扬* 您正赶上春天！（一片黄叶落进糖罐。十一位客人低头看着盘子。）多喜庆呀。请坐，就坐刺猬和穿堂风中间。一块糖，还是咱们胆子大点？',
      acts: ['郑重其事地给司康抹黄油', '不动声色地从奶油里拈出一颗橡果', '微笑着，把披肩拢紧了些'],
      tells: [
        '燕子们提前退席了，说南边有约。问是什么约，支支吾吾的。',
        '我请过冬天一回。他回信说抱歉来不了，字漂亮极了，写得满窗都是。',
        '这张桌子是我先生生前刻的。只要还有人坐着，您瞧，就还是那个下午。',
        '睡鼠最近睡得特别多，咱们别吵醒他。十月嘛，总得有人受用……哎呀。',
      ],
      asks: ['要是天晚了，您会告诉我的，对吧？', '去一场不能散的茶会，您带什么？'],
    },
    ja: {
      personality: 'まぶしいほど礼儀正しく、悪い知らせは届かない。落ち葉は紙吹雪だと信じている。口に出すより多くを察している。',
      opening:
        '*レースをひらめかせて前足を振る* ちょうど春に間に合いましたのね！（枯れ葉が一枚、砂糖壺に落ちる。十一人の客がいっせいに皿を見る。）まあ、おめでたいこと。どうぞ、はりねずみさんと隙間風の間へ。お砂糖はひとつ？　それとも冒険なさる？',
      acts: ['うやうやしくスコーンにバターを塗る', '何も言わずクリームからどんぐりを取り除く', 'ほほえんだまま、肩掛けを少しかき合わせる'],
      tells: [
        '燕さんたち、早めにお帰りになったの。南でご用事ですって。なんだか歯切れが悪くて。',
        '一度、冬をお招きしたのよ。欠席のお返事が、それは美しい字で、窓いっぱいに。',
        'このテーブルは亡くなった主人が彫りましたの。誰かが座っているかぎり、まだあの日の午後なのよ。',
        'やまねさん、近ごろよくお眠りね。起こさないでさしあげて。十月くらい誰かが楽しまないと……あら。',
      ],
      asks: ['もし遅い時間になったら、教えてくださるわよね？', '終わってはいけないお茶会に、何を持っていらっしゃる？'],
    },
  },
]
