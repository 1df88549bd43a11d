import type { World } from './types.ts'

export const quests: World[] = [
  {
    id: 'dragon-over-harrowmere',
    mode: 'DND',
    labels: ['quest', 'emedieval', 'beginner'],
    creator: 'p-jonah',
    narrator: 'n-bracket',
    heat: 58940,
    map: 'map-harrowmere',
    cast: ['torvald-ashmane', 'cinder'],
    en: {
      more: 'Straws were drawn. Yours is the short one, and also the only one.',
      opening:
        'The mayor presses a white flag into your hand; it’s a pillowcase. On the hill the dragon has folded its wings, as one folds a newspaper, and looks at you over them. It clears its throat. Three chimneys fall over. “At last,” it says. “Do you people have a cat missing?” Roll for composure, or answer.',
    },
    zh: {
      more: '镇上抽了签。最短的那根是你的，而且一共就一根。',
      opening:
        '镇长把一面白旗塞进你手里，其实是个枕套。山丘上，巨龙像折报纸一样折起翅膀，越过翅膀看着你。它清了清嗓子，倒了三根烟囱。“可算来了。”它说，“你们镇上，是不是丢了只猫？”掷骰保持镇定，或者回答它。',
    },
    ja: {
      more: 'くじが引かれた。短いのがあなたので、そもそも一本しかなかった。',
      opening:
        '町長が白旗を握らせる。枕カバーだ。丘の上の竜は、新聞のように翼をたたみ、その上からあなたを見る。咳払いで煙突が三本倒れた。「やっと来たか」と竜は言う。「おまえたち、猫を一匹なくしておらんか？」平静を保つ判定をするか、答えるか。',
    },
  },
  {
    id: 'neon-requiem',
    mode: 'DND',
    labels: ['heist', 'efuture', 'short'],
    creator: 'p-bex',
    narrator: 'n-ash',
    heat: 49820,
    cast: ['nova-quill', 'kaito-arashi'],
    en: {
      more: 'You are the fourth crew. Nobody has heard of you, which is the plan.',
      opening:
        'Every light on Ninth turns red and stays red. One bar of music, blinking. Your van smells of noodles and solder. “We need the next crossing,” says the driver, “and the twins have got it.” On the roof opposite somebody waves with a rifle. Who does what?',
    },
    zh: {
      more: '你们是第四伙。谁也没听说过你们——这正是计划。',
      opening:
        '九号街的灯全变成红的，不动了。一小节旋律，一闪一闪。你们的面包车里一股面条和焊锡味。“得拿下下一个路口，”司机说，“可那儿归双胞胎。”对面楼顶有人挥了挥手，手里是支步枪。谁干什么？',
    },
    ja: {
      more: 'あなたたちは四つめの組。誰も名前を知らない。それが作戦だ。',
      opening:
        '九番街の信号がすべて赤になり、そのまま動かない。点滅する一小節。バンの中は麺とはんだの匂い。「次の交差点が要る」と運転手。「でも双子が押さえてる」。向かいの屋上で、誰かがライフルを持った手を振る。誰が何をする？',
    },
  },
  {
    id: 'winter-pass',
    mode: 'DND',
    labels: ['quest', 'emedieval', 'deadly'],
    creator: 'p-tamsin',
    narrator: 'n-wick',
    heat: 35470,
    cast: ['yuki-of-the-pass', 'winter-hush', 'astrid-frostborn'],
    en: {
      more: 'You swore not to open it. On the second evening, it knocks.',
      opening:
        'Day one: clear sky, good dogs. Day two: the box weighs as much as a loaf, and this morning it weighed as much as a man. Your partner has drawn the short watch and pretends to be asleep. Knock, knock. The dogs are all looking at you. Well?',
    },
    zh: {
      more: '你们发过誓，不打开它。第二天晚上，它从里面敲了敲。',
      opening:
        '第一天：天晴，狗好。第二天：箱子只有一条面包重，而今天早上，它还有一个人那么重。你的搭档轮到短岗，正在装睡。咚，咚。所有的狗都看着你。怎么办？',
    },
    ja: {
      more: '開けないと誓った。二日目の晩、中から叩く音がする。',
      opening:
        '一日目、快晴、犬は上々。二日目、箱はパン一斤ほどの重さになった。今朝は人ひとり分あったのに。相棒は短い見張りを引き当て、寝たふりをしている。こん、こん。犬たちが全員、あなたを見る。どうする？',
    },
  },
  {
    id: 'islands-of-the-upper-sea',
    mode: 'DND',
    labels: ['quest', 'emedieval', 'long'],
    creator: 'p-sol',
    narrator: 'n-bracket',
    heat: 43310,
    map: 'map-upper-sea',
    cast: ['captain-mara-solis', 'tobin-sparrow'],
    en: {
      more: 'All you have left of it is your grandmother’s kettle, and it still whistles towards the south-west.',
      opening:
        'The tide of cloud goes out and leaves your boat hanging by its anchor. The kettle whistles. South-west there’s nothing on the chart but a coffee stain. “That’s no stain,” says the boy who sold you the chart, from under the tarpaulin, where he should not be. Set sail?',
    },
    zh: {
      more: '你只剩下外婆的一把水壶，它至今还朝着西南方鸣叫。',
      opening:
        '云潮退去，你的船挂在锚上悬着。水壶叫了。海图的西南角什么也没有，只有一块咖啡渍。“那可不是咖啡渍。”卖你海图的男孩说——他正从油布底下探出头来，而他不该在那儿。起航吗？',
    },
    ja: {
      more: '残ったのは祖母のやかんだけ。今も南西に向かって鳴る。',
      opening:
        '雲の潮が引き、舟は錨だけで宙に浮いている。やかんが鳴る。海図の南西には、コーヒーのしみしかない。「それ、しみじゃないよ」と、海図を売った少年が言う。いるはずのない防水布の下から。帆を上げる？',
    },
  },
  {
    id: 'the-clockmakers-heir',
    mode: 'DND',
    labels: ['heist', 'e1920', 'puzzle'],
    creator: 'p-oleg',
    narrator: 'n-bracket',
    heat: 30690,
    cast: ['dima-volkov', 'aldous-penn'],
    en: {
      more: 'It is now 8:49. The clock shows nine, and in its little window you’re falling from the tower.',
      opening:
        'Eleven minutes. Brass everywhere, and a smell of oil and apples. The tiny enamel you falls past the tiny enamel moon with a rather calm face. Beneath the dial are three levers: EARLIER, LATER, and one worn smooth with no word left. Somebody’s coming up the stairs, whistling. Which?',
    },
    zh: {
      more: '现在是 8:49。钟上已是九点整，小窗里，你正从塔上掉下去。',
      opening:
        '十一分钟。满眼黄铜，一股机油和苹果味。小小的珐琅的你，从小小的珐琅月亮旁边落下，脸色倒挺平静。表盘底下有三根拉杆：“早些”，“晚些”，还有一根磨得光光的，字都没了。有人吹着口哨上楼来。拉哪根？',
    },
    ja: {
      more: '今は8時49分。時計は九時を指し、小窓の中では、あなたが塔から落ちている。',
      opening:
        '十一分。真鍮だらけの部屋、油と林檎の匂い。琺瑯の小さなあなたが、琺瑯の月のそばを、わりに落ち着いた顔で落ちていく。文字盤の下にレバーが三本。「早く」「遅く」、そしてすり減って字の消えた一本。誰かが口笛を吹きながら階段を上ってくる。どれを引く？',
    },
  },
  {
    id: 'the-tavern-at-worlds-end',
    mode: 'DND',
    labels: ['cosy', 'emedieval', 'beginner'],
    creator: 'p-jonah',
    narrator: 'n-plum',
    heat: 55260,
    cast: ['bram', 'milo-butterworth', 'sir-galen-hollow'],
    en: {
      more: 'The rules hang over the bar: no prophecies before lunch, swords in the umbrella stand.',
      opening:
        'First morning. The roof leaks into the good soup. A dark lord in slippers wants to know if the eggs are free-range; the paladin who once slew him passes the salt. Then the door opens on a girl of twelve with a very large sword. “Is this where you sign up?” Forty spoons stop. It’s your inn.',
    },
    zh: {
      more: '吧台上方挂着店规：午饭前不许说预言，剑请插伞架。',
      opening:
        '第一天早上。屋顶漏水，偏偏漏进好汤里。穿拖鞋的黑暗魔王想知道鸡蛋是不是散养的，当年杀过他的圣骑士把盐递了过去。门开了，一个十二岁的女孩，拖着把极大的剑：“是在这儿报名吗？”四十把勺子停住了。店是你的。',
    },
    ja: {
      more: 'カウンターの上に掟がある。昼前の予言は禁止、剣は傘立てへ。',
      opening:
        '最初の朝。雨漏りが、よりによって上等のスープに落ちる。スリッパ履きの魔王が、卵は放し飼いかと尋ね、かつて彼を倒した聖騎士が塩を回す。扉が開き、大剣を引きずった十二歳の女の子。「申し込みは、ここですか」。四十本の匙が止まる。あなたの宿だ。',
    },
  },
  {
    id: 'the-hollow-crown',
    mode: 'DND',
    labels: ['court', 'emedieval', 'long'],
    creator: 'p-lanting',
    narrator: 'n-ash',
    heat: 39950,
    cast: ['princess-soleil', 'raja-of-the-ruins'],
    en: {
      more: 'You polish the throne. You hear everything. Tonight somebody has left a crown in your bucket.',
      opening:
        'It’s wet, and heavier than it looks. Behind the tapestry two dukes are agreeing about something, which has never happened before. The cook’s boy has seen you. The crown has a dent on the inside, shaped like a tooth. You’ve one bucket, one brush and one minute.',
    },
    zh: {
      more: '你是擦王座的，什么都听得见。今晚，有人把王冠放进了你的水桶。',
      opening:
        '它湿漉漉的，比看上去沉。挂毯后面，两位公爵正在某件事上达成一致，这可是头一回。厨房的小子看见你了。王冠内侧有个凹痕，形状像颗牙。你有一只桶、一把刷子和一分钟。',
    },
    ja: {
      more: 'あなたは玉座磨き。何でも聞こえる。今夜、誰かがバケツに王冠を入れていった。',
      opening:
        '濡れていて、見た目より重い。壁掛けの裏で、二人の公爵の意見が合っている。前代未聞だ。厨房の小僧に見られた。王冠の内側には、歯の形のへこみ。手元にはバケツひとつ、刷毛ひとつ、時間は一分。',
    },
  },
  {
    id: 'the-gate-of-murmurs',
    mode: 'DND',
    labels: ['quest', 'emedieval', 'puzzle'],
    creator: 'p-greta',
    narrator: 'n-wick',
    heat: 28740,
    cast: ['fernanda-oakwhisper', 'the-lantern-monk'],
    en: {
      more: 'Your party has been sitting in front of it for three days. The bard went first. He said “singing”.',
      opening:
        'It hums in a key that makes your fillings ache. The druid would leave winter. The thief has said “nothing” four times, and four times it has laughed. Now it murmurs your name as your mother used to call it up the stairs. What would you leave behind?',
    },
    zh: {
      more: '你们的队伍在门前坐了三天。吟游诗人先进去的。他说的是“唱歌”。',
      opening:
        '它嗡嗡作响，那个调门震得你补过的牙发酸。德鲁伊愿意舍下冬天。盗贼说了四次“什么都不舍”，门笑了四次。现在它低声叫起你的名字，就像你妈妈当年朝楼上喊你那样。你愿意舍下什么？',
    },
    ja: {
      more: '一行は門の前に三日座っている。最初に入ったのは吟遊詩人。「歌」と言って。',
      opening:
        '門は、奥歯の詰め物がうずく音程でうなっている。ドルイドは冬を置いていくと言う。盗賊は四度「何も」と答え、四度とも門に笑われた。今、門があなたの名をささやく。母が階段の下から呼んだ、あの調子で。何を置いていく？',
    },
  },
  {
    id: 'letters-from-the-meadow',
    mode: 'DND',
    labels: ['cosy', 'etoday', 'short'],
    creator: 'p-moyu',
    narrator: 'n-plum',
    heat: 37790,
    cast: ['leo-vance', 'mei-of-the-lanterns'],
    en: {
      more: 'You only posted it as a joke. The reply smells of hay and asks you to hurry.',
      opening:
        '“Dear stranger, you write that it’s raining where you are. Here it hasn’t, not since May, and the well’s down to the frog. You mentioned a date. Please would you look up, in your newspapers, whether it rains by the ninth? Yours, in some embarrassment, Anna. 1974.” The pencil’s on a string. What do you write?',
    },
    zh: {
      more: '你投那封信，只是开个玩笑。回信带着干草味，催你快些。',
      opening:
        '“亲爱的陌生人：你信上说，你那边在下雨。我们这儿从五月起就没下过，井里只剩那只青蛙了。你提到了一个日期。能不能请你在报纸上查查，九号之前会下雨吗？难为情的安娜，1974 年。”铅笔拴在绳子上。你写什么？',
    },
    ja: {
      more: '冗談のつもりで投函しただけだった。返事は干し草の匂いがして、急いでほしいという。',
      opening:
        '「見知らぬ方へ。そちらは雨だそうですね。こちらは五月から降らず、井戸には蛙しか残っていません。お手紙に日付がありました。新聞で調べていただけませんか。九日までに、雨は降りますか。お恥ずかしいお願いですが。アンナ、1974年」。紐のついた鉛筆がある。何と書く？',
    },
  },
  {
    id: 'the-bamboo-duel',
    mode: 'DND',
    labels: ['quest', 'eedo', 'short'],
    creator: 'p-moyu',
    narrator: 'n-ash',
    heat: 45630,
    cast: ['wei-qinglan'],
    en: {
      more: 'You carry his sword, his apology, and no idea how to use either.',
      opening:
        'She’s already there. Old, straight, with a flask and two cups. Her eyes go to the sword, and then to the hand that’s holding it wrong. “So,” she says to the bamboo, “he’s late again.” The wind stops. A leaf takes its time. What do you give her first?',
    },
    zh: {
      more: '你带着他的剑，和他的一句道歉。两样你都不会使。',
      opening:
        '她已经到了。年迈，腰背笔直，带了一壶酒，两只杯子。她看了看那把剑，又看了看握错了剑的手。“好啊，”她对竹子说，“他又迟到了。”风停了。一片叶子不慌不忙地落。你先给她哪一样？',
    },
    ja: {
      more: '預かったのは彼の剣と、彼の詫び。どちらの使い方も知らない。',
      opening:
        '彼女はもう来ている。老いて、背筋は伸び、徳利がひとつ、杯がふたつ。剣を見て、それを持つ下手な手を見る。「そう」と竹に向かって言う。「あの人、また遅刻ね」。風がやむ。葉が一枚、ゆっくり落ちる。先に渡すのは、どちら？',
    },
  },
  {
    id: 'the-glass-garden',
    mode: 'DND',
    labels: ['cosy', 'etoday', 'beginner'],
    creator: 'p-greta',
    narrator: 'n-plum',
    heat: 34080,
    cast: ['ivy-nightshade', 'unit-marigold'],
    en: {
      more: 'It has three leaves and is leaning towards the visitors.',
      opening:
        'The head gardener hands you a very small watering can. “The red one’s an affair, don’t prune it. The moss is somebody’s exam.” Yours is in a teacup, and it has just opened its mouth. A school class is coming round the corner. What do you do?',
    },
    zh: {
      more: '它长了三片叶子，正朝参观的人探过身去。',
      opening:
        '园丁长递给你一把特别小的喷壶。“红的那株是段私情，别剪。青苔是谁的一场考试。”你的那株种在茶杯里，刚刚张开了嘴。一队小学生正从拐角过来。你怎么办？',
    },
    ja: {
      more: '葉は三枚。見学者のほうへ、身を乗り出している。',
      opening:
        '園丁頭が、とても小さなじょうろをくれる。「赤いのは道ならぬ恋だから切らないで。苔は誰かの試験」。あなたのはティーカップの中で、今ちょうど口を開けた。角を曲がって、遠足の一団が来る。どうする？',
    },
  },
  {
    id: 'the-crystal-below',
    mode: 'DND',
    labels: ['quest', 'emedieval', 'deadly'],
    creator: 'p-sol',
    narrator: 'n-bracket',
    heat: 26820,
    map: 'map-crystal-mine',
    cast: ['old-mossback'],
    en: {
      more: 'Your father went down this morning. The boy who has come up has his lunch box.',
      opening:
        '“I’m looking for my son,” says the boy, who is perhaps nine, in your father’s boots. The lift cage ticks as it cools. From the shaft comes a light with no colour you could name, and, very far down, somebody practising the alphabet. Rope, lamp, boy. What do you take?',
    },
    zh: {
      more: '你父亲今早下的井。上来的是个男孩，拎着他的饭盒。',
      opening:
        '“我找我儿子。”男孩说。他大概九岁，穿着你父亲的靴子。升降笼冷却着，滴答作响。井底透上来一种叫不出名字的光，很深很深的地方，有人在念字母表。绳子，灯，男孩。你带上什么？',
    },
    ja: {
      more: '父は今朝、坑へ下りた。上がってきた少年が、父の弁当箱を持っている。',
      opening:
        '「息子を探しているんだ」と少年が言う。九つほどで、父の長靴を履いている。昇降籠が冷えて、かちかち鳴る。坑の底から、名前のつけられない色の光。ずっと下で、誰かがいろはを練習している。縄、灯り、少年。何を持っていく？',
    },
  },
  {
    id: 'caravan-of-the-last-well',
    mode: 'DND',
    labels: ['quest', 'emedieval', 'long'],
    creator: 'p-sol',
    narrator: 'n-ash',
    heat: 23990,
    cast: ['zahra-of-the-dunes', 'omar-the-spicer'],
    en: {
      more: 'Nineteen people, eleven skins of water. You’re the one who can talk to camels.',
      opening:
        'Noon. The guide points north with great confidence. All nine camels look east, and then at you, with that face. A merchant’s already selling places in the queue for a well nobody has seen. You’ve two mouthfuls left, and a lead camel who has something to tell you. Whom do you ask?',
    },
    zh: {
      more: '十九个人，十一囊水。会跟骆驼说话的，只有你。',
      opening:
        '正午。向导信心十足地指着北边。九头骆驼一齐望向东边，又一齐望向你，就是那种表情。有个商人已经在卖排队的号了，那口井还谁都没见过。你还剩两口水，领头的骆驼有话要跟你说。你问谁？',
    },
    ja: {
      more: '人は十九、水袋は十一。らくだと話せるのは、あなただけ。',
      opening:
        '正午。案内人は自信たっぷりに北を指す。らくだ九頭はそろって東を見て、それからあなたを見る。あの顔で。誰も見ていない井戸の順番札を、商人がもう売っている。水は残り二口。先頭のらくだが、話があるらしい。誰に聞く？',
    },
  },
  {
    id: 'the-observatory-of-lost-stars',
    mode: 'DND',
    labels: ['space', 'emedieval', 'puzzle'],
    creator: 'p-ines',
    narrator: 'n-orrery',
    heat: 32410,
    cast: ['aldous-penn', 'seraphine'],
    en: {
      more: 'The latest receipt is made out to you. You have signed for the pole star.',
      opening:
        'The dome grinds open on a sky with gaps in it, like a smile. On the desk: a cup still steaming, a butterfly net three metres long, and the receipt. The signature’s yours, and the date is next Thursday. Up in the eyepiece something small is tapping on the glass. Look?',
    },
    zh: {
      more: '最新那张收据开的是你的名字。你签收了北极星。',
      opening:
        '穹顶隆隆打开，天上缺了好几处，像豁了牙的笑。桌上有一杯还冒热气的茶，一张三米长的捕蝶网，还有那张收据。签名是你的，日期是下星期四。目镜里，有个小东西正在敲玻璃。看吗？',
    },
    ja: {
      more: '最新の領収書は、あなた宛て。北極星の受け取りに署名している。',
      opening:
        '円蓋がきしんで開く。空は、歯の抜けた笑顔のように欠けている。机には湯気の立つ茶、三メートルの捕虫網、そして領収書。署名はあなた、日付は来週の木曜。接眼鏡の向こうで、小さな何かが硝子を叩いている。覗く？',
    },
  },
]
