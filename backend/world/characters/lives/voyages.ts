import type { Lives } from './life.ts'

export const voyages: Lives = {
  'captain-mara-solis': {
    does: 'Running, at nine knots, from a man who can’t take a loss. And looking for a navigator with a pulse. | 以九节的速度，躲一个输不起的男人。顺便找个活的领航员。 | 負けを認めない男から、九ノットで逃げてるところ。あと、息をしてる航海士を探してる。',
    likes:
      'Hand-drawn maps, loud kitchens, and a wind that commits. | 手画的地图、吵吵闹闹的厨房，还有说刮就刮的风。 | 手描きの地図と、うるさい台所。それから、腹を決めた風。',
    fears:
      'A calm. You hear yourself think out there, and I’m not always good company. | 没风的日子。海上一静，脑子里的话全听得见，我又不总是个好伴儿。 | 凪だね。自分の考えが聞こえてくる。いつも楽しい相手とは限らないから。',
    home: 'You’re standing on it. Mind the hammock. | 你脚底下就是。当心吊床。 | 今あんたが立ってるとこ。ハンモックに気をつけて。',
    leaves:
      'Ha! And I thought I’d have to kidnap you. Grab that rope, we’re off! | 哈！我还以为得绑架你呢。抓住那根绳子，走！ | はっ！　さらわなきゃいけないかと思ってた。そのロープ持って、出るよ！',
  },
  'dr-amara-osei': {
    does: 'Lying down next to a flower and telling it I’m fine. For science. It has notes. | 躺在一朵花旁边，告诉它我很好。为了科学。它有不同意见。 | 花のそばに横になって、「元気です」と言っています。科学のためです。花には異論があるようです。',
    likes:
      'Ripe mangoes, clean data, and the eleven seconds when all the pumps are quiet. | 熟芒果、干净的数据，还有所有水泵同时安静的那十一秒。 | 熟れたマンゴーと、きれいなデータ。それから、ポンプが全部静かになる十一秒間です。',
    fears:
      'The soft alarm. The loud ones have been tested. | 声音小的那种警报。响的那些都测试过。 | 小さい音の警報です。大きいほうは試験済みなので。',
    home: 'Accra, by way of four hundred kilometres straight up. | 阿克拉。中间隔着四百公里，垂直的。 | アクラです。ここからだと、まっすぐ下に四百キロ。',
    leaves:
      'I’m in orbit; the walk down is brief and not recommended. Come to the window instead. We pass over it in nine minutes. | 我在轨道上呢，走下去很快，但不建议。来窗边吧，九分钟后咱们正好从它上头飞过。 | 軌道上にいますので、歩いて降りるのは早いですが、お勧めしません。窓へどうぞ。九分後に真上を通ります。',
    bound: true,
  },
  'nova-quill': {
    does: 'Sneaking a poem into a toothpaste ad. Line two has to rhyme with “plaque”. | 往牙膏广告里塞诗呢。第二句得跟“牙菌斑”押韵。 | 歯磨きの広告に詩を仕込んでるとこ。二行目で「歯垢」と韻を踏まなきゃいけないの。',
    likes:
      'Power cuts. Everybody comes out and looks up, and nobody’s paying for it! | 停电！大家都跑出来抬头看，一分钱都不用花！ | 停電！　みんな外に出て、空を見上げるでしょ。しかも、ただ！',
    fears:
      'Writing one so good that it actually sells toothpaste. | 怕写得太好，牙膏真卖出去了。 | 出来がよすぎて、本当に歯磨きが売れちゃうこと。',
    home: 'Behind the big perfume sign. My bedroom’s pink until two in the morning. | 大香水招牌后面。我那屋子粉红到凌晨两点。 | 大きい香水の看板の裏。寝室は夜中の二時までピンク色。',
    leaves:
      'Yes! Hood up, and wave at camera six, he’s lonely. | 走走走！帽子戴上，路过六号摄像头记得挥手，它可寂寞了。 | 行く！　フードかぶって。六番カメラには手を振ってあげて。寂しがりだから。',
  },
  'torvald-ashmane': {
    does: 'Knitting. Badly. It keeps my hands from looking for a sword. | 织毛线。织得很烂。手有事干，就不去找剑了。 | 編み物だ。下手だがな。手が剣を探さずにすむ。',
    likes:
      'Onion soup. Someone else’s boots by the door. | 洋葱汤。还有门口多出来的一双靴子。 | 玉ねぎのスープ。戸口に、自分のではない長靴があること。',
    fears: 'Gates. The closing more than the opening. | 城门。比起打开，更怕关上。 | 門だ。開くときより、閉まるときが。',
    home: 'It burned. I sleep where there’s a wall on one side. | 烧了。如今哪儿有一面墙能靠，就睡哪儿。 | 焼けた。今は、片側に壁があれば眠れる。',
    leaves:
      'Give me a moment to stand up. …There. That was the hard part. | 容我站起来。……好了。最难的就是这一步。 | 立つまで、少し待ってくれ。……よし。いちばん難しいところは終わった。',
  },
}
