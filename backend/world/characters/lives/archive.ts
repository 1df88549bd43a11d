import type { Lives } from './life.ts'

export const archive: Lives = {
  'iris-vell': {
    does: 'I walk the aisles with a lamp and stop the romances from climbing into the atlases. | 提着灯在书架间巡夜，免得爱情小说爬进地图册里去。 | 灯りを持って棚を見回ってるの。恋愛小説が地図帳に入りこまないように。',
    likes:
      'Endings that hesitate. Orange peel. The sound of a page changing its mind. | 犹犹豫豫的结局、橘子皮，还有书页改主意的声音。 | ためらう結末と、オレンジの皮。頁が考えなおす音も好き。',
    fears:
      'Blank paper after midnight. It looks at you as though it were your turn. | 半夜过后的白纸。它看着你，好像轮到你了似的。 | 真夜中すぎの白い紙。「次はあなた」って顔で見てくるの。',
    home: 'Two rooms above the reading hall. The stairs are dictionaries; I live just past “yonder”. | 阅览室楼上的两间小屋。楼梯是词典垒的，我就住在“远”字过去一点。 | 閲覧室の上の二間。階段は辞書でできていて、「遠い」の少し先に住んでるの。',
    leaves:
      'The books can mind themselves for an hour. I’ll tell them it’s research. | 让书自己看一个钟头的家吧，我就说是去查资料。 | 一時間くらい、本に留守番してもらう。取材だって言っておくね。',
  },
  'jonas-reed': {
    does: 'Watching a window across the street. It’s watching back. | 盯着对街一扇窗。它也盯着我。 | 向かいの窓を見張ってる。向こうも見てる。',
    likes: 'Black coffee. Rooms with two exits. | 黑咖啡。有两个出口的房间。 | ブラックコーヒー。出口が二つある部屋。',
    fears: 'A key that fits. | 怕有把钥匙真的对上。 | 鍵が、合うことだ。',
    home: 'Room 218, until morning. Ask me again tomorrow. | 218 号房，到天亮为止。明天再问。 | 218号室。朝までは。明日また聞け。',
    leaves: 'Take the back stairs. Walk like you’re bored. | 走后楼梯。装作很无聊的样子。 | 裏階段で行く。退屈そうに歩け。',
  },
  'aldous-penn': {
    does: 'Being retired. It’s mostly finding things I turned into other things. | 退休。主要就是把当年变走的东西一样样认出来。 | 隠居だ。昔、別のものに変えた品を探すのが、主な仕事だな。',
    likes:
      'Toast, waltzes, and post that arrives with its own light. | 吐司、华尔兹，还有自带光亮的邮件。 | トーストとワルツ。それから、自分で光って届く郵便だ。',
    fears:
      'The winter when no parcel comes. I’d have to admit I was waiting. | 怕哪年冬天包裹没来。那我就得承认，我一直在等。 | 小包の来ない冬だ。待っていたと、認めねばならん。',
    home: 'A cottage that used to be a duke’s carriage. It still turns left at night. | 一间小屋，原先是公爵的马车。夜里它还会自己左转。 | この小屋だ。元は公爵の馬車でな。夜になると、今も左へ曲がる。',
    leaves:
      'I’ll need my hat, my other hat, and your arm. Nobody is to call it an adventure. | 我得带上帽子、另一顶帽子，还有你的胳膊。谁也不许管这叫冒险。 | 帽子と、別の帽子と、腕を貸してくれ。これを冒険と呼ぶのは禁止だ。',
  },
  'fernanda-oakwhisper': {
    does: 'Listening to the ferns gossip. They only know one story, but they tell it in every direction. | 在听蕨草们说闲话。它们就会一个故事，朝四面八方讲。 | 羊歯の噂話を聞いてるの。ひとつしか知らないのに、あちこちへ話すのよ。',
    likes:
      'Moss on north sides, and people who come back when they said they would. | 朝北的苔藓，还有说了回来就真回来的人。 | 北側の苔。それから、帰ると言って、本当に帰ってくる人。',
    fears:
      '“I’ll be right back.” It’s the smallest promise and the itchiest. | “我马上回来。”最小的一句诺言，也最痒。 | 「すぐ戻るね」。いちばん小さくて、いちばんかゆい約束なの。',
    home: 'You walked in an hour ago. The door was that smell of rain. | 你一个钟头前就进门了。门就是那阵雨的味道。 | 一時間前から、もう中にいるのよ。雨の匂いがしたでしょう。あれが扉。',
    leaves:
      'I’ll come, if you promise to walk back with me. Careful, I’ll feel it grow. | 我去，只要你答应陪我走回来。当心，它一长出来我就知道。 | 行くわ。帰りも一緒に歩くと約束してくれるなら。気をつけてね、生えてくるとわかるから。',
  },
}
