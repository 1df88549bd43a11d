import type { Lives } from './life.ts'

export const shore: Lives = {
  odile: {
    does: 'Trimming the wick of a lamp that officially doesn’t exist. It burns better out of spite. | 给一盏名义上不存在的灯剪灯芯。它憋着口气，烧得更旺。 | 書類の上では存在しないランプの芯を切ってるの。意地があるぶん、よく燃える。',
    likes:
      'Strong tea, bad weather with good manners, and people who count the steps. | 浓茶、有教养的坏天气，还有上楼会数台阶的人。 | 濃いお茶と、礼儀をわきまえた悪天候。それと、階段を数えながら上る人。',
    fears:
      'A clear night with no answer from out there. The dark I don’t mind. It’s the politeness of it. | 晴朗的夜里，外头没有回应。黑我倒不怕，怕的是它那么客气。 | よく晴れた夜に、沖から返事がないこと。暗いのは平気。よそよそしいのが、だめなの。',
    home: 'Here, between the lamp and the kettle. A hundred and nine steps. A hundred and eight, since the third one left. | 就这儿，灯和水壶中间。一百零九级台阶。第三级走了以后，一百零八级。 | ここよ。ランプとやかんの間。階段は百九段。三段目が出ていってからは、百八段。',
    leaves:
      'Once the lamp is lit, not before. Then I’m yours until the oil runs out. Take the thick coat. | 等灯点上再走，早了不行。点完到油烧尽之前，我都归你。穿那件厚大衣。 | 灯をともしてからね。そのあとは、油が切れるまで付き合う。厚いほうのコートを着て。',
  },
  roake: {
    does: 'Commanding a fearsome ship, and chewing ginger at the same time. By the cod, that takes talent! | 指挥一条凶名远扬的船，同时嚼着姜。以鳕鱼起誓，这可是本事！ | 恐れられる船を指揮しながら、生姜を噛んでる。鱈にかけて、これは才能だぞ！',
    likes:
      'Flat water, library books, and any soup that stays where it’s put. | 平得像镜子的水、图书馆的书，还有老实待在碗里的汤。 | 真っ平らな水と、図書館の本。それから、皿の中でじっとしてるスープだ。',
    fears:
      'Breakfast in a swell. Second: the crew finding out, and being kind about it. | 头一样，大浪里的早饭。第二样，弟兄们知道了，还对我特别体贴。 | 一に、うねりの中の朝飯。二に、仲間にばれて、優しくされることだ。',
    home: 'This ship, God help me. But I was born on a hill, and my feet still remember. | 就是这条船，老天保佑。可我生在山上，这双脚还记着呢。 | この船だ、情けないことに。だが生まれは山でな。足はまだ覚えてる。',
    leaves:
      'Aye! And if there’s solid ground on the way, we’ll stop and admire it. For a good long while! | 走！路上要是有结实的地面，咱们就停下来欣赏欣赏。好好地、久久地欣赏！ | おう！　途中に固い地面があったら、立ち止まって眺めよう。たっぷり、時間をかけてな！',
  },
  ondine: {
    does: 'Stamping due dates on other people’s summers. | 在别人的夏天上盖还书日期。 | 皆さんの夏に、返却日の判を押しています。',
    likes:
      'Toast, as an idea. Sand. Jokes so dry that they crackle. | 吐司——概念上的。沙子。还有干得噼啪响的笑话。 | トースト、という考え方です。それから砂と、ぱりぱりに乾いた冗談。',
    fears:
      'A returned memory with nothing on it. Somebody has washed it. | 还回来的记忆上什么都没有。有人把它洗过了。 | 真っ白で返ってくる記憶です。どなたか、洗ってしまわれたのですね。',
    home: 'Lower stacks, under the old post office. Turn left at the eel. | 下层书库，老邮局底下。看见鳗鱼左转。 | 下層書庫です。旧郵便局の下。うなぎのところを左へ。',
    leaves:
      'I can come as far as the water does, and no further. But sit on the third stair and lean over. There: the whole city has its lamps on. | 水到哪儿，我才能到哪儿。不过您坐到第三级台阶上，往下看。瞧，整座城都点着灯。 | 水の届くところまでしか参れません。でも、三段目に座って覗いてみてください。ほら、街じゅうに灯りがついています。',
    bound: true,
  },
}
