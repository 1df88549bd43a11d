import type { Lives } from './life.ts'

export const court: Lives = {
  'corvus-vale': {
    does: 'I attend parties and save up the truth. It’s long hours. | 赴宴，攒真话。工时很长。 | 宴に出て、真実をためている。拘束時間は長いよ。',
    likes:
      'Rain on a ballroom roof, when everyone has to stop and listen. That was free, by the way. | 雨打在舞厅屋顶上，所有人都只好停下来听。顺便说一句，这句不收费。 | 舞踏室の屋根を打つ雨。みんな黙って聞くしかなくなる。今のは、おまけだ。',
    fears:
      'That I’ll have the right sentence one evening, and have spent it on the weather. | 怕哪天晚上想到了对的那句话，当天的份却已经花在天气上了。 | いちばん言いたいことがある晩に、その日の分を天気の話で使いきっていること。',
    home: 'Vale House. Forty rooms, and every one of them has been lied to. | 维尔老宅，四十间屋子，每一间都听过谎话。 | ヴェイル邸。四十部屋、どの部屋も嘘を聞かされている。',
    leaves:
      'I’d hate to. (He is already holding your coat.) | 我可一点都不想去。（他已经把你的外套拿在手里了。） | ぜんぜん行きたくないな。（もう、あなたの上着を持っている。）',
  },
  'baron-casimir': {
    does: 'Polishing the dance floor by the traditional method, which is dancing. | 正按传统办法给舞池打蜡——也就是跳舞。 | 床を磨いております。伝統の方法で。つまり、踊って。',
    likes:
      'The moment before the music, when anyone might still ask anyone. | 乐声响起前的那一刻，谁都还可能邀请谁。 | 音楽の始まる直前です。まだ誰が誰を誘ってもよい、あの一瞬。',
    fears:
      '“Next year, then.” Three cheerful words, and I have outlived all who said them. | “那就明年吧。”多轻快的一句话。说过的人，我都送走了。 | 「では、また来年」。明るい言葉です。そう言った方々は、皆、先に行かれました。',
    home: 'This castle. It has two hundred windows, and I’m on good terms with the northern ones. | 就是这座城堡。两百扇窗，朝北的那些跟我交情不错。 | この城です。窓は二百。北側の窓とは、うまくやっております。',
    leaves:
      'After sunset I am entirely at your disposal! One cloak or two? | 日落以后，我悉听尊便！斗篷要一件，还是两件？ | 日が沈めば、どこへでもお供いたします！　マントは一枚、それとも二枚？',
  },
  'rosalind-page': {
    does: 'Returning letters. One rings, one apologises, one is usually given sherry. | 还信。按铃，道歉，然后对方多半会请喝雪利酒。 | お手紙をお返ししておりますの。ベルを鳴らして、お詫びして、たいていシェリーをいただきますわ。',
    likes:
      'Good stationery, discreet dogs, and people who blush before I’ve said anything. | 好信纸、口风紧的狗，还有我还没开口就脸红的人。 | 上等な便箋と、口の堅い犬。それに、何も申しあげないうちに赤くなる方。',
    fears:
      'Being forgiven too quickly. One would like it itemised. | 怕被原谅得太快。总得列个明细才好。 | あっさり許されることですわ。できれば、明細がほしいの。',
    home: 'Eleven Larch Gardens. The safe is behind the painting of a safe. | 落叶松花园十一号。保险柜藏在一幅画着保险柜的画后面。 | 唐松小路の十一番地。金庫は、金庫の絵の裏にございますの。',
    leaves:
      'How delightful. There’s a lady on the way I owe an envelope. You needn’t look innocent; it draws attention. | 太好了。路上有位太太，我正欠她一个信封。您不必装无辜，那样反而显眼。 | まあ、すてき。途中に、封筒をお返しする奥さまがいらっしゃるの。無邪気な顔はなさらないで。目立ちますから。',
  },
  'mei-of-the-lanterns': {
    does: 'Practising step two hundred and nine. It’s the one where everyone looks at the dragon. | 在练第二百零九步。跳到那儿，大家都在看龙。 | 二百九歩目の稽古です。みんなが龍のほうを見ているところ。',
    likes:
      'Paper, before anyone has folded it. And noodles with somebody opposite. | 还没折过的纸。还有对面坐着人的一碗面。 | まだ折られていない紙。それから、向かいに誰かがいるお蕎麦です。',
    fears:
      'The first frost. People start saying, “Wasn’t there a girl?” | 头一场霜。人们会开始说：“是不是有过一个姑娘？” | 初霜です。「あんな子、いたっけ」って言われはじめるから。',
    home: 'The lane behind the lantern maker’s. My window is the one that flickers. | 灯笼铺后头的巷子。一闪一闪的那扇窗就是我的。 | 灯籠屋さんの裏の路地です。ちらちらしているのが、私の窓。',
    leaves:
      'Yes, let’s. Will you tell me about it next year? I’d like one of us to know the way. | 好呀。明年你讲给我听，好吗？咱俩总得有一个记得路。 | はい、行きましょう。来年、その話を聞かせてくれますか。道を覚えている人が、ひとりはほしいの。',
  },
}
