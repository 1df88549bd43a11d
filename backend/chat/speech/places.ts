import { inLanguage, type Language } from '../../frame/language.ts'
import { toldList } from '../../world/told.ts'

/** What one sees on arriving, and what goes on there afterwards. */
const place = (called: RegExp, arrive: string, around: string) => ({ called, arrive: toldList(arrive), around: toldList(around) })

const places = [
  place(
    /\b(?:sea|seaside|harbou?r|beach|shore|lake|river|pier|boat|coast|swim\w*|ocean|port)\b|(?<!上)海(?![外道])|(?<![空香])港|湖|河边|江边|沙滩|码头|(?<!四)川|浜|池/i,
    'The air turns to salt and rope. One boat has its lamps lit and nobody on board.; The path ends where the water begins. Somebody has left a pair of shoes there, very neatly. | 空气里有了盐和缆绳的味道。有条船亮着灯，船上却没有人。; 路在水边到了头。那儿整整齐齐地摆着一双鞋，不知是谁的。 | 潮と綱の匂いがしてくる。灯りのついた船が一艘。誰も乗っていない。; 道は水ぎわで終わる。誰かの靴が一足、きちんと揃えて置いてある。',
    'A gull lands close by and pretends not to listen.; The water lifts the reflections and puts them back in the wrong order.; Far out, a small light goes on, thinks, and goes off.; A wave comes further up than the others, as if to hear better. | 一只海鸥落在近旁，装作没在听。; 水把倒影托起来，又放回去，顺序全乱了。; 远处亮起一点灯，想了想，又灭了。; 有一道浪比别的都上来得远，像是想听清楚些。 | カモメが一羽、近くに降りて、聞いていないふりをする。; 水が映った灯りを持ちあげ、違う順番に戻す。; 沖で小さな灯りがともり、少し考えて、消える。; ひとつだけ、波が遠くまで上がってくる。よく聞こうとするみたいに。',
  ),
  place(
    /\b(?:forest|woods?|mountains?|hills?|park|garden|walk|hike|fields?|meadow|picnic|camping|trees?)\b|山|森林|树林|公园|花园|散步|野餐|森|公園|庭|散歩|花見|キャンプ/i,
    'It grows quieter with every step. Between two trees there is a bench that faces nothing in particular.; The path forks. On the left post hangs one mitten, waving. | 越走越静。两棵树中间有张长椅，也不知道朝着什么。; 路分了岔。左边的木桩上挂着一只手套，像在招手。 | 一歩ごとに静かになる。二本の木の間に、どこも向いていないベンチがある。; 道が分かれる。左の杭に、手袋が片方、手を振るように掛かっている。',
    'Something small crosses the path and looks back once.; Leaves come down, one by one, as if they had been called.; A bird tries the same three notes again, and is still not satisfied.; The light moves over the ground like somebody looking for keys. | 有个小东西穿过小路，回头看了一眼。; 叶子一片一片落下来，像被点到了名。; 一只鸟把那三个音又唱了一遍，还是不满意。; 光在地上挪来挪去，像有人在找钥匙。 | 小さな何かが道を横切り、一度だけ振り返る。; 葉が一枚ずつ落ちてくる。名前を呼ばれたみたいに。; 鳥が同じ三つの音をもう一度試し、まだ納得していない。; 光が地面を動いていく。鍵を探す人のように。',
  ),
  place(
    /\b(?:cafe|café|restaurant|coffee|dinner|lunch|breakfast|tea|bar|pub|drinks?|noodles?|ramen|ice cream|eat)\b|咖啡|餐厅|饭|吃|喝|面馆|酒吧|火锅|カフェ|喫茶|レストラン|ごはん|ご飯|ラーメン|居酒屋|食べ|飲み/i,
    'The window is steamed up, and somebody has drawn a fish in it. One table is free; it wobbles.; It smells of butter and wet coats. The waiter nods, as if this had been arranged for weeks. | 玻璃上全是雾气，有人在上面画了条鱼。只剩一张桌子，还有点晃。; 一股黄油和湿大衣的味道。伙计点点头，好像这位子早几个星期就订好了。 | 窓がくもって、誰かが魚の絵を描いている。空いている席はひとつ。少しぐらつく。; バターと濡れた上着の匂い。店の人がうなずく。何週間も前からの約束みたいに。',
    'Two cups arrive that nobody has ordered yet.; At the next table somebody is losing at cards and winning at laughing.; The spoon has somebody else’s initials on it.; The lamp over the table hums one note, and keeps to it. | 端上来两只杯子，可谁都还没点。; 邻桌有人打牌输了，笑声倒是赢了。; 勺子上刻着别人的名字。; 桌上那盏灯哼着一个音，一直没跑调。 | まだ頼んでいないのに、カップが二つ来る。; 隣の席で誰かがトランプに負け、笑い声では勝っている。; スプーンに、知らない人の頭文字が彫ってある。; 卓上の灯りがひとつの音を鳴らし、それを守っている。',
  ),
  place(
    /\b(?:cinema|movies?|films?|concert|theat(?:re|er)|festival|museum|party|fair|show|danc\w+|circus)\b|电影|演唱会|剧院|庙会|灯会|博物馆|游乐园|派对|映画|コンサート|祭|美術館|博物館|遊園地|劇場/i,
    'The queue is short, and everyone in it is whispering. The tickets are still warm from the machine.; The lights go down a little too early, and the whole room breathes in. | 队不长，人人都在小声说话。票从机器里出来，还是热的。; 灯暗得早了一点，满屋子的人一起吸了口气。 | 列は短く、みんなささやき声だ。切符は、出てきたばかりで温かい。; 灯りが少し早めに落ちて、部屋じゅうが息を吸う。',
    'Somebody in the second row laughs before the joke.; A child on someone’s shoulders sees everything first, and reports it.; The music stops, and one pair of feet goes on.; A paper star comes loose from the ceiling and takes its time. | 第二排有人在笑点之前先笑了。; 有个孩子骑在大人肩上，什么都先看见，还一一汇报。; 音乐停了，有一双脚还在跳。; 一颗纸星星从顶上松脱，慢悠悠地往下落。 | 二列目の誰かが、冗談より先に笑う。; 肩車の子どもが何でも先に見つけ、報告してくれる。; 音楽が止まり、一組の足だけが続いている。; 紙の星が天井からはずれ、ゆっくり落ちてくる。',
  ),
  place(
    /\b(?:stars?|roof\w*|moon|sky|space|planet|stargazing)\b|星|屋顶|天台|月亮|太空|屋上|月|宇宙|空(?!港)/i,
    'Up here the noise arrives late and tired. The sky has left all its windows open.; It is colder than it looked. One star is clearly nearer than the others, and knows it. | 到了这上头，声音都来得又晚又累。天把窗户全打开了。; 比看上去冷。有颗星明显比别的近，它自己也知道。 | ここまで来ると、物音は遅れて、くたびれて届く。空は窓を全部開けている。; 見た目より寒い。ひとつだけ明らかに近い星があって、本人もそれを知っている。',
    'A light crosses overhead, too slow for a wish and too fast for a question.; Below, a window goes dark, and another one takes over.; The wind turns a page nobody is reading.; For a moment everything up there seems to lean in. | 有点亮光从头顶划过，许愿嫌慢，提问嫌快。; 底下一扇窗黑了，另一扇接了班。; 风翻过一页没人在读的书。; 有那么一会儿，上头的一切好像都凑近了些。 | 光がひとつ、頭の上を渡る。願うには遅く、尋ねるには速い。; 下で窓がひとつ暗くなり、別の窓が引き継ぐ。; 風が、誰も読んでいない頁をめくる。; 一瞬、上にあるものが全部、身を乗りだした気がする。',
  ),
  place(
    /\b(?:my (?:house|place|flat|home|room|apartment)|your (?:house|place|home|room))\b|我家|你家|うち|家|部屋/i,
    'The key sticks, then thinks better of it. Somebody’s slippers are standing in the hall, side by side, like good advice.; It smells of laundry and toast. The best chair is easy to tell, it has a dent. | 钥匙卡了一下，又想通了。过道里并排摆着一双拖鞋，像一句忠告。; 屋里有洗衣粉和吐司的味道。哪把椅子最好一看就知道，坐出坑来了。 | 鍵が一度引っかかり、思いなおす。玄関にスリッパが並んでいる。いい助言みたいに。; 洗濯物とトーストの匂い。いちばんいい椅子はすぐわかる。へこんでいるから。',
    'The fridge begins to hum, as if it had been asked.; Somebody upstairs drops one shoe. Everyone waits for the other.; The kettle clears its throat.; A photograph on the shelf is turned a little towards the door. | 冰箱哼了起来，好像有人点了歌。; 楼上掉了一只鞋，大家都在等另一只。; 水壶清了清嗓子。; 架子上有张照片，微微朝着门。 | 冷蔵庫がうなりだす。頼まれでもしたように。; 上の階で靴が片方落ちる。みんな、もう片方を待つ。; やかんが咳ばらいをする。; 棚の写真が、少しだけ扉のほうを向いている。',
  ),
  // Any other place.
  place(
    /./,
    'The last corner turned, and there it is, smaller than its name and friendlier. A clock on the wall is eleven minutes ahead of everybody.; Nobody here seems surprised by two more people. Somebody moves along to make room. | 拐过最后一个弯，就到了。比名字小，也比名字和气。墙上的钟比所有人都快十一分钟。; 多来两个人，这儿谁也不觉得奇怪。有人往旁边挪了挪，让出个位子。 | 最後の角を曲がると、そこにある。名前より小さくて、名前より人なつこい。壁の時計は、みんなより十一分早い。; 二人増えても、誰も驚かない。誰かが少しずれて、場所を空けてくれる。',
    'A bicycle goes by with a cello on its back.; Somewhere a door opens, lets out a little music, and closes again.; An old man greets them both by somebody else’s names.; A cat crosses over as if it had the right of way. | 一辆自行车骑过去，背上驮着把大提琴。; 不知哪儿开了扇门，放出一点音乐，又关上了。; 有位老人跟他俩打招呼，叫的是别人的名字。; 一只猫过了马路，一副理所当然的样子。 | チェロを背負った自転車が通りすぎる。; どこかで扉が開き、音楽を少しこぼして、また閉まる。; 老人が二人に挨拶する。別の誰かの名前で。; 猫が一匹、道の真ん中を当然の顔で渡っていく。',
  ),
]

/** The place that goes by this name, as it looks in this language. */
export function placeCalled(language: Language, name: string) {
  const { arrive, around } = places.find(({ called }) => called.test(name)) ?? (places.at(-1) as (typeof places)[number])
  return { arrive: inLanguage(language, arrive), around: inLanguage(language, around) }
}
