import { told } from '../../told.ts'
import { core, extra, heard, type Plot, place, seen } from './types.ts'

export const midnightLine: readonly Plot[] = [
  {
    places: [
      place(
        'The dining car | 餐车 | 食堂車',
        'Twelve covers, eleven diners, one of them dead. | 十二副餐具，十一位客人，死了一位。 | 席は十二、客は十一、うちひとりは死んでいる。',
      ),
      place('The corridor | 过道 | 通路', 'Somebody has walked here with wet shoes. | 有人穿着湿鞋走过。 | 濡れた靴で歩いた者がいる。'),
    ],
    clues: [
      core(
        0,
        'The napkin | 餐巾 | ナプキン',
        'I compare the handwriting on the napkin. | 我比对餐巾上的笔迹。 | ナプキンの筆跡を見くらべる。',
        'It is your hand, down to the lazy seven. But the ink is still wet, and your pen has been empty since Vienna. | 是你的字，连那个懒洋洋的 7 都像。可墨迹还没干，而你的钢笔从维也纳起就没墨水了。 | あなたの字だ。怠け者の「7」まで同じ。だがインクはまだ濡れていて、あなたのペンはウィーンから空のままだ。',
      ),
      seen(
        0,
        'The twelfth spoon | 第十二把勺子 | 十二本めの匙',
        'I look under the table. | 我看看桌子底下。 | テーブルの下を見る。',
        'A soup spoon, bent double. Nobody has missed it. The lady in grey is stirring her soup with a fork. | 一把汤勺，弯成了两折。没人少了勺子。穿灰衣的太太正用叉子搅汤。 | スープの匙が、二つに折れ曲がっている。なくした者はいない。灰色の服の婦人が、フォークでスープをかき混ぜている。',
      ),
      extra(
        1,
        'Wet shoes | 湿鞋 | 濡れた靴',
        'I follow the wet marks in the corridor. | 我顺着过道里的水印走。 | 通路の濡れた跡をたどる。',
        'They lead to a window that doesn’t open, and stop. They are the marks of somebody who arrived, not of somebody who left. | 水印通到一扇打不开的窗前，没了。那是进来的脚印，不是出去的。 | 跡は、開かない窓の前で終わる。出ていった跡ではない。入ってきた跡だ。',
      ),
    ],
  },
  {
    opening: told(
      'The conductor has collected the tickets. Eleven passengers, twelve tickets. The twelfth has been punched at every station of the line, including two that were closed before the war. He lays it before you as if it were a bill. | 列车长收齐了车票。乘客十一位，车票十二张。第十二张在沿线每一站都打过孔，其中两站战前就关了。他把票放到你面前，像递账单。 | 車掌が切符を集めた。乗客は十一人、切符は十二枚。十二枚めには全駅の鋏が入っている。戦前に閉じた二駅も含めて。車掌はそれを、勘定書のようにあなたの前に置く。',
    ),
    places: [
      place(
        'The luggage van | 行李车 | 荷物車',
        'Trunks, a birdcage, and one suitcase that is warm. | 皮箱，鸟笼，还有一只温热的手提箱。 | 旅行鞄、鳥かご、それに温かい手提げがひとつ。',
      ),
      place(
        'Compartment seven | 七号包厢 | 七号個室',
        'The bed has been slept in from the wrong side. | 床有人睡过，睡反了方向。 | 寝台は、逆向きに使われている。',
      ),
    ],
    clues: [
      core(
        0,
        'The warm suitcase | 温热的手提箱 | 温かい手提げ',
        'I open the warm suitcase. | 我打开那只温热的手提箱。 | 温かい手提げを開ける。',
        'A dinner jacket in your size, a false beard in nobody’s, and Professor Amsel’s lecture notes. The last page has been read aloud so often that it is worn. | 一件你尺码的晚礼服，一副谁都不合适的假胡子，还有阿姆瑟尔教授的讲稿。最后一页被人念了太多遍，都磨毛了。 | あなたの寸法の夜会服、誰の寸法でもないつけ髭、アムゼル教授の講義録。最後の頁は、何度も声に出して読まれ、すり切れている。',
      ),
      heard(
        1,
        'The wrong snore | 不对的鼾声 | 違ういびき',
        'I listen at compartment seven. | 我贴着七号包厢的门听。 | 七号個室に耳をあてる。',
        'Somebody is pretending to snore. After each breath they count, very softly, in the professor’s voice. | 有人在装打鼾。每呼一口气，就用教授的嗓音极轻地数一个数。 | 誰かがいびきのふりをしている。ひと息ごとに、ごく小さく、教授の声で数を数えながら。',
      ),
      extra(
        0,
        'The birdcage | 鸟笼 | 鳥かご',
        'I ask the parrot. | 我问问鹦鹉。 | おうむに聞いてみる。',
        '“Sit down, Amsel,” says the parrot, “you’ll do it beautifully.” Then it looks at you and says it again, with your name. | “坐下，阿姆瑟尔，”鹦鹉说，“你会演得很漂亮的。”然后它看着你，换上你的名字，又说了一遍。 | 「お座り、アムゼル」とおうむが言う。「君なら見事にやれる」。それからあなたを見て、あなたの名前でもう一度言う。',
      ),
    ],
  },
  {
    opening: told(
      'The train stands. No station, no signal, only snow, and the brake handle swinging in its box. Eleven people swear that they never left their seats. The professor, who is dead, has moved one place nearer to the door. | 列车停着。没有车站，没有信号，只有雪，和盒子里还在晃的刹车手柄。十一个人发誓自己没离开过座位。教授是个死人，却往门口挪了一个位子。 | 列車が止まっている。駅も信号もない。雪と、箱の中で揺れるブレーキの取っ手だけ。十一人は席を立たなかったと誓う。死んでいるはずの教授が、ひと席だけ扉に近づいている。',
    ),
    places: [
      place(
        'The brake | 刹车闸 | 非常ブレーキ',
        'The seal is broken, and has been tied up again with a ribbon. | 铅封断了，又用丝带系好。 | 封印が切れ、リボンで結び直してある。',
      ),
      place(
        'The snow | 雪地 | 雪',
        'No tracks lead away from the train. One leads to it. | 没有脚印离开列车，只有一串走向它。 | 列車から離れる足跡はない。近づくものが、一筋ある。',
      ),
    ],
    clues: [
      core(
        0,
        'The ribbon | 丝带 | リボン',
        'I untie the ribbon on the brake. | 我解开刹车上的丝带。 | ブレーキのリボンをほどく。',
        'It is the bookmark from the professor’s lecture: “On dying convincingly.” The applause has been marked in pencil. | 那是教授讲稿里的书签带，讲稿题为《论如何死得可信》。该鼓掌的地方，用铅笔标好了。 | 教授の講義録のしおり紐だ。題は「もっともらしい死に方について」。拍手の入る場所に、鉛筆で印がある。',
      ),
      seen(
        0,
        'A pulse | 脉搏 | 脈',
        'I take the professor’s wrist. | 我握住教授的手腕。 | 教授の手首を取る。',
        'Slow, strong, and a little offended. One eyelid trembles. “Eleven witnesses,” he whispers, “and only you had the manners to check.” | 缓慢，有力，还有点委屈。一只眼皮颤了颤。“十一位证人，”他低声说，“懂礼貌、知道检查一下的，只有你。” | ゆっくりと強く、少し傷ついたような脈。片方の瞼が震える。「証人が十一人」と彼はささやく。「確かめる礼儀を知っていたのは、君だけだ」。',
      ),
      extra(
        1,
        'The one who came | 来的那个人 | やって来た者',
        'I look at the tracks in the snow. | 我看看雪地上的脚印。 | 雪の足跡を見る。',
        'They begin in the middle of the field, from nothing, in good shoes. They end below your window. | 脚印从旷野正中凭空开始，鞋子不错，终点在你的窗下。 | 野原の真ん中、何もないところから始まる。上等の靴だ。そして、あなたの窓の下で終わる。',
      ),
    ],
  },
]
