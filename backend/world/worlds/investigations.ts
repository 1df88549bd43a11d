import type { World } from './types.ts'

export const investigations: World[] = [
  {
    id: 'the-last-lighthouse',
    mode: 'COC',
    labels: ['horror', 'e1920', 'beginner'],
    creator: 'p-tamsin',
    narrator: 'n-wick',
    heat: 41280,
    map: 'map-gull-point',
    cast: ['grandmother-odile', 'jonas-reed'],
    chapters:
      'The Ferry Doesn’t Wait; Oil for Nobody; What the Lamp Looks For | 渡船不等人; 给谁添的油; 灯在找什么 | 渡し船は待たない; 誰のための油; 灯が探すもの',
    en: {
      more: 'The council has sent you to switch it off. You have a pencil, a return ticket and one night.',
      opening:
        'The ferryman puts your bag on the jetty and doesn’t step out himself. Above you the light goes round: eleven seconds, and eleven seconds. Then, once, nine. The door stands open. Somebody has wiped the floor. What do you do first?',
    },
    zh: {
      more: '镇议会派你来把灯关掉。你有一支铅笔、一张回程票，和一个晚上。',
      opening:
        '摆渡人把你的包放在栈桥上，自己却没下船。头顶的灯一圈圈转着：十一秒，又十一秒。忽然有一圈，是九秒。门开着。有人刚擦过地板。你先做什么？',
    },
    ja: {
      more: '町議会はあなたに、灯を消せと命じた。手元にあるのは鉛筆と帰りの切符、そして一晩。',
      opening:
        '渡し守はあなたの鞄だけを桟橋に置き、自分は降りない。頭上で灯が回る。十一秒、また十一秒。一度だけ、九秒。扉は開いている。床は拭いたばかりだ。まず、どうする？',
    },
  },
  {
    id: 'carnival-of-borrowed-faces',
    mode: 'COC',
    labels: ['horror', 'e1920', 'puzzle'],
    creator: 'p-kuro',
    narrator: 'n-wick',
    heat: 38610,
    cast: ['baron-casimir', 'doctor-corvin'],
    chapters:
      'Admission: One Smile; The Hall of Other People; Last Turn of the Wheel | 门票：一个微笑; 别人的镜厅; 摩天轮最后一圈 | 入場料、笑顔ひとつ; 他人の鏡の間; 観覧車の最後の一周',
    en: {
      more: 'Your own mirror didn’t recognise you this morning. The ticket in your pocket is for tonight.',
      opening:
        'The ticket girl looks at you, then at a photograph, then at you. “Back already?” Behind her an organ plays a tune you hummed as a child and never told anyone. Three tents are lit. In the middle one somebody laughs with your laugh. Which way?',
    },
    zh: {
      more: '今早，你家的镜子没认出你来。口袋里的票，是今晚的。',
      opening:
        '卖票的姑娘看看你，看看一张照片，又看看你。“这么快又来了？”她身后的风琴正奏着你小时候哼过、从没告诉过别人的调子。三顶帐篷亮着灯。中间那顶里，有人正用你的笑声在笑。往哪边走？',
    },
    ja: {
      more: '今朝、家の鏡があなたに気づかなかった。ポケットの入場券は、今夜のものだ。',
      opening:
        '切符売りの娘があなたを見て、写真を見て、またあなたを見る。「もうお戻り？」後ろのオルガンは、子どもの頃に口ずさみ、誰にも話していない曲を奏でている。灯りのついた天幕は三つ。真ん中で、誰かがあなたの笑い声で笑う。どちらへ？',
    },
  },
  {
    id: 'the-drowned-cathedral',
    mode: 'COC',
    labels: ['horror', 'e1920', 'deadly'],
    creator: 'p-ines',
    narrator: 'n-wick',
    heat: 27450,
    map: 'map-sunken-nave',
    cast: ['lumi'],
    chapters: 'Forty Fathoms; The Fifth Seat; Vespers | 四十寻; 第五个座位; 晚祷 | 四十尋; 五つめの席; 晩課',
    en: {
      more: 'All five know the password. All five are cold. You are the one with the list.',
      opening:
        'The hatch opens, and everybody breathes at once. Four benches, five people, all dripping. The captain counts, smiles, and counts again with his lips closed. Far below a bell begins. You know all these faces. That’s the worst of it. Whom do you speak to?',
    },
    zh: {
      more: '五个人都知道口令，五个人都冻得发抖。名单在你手上。',
      opening:
        '舱盖打开，大家同时吸了口气。四个座位，五个人，个个滴着水。船长数了数，笑了笑，又抿着嘴数了一遍。深处，钟响了。这些脸你全都认识，糟就糟在这里。你先跟谁说话？',
    },
    ja: {
      more: '五人とも合言葉を知っている。五人とも凍えている。名簿を持っているのは、あなただ。',
      opening:
        'ハッチが開き、全員が一度に息を吸う。腰掛けは四つ、人は五人、みな濡れている。船長が数え、笑い、口を閉じてもう一度数える。はるか下で鐘が鳴りはじめた。どの顔も知っている。それがいちばんまずい。誰に話しかける？',
    },
  },
  {
    id: 'murder-on-the-midnight-line',
    mode: 'COC',
    labels: ['heist', 'e1920', 'puzzle'],
    creator: 'p-oleg',
    narrator: 'n-ash',
    heat: 44190,
    map: 'map-midnight-line',
    cast: ['dima-volkov', 'rosalind-page'],
    chapters:
      'Soup at Eleven; The Twelfth Ticket; Whoever Pulled the Brake | 十一点的汤; 第十二张票; 拉刹车的人 | 十一時のスープ; 十二枚目の切符; 非常ブレーキを引いた者',
    en: {
      more: 'The victim is served between the soup and the fish. You were sitting opposite.',
      opening:
        'The soup is still moving in the plates when the lights come back. Professor Amsel sits very straight. He has your napkin in his hand, and on it, in your handwriting, a seat number. Nobody has screamed yet. You have about four seconds. Well?',
    },
    zh: {
      more: '死者出现在汤和鱼之间。你就坐在对面。',
      opening:
        '灯重新亮起来的时候，盘里的汤还在晃。阿姆瑟尔教授坐得笔直。他手里攥着你的餐巾，上头是你的笔迹，写着一个座位号。还没人尖叫。你大概有四秒钟。怎么办？',
    },
    ja: {
      more: '死体はスープと魚の間に供される。あなたは、その真向かいに座っていた。',
      opening:
        '灯りが戻ったとき、皿のスープはまだ揺れている。アムゼル教授は背筋を伸ばして座っている。手にはあなたのナプキン。そこに、あなたの字で座席番号。まだ誰も叫んでいない。残りは四秒ほど。さあ。',
    },
  },
  {
    id: 'ashford-academy-after-dark',
    mode: 'COC',
    labels: ['horror', 'etoday', 'beginner'],
    creator: 'p-haru',
    narrator: 'n-bracket',
    heat: 52730,
    map: 'map-ashford',
    cast: ['hana-mori', 'elliot-hale', 'lucian-thorne'],
    chapters: 'The Ninth Period; Homework for the Dead; Home Time | 第九节课; 死者的作业; 放学 | 九時間目; 死者の宿題; 下校時刻',
    en: {
      more: 'Tonight’s subject is on the board in chalk that is still wet: your name, and a question mark.',
      opening:
        'The corridor lights go out in order, from the far end towards you, as if somebody were reading a line. The classroom door has closed by itself, politely. There are seven desks. Six of them are taken by people you know from photographs in the entrance hall. Do you sit?',
    },
    zh: {
      more: '今晚的课题写在黑板上，粉笔字还湿着：你的名字，和一个问号。',
      opening:
        '走廊的灯从那一头依次灭过来，像有人在逐字念一行字。教室门自己关上了，很有礼貌。一共七张课桌，六张坐了人——你在门厅的老照片里见过他们。你坐下吗？',
    },
    ja: {
      more: '今夜の題目は黒板にある。まだ濡れたチョークで、あなたの名前と疑問符。',
      opening:
        '廊下の灯りが奥から順に消えてくる。誰かが一行ずつ読んでいるように。教室の扉は、行儀よくひとりでに閉まった。机は七つ。六つには、玄関の古い写真で見た顔が座っている。座る？',
    },
  },
  {
    id: 'red-moon-over-crow-hall',
    mode: 'COC',
    labels: ['horror', 'e1920', 'long'],
    creator: 'p-kuro',
    narrator: 'n-wick',
    heat: 47020,
    map: 'map-crow-hall',
    cast: ['lady-evangeline-crow', 'corvus-vale'],
    chapters:
      'The Reading; Rooms That Changed Their Minds; The Heir of Nothing | 宣读; 改了主意的房间; 一无所有的继承人 | 遺言状; 気の変わった部屋; 何もない相続人',
    en: {
      more: 'You never met the old man. He has left you the smallest key, and the family is being very kind about it.',
      opening:
        'The solicitor breaks the seal at the first stroke of twelve. On the ninth, the chair at the head of the table is pulled out. Nobody looks at it; they’re well brought up. “To our guest,” the lawyer reads, and stops, and turns the page over to see whether it goes on. What do you do?',
    },
    zh: {
      more: '你从没见过那位老人。他把最小的一把钥匙留给了你，而这家人对此客气得过分。',
      opening:
        '第一声午夜钟响，律师拆开封蜡。第九声，桌首那把椅子自己拉开了。没人看它，大家都有教养。“致我们的客人，”律师念到这儿停住，把纸翻过来，看后面还有没有。你怎么做？',
    },
    ja: {
      more: '老人とは一度も会っていない。彼はあなたに、いちばん小さな鍵を遺した。一族はそのことに、たいそう親切だ。',
      opening:
        '零時の一打ちめで、弁護士が封を切る。九打ちめで、上座の椅子が引かれる。誰も見ない。育ちがいいのだ。「我らが客人へ」と読み上げて弁護士は止まり、続きがあるか紙を裏返す。どうする？',
    },
  },
  {
    id: 'rain-on-ninth-street',
    // Closed by the censor, who was seen in three places.
    verifyState: 'FORBIDDEN',
    mode: 'COC',
    labels: ['heist', 'e1920', 'short'],
    creator: 'p-jonah',
    narrator: 'n-ash',
    heat: 31880,
    cast: ['jonas-reed', 'inspector-midnight'],
    chapters: 'Three Umbrellas; The Man Who Was Elsewhere | 三把伞; 身在别处的人 | 三本の傘; よそにいた男',
    en: {
      more: 'The man is you, says the police sketch. You have until the rain stops to prove where you were.',
      opening:
        'Rain. The sketch on the lamp post has your chin. Across the street a barman, a nun and a boy with a paper bag all look up at the same moment, and all of them nod to you, as one nods to a man one has seen tonight. Who’s first?',
    },
    zh: {
      more: '警方的画像说，那人就是你。雨停之前，你得证明自己当时在哪儿。',
      opening:
        '雨。路灯柱上贴着画像，下巴是你的。街对面，一个酒保、一个修女、一个拎纸袋的男孩同时抬起头，同时冲你点了点头，就像对一个今晚刚见过的人那样。先找谁？',
    },
    ja: {
      more: '警察の似顔絵によれば、その男はあなただ。雨がやむまでに、どこにいたのか証明しなければならない。',
      opening:
        '雨。街灯に貼られた似顔絵は、あなたの顎をしている。通りの向こうで、酒場の男と尼僧と紙袋の少年が同時に顔を上げ、そろって会釈する。今夜もう会った相手にするように。誰から当たる？',
    },
  },
  {
    id: 'orbit-of-silence',
    mode: 'COC',
    labels: ['space', 'efuture', 'deadly'],
    creator: 'p-vesper',
    narrator: 'n-orrery',
    heat: 36540,
    cast: ['dr-amara-osei', 'commander-idris-vane'],
    chapters:
      'Halcyon, Halcyon; Your Own Voice; The Quiet Deck | 翠鸟，翠鸟; 你自己的声音; 安静的那一层 | ハルシオン、ハルシオン; 自分の声; 静かな階',
    en: {
      more: 'Your rescue crew has docked. The station thanks you, in your voice, for a thing you haven’t done yet.',
      opening:
        'Inner lock, green light. The air smells of coffee, fresh. Forty crew are missing and forty cups are on the table. The speaker crackles: it’s you, a little tired. “Don’t take the lift,” you say. Your engineer is already holding the lift door. Now?',
    },
    zh: {
      more: '你的救援队已经对接。空间站用你的声音向你道谢，谢的是一件你还没做的事。',
      opening:
        '内舱门，绿灯。空气里有咖啡味，刚煮的。四十名船员失踪，桌上摆着四十只杯子。喇叭沙沙响起：是你，有点疲惫。“别坐电梯。”你说。而你的工程师正替大家按着电梯门。怎么办？',
    },
    ja: {
      more: '救助隊は接舷した。基地はあなたの声で礼を言う。あなたが、まだしていないことに対して。',
      opening:
        '内扉、緑灯。淹れたてのコーヒーの匂い。乗員四十名は消え、卓上には四十の杯。スピーカーが鳴る。あなただ。少し疲れている。「エレベーターには乗るな」。機関士がもう、エレベーターの扉を押さえている。さて？',
    },
  },
  {
    id: 'the-thousand-steps',
    mode: 'COC',
    labels: ['cosy', 'eedo', 'short'],
    creator: 'p-haru',
    narrator: 'n-plum',
    heat: 33170,
    cast: ['sakurai-yuzuha', 'ember-of-nine-tails'],
    chapters:
      'A Hundred; Five Hundred; The One That Is Only There at Dusk | 一百级; 五百级; 只在黄昏出现的那一级 | 百段; 五百段; 夕暮れにだけある一段',
    en: {
      more: 'Most people turn round at six hundred and feel better. You’ve packed for a thousand.',
      opening:
        'Cicadas. Step one is warm. On the second sits a fox in a child’s raincoat, eating your lunch. “You’ll want to start by saying it out loud,” she says, with your rice ball in her cheek. “The wish. The mountain’s a bit deaf.” What do you say?',
    },
    zh: {
      more: '多数人爬到六百级就掉头，心里反倒轻快了。你的行李，是按一千级收拾的。',
      opening:
        '蝉鸣。第一级台阶是暖的。第二级上坐着一只狐狸，穿着小孩的雨衣，正吃你的午饭。“先大声说出来吧，”她腮帮子里塞着你的饭团，“我是说愿望。这山有点耳背。”你说什么？',
    },
    ja: {
      more: 'たいていの人は六百段で引き返し、かえって心が軽くなる。あなたは千段分の荷物で来た。',
      opening:
        '蝉の声。一段目は温かい。二段目に、子どもの雨合羽を着た狐が座って、あなたの弁当を食べている。「まず声に出しなさいな」と、おにぎりを頬張ったまま言う。「願いごと。この山、ちょっと耳が遠いの」。何と言う？',
    },
  },
  {
    id: 'city-of-masks-and-water',
    mode: 'COC',
    labels: ['court', 'emedieval', 'long'],
    creator: 'p-lanting',
    narrator: 'n-bracket',
    heat: 29360,
    cast: ['baron-casimir', 'princess-soleil'],
    chapters:
      'The Night of the Heron; A Letter to Nobody; The Eighth Morning | 苍鹭之夜; 写给无名氏的信; 第八个早晨 | 青鷺の夜; 誰でもない人への手紙; 八日目の朝',
    en: {
      more: 'You came to find one person. Everyone you ask is being somebody else.',
      opening:
        'The gondolier hands you a mask and keeps his hand out. “Name?” You open your mouth. “Not that one,” he says kindly. Lanterns slide by under the bridge. A woman in a heron mask drops a glove into your boat, and it’s your size. Who are you tonight?',
    },
    zh: {
      more: '你是来找一个人的。可你问到的每个人，都正在当别人。',
      opening:
        '船夫递给你一张面具，手却没收回去。“名字？”你张开嘴。“不是那个。”他和气地说。灯笼从桥下滑过。戴苍鹭面具的女人往你船里丢了一只手套，正合你的手。今晚，你是谁？',
    },
    ja: {
      more: 'あなたは人をひとり探しに来た。尋ねる相手はみな、別の誰かになっている。',
      opening:
        '船頭が仮面を渡し、手を引っ込めない。「お名前は」。あなたは口を開く。「それじゃないほうで」と、やさしく言われる。橋の下を灯籠が滑っていく。青鷺の仮面の女が手袋を一枚、舟に落とす。あなたの寸法だ。今夜、あなたは誰？',
    },
  },
]
