import { told, toldList } from '../world/told.ts'

const idea = (category: string, names: string, story: string, summary: string) => ({
  category,
  names: toldList(names),
  story: told(story),
  summary: told(summary),
})

/** What the AI writes into an empty page, one idea for each kind of world. */
export const ideas = [
  idea(
    'horror',
    'The Guest Who Was Already There; Eleven Steps Down | 早就在的客人; 往下十一级 | 先に来ていた客; 下り十一段',
    'The boarding house has nine rooms and ten keys. The landlady sets a place for the tenth guest every evening; by morning the plate is clean and the chair is warm. Nobody has seen who sits there. Last night the plate was still full, and one of the nine rooms was empty.\n\nWho you are: the new tenant, two weeks behind with the rent.\nWhat is true: the tenth guest pays for everybody. Somebody has stopped feeding them. | 寄宿屋有九间房，十把钥匙。房东太太每晚都给第十位客人摆一副碗筷；天亮时盘子是空的，椅子是热的。没人见过坐在那儿的是谁。昨夜，盘子还是满的，九间房里却空了一间。\n\n你是谁：新来的房客，拖欠两周房租。\n真相：第十位客人替所有人付账。有人不再喂它了。 | 下宿には部屋が九つ、鍵が十本。女将は毎晩、十人目の席を用意する。朝には皿が空で、椅子が温かい。誰が座るのか、見た者はいない。昨夜、皿は手つかずで、九つの部屋のひとつが空になった。\n\nあなたは：新しい下宿人。家賃を二週間ためている。\n真相：十人目が全員の勘定を払っている。誰かが食事を出すのをやめた。',
    'Nine rooms, ten keys, and a chair that is warm every morning. You are the new tenant. Do not be late for dinner. | 九间房，十把钥匙，一把每天早晨都温热的椅子。你是新房客。晚饭别迟到。 | 部屋は九つ、鍵は十本、毎朝温かい椅子がひとつ。あなたは新しい下宿人。夕食に遅れないこと。',
  ),
  idea(
    'quest',
    'The Map That Apologises; One Giant, Slightly Used | 会道歉的地图; 二手巨人一名 | あやまる地図; 巨人、やや中古',
    'The map was drawn by a dwarf who hated being wrong, so it corrects itself. Since yesterday it has been apologising: the mountain is no longer where it was. The villages at its foot are in sunlight for the first time in four hundred years, and none of them like it.\n\nWho you are: the only ones who can read dwarfish, badly.\nWhat is true: the mountain has gone to see its mother. | 这张地图出自一个痛恨出错的矮人之手，所以它会自己改正。从昨天起它一直在道歉：那座山不在原处了。山脚的村子四百年来头一回晒到太阳，没有一个喜欢。\n\n你们是谁：唯一读得懂矮人文的人，读得很差。\n真相：山回去看它母亲了。 | 間違いが大嫌いなドワーフの描いた地図は、自分で直る。昨日から、ずっとあやまっている。山が、もとの場所にない。ふもとの村々には四百年ぶりに日が差し、誰ひとり喜んでいない。\n\nあなたたちは：ドワーフ語が読める唯一の一行。下手だが。\n真相：山は母親に会いに行った。',
    'A mountain is missing. The map is very sorry. Somebody has to go and ask it to come home. | 一座山不见了。地图非常抱歉。总得有人去请它回家。 | 山がひとつ行方不明。地図は平謝り。誰かが迎えに行かなければ。',
  ),
  idea(
    'heist',
    'Nothing to Declare; The Honest Vault | 无可申报; 诚实的金库 | 申告するものなし; 正直な金庫',
    'The vault opens for anyone who tells it the truth about why they came. Eight crews have tried. All eight are now in honest professions. Inside lies the one thing that the richest woman in the city ever regretted selling, and she has hired you to steal it back from herself.\n\nWho you are: four liars, one of them bad at it.\nWhat is true: the vault is lonely. | 金库只为说实话的人打开：说出你为什么来。已有八伙人试过，八伙人如今都从事着正当职业。里面放着全城最富的女人唯一后悔卖掉的东西，而她雇你们，把它从她自己手里偷回来。\n\n你们是谁：四个骗子，其中一个不太会骗。\n真相：金库很寂寞。 | その金庫は、来た理由を正直に言う者にだけ開く。八組が挑み、八組とも今はまっとうな仕事に就いている。中にあるのは、街一番の富豪がただひとつ売って後悔した品。彼女はあなたたちを雇った。自分自身から盗み返すために。\n\nあなたたちは：嘘つき四人。ひとりは下手。\n真相：金庫は寂しい。',
    'A vault that only opens for the truth, and a crew that has never told it. | 一座只为真话打开的金库，和一伙从没说过真话的人。 | 真実にだけ開く金庫と、一度も真実を言ったことのない一味。',
  ),
  idea(
    'court',
    'Long Live the Understudy; Seven Cups, One Antidote | 替身万岁; 七杯酒，一份解药 | 代役ばんざい; 杯が七つ、解毒薬はひとつ',
    'The king has been dead for six days. Only three people know, and one of them is playing him. The harvest ambassadors arrive tonight, the queen has started to like the new one better, and somebody keeps leaving white lilies on the throne.\n\nWho you are: the understudy, the queen’s reader, or the cook.\nWhat is true: the king sends the lilies. | 国王已经死了六天。知情的只有三个人，其中一个正扮演着他。今晚丰收使团就到，王后开始更喜欢新的这位，还有人不断把白百合放在王座上。\n\n你是谁：替身、王后的读书人，或者厨子。\n真相：百合是国王送的。 | 王が死んで六日。知っているのは三人だけで、そのひとりが王を演じている。今夜は収穫の使節が着く。王妃は新しいほうを気に入りはじめ、誰かが玉座に白百合を置いていく。\n\nあなたは：代役か、王妃の朗読係か、料理人。\n真相：百合を贈っているのは王だ。',
    'The king is dead and dinner is at eight. Keep the crown on straight until dessert. | 国王死了，晚宴八点开始。上甜点之前，把王冠戴正。 | 王は死に、晩餐は八時。デザートまで、王冠をまっすぐに。',
  ),
  idea(
    'cosy',
    'Soup for Small Gods; The Library Cat Is on Strike | 给小神仙的汤; 图书馆的猫罢工了 | 小さな神さまのスープ; 図書館の猫、ストライキ中',
    'The inn stands where five paths meet, and small gods stop there on their way to smaller shrines. They pay in weather. This week the god of lost buttons has taken the best room and will not come out, and it has been raining on the inn alone.\n\nWho you are: the staff. All of it.\nWhat is true: somebody found the last lost button. | 客栈开在五条小路的交会处，小神仙们去更小的神龛时，会在这儿歇脚。他们用天气付账。这周，丢失纽扣之神占了最好的房间不肯出来，于是雨只下在客栈头上。\n\n你们是谁：全体员工。\n真相：有人找到了最后一颗丢失的纽扣。 | 五つの小道が出会うところに宿がある。小さな神さまが、もっと小さな祠へ行く途中で泊まる。代金は天気。今週は、なくしたボタンの神が一番いい部屋にこもり、雨は宿の上にだけ降っている。\n\nあなたたちは：従業員。全員。\n真相：最後のなくしたボタンが、見つかってしまった。',
    'An inn for small gods who pay in weather. It is raining indoors. Put the kettle on. | 一家小神仙住的客栈，用天气付账。屋里正在下雨。先烧壶水吧。 | 代金は天気、客は小さな神さま。室内は雨。まず、やかんを火に。',
  ),
  idea(
    'space',
    'Last Light Out of Kestrel; The Ship That Kept a Diary | 红隼星的最后一班光; 写日记的船 | ケストレル発、最後の光; 日記をつける船',
    'The ship wakes you ninety years early and will not say why. It has kept a diary all that time, and eleven pages are gone. The other sleepers are well. There is one more of them than there were at the start.\n\nWho you are: the gardener, woken because you notice when something has grown.\nWhat is true: the ship tore out the pages itself, and misses them. | 飞船提前九十年叫醒了你，又不肯说为什么。这些年它一直在写日记，有十一页不见了。其他沉睡者都安好，只是比出发时多了一个。\n\n你是谁：园丁。叫醒你，是因为什么东西长大了你看得出来。\n真相：那几页是飞船自己撕的，它很想念它们。 | 船は九十年早くあなたを起こし、理由を言わない。その間ずっと日記をつけていて、十一ページが消えている。ほかの眠る者たちは無事だ。出発のときより、ひとり多い。\n\nあなたは：庭師。何かが育てば気づくから、起こされた。\n真相：ページを破ったのは船自身で、今も恋しがっている。',
    'Woken ninety years early by a ship that keeps secrets badly. Count the sleepers. Count again. | 一艘藏不住秘密的船，提前九十年叫醒了你。数一数沉睡的人。再数一遍。 | 秘密の下手な船に、九十年早く起こされた。眠る者を数えること。もう一度、数えること。',
  ),
]
