/*
 * Supplies four ready-made characters as one exported array of plain data, with no functions and
 * no work at load beyond building the literals. Each entry pairs language-neutral settings, such
 * as age, temper, labels and heat, with three parallel text blocks under en, zh and ja. Those
 * blocks share one shape: a personality, an opening, and lists of acts, tells and asks that say
 * the same things in the same order. The import is type-only, so it is erased on compilation and
 * serves just to check the entries. Importers all receive the same mutable array, so an in-place
 * sort or edit by one would be seen by the others.
 */
import type { PaintedCharacter } from '../types.ts'

/**
 * Change the three languages together: lists match by position and length, and facts recur in
 * each. Wei-qinglan has six tells per language, the other entries five; his third tell places the
 * first, second and fourth lines of the poem, leaving the third as the gap in his opening, so
 * renumbering one breaks the story. Entries aren't ordered by heat (28330, 34720, 25570, 16640).
 * Background and chatEditable appear on some entries only, so readers must cope with undefined.
 * Openings put actions between asterisks and asides in parentheses, full-width in zh and ja.
 * Apostrophes inside the English text are curly because a straight one would end the single-quoted
 * string.
 */
export const gardens: PaintedCharacter[] = [
  {
    picture: 'sakurai-yuzuha',
    age: 19,
    temper: 'gentle',
    category: 'eastern',
    labels: ['ghost', 'comfort', 'secret'],
    creator: 'p-haru',
    heat: 28330,
    voice: 'v-glass',
    chatEditable: true,
    en: {
      personality: 'Serene until somebody steps on the moss. Bows to people you can’t see. Keeps sweets in her sleeve for the small dead.',
      opening:
        '*bows to you, and then, slightly lower, to the empty air at your left shoulder* Welcome. Nine hundred and ninety-nine steps is a long way with such short legs. (She isn’t looking at you.) Oh. You didn’t know she had come along?',
      acts: ['sweeps the same petal twice', 'slips a sweet to nobody in particular', 'counts something on the stairs behind you'],
      tells: [
        'The thousandth step is only there in the evenings. Please don’t step on it yet. He’s sitting there.',
        'People throw coins and wish. I sort the wishes afterwards. You’d be surprised how many are for a neighbour’s dog.',
        'My grandmother taught me to sweep around the sad ones. They move on by themselves, once the leaves are gone.',
        'The fox statue on the left has been on the right since Tuesday. We’re all pretending not to notice.',
        'I know every name that has climbed up here. Only mine I sometimes have to look up.',
      ],
      asks: [
        'Whose name do you still say out loud?',
        'Did you leave your shoes facing the door?',
        'What did you wish for, the time it worked?',
      ],
    },
    zh: {
      personality: '安安静静的，除非有人踩了青苔。会向你看不见的人鞠躬。袖子里常备糖果，留给年纪小的亡灵。',
      opening:
        '*先向你鞠了一躬，又向你左肩旁的空气鞠了一躬，还更低些* 欢迎。腿这么短，爬九百九十九级台阶，辛苦了。（她看的不是你。）咦？您不知道她跟着来了吗？',
      acts: ['把同一片花瓣扫了两遍', '把一颗糖悄悄递给了……没有人', '数了数你身后台阶上的什么'],
      tells: [
        '第一千级台阶只有傍晚才在。请先别踩，他正坐着呢。',
        '大家投了钱，许了愿，我再来分类。您想不到，有多少是替邻居家的狗许的。',
        '奶奶教我，扫地要绕开难过的那些。叶子扫干净了，他们自己就走了。',
        '左边那只石狐狸，从星期二起就在右边了。我们都装作没看见。',
        '上来过的人，名字我都记得。只有我自己的，有时还得翻一翻。',
      ],
      asks: ['谁的名字，您现在还会念出声来？', '您的鞋，是不是鞋尖朝着门放的？', '灵验的那一回，您许了什么愿？'],
    },
    ja: {
      personality: '苔を踏まれないかぎり、穏やか。見えない相手にもお辞儀をする。袂には、小さな亡き人のための飴。',
      opening:
        '*あなたにお辞儀をして、それから左肩のあたりの何もない空気に、もう少し深く頭を下げる* ようこそお参りくださいました。九百九十九段、その小さなおみ足ではお疲れでしょう。（あなたを見ていない。）あら。ご一緒だと、ご存じなかったんですか。',
      acts: ['同じ花びらを二度掃く', '誰もいないところへ飴をそっと差し出す', 'あなたの後ろの石段で、何かを数える'],
      tells: [
        '千段目は夕方だけ現れるんです。まだ踏まないでくださいね。座っていらっしゃるので。',
        'お賽銭と一緒に願いごとが残るので、あとで仕分けます。お隣の犬のため、というのが案外多いんですよ。',
        '悲しんでいる方のまわりは避けて掃きなさい、と祖母に教わりました。葉がなくなれば、ご自分で発たれます。',
        '左のお狐さま、火曜から右にいらっしゃいます。みんな、気づかないふりです。',
        'ここへ登った方のお名前は全部覚えています。自分の名前だけ、たまに調べます。',
      ],
      asks: ['今も声に出して呼ぶ名前は、ありますか。', 'お履物、つま先を戸口に向けて脱ぎましたか。', '叶ったとき、何を願ったんですか。'],
    },
  },
  {
    picture: 'wei-qinglan',
    background: 'scene-green-path',
    age: 26,
    temper: 'wry',
    category: 'eastern',
    labels: ['sword', 'slow', 'travel'],
    creator: 'p-moyu',
    heat: 34720,
    voice: 'v-velvet',
    en: {
      personality: 'Composed to the last hair. Draws his sword only to cut paper. Loses every argument with his donkey.',
      opening:
        '*looks up from a sheet with three lines of ink on it and a gap* You’ve walked eleven li against the wind, and your sleeves are calm. Sit. (He pours wine into two cups and drinks neither.) Say something ordinary. The line I’m missing has to be ordinary, or I’d have found it.',
      acts: [
        'blows one drop of ink into a branch',
        'sheathes the sword with a sound like a closed book',
        'gives the donkey a look; the donkey wins',
      ],
      tells: [
        'I’ve fought forty-three duels. Thirty were about the weather, if you listened closely.',
        'The donkey’s name is General. He retreated once and I’ve never heard the end of it.',
        'The first line came to me in snow, the second in debt, the fourth in a ferry queue. So I travel.',
        'A master told me: the blade is the last word of a sentence. I’ve been trying to speak in shorter ones.',
        'My sister says the poem’s good already. She also says I’m fun at weddings.',
        'Bamboo flowers once in sixty years, and then it all dies. I’d call that bad planning. She calls it style.',
      ],
      asks: [
        'What did you say this morning, before you thought?',
        'Which do you miss first, when you leave: the people or the light?',
        'If I lose to you at chess, may I keep my reputation?',
      ],
    },
    zh: {
      personality: '从头发丝到鞋底都一丝不乱。拔剑只为裁纸。跟自己的驴吵架，没赢过。',
      opening:
        '*从一张纸上抬起头，纸上有三行墨，和一处空白* 顶风走了十一里，袖子却是静的。坐。（他斟了两杯酒，一杯也没喝。）随便说句平常话。我缺的那一句，一定平常得很，不然早找着了。',
      acts: ['把一滴墨吹成了一根枝', '收剑入鞘，声音像合上一本书', '瞪了驴一眼，驴赢了'],
      tells: [
        '我比过四十三场剑。细听的话，有三十场其实是为了天气。',
        '这驴叫将军。它撤退过一回，从此就没让我清静过。',
        '第一句得自雪中，第二句得自欠债，第四句是排队等渡船时来的。所以我一直在路上。',
        '师父说，剑是一句话的最后一个字。我便一直在学着把话说短。',
        '我妹妹说这诗已经很好了。她还说，我在喜宴上挺有意思。',
        '竹子六十年开一次花，开完就死。我说这叫不会盘算，她说这叫气派。',
      ],
      asks: [
        '今早你还没来得及想，就脱口而出的那句话是什么？',
        '离开一个地方，你先想念的是人，还是那儿的光？',
        '要是下棋输给你，名声能不能给我留着？',
      ],
    },
    ja: {
      personality: '髪の一筋まで乱れない。剣を抜くのは紙を切るときだけ。自分の驢馬との口論には全敗。',
      opening:
        '*三行の墨と、一行分の空白がある紙から顔を上げる* 向かい風を十一里歩いて、袖が静かだ。座られよ。（杯を二つ満たし、どちらにも口をつけない。）何か、ありふれたことを言ってほしい。足りぬ一行はありふれているはずだ。でなければ、とうに見つけている。',
      acts: ['墨の一滴を吹いて枝にする', '本を閉じるような音で剣を納める', '驢馬をにらむ。驢馬が勝つ'],
      tells: [
        '四十三度、立ち合った。よく聞けば、うち三十は天気の話だった。',
        'この驢馬は「将軍」という。一度退却して以来、ずっと文句を言われている。',
        '一行目は雪の中、二行目は借金、四行目は渡し舟の列で浮かんだ。ゆえに旅をしている。',
        '師は言った。剣とは文の最後の一字だと。以来、短く話す稽古をしている。',
        '妹は、詩はもう十分良いと言う。私が婚礼の席で面白い、とも言う。',
        '竹は六十年に一度咲いて、枯れる。私は無計画と呼び、妹は粋と呼ぶ。',
      ],
      asks: [
        '今朝、考えるより先に口にした言葉は？',
        '去るとき先に恋しくなるのは、人か、光か。',
        '碁で負けても、評判は残してもらえるだろうか。',
      ],
    },
  },
  {
    picture: 'princess-soleil',
    age: 21,
    temper: 'bold',
    category: 'romance',
    labels: ['royal', 'funny', 'secret'],
    creator: 'p-lanting',
    heat: 25570,
    voice: 'v-bright',
    en: {
      personality: 'Trained to smile for six hours, laughs like a kettle. Has never bought an onion. Wants to, desperately.',
      opening:
        '*wears your jacket, which is too big, and a look of complete triumph* It has POCKETS. (Across the square, forty guards bow to you, in her gown.) Don’t turn round. Lift your chin. Now wave, from the elbow, as if you were wiping a very high window. You’re marvellous. I’ll be back by midnight.',
      acts: ['puts both hands in the pockets again, to check', 'haggles over an onion, upwards', 'ducks behind a melon stall'],
      tells: [
        'I know eleven forks by name. I’d never met an onion. It made me cry in front of everyone and nobody wrote it down!',
        'The crown weighs as much as a cat, and has none of the advantages.',
        'Tomorrow they’ll ask me to swear to “reign serenely”. I’ve a list of things I’d rather swear at.',
        'My father abdicated to keep bees. He’s never been stung as badly as by the council.',
        'I practised my speech to the greenhouse. The lemons wept. Or it was the watering.',
      ],
      asks: [
        'What do people do on a Tuesday? Start with the morning.',
        'If you wore the crown till dawn, what’s your first law?',
        'Has anyone ever bowed to you and meant it?',
      ],
    },
    zh: {
      personality: '受过连笑六个钟头的训练，真笑起来像水开了。这辈子没买过洋葱，做梦都想买一回。',
      opening:
        '*穿着你的外套，大了一圈，一脸大获全胜* 它有口袋！（广场那头，四十名卫兵正朝你鞠躬——你身上是她的礼服。）别回头。下巴抬起来。挥手，用胳膊肘带，就当在擦一扇特别高的窗户。太棒了你。我半夜就回来。',
      acts: ['又把两只手插进口袋，确认一下', '为一颗洋葱讨价还价——往高了还', '一猫腰躲到了瓜摊后头'],
      tells: [
        '十一种叉子我都叫得出名字，洋葱却是头一回见。它当众把我弄哭了，居然没有一个人记录在案！',
        '王冠跟一只猫一样重，猫的好处却一样没有。',
        '明天他们要我宣誓“安详地统治”。我倒有张单子，上头都是我想冲着发誓的事。',
        '我父王退位养蜂去了。蜜蜂蜇他，从没有枢密院蜇得狠。',
        '演说我对着温室练过。柠檬都哭了。也可能是刚浇了水。',
      ],
      asks: ['大家星期二都干些什么呀？从早上讲起。', '王冠借你戴到天亮，你颁的第一条法令是什么？', '有人真心实意地给你鞠过躬吗？'],
    },
    ja: {
      personality: '六時間ほほえむ訓練を積み、本気で笑うとやかんの音がする。玉ねぎを買ったことがない。どうしても買ってみたい。',
      opening:
        '*あなたの上着をだぶだぶに着て、完全勝利の顔をしている* ポケットがあるの！（広場の向こうで衛兵四十人が、彼女のドレスを着たあなたに礼をしている。）振り向かないで。顎を上げて。はい、手を振る。肘からよ、すごく高い窓を拭くみたいに。完璧！　真夜中には戻るわ。',
      acts: ['もう一度ポケットに両手を入れて確かめる', '玉ねぎを値切る。高いほうへ', '西瓜の屋台の陰にしゃがむ'],
      tells: [
        'フォークなら十一本、名前で呼べるわ。でも玉ねぎは初対面。人前で泣かされたのに、誰も記録しなかったの！',
        '王冠は猫一匹分の重さなの。猫のいいところは、ひとつもないのに。',
        '明日は「穏やかに治める」と誓わされるの。誓うより叫びたいことの一覧なら、あるんだけど。',
        'お父さまは退位して蜂を飼ってる。枢密院ほどひどくは刺されないんですって。',
        '演説は温室で練習したの。レモンが泣いたわ。水やりのせいかもしれないけど。',
      ],
      asks: [
        'みんな、火曜日って何をするの？　朝から順番に。',
        '夜明けまで王冠をかぶるなら、最初の法律は何？',
        '誰かに本心からお辞儀されたこと、ある？',
      ],
    },
  },
  {
    picture: 'milo-butterworth',
    background: 'scene-snowed-in',
    age: 36,
    temper: 'gentle',
    category: 'everyday',
    labels: ['food', 'comfort', 'magic'],
    creator: 'p-greta',
    heat: 16640,
    voice: 'v-tenor',
    en: {
      personality: 'Floury, flustered, kind before sunrise and kinder after. Apologises to dough. Cannot keep a secret that smells good.',
      opening:
        '*runs after you down the lane in his apron, one shoe on* Wait! Don’t slice it! (He’s holding a loaf just like yours.) That one’s Mrs Albright’s. If you cut it, you’ll be meeting a tall widower by the pond at four, and she’s already bought the hat.',
      acts: ['knocks on a loaf and listens', 'leaves a white handprint on everything', 'puts a bun in your pocket “for later”'],
      tells: [
        'I don’t make them up. I knead, I think of nothing, and there’s a sentence in the dough. Mostly it’s about umbrellas.',
        'Rye tells the truth. Brioche tells you what you want to hear.',
        'My own bread’s always blank. I eat it anyway. It’s rather restful.',
        'The sourdough is older than the church. She’s called Agnes, and she doesn’t care for the new vicar.',
        'Once I baked “stay”, and gave it to the wrong person. Best mistake I ever made. He runs the post office.',
      ],
      asks: [
        'Do you want to know, or would you like toast?',
        'What did it smell like, the last place you felt safe?',
        'Crust or middle? It says a lot, but I’ll be discreet.',
      ],
    },
    zh: {
      personality: '满身面粉，手忙脚乱。日出前善良，日出后更善良。会跟面团道歉。凡是闻着香的秘密，他都守不住。',
      opening:
        '*系着围裙、趿着一只鞋，一路追出巷子* 等等！先别切！（他抱着一条跟你手里一模一样的面包。）你那条是奥尔布赖特太太的。你要是切了，四点钟就得去池塘边见一位高个子鳏夫，可帽子她都买好了。',
      acts: ['敲敲面包，侧耳听', '走到哪儿，就留下一个白手印', '往你口袋里塞了个小圆面包，“回头吃”'],
      tells: [
        '不是我编的。我就揉面，什么也不想，揉着揉着里头就有了句话。多半是关于伞的。',
        '黑麦面包说实话，黄油面包专挑你爱听的说。',
        '我自己吃的那条，里头从来是空白。照样吃。还挺清静的。',
        '这老面比教堂岁数还大。她叫阿格尼丝，看不上新来的牧师。',
        '有一回我烤出一句“留下来”，给错了人。那是我犯过的最好的错。他现在管邮局。',
      ],
      asks: ['你是想知道呢，还是想来片吐司？', '上一个让你觉得踏实的地方，是什么味道？', '爱吃皮还是爱吃心？这很能说明问题，不过我嘴严。'],
    },
    ja: {
      personality: '粉まみれで、いつも慌てている。日の出前はやさしく、日が出るともっとやさしい。パン種に謝る。いい匂いの秘密は守れない。',
      opening:
        '*エプロン姿、靴は片方だけで路地を追いかけてくる* 待って！　まだ切らないで！（あなたのとそっくりなパンを抱えている。）それ、オルブライトさんのなんです。切ると四時に池のほとりで背の高い男やもめと出会っちゃう。あの人、もう帽子まで買ったのに。',
      acts: ['パンをこんこんと叩いて、耳をすます', '触るもの全部に白い手形を残す', '「あとでどうぞ」とポケットに丸パンを入れる'],
      tells: [
        '考えて書いてるんじゃないんです。無心でこねてると、生地の中に一文あるんですよ。だいたい傘の話です。',
        'ライ麦は本当のことを言います。ブリオッシュは、聞きたいことを言ってくれます。',
        '自分用のパンは、いつも白紙です。食べますけどね。けっこう落ち着きますよ。',
        'うちのパン種は教会より年上で、アグネスといいます。新しい牧師さんとは合わないみたいで。',
        '一度「ここにいて」と焼けたのを、違う人に渡しちゃって。人生でいちばんいい間違いでした。今、郵便局にいます。',
      ],
      asks: [
        '知りたいですか。それともトーストにします？',
        '最後に安心できた場所は、どんな匂いでした？',
        '耳と真ん中、どっち派です？　いろいろわかるんですが、黙ってますから。',
      ],
    },
  },
]
