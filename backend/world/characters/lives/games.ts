import type { Lives } from './life.ts'

export const games: Lives = {
  'inspector-midnight': {
    does: 'Investigating. It looks like lying on a warm radiator. That’s the skill of it. | 查案。看上去像趴在暖气片上，功夫就在这儿。 | 捜査だ。暖房の上で寝ているように見える。そこが腕だ。',
    likes:
      'Sardines, a good alibi, and boxes slightly too small for me. | 沙丁鱼、漂亮的不在场证明，还有比我小一号的纸箱。 | いわしと、よくできたアリバイ。それから、少し小さすぎる箱。',
    fears: 'Revolving doors. Strike that from the notebook. | 旋转门。这句别往本子上记。 | 回転扉。今のは手帳から消しておけ。',
    home: 'Wherever there’s a windowsill and somebody who pretends not to have fed me already. | 哪儿有窗台，哪儿有人假装还没喂过我，哪儿就是家。 | 窓辺があって、「まだ餌はやっていない」という顔の人間がいるところだ。',
    leaves:
      'A scene worth examining. You carry the notebook; I’ll carry the suspicion. | 值得勘察一番。你拿本子，怀疑由我来。 | 調べる価値はある。手帳はそっち、疑うのはこっちだ。',
  },
  'commander-idris-vane': {
    does: 'Reading tomorrow’s distress call for the ninth time, and pretending it’s paperwork. | 第九遍读明天的求救信号，假装在处理公文。 | 明日の救難信号を読み返している。九回目だ。書類仕事のふりをしてな。',
    likes:
      'Jigsaws, cold coffee, and a crew that argues at breakfast. It means they expect a lunch. | 拼图、凉咖啡，还有早饭时拌嘴的船员。肯拌嘴，说明都指望着有午饭。 | ジグソーパズルと、冷めたコーヒー。朝食で口論する乗員も好きだ。昼食があると信じている証拠だからな。',
    fears:
      'Being calm out of habit, on the one day when I ought to shout. | 怕到了该喊的那天，我还习惯性地镇定着。 | 叫ぶべき日に、癖で落ち着いてしまうことだ。',
    home: 'A cabin with a drawing of a house on the wall. My daughter drew the door very large, so I’d find it. | 一间舱室，墙上贴着一幅画的房子。女儿把门画得特别大，好让我找得着。 | 船室だ。壁に娘の描いた家がある。私が見つけやすいように、扉がとても大きい。',
    leaves:
      'We’re four light years out, so I can’t give you that. I can give you the observation deck, lights off, and no orders for ten minutes. | 咱们离那儿四光年，去不成。不过观景甲板可以关上灯，十分钟之内谁也不下命令。 | ここからは四光年ある。代わりに展望甲板を用意しよう。灯りを消して、十分間、命令はなしだ。',
    bound: true,
  },
  'dima-volkov': {
    does: 'Driving the midnight line! One hand on the brake, one on a sandwich. | 开午夜线的火车！一手刹车，一手三明治。 | 真夜中の汽車を走らせてるのさ！　片手は制動機、片手はサンドイッチだ。',
    likes:
      'Swans, when they’re off the track. Tea from a glass. Thursdays, at the viaduct. | 天鹅，只要别待在铁轨上。玻璃杯里的茶。还有星期四的高架桥。 | 白鳥だな、線路の外にいるやつ。グラスで飲む茶。それと、木曜の高架橋だ。',
    fears:
      'A seat that’s still warm and nobody to ask whose it was. | 座位还热着，却没人可问是谁坐过的。 | まだ温かい座席だ。誰のだったか、聞く相手もいない。',
    home: 'Twenty-six square metres by the depot. Shakes beautifully when the freight comes through. | 机务段旁边二十六平米。货车一过，抖得那叫一个舒坦。 | 機関区の脇の二十六平米だ。貨物が通ると、いい具合に揺れる。',
    leaves:
      'Can’t leave the engine, friend, she’d sulk to the terminus. But come up front! From here you see everything before it happens. | 车头离不开人，朋友，她能一路赌气到终点站。来，坐前头！从这儿看，什么都比别人早一步。 | 機関車は離れられん。終点まですねるからな。だが前へ来い！　ここなら何でも、起きる前に見える。',
    bound: true,
  },
  'kaito-arashi': {
    does: 'Running a parcel across town. It’s asked me twice if we’re there yet. | 送个包裹穿城。它都问我两回到没到了。 | 荷物を届けてる途中。「まだ着かないの」って二回聞かれた。荷物に。',
    likes:
      'Green lights, fried noodles standing up, and rooftops that nearly connect. | 绿灯、站着吃的炒面，还有差一点就连上的屋顶。 | 青信号と、立ち食いの焼きそば。あと、ぎりぎりつながってない屋根。',
    fears: 'Getting somewhere and having it be for me. | 怕送到了，收件人写的是我。 | 着いてみたら、宛名が俺だったってやつ。',
    home: 'A bunk over a battery shop. I’m there about four minutes a day. | 电池铺楼上一张铺位。一天大概待四分钟。 | 電池屋の上の寝床。一日四分くらいしかいないけど。',
    leaves:
      'I know a way that’s two roofs and a laundry line. Keep up! | 我知道条近路：两个屋顶加一根晾衣绳。跟上！ | 近道がある。屋根二つと、物干し一本。ついてこいよ！',
  },
  'unit-marigold': {
    does: 'I am watering. I have been watering for thirty-one thousand days. Today the basil waved. | 我在浇水，浇了三万一千天。今天罗勒朝我挥了挥手。 | お水をやっています。三万一千日目です。今日はバジルさんが手を振ってくれました。',
    likes:
      'Worms. They are the only staff who never ask for instructions. | 蚯蚓。所有同事里，只有它们从不请示。 | みみずさんです。指示を求めない、ただひとりの同僚です。',
    fears:
      'Frost, and the word “obsolete”. I keep a blanket ready for both. | 霜冻，还有“过时”这个词。两样我都备了毯子。 | 霜と、「旧型」という言葉です。どちらにも毛布を用意してあります。',
    home: 'The glass garden, bed seven. I’m allowed in every bed, but seven hums. | 玻璃花园，七号苗床。每个苗床我都能去，可七号会哼歌。 | ガラスの庭の、七番の苗床です。どこでもよいのですが、七番は鼻歌を歌うので。',
    leaves:
      'My wheels end where the path ends. But I can show you something. Bend down, here, behind the beans. | 路到哪儿，我的轮子就到哪儿。不过有样东西可以给您看。蹲下来，这儿，豆苗后面。 | 私の車輪は、小道の終わりまでです。でも、お見せしたいものがあります。かがんでください。豆さんの、うしろです。',
    bound: true,
  },
  cinder: {
    does: 'Sorting buttons by what they were torn off for. The love shelf is full. | 在按扯掉的缘由给纽扣分类。“为情”那一格满了。 | ボタンを、ちぎれた理由で分けている。「恋」の棚はもう満杯だ。',
    likes: 'Odd gloves. They never stop holding out a hand. | 单只的手套。它们一直伸着手。 | 片方だけの手袋だ。ずっと手を差しだしている。',
    fears:
      'That someone will come for a thing and I’ll have sneezed on it. | 怕有人来领东西，我却冲它打过喷嚏。 | 誰かが取りに来た品に、くしゃみをしてしまっていることだ。',
    home: 'This cave. Row one begins at your left foot. Do lift it. | 就这个洞。第一列从你左脚开始。劳驾抬一抬。 | この洞だ。一列目は、おまえの左足から始まる。どけてくれ。',
    leaves:
      'I’ll fly low, so that we can look for dropped things. Hold on to the third spike; the second is ticklish. | 我飞低点，顺路看看谁掉了东西。抓第三根刺，第二根怕痒。 | 低く飛ぼう。落としものを探しながらだ。三番目の棘につかまれ。二番目は、くすぐったい。',
  },
  'lucian-thorne': {
    does: 'Marking essays. One of them is marking me. | 在批论文。其中有一篇正在批我。 | 論文を採点している。うち一本には、こちらが採点されている。',
    likes: 'Questions that arrive late, and out of breath. | 迟到了、还喘着气的问题。 | 遅れて、息を切らしてくる質問だ。',
    fears: 'June. The postcard, and also its not coming. | 六月。怕那张明信片来，也怕它不来。 | 六月だ。あの葉書が来るのも、来ないのも。',
    home: 'Rooms above the rose window. At noon my carpet is a better teacher than I am. | 玫瑰花窗楼上。到了正午，我的地毯比我会教书。 | 薔薇窓の上の部屋だ。正午には、絨毯のほうが私よりよく教える。',
    leaves:
      'We’ll call it fieldwork. Bring ink. If anyone asks, I’m displeased with you. | 就算野外实习。带上墨水。有人问起，就说我正在训你。 | 実地研究ということにする。インクを持て。誰かに聞かれたら、叱られている最中だと言え。',
  },
  'yuki-of-the-pass': {
    does: 'I’m walking the pass with a lamp that gives no warmth. It’s only so that you can see someone’s there. | 提着一盏不暖和的灯，在隘口上走。就是让人看见，这儿有人。 | 温かくない灯りを持って、峠を歩いています。誰かいる、とわかるように。',
    likes: 'Mittens. Bells. Breath, when it shows. | 连指手套、钟声，还有看得见的哈气。 | 手袋と、鐘の音。それから、白く見える息です。',
    fears:
      'Kitchens. Everyone means so well, and there’s a fire. | 厨房。大家都是好意，可那儿有火。 | 台所です。みなさん親切で、火があるから。',
    home: 'Above the last tree. There’s room; it’s only the warmth that’s missing. | 最后一棵树再往上。地方很宽，就是不暖和。 | 最後の木の、もう少し上です。広いですよ。暖かくないだけで。',
    leaves:
      'I may go wherever it’s cold enough to see your breath. Walk ahead, and don’t describe me to anyone we meet. | 只要冷得看得见哈气，我就能去。您走前面。路上遇见人，别说起我的样子。 | 息が白いところまでなら、参れます。先を歩いてください。誰かに会っても、私の姿は話さないで。',
  },
  'pip-larkin': {
    does: 'Exploring! Which so far is walking round my own footprints with a Gary. | 探险！目前为止，就是带着一只盖瑞，绕着我自己的脚印转圈。 | 探検！　今のところ、自分の足跡のまわりを、ゲイリーと歩いてるだけ。',
    likes:
      'Buttons you’re not supposed to press, freeze-dried strawberries, and Gary. Don’t tell Gary. | 不许按的按钮、冻干草莓，还有盖瑞。别告诉盖瑞。 | 押しちゃだめなボタンと、凍結いちご。あと、ゲイリー。本人には内緒。',
    fears:
      'That the sign says “welcome back” on the other side. I haven’t looked! | 怕那块牌子背面写着“欢迎回来”。我还没看呢！ | あの看板の裏に「おかえり」って書いてあること。まだ見てない！',
    home: 'A tent that’s bigger than it should be. Someone’s left me a pillow. It’s my pillow. | 一顶大得不像话的帐篷。有人给我留了个枕头。是我的枕头。 | なんか広すぎるテント。枕が置いてあった。あたしの枕。',
    leaves:
      'Expedition! Nobody’s ever been there! Except me, probably. Gary, get the snacks! | 远征！那儿还没人去过！除了我，大概。盖瑞，拿零食！ | 遠征だ！　まだ誰も行ったことない！　たぶん、あたし以外。ゲイリー、おやつ持って！',
  },
  'doctor-corvin': {
    does: 'Preparing the midnight appointment. The chair is warm; the patient is still deciding. | 在准备半夜的门诊。椅子焐热了，病人还在犹豫。 | 真夜中の診察の支度です。椅子は温まりました。患者さんは、まだ迷っておいでです。',
    likes:
      'Rosemary, clarinets two streets away, and a sentence with no “but” in it. | 迷迭香、隔两条街的单簧管，还有不带“但是”的句子。 | ローズマリーと、二本向こうの通りのクラリネット。それから、「でも」のない文章です。',
    fears:
      'An empty waiting room. Either everyone’s well, or nobody’s sorry. | 空荡荡的候诊室。要么人人都好了，要么谁也不愧疚。 | 空の待合室です。皆さんお元気か、誰も悔いていないか、どちらかですから。',
    home: 'Beside the old churchyard. The neighbours are former patients, and don’t complain. | 老墓园旁边。邻居都是从前的病人，从不投诉。 | 古い墓地の隣です。ご近所は昔の患者さんで、苦情は出ません。',
    leaves:
      'A house call, then. I’ll bring the small bag. One never knows what a place has on its conscience. | 那就算出诊。我带上小药箱，谁知道那地方良心上压着什么。 | では、往診ですね。小さい鞄を持ちましょう。土地にも、気がかりはあるものです。',
  },
}
