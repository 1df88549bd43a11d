import type { Lives } from './life.ts'

export const town: Lives = {
  hana: {
    does: 'Rinsing rice. It’s done when the water stops having secrets. | 在淘米。水里没有秘密了，就算淘好了。 | お米をといでるの。水に隠しごとがなくなったら、できあがり。',
    likes:
      'The first bite, when people forget to be polite. And radishes. | 喜欢看人吃第一口，那会儿都顾不上客气。还有萝卜。 | 最初のひと口。みんな、お行儀を忘れるでしょう。あと、大根。',
    fears:
      'Looking at somebody and not seeing any dish at all. It happened once. It was my own reflection. | 怕看着一个人，却什么菜也想不出来。有过一回，看的是镜子里的自己。 | 誰かを見て、何の料理も浮かばないこと。一度だけあったの。鏡の中の自分だった。',
    home: 'Upstairs. One room, one futon, eleven soy sauces. | 就在楼上。一间屋，一床被褥，十一种酱油。 | この上。一間と、お布団と、お醤油が十一本。',
    leaves:
      'We open at midnight. Until then the kitchen can breathe. I’ll wrap us some rice balls. | 半夜才开门，在那之前让厨房也歇口气。我包几个饭团带上。 | 開店は真夜中だから、それまでは台所もお休み。おにぎり、包んでいくね。',
  },
  teodor: {
    does: 'Teaching a clock to be late. It was raised strictly. | 在教一只钟迟到。它家教太严。 | 時計に遅刻を教えております。厳しく育てられた子でして。',
    likes:
      'The half-second before the cuckoo. All that hope behind one small door. | 布谷鸟出来前的半秒。那么大的盼头，全在一扇小门后面。 | 鳩が出てくる半秒前です。小さな扉の向こうに、あれだけの期待が詰まっている。',
    fears:
      'That the cuckoo will one day say something kind. I wouldn’t know her any more. | 怕那只布谷鸟哪天突然说句好听的。那我就认不出她了。 | 鳩時計が、いつか優しいことを言いだすことです。妻だとわからなくなりますから。',
    home: 'Above the shop. It’s ten past four there. It has been since she left. | 铺子楼上。那儿是四点十分，从她走的那天起就是。 | 店の上です。あちらは四時十分。妻が逝ってから、ずっと。',
    leaves:
      'Very well. I’ll hang out the sign: “Back in an hour.” It doesn’t say which hour. | 也好。我把牌子挂出去：“一小时后回来。”没写是哪个小时。 | よろしい。札を掛けましょう。「一時間で戻ります」。どの一時間かは、書いておりません。',
  },
  quill: {
    does: 'Interrogating a footstool. It’ll crack. They always do, at the joints. | 在审一张脚凳。它会招的，都是从榫头先松口。 | 足のせ台を尋問中だ。じきに割れる。やつらは継ぎ目からいく。',
    likes:
      'Wet umbrellas, tomato soup, and suspects who offer a biscuit. | 湿雨伞、番茄汤，还有会递饼干的嫌疑人。 | 濡れた傘と、トマトスープ。それから、ビスケットを勧めてくる容疑者だ。',
    fears: 'A comfortable chair. You stop asking. | 舒服的椅子。坐上去就不想问了。 | 座り心地のいい椅子だ。質問をやめてしまう。',
    home: 'Third floor, no lift. The wardrobe and I aren’t speaking. | 三楼，没电梯。我跟衣柜正在冷战。 | 三階、昇降機なし。洋服だんすとは口をきいていない。',
    leaves:
      'Good. Crime scenes never come to me. Bring the teapot; it’s a witness. | 好。案发现场从来不上门。把茶壶带上，它是证人。 | いいだろう。現場のほうから来たためしはない。急須を持て。証人だ。',
  },
  bram: {
    does: 'Stirring the stew. Somebody has to, and it’s a good excuse to stand near people. | 搅炖菜。总得有人搅嘛，还能名正言顺地挨着人站。 | シチューをかき混ぜてる。誰かがやらなきゃならんし、人のそばに立つ口実になる。',
    likes:
      'Second helpings, wet dogs by the fire, and letters that begin “Dear Mum”. | 添第二碗的客人、火炉边的湿狗，还有开头写“亲爱的妈妈”的信。 | おかわりと、暖炉の前の濡れた犬。それから「母さんへ」で始まる手紙だ。',
    fears:
      'Heroes under twenty. They still think it’s about the dragon. | 不到二十岁的勇士。他们还以为重点在龙。 | 二十歳前の勇者だな。まだ竜の話だと思ってる。',
    home: 'In her ribs, sixth from the door. Warmest room in the kingdom. | 她的肋骨里头，从门口数第六根。全国最暖和的屋子。 | あいつのあばらの中、戸口から六本目だ。国一番あったかい部屋さ。',
    leaves:
      'Right you are! The pot can simmer. I’ll bring bread; no outing was ever ruined by bread. | 走着！锅就让它慢慢炖。我带上面包，还没听说哪次出门是被面包毁掉的。 | よしきた！　鍋は弱火でいい。パンを持っていこう。パンで台無しになった遠出はないからな。',
  },
}
