import { told } from '../../told.ts'
import { core, extra, heard, type Plot, place, seen } from './types.ts'

export const academy: readonly Plot[] = [
  {
    places: [
      place('The classroom | 教室 | 教室', 'Seven desks, six of them taken. | 七张课桌，六张有人。 | 机が七つ。六つはふさがっている。'),
      place(
        'The entrance hall | 门厅 | 玄関',
        'Sixty years of class photographs, dusted daily. | 六十年的毕业照，天天有人擦。 | 六十年分の集合写真。毎日拭かれている。',
      ),
    ],
    clues: [
      core(
        1,
        'The class of 1962 | 1962 届 | 一九六二年の組',
        'I compare their faces with the photographs. | 我拿他们的脸和老照片比一比。 | 顔を集合写真と見くらべる。',
        'Six pupils and a gap. Under the gap stands a name. The ink of the other six has gone brown; this one is still blue. | 六个学生，一个空位。空位下面写着一个名字。另外六个的墨水早已发黄，这一个还是蓝的。 | 生徒が六人と、隙間がひとつ。隙間の下に名前がある。六人分のインクは褪せたのに、これだけまだ青い。',
      ),
      seen(
        0,
        'The seventh desk | 第七张课桌 | 七つめの机',
        'I look inside the seventh desk. | 我打开第七张课桌看看。 | 七つめの机の中を見る。',
        'Pencils, all sharpened. A sandwich with today’s date. And your first school report, with the marks you always said you got. | 铅笔，根根削好。一份三明治，日期是今天。还有你的第一张成绩单，上面的分数，正是你一直说自己考过的那些。 | 鉛筆は全部削ってある。今日の日付のサンドイッチ。そしてあなたの最初の通知表。取ったと言い張ってきた、あの点数で。',
      ),
      extra(
        0,
        'Left-handed chalk | 左撇子的粉笔 | 左利きのチョーク',
        'I look at the chalk. | 我看看那支粉笔。 | チョークを見る。',
        'It is worn down at a left-hander’s angle. None of the six is left-handed. They all look at your hand. | 粉笔磨出的斜角，是左撇子写的。那六个人没有一个是左撇子。他们一齐看着你的手。 | 左利きの角度に減っている。六人の中に左利きはいない。みな、あなたの手を見ている。',
      ),
    ],
  },
  {
    opening: told(
      'The task lies on every desk: “Describe the day you left. Leave nothing out.” Six pens start at once. Yours has begun without you. The clock over the board has a minute hand and no patience. | 每张桌上都有题目：“描述你离开的那一天。不得遗漏。”六支笔同时动了。你那支，没等你就先写起来了。黑板上方的钟有分针，没有耐心。 | どの机にも課題がある。「出ていった日のことを書きなさい。何も省かずに」。六本のペンが一斉に動く。あなたのは、もう勝手に書きはじめている。黒板の上の時計には、分針はあるが辛抱はない。',
    ),
    places: [
      place('The library | 图书室 | 図書室', 'It is quiet, as if on purpose. | 安静得像是故意的。 | わざとのように静かだ。'),
      place(
        'The staff room | 教员室 | 職員室',
        'Behind the door somebody is humming. | 门后有人在哼歌。 | 扉の向こうで、誰かが鼻歌を歌っている。',
      ),
    ],
    clues: [
      core(
        0,
        'The overdue register | 逾期的名册 | 返していない名簿',
        'I look for the register in the library. | 我去图书室找名册。 | 図書室で名簿を探す。',
        'It was borrowed in 1962 and is due back tonight. The card lists six readers. A seventh line has been drawn with a ruler and left free. | 它 1962 年借出，今晚到期。借书卡上有六个名字。第七行用尺子画好了，空着。 | 貸し出しは一九六二年、返却日は今夜。カードには六人の名。定規で引いた七行めが、空けてある。',
      ),
      heard(
        1,
        'The third verse | 第三段歌词 | 三番の歌詞',
        'I listen at the staff room door. | 我贴着教员室的门听。 | 職員室の扉に耳をあてる。',
        'It is the school song. The third verse was painted over in the assembly hall. It names the room in which six pupils were told to wait. | 是校歌。礼堂墙上的第三段被漆盖住了。歌里唱出了那间屋子的名字，六个学生被吩咐在那儿等着。 | 校歌だ。講堂の壁では、三番だけ塗りつぶされている。六人の生徒が待つように言われた部屋の名が、そこにある。',
      ),
      extra(
        1,
        'A red pencil | 一支红铅笔 | 赤鉛筆',
        'I open the teacher’s drawer. | 我拉开老师的抽屉。 | 先生の引き出しを開ける。',
        'Your homework has been marked already. “Come and see me,” it says. “See” is underlined. | 你的作业已经批好了。上面写着：“来见我。”“见”字画了线。 | あなたの宿題は、もう採点されている。「会いに来なさい」とある。「会い」に線が引いてある。',
      ),
    ],
  },
  {
    opening: told(
      'The bell rings once and very long, like a kettle that nobody takes off. Six people stand up and put on coats that went out of fashion sixty years ago. The door to the street is open. They all look at you. Somebody has to go first, and so far it has never worked. | 铃响了一声，很长，像一壶没人去提的开水。六个人站起来，穿上六十年前就过时的大衣。临街的门开着。他们都看着你。总得有人先走，而至今还没有成功过。 | 鐘が一度だけ、とても長く鳴る。誰も火から下ろさないやかんのように。六人が立ち、六十年前に流行の終わった外套を着る。通りへの扉は開いている。みな、あなたを見る。誰かが先に行かねばならず、今まで一度もうまくいっていない。',
    ),
    places: [
      place('The cloakroom | 衣帽间 | 外套掛け', 'Seven pegs, six coats. | 七个挂钩，六件大衣。 | 釘が七つ、外套が六着。'),
      place('The gate | 校门 | 校門', 'From here it is eleven steps to the bus. | 从这儿到公交站，十一步。 | ここからバスまで、十一歩。'),
    ],
    clues: [
      core(
        0,
        'Back in five minutes | 五分钟就回 | 五分で戻る',
        'I look at the seventh peg. | 我看看第七个挂钩。 | 七つめの釘を見る。',
        'A satchel hangs there. In it are the key to the old boiler room and a note in a teacher’s hand: “Back in five minutes.” | 那儿挂着一只书包。里面有旧锅炉房的钥匙，和一张老师笔迹的字条：“五分钟就回。” | 鞄がかかっている。中には古いボイラー室の鍵と、先生の字の書き置き。「五分で戻る」。',
      ),
      seen(
        1,
        'The lit window | 亮着的窗 | 灯りのついた窓',
        'I go as far as the gate and look back. | 我走到校门口，回头看。 | 校門まで行って振り返る。',
        'From out here the school is dark, and has been for years. In one window you can see yourself at the board, writing a name. | 从外头看，学校黑着，黑了好多年。只有一扇窗里，你看见自己站在黑板前，正写下一个名字。 | 外から見る校舎は真っ暗で、もう何年もそうらしい。ひとつの窓に、黒板の前で名前を書くあなたが見える。',
      ),
      extra(
        0,
        'The caretaker’s apology | 校工的道歉 | 用務員の詫び',
        'I ask the caretaker what he did. | 我问校工他做了什么。 | 用務員に、何をしたのかと聞く。',
        '“I only wanted them to be quiet,” he says. “It was only going to be five minutes.” He says it like somebody returning a book. | “我只是想让他们安静一会儿，”他说，“本来只要五分钟的。”那口气，像在还一本书。 | 「静かにしてほしかっただけなんだ」と彼は言う。「ほんの五分のつもりだった」。本を返す人のような言い方で。',
      ),
    ],
  },
]
