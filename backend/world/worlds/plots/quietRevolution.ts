import type { Words } from '../../../frame/language.ts'
import { told } from '../../told.ts'
import { core, extra, type Plot, place } from './types.ts'

interface Draft extends Plot {
  name: Words
  objective: Words
  opening: Words
  truth: Words
}

/** Written by a user. The review has refused one of the chapters. */
export const quietRevolution: readonly Draft[] = [
  {
    name: told('The Market Without a Sound | 无声夜市 | 声のない市'),
    objective: told(
      'Find out who bought every voice in the market, and what for. | 查清是谁买走了夜市里所有的声音，又拿来做什么。 | 市のすべての声を買ったのは誰か、何のためかを突きとめる。',
    ),
    opening: told(
      'Two hundred stalls, and not one of them is shouting. The fishmonger holds up a price on a slate and looks away. | 两百个摊位，没有一个在吆喝。鱼贩举起写着价钱的石板，移开了目光。 | 屋台が二百。呼び声はひとつもない。魚屋が値段を書いた石板を掲げ、目をそらす。',
    ),
    truth: told(
      'The librarians are collecting voices for one single sentence. They have all the words but the last. | 图书管理员们在为一句话收集声音。只差最后一个字。 | 司書たちは、たったひとつの文のために声を集めている。足りないのは最後の一語だけ。',
    ),
    places: [
      place(
        'The tea stall | 茶摊 | 茶の屋台',
        'The kettle boils without a whistle. Three cups are poured, and two people sit here. | 水壶开了，却没有哨声。倒了三杯茶，坐着两个人。 | やかんは鳴らずに沸いている。茶は三杯、座っているのは二人。',
      ),
    ],
    clues: [
      core(
        0,
        'The third cup | 第三杯茶 | 三杯めの茶',
        'Ask for whom it was poured | 问这杯是给谁倒的 | 誰のための茶かを尋ねる',
        'Under the cup lies a library card. It is stamped for tonight. | 杯底压着一张借书证，盖着今晚的章。 | 茶碗の下に図書カード。今夜の日付の判がある。',
      ),
      extra(
        0,
        'A kettle that should whistle | 本该响的水壶 | 鳴るはずのやかん',
        'Lift the lid | 揭开壶盖 | ふたを取る',
        'Inside, very faintly, somebody is humming. | 里面有人在哼歌，很轻。 | 中で、とてもかすかに、誰かが口ずさんでいる。',
      ),
    ],
  },
  {
    name: told('The Room Behind the Shelves | 书架后面的房间 | 書架の裏の部屋'),
    objective: told(
      'Reach the reading room before the sentence is finished. | 在那句话写完之前赶到阅览室。 | 文が書き終わる前に、閲覧室へたどり着く。',
    ),
    opening: told(
      'The last shelf swings open like a door that has been polite for a hundred years. | 最后一排书架打开了，像一扇客气了一百年的门。 | 最後の書架が、百年のあいだ礼儀正しくしていた扉のように開く。',
    ),
    truth: told(
      'The missing word is “please”. The whole map is on www.quiet-revolution.example. | 缺的那个字是“请”。完整地图见 www.quiet-revolution.example。 | 足りない語は「どうか」。地図の全体は www.quiet-revolution.example に。',
    ),
    places: [
      place(
        'The reading room | 阅览室 | 閲覧室',
        'Forty lamps, forty readers, and one empty chair with your coat on it. | 四十盏灯，四十位读者，还有一把空椅子，上面搭着你的外套。 | 灯りが四十、読む人が四十。空いた椅子がひとつ、あなたの上着がかかっている。',
      ),
    ],
    clues: [
      core(
        0,
        'Your own coat | 你自己的外套 | 自分の上着',
        'Look through its pockets | 翻翻口袋 | ポケットを探る',
        'There is a word in it, folded very small. | 里面有一个字，叠得很小。 | 小さくたたまれた、ひとつの言葉がある。',
      ),
    ],
  },
]
