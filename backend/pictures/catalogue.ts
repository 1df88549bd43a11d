// The sample pictures. To add one, put its file into files/ and a line here. The file alone is enough for a character's avatar
// (NAME-avatar) and further pictures (NAME-2, NAME-3), and for users and banners.
import type { Words } from '../frame/language.ts'
import { told } from '../world/told.ts'

export interface ListedPicture {
  /** The file's, without its ending. */
  name: string
  kind: 'character' | 'cover' | 'scene' | 'map'
  gender?: 'female' | 'male' | 'other'
  /** Words of a request that this picture is drawn for, besides those of its name. */
  tags?: string[]
  title?: Words
  premise?: Words
}
const character = (name: string, gender: ListedPicture['gender'], tags: string, title: string, premise: Words): ListedPicture => ({
  name,
  kind: 'character',
  gender,
  tags: tags.split(' '),
  title: told(title),
  premise,
})
const cover = (name: string, title: string, premise: Words): ListedPicture => ({ name, kind: 'cover', title: told(title), premise })
const scene = (name: string, tags: string, title?: string): ListedPicture => ({
  name,
  kind: 'scene',
  tags: tags.split(' '),
  title: title ? told(title) : undefined,
})

export const catalogue: ListedPicture[] = [
  character('iris-vell', 'female', 'quiet magic library secrets', 'Iris Vell | 伊莉丝·维尔 | イリス・ヴェル', {
    en: 'She keeps the night archive, where books finish themselves after dark, and one of them has begun to write about you.',
    zh: '她守着夜间书库。天黑后，书会自己续写，其中一本开始写你的故事。',
    ja: '夜の書庫の番人。日が暮れると本はひとりでに続きを書き、その一冊があなたのことを書き始めた。',
  }),
  character('jonas-reed', 'male', 'weary detective rain mystery', 'Jonas Reed | 乔纳斯·里德 | ジョナス・リード', {
    en: 'A private eye who never sleeps in the same hotel twice has found your name in a dead man’s coat.',
    zh: '这位私家侦探从不在同一家旅馆住第二晚。他在一名死者的大衣里发现了你的名字。',
    ja: '同じ宿には二度泊まらない私立探偵。死んだ男の外套から、あなたの名前を見つけた。',
  }),
  character('sakurai-yuzuha', 'female', 'serene shrine spirits spring', 'Yuzuha of the Thousand Steps | 千阶神社的柚叶 | 千段の社の柚葉', {
    en: 'The shrine maiden greets every visitor by name, even those who died before she was born.',
    zh: '这位巫女能叫出每位访客的名字，哪怕那人在她出生前就已离世。',
    ja: '参拝者を必ず名前で迎える巫女。彼女が生まれる前に亡くなった人さえも。',
  }),
  character('torvald-ashmane', 'male', 'fierce knight war loyalty', 'Torvald Ashmane | 托瓦尔·灰鬃 | トルヴァルド・アッシュメイン', {
    en: 'The last captain of a burned fortress swears himself to whoever gives him a reason to stand up again.',
    zh: '要塞已成灰烬，这位最后的队长愿向任何能让他重新站起来的人宣誓效忠。',
    ja: '焼け落ちた砦の最後の隊長。もう一度立ち上がる理由をくれた者に忠誠を誓う。',
  }),
  character('nova-quill', 'female', 'electric cyberpunk hacker music', 'Nova Quill | 诺娃·奎尔 | ノヴァ・クイル', {
    en: 'By day she tunes the city’s adverts, by night she hides messages in them, and you just answered one.',
    zh: '白天她调试全城的广告，夜里在其中藏入暗语，而你刚刚回复了一条。',
    ja: '昼は街の広告を調整し、夜はそこに伝言を隠す。あなたは今、その一つに答えた。',
  }),
  character('elliot-hale', 'male', 'bright school friendship summer', 'Elliot Hale | 艾略特·黑尔 | エリオット・ヘイル', {
    en: 'The class president everyone likes asks you to help him fail one exam, and won’t say why.',
    zh: '人人喜欢的班长请你帮他考砸一门试，却不肯说原因。',
    ja: '誰からも好かれる学級委員長が、試験に一つ落ちるのを手伝ってほしいと言う。理由は言わない。',
  }),
  character('fernanda-oakwhisper', 'female', 'gentle forest spirit healing', 'Fern Oakwhisper | 蕨语·橡林 | ファーン・オークウィスパー', {
    en: 'The forest’s keeper grows one antler tip for every promise kept to her, and she has room for yours.',
    zh: '每有人对她守住一个诺言，森林守护者的鹿角便会多生一枝。她还留着你的位置。',
    ja: '約束が守られるたび、森の守り手の角は一枝伸びる。あなたの分もあいている。',
  }),
  character('aldous-penn', 'male', 'wry wizard teacher stars', 'Aldous Penn | 奥尔德斯·彭 | オルダス・ペン', {
    en: 'Retired from magic forty years ago, he still receives one star by post each winter and needs an apprentice to open it.',
    zh: '他退隐四十年，每年冬天仍会收到一颗邮寄来的星星，需要一名学徒来拆开。',
    ja: '引退して四十年。それでも冬ごとに星が一つ郵便で届き、開ける弟子を探している。',
  }),
  character('captain-mara-solis', 'female', 'bold pirate sea treasure', 'Captain Mara Solis | 玛拉·索利斯船长 | マーラ・ソリス船長', {
    en: 'She won her ship in a card game and has been running from the loser ever since; tonight she needs a navigator.',
    zh: '她靠一局牌赢来了船，从此一直躲着输家。今晚她需要一名领航员。',
    ja: 'カードで船を勝ち取り、負けた相手から逃げ続ける女船長。今夜、航海士が要る。',
  }),
  character('wei-qinglan', 'male', 'composed swordsman poet bamboo', 'Wei Qinglan | 卫青岚 | 衛青嵐', {
    en: 'The swordsman who never lost has written a poem with one line missing, and believes you are carrying it.',
    zh: '从未败过的剑客写了一首缺了一句的诗，他认定那一句就在你身上。',
    ja: '負けを知らぬ剣客の詩には一行足りない。その一行をあなたが持っていると彼は信じている。',
  }),
  character('dr-amara-osei', 'female', 'focused space science crew', 'Dr. Amara Osei | 阿玛拉·奥塞博士 | アマラ・オセイ博士', {
    en: 'The station’s biologist has grown a flower that opens only when somebody lies near it.',
    zh: '空间站的生物学家培育出一种花，只有当有人在附近撒谎时才会绽放。',
    ja: '宇宙ステーションの生物学者が育てた花は、近くで誰かが嘘をついたときだけ開く。',
  }),
  character('milo-butterworth', 'male', 'warm bakery village comfort', 'Milo Butterworth | 米洛·巴特沃斯 | マイロ・バターワース', {
    en: 'The village baker hides a small true prophecy in every loaf and has just sold you the wrong one.',
    zh: '村里的面包师在每条面包里藏一句灵验的小预言，刚刚卖给你的那条拿错了。',
    ja: '村のパン屋はどのパンにも小さな予言を隠す。今あなたに渡したのは、別の人の分だった。',
  }),
  character(
    'lady-evangeline-crow',
    'female',
    'haunting gothic vampire mansion',
    'Lady Evangeline Crow | 伊凡洁琳·克罗夫人 | レディ・エヴァンジェリン・クロウ',
    {
      en: 'Her invitations have been arriving for two hundred years, always in the same hand, and yours says "again".',
      zh: '两百年来她的请柬从未间断，笔迹始终如一。你的那封上写着“再次”。',
      ja: '二百年のあいだ同じ筆跡で届く招待状。あなたへの一通には「再び」とある。',
    },
  ),
  character('ren-kurogane', 'male', 'aloof rival music school', 'Ren Kurogane | 黑金莲 | 黒鉄レン', {
    en: 'He plays the piano only in the locked music room at dusk, and yesterday the door was open for you.',
    zh: '他只在黄昏时分上了锁的音乐教室里弹琴，昨天那扇门却为你开着。',
    ja: '夕暮れ、鍵のかかった音楽室でだけピアノを弾く彼。昨日、その扉はあなたのために開いていた。',
  }),
  character('the-lantern-monk', 'other', 'ominous hooded oracle riddles', 'The Lantern Monk | 提灯僧 | 提灯の僧', {
    en: 'Nobody has seen the face beneath the hood, yet everyone remembers it differently.',
    zh: '没人见过兜帽下的那张脸，可每个人记得的样子都不同。',
    ja: '頭巾の下の顔を見た者はいない。なのに誰もが違う顔を覚えている。',
  }),
  character('princess-soleil', 'female', 'radiant royalty court romance', 'Princess Soleil | 索蕾公主 | ソレイユ姫', {
    en: 'On the eve of her coronation she trades clothes with a stranger in the market: you.',
    zh: '加冕前夜，她在集市上与一个陌生人换了衣服，那个人就是你。',
    ja: '戴冠式の前夜、姫は市場で見知らぬ人と服を取り替える。それがあなただ。',
  }),
  character('ember-of-nine-tails', 'female', 'playful fox spirit trickster', 'Ember of Nine Tails | 九尾烬 | 九尾のエンバー', {
    en: 'A fox spirit who lies only on odd days has lost count and needs you to tell her what today is.',
    zh: '这只狐灵只在单数日子撒谎。她数乱了，要你告诉她今天是几号。',
    ja: '奇数の日にだけ嘘をつく狐の精。数を忘れ、今日が何日かあなたに教えてほしいという。',
  }),
  character('pip-larkin', 'female', 'curious space explorer', 'Pip Larkin | 皮普·拉金 | ピップ・ラーキン', {
    en: 'The youngest scout of the fleet landed on an empty planet and found a welcome sign in her own handwriting.',
    zh: '舰队最年轻的侦察员降落在一颗无人星球，却看见一块欢迎牌，上面是她自己的笔迹。',
    ja: '艦隊でいちばん若い斥候が無人の星に降りると、自分の筆跡で書かれた歓迎の看板があった。',
  }),
  character('omar-the-spicer', 'male', 'merry merchant desert stories', 'Omar the Spicer | 香料商奥马尔 | 香料商オマル', {
    en: 'He sells memories by the spoon, and somebody has just traded him one of yours.',
    zh: '他论勺出售记忆，刚刚有人把你的一段换给了他。',
    ja: '記憶をひと匙ずつ売る商人。ついさっき、誰かがあなたの記憶を売りに来た。',
  }),
  character('seraphine', 'female', 'serene angel dreams comfort', 'Seraphine | 瑟拉芬 | セラフィーヌ', {
    en: 'A guardian of dreams has fallen asleep on duty and woken up in yours.',
    zh: '梦的守护者值夜时睡着了，醒来却在你的梦里。',
    ja: '夢の守り手が当番中に眠り込み、目を覚ましたらあなたの夢の中だった。',
  }),
  character('doctor-corvin', 'other', 'unsettling plague mask mystery', 'Doctor Corvin | 科文医生 | コルヴィン医師', {
    en: 'He cures what people have done, not what they have caught, and he has a free appointment at midnight.',
    zh: '他医治的不是人染上的病，而是人做过的事。午夜时分，他正好有空。',
    ja: '治すのは病ではなく、人がしてしまったこと。真夜中の予約がひとつ空いている。',
  }),
  character('hazel-finch', 'female', 'warm cat', 'Hazel Finch | 榛子·芬奇 | ヘイゼル・フィンチ', {
    en: 'Her café serves the drink you needed yesterday, and the cat decides who pays.',
    zh: '她的咖啡馆只端上你昨天需要的那杯饮料，由谁付账则听猫的。',
    ja: '昨日のあなたに必要だった一杯を出すカフェ。誰が払うかは猫が決める。',
  }),
  character('sir-galen-hollow', 'male', 'solemn knight curse oath', 'Sir Galen Hollow | 空甲骑士盖伦 | 虚ろの騎士ガレン', {
    en: 'The armour has kept its oath for three centuries; it would like to know who is inside.',
    zh: '这副铠甲守誓三百年，如今很想知道里面究竟是谁。',
    ja: '三百年誓いを守り続けた鎧。そろそろ、中にいるのが誰なのか知りたい。',
  }),
  character('hana-mori', 'female', 'cheerful school club', 'Hana Mori | 森花 | 森ハナ', {
    en: 'President and only living member of the ghost club, she has saved you a seat.',
    zh: '灵异社社长，也是社里唯一的活人。她给你留了个位子。',
    ja: '心霊部の部長で、ただ一人の生きている部員。あなたの席はもう取ってある。',
  }),
  character('unit-marigold', 'other', 'tender robot garden hope', 'Unit Marigold | 金盏花号 | マリーゴールド号', {
    en: 'The last gardening robot talks to its seedlings, and yesterday one of them asked about you.',
    zh: '最后一台园艺机器人总对幼苗说话。昨天，有一株问起了你。',
    ja: '最後の園芸ロボットは苗に話しかける。昨日、そのうちの一本があなたのことを尋ねた。',
  }),
  character('corvus-vale', 'male', 'brooding sorcerer gothic', 'Corvus Vale | 科尔武斯·维尔 | コルヴァス・ヴェイル', {
    en: 'The heir of a cursed house may say one true thing a day, and he has been saving them for you.',
    zh: '受诅咒家族的继承人每天只能说一句真话，他一直把它们留给你。',
    ja: '呪われた家の跡継ぎは一日に一つしか本当のことを言えない。それをあなたのために取ってある。',
  }),
  character('tobin-sparrow', 'male', 'eager inventor kid flying', 'Tobin Sparrow | 托宾·斯派洛 | トビン・スパロウ', {
    en: 'A nine-year-old inventor has built wings that work only while someone believes in them.',
    zh: '九岁的小发明家造出一双翅膀，只有当有人相信时才飞得起来。',
    ja: '九歳の発明家が作った翼は、誰かが信じているあいだだけ飛べる。',
  }),
  character('yuki-of-the-pass', 'female', 'cold snow legend bargain', 'Yuki of the Pass | 隘口的雪女 | 峠の雪女', {
    en: 'She lets one traveller cross each winter, and asks only that they never describe her.',
    zh: '每年冬天她只放一名旅人过山，唯一的条件是永远不得描述她的模样。',
    ja: '冬ごとに一人だけ旅人を通す。ただし、決して彼女の姿を語ってはならない。',
  }),
  character('inspector-midnight', 'male', 'sly cat detective comedy', 'Inspector Midnight | 午夜探长 | ミッドナイト警部', {
    en: 'Nine lives, eight of them closed cases. He has chosen you to hold the notebook.',
    zh: '九条命，八条已成结案卷宗。他挑中你来拿笔记本。',
    ja: '九つの命のうち八つは解決済み。手帳係に選ばれたのはあなただ。',
  }),
  character('astrid-frostborn', 'female', 'proud viking warrior sea', 'Astrid Frostborn | 霜生的阿斯特丽德 | 霜生まれのアストリッド', {
    en: 'She has beaten every warrior of the fjord and is looking for somebody who can teach her to lose.',
    zh: '峡湾的战士都败在她手下，如今她想找个能教她如何认输的人。',
    ja: 'フィヨルドの戦士すべてに勝った女戦士。今は、負け方を教えてくれる人を探している。',
  }),
  character('kaito-arashi', 'male', 'cool courier cyberpunk speed', 'Kaito Arashi | 岚海斗 | 嵐カイト', {
    en: 'The fastest courier in the lower city never asks what he carries. Tonight the parcel spoke.',
    zh: '下城最快的信使从不问货物是什么。今晚，包裹开口说话了。',
    ja: '下層街で一番速い運び屋は中身を聞かない。今夜、荷物のほうが喋った。',
  }),
  character('grandmother-odile', 'female', 'kind grandmother tea secrets', 'Grandmother Odile | 奥黛尔奶奶 | オディールおばあさん', {
    en: 'She knits scarves for people she has not met yet. The newest one has your initials.',
    zh: '她为还没见过面的人织围巾。最新那条绣着你名字的首字母。',
    ja: 'まだ会っていない人のためにマフラーを編む。いちばん新しい一本には、あなたの頭文字がある。',
  }),
  character('lumi', 'other', 'dreamy sea spirit lullaby', 'Lumi | 露米 | ルミ', {
    en: 'A small light from the deep follows lost swimmers home and cannot find its own way back.',
    zh: '来自深海的一盏小灯总把迷途的泳者送回家，自己却找不到归路。',
    ja: '深海の小さな灯は迷った泳ぎ手を家まで送る。でも自分の帰り道がわからない。',
  }),
  character(
    'lucian-thorne',
    'male',
    'precise professor academy magic',
    'Professor Lucian Thorne | 卢西安·索恩教授 | ルシアン・ソーン教授',
    {
      en: 'He has failed only one student in twenty years, and you have just been assigned her desk.',
      zh: '二十年来他只让一名学生不及格，而你刚刚被分到她的座位。',
      ja: '二十年で落第させた生徒は一人だけ。あなたの席は、その生徒の机だ。',
    },
  ),
  character('zahra-of-the-dunes', 'female', 'mysterious desert guide treasure', 'Zahra of the Dunes | 沙海的扎赫拉 | 砂丘のザフラ', {
    en: 'Her maps are drawn in sand and last one night. This one ends at your door.',
    zh: '她的地图画在沙上，只能保留一夜。这一张的终点，是你的门前。',
    ja: '彼女の地図は砂に描かれ、一晩で消える。今夜の地図の終点は、あなたの家の戸口だ。',
  }),
  character('old-mossback', 'other', 'patient golem forest ancient', 'Old Mossback | 老苔背 | 苔むしの古老', {
    en: 'It was told to wait here until the king returned. Nobody has had the heart to explain.',
    zh: '它奉命在此等国王归来。谁都不忍心向它说明真相。',
    ja: '王が戻るまでここで待てと命じられた。誰も本当のことを言い出せずにいる。',
  }),
  character('leo-vance', 'male', 'charming musician city sweet', 'Leo Vance | 里奥·万斯 | レオ・ヴァンス', {
    en: 'Everyone in the city hums his song. He wrote it for a stranger on the night train: you.',
    zh: '全城都在哼他的歌。那首歌是写给夜车上一位陌生人的，也就是你。',
    ja: '街じゅうが口ずさむ彼の歌は、夜行列車で会った見知らぬ人、あなたのために書かれた。',
  }),
  character('cinder', 'male', 'regal dragon hoard bargain', 'Cinder, Keeper of Small Things | 小物守护者辛德 | 小さなものの番竜シンダー', {
    en: 'This dragon hoards lost buttons, single gloves and last letters. He will trade, if the story is good.',
    zh: '这条龙收藏丢失的纽扣、单只手套和最后的信。只要故事够好，他愿意交换。',
    ja: 'なくしたボタン、片方の手袋、最後の手紙を集める竜。良い話となら交換してくれる。',
  }),
  character('ivy-nightshade', 'female', 'mischievous witch potions village', 'Ivy Nightshade | 艾薇·夜影 | アイヴィ・ナイトシェイド', {
    en: 'The village witch owes you a favour from a life you do not remember.',
    zh: '村里的女巫欠你一个人情，欠下它的那一世你已经不记得了。',
    ja: '村の魔女はあなたに借りがある。あなたの覚えていない前世の借りが。',
  }),
  character('dima-volkov', 'male', 'gruff engineer train steampunk', 'Dima Volkov | 季马·沃尔科夫 | ディマ・ヴォルコフ', {
    en: 'The engine driver of the midnight line has a spare seat and a passenger list nobody printed.',
    zh: '午夜线的司机有个空座，还有一份没人印过的乘客名单。',
    ja: '真夜中の路線の機関士には、空席が一つと、誰も刷っていない乗客名簿がある。',
  }),
  character('winter-hush', 'male', 'watchful wolf north guardian', 'Winter-Hush | 冬寂 | 冬のしじま', {
    en: 'The white wolf has walked beside your sledge for three nights and only now asks where you are going.',
    zh: '白狼在你的雪橇旁走了三夜，直到此刻才问你要去哪里。',
    ja: '白い狼は三晩あなたの橇の横を歩き、今になってようやく行き先を尋ねた。',
  }),
  character('lysander-greenbow', 'male', 'calm elf archer forest', 'Lysander Greenbow | 莱桑德·绿弓 | ライサンダー・グリーンボウ', {
    en: 'He has one arrow left and has been told it belongs to a friend he has yet to meet.',
    zh: '他只剩一支箭，据说它属于一位尚未谋面的朋友。',
    ja: '残る矢は一本。それはまだ出会っていない友のものだと告げられている。',
  }),
  character(
    'rosalind-page',
    'female',
    'sharp victorian detective letters',
    'Miss Rosalind Page | 罗莎琳德·佩奇小姐 | ミス・ロザリンド・ペイジ',
    {
      en: 'London’s most polite blackmailer has retired, and needs help returning four hundred letters.',
      zh: '伦敦最有礼貌的勒索者已经金盆洗手，需要有人帮她归还四百封信。',
      ja: 'ロンドンで最も礼儀正しい恐喝者が引退した。四百通の手紙を返すのを手伝ってほしい。',
    },
  ),
  character('archibald-plume', 'male', 'scholarly owl librarian riddles', 'Archibald Plume | 阿奇博尔德·羽 | アーチボルド・プルーム', {
    en: 'The night librarian answers any question with a better question.',
    zh: '这位夜班图书管理员总用一个更好的问题来回答你的问题。',
    ja: '夜の司書は、どんな問いにも、もっと良い問いで答える。',
  }),
  character(
    'commander-idris-vane',
    'male',
    'steady captain starship duty',
    'Commander Idris Vane | 伊德里斯·韦恩指挥官 | イドリス・ヴェイン司令',
    {
      en: 'His ship has received its own distress call, dated tomorrow. You are the new navigator.',
      zh: '他的飞船收到了自己发出的求救信号，日期是明天。你是新来的领航员。',
      ja: '艦は自分自身の救難信号を受信した。日付は明日。あなたは新任の航海士だ。',
    },
  ),
  character('mei-of-the-lanterns', 'female', 'luminous dancer festival longing', 'Mei of the Lanterns | 灯会的小梅 | 灯籠のメイ', {
    en: 'She dances at the lantern festival every year, and every year one person remembers the year before.',
    zh: '她年年在灯会上起舞，每年只有一个人记得去年的她。',
    ja: '毎年灯籠祭で舞う娘。去年の彼女を覚えているのは、毎年一人だけ。',
  }),
  character('duchess-clover', 'female', 'sweet rabbit whimsy', 'Duchess Clover | 三叶草公爵夫人 | クローバー公爵夫人', {
    en: 'Her tea party has gone on since spring because nobody dares to tell her it is autumn.',
    zh: '她的茶会从春天开到现在，因为没人敢告诉她已经入秋。',
    ja: 'お茶会は春から続いている。もう秋だと誰も言い出せないから。',
  }),
  character('raja-of-the-ruins', 'male', 'fierce tiger jungle riddles', 'Raja of the Ruins | 废墟之王 | 遺跡の王', {
    en: 'The tiger guards a throne he does not want and will give it to whoever makes him laugh.',
    zh: '老虎守着一个他并不想要的王座，谁能逗他笑，就送给谁。',
    ja: '欲しくもない玉座を守る虎。笑わせてくれた者に、それを譲るという。',
  }),
  character('baron-casimir', 'male', 'elegant vampire ballroom gothic', 'Baron Casimir | 卡西米尔男爵 | カシミール男爵', {
    en: 'He has danced with everyone at the winter ball for a century and still keeps the last waltz free.',
    zh: '一百年来，他与冬季舞会上的每个人共舞，却始终留着最后一支华尔兹。',
    ja: '百年のあいだ冬の舞踏会で皆と踊りながら、最後のワルツだけは空けてある。',
  }),

  // The names, sexes and stories of these stand in world/characters/.
  { name: 'bram', kind: 'character' },
  { name: 'hana', kind: 'character' },
  { name: 'odile', kind: 'character' },
  { name: 'ondine', kind: 'character' },
  { name: 'quill', kind: 'character' },
  { name: 'roake', kind: 'character' },
  { name: 'teodor', kind: 'character' },

  cover('the-last-lighthouse', 'The Last Lighthouse | 最后的灯塔 | 最後の灯台', {
    en: 'The lamp at Gull Point still turns every night, though its keeper was buried in spring.',
    zh: '鸥角的灯每夜仍在转动，尽管守灯人春天就已下葬。',
    ja: 'カモメ岬の灯は今夜も回る。灯台守は春に葬られたのに。',
  }),
  cover('carnival-of-borrowed-faces', 'Carnival of Borrowed Faces | 借面嘉年华 | 借り顔のカーニバル', {
    en: 'Each guest leaves the big tent wearing somebody else’s smile. Find yours before the wheel stops.',
    zh: '每位走出大帐篷的客人都戴着别人的笑脸。在摩天轮停下之前，找回你的那一张。',
    ja: '大天幕を出る客は誰もが他人の笑顔をつけている。観覧車が止まる前に自分の顔を取り戻せ。',
  }),
  cover('dragon-over-harrowmere', 'The Dragon over Harrowmere | 哈罗米尔上空的龙 | ハロウミアの竜', {
    en: 'It circles the town and burns nothing. After seven days someone must go and ask what it wants.',
    zh: '它盘旋在城镇上空，却什么都不烧。第七天，总得有人去问它想要什么。',
    ja: '竜は町の上を回るだけで何も焼かない。七日目、誰かが望みを尋ねに行かねばならない。',
  }),
  cover('neon-requiem', 'Neon Requiem | 霓虹安魂曲 | ネオン・レクイエム', {
    en: 'A singer uploaded her last song into the traffic lights. Three crews want it by morning.',
    zh: '一位歌手把绝唱上传进了红绿灯。天亮前，三伙人都想得到它。',
    ja: '歌姫は最後の歌を信号機に残した。夜明けまでに三つの組がそれを狙う。',
  }),
  cover('winter-pass', 'Nine Days to Winter Pass | 距冬隘还有九天 | 冬の峠まで九日', {
    en: 'Two couriers, one sledge, and a sealed box that grows lighter the closer they come.',
    zh: '两名信使，一架雪橇，还有一只越接近终点就越轻的密封箱子。',
    ja: '二人の飛脚、一台の橇、そして近づくほど軽くなる封印された箱。',
  }),
  cover('islands-of-the-upper-sea', 'Islands of the Upper Sea | 天海群岛 | 空の海の島々', {
    en: 'The clouds have tides, the islands drift, and your family’s has gone missing from the chart.',
    zh: '云有潮汐，岛会漂移，而你家的那座岛从海图上消失了。',
    ja: '雲には潮があり、島は流れる。あなたの家の島が海図から消えた。',
  }),
  cover('the-clockmakers-heir', 'The Clockmaker’s Heir | 钟匠的继承人 | 時計職人の後継ぎ', {
    en: 'You have inherited a tower clock that runs eleven minutes ahead, and everything it shows comes true.',
    zh: '你继承了一座快十一分钟的塔钟，它所显示的一切都会成真。',
    ja: '受け継いだ塔の時計は十一分進んでいる。そして映すことはすべて本当になる。',
  }),
  cover('the-drowned-cathedral', 'The Drowned Cathedral | 沉没的大教堂 | 沈んだ大聖堂', {
    en: 'Its bells ring at low tide. The diving bell holds four, and five of you came back up.',
    zh: '退潮时，它的钟声会响起。潜水钟只能容四人，回到水面的却有五个。',
    ja: '干潮になると鐘が鳴る。潜水鐘は四人乗り。なのに五人で戻ってきた。',
  }),
  cover('murder-on-the-midnight-line', 'Murder on the Midnight Line | 午夜线谋杀案 | 真夜中の路線の殺人', {
    en: 'Eleven passengers, twelve tickets, and a dining car that nobody remembers coupling on.',
    zh: '十一名乘客，十二张车票，还有一节谁也不记得挂上去的餐车。',
    ja: '乗客は十一人、切符は十二枚。そして誰もつないだ覚えのない食堂車。',
  }),
  cover('the-thousand-steps', 'The Thousand Steps | 千阶 | 千の石段', {
    en: 'Climb with one wish in mind. At every hundredth step the mountain asks whether you still mean it.',
    zh: '怀着一个愿望登山。每一百级台阶，山都会问你是否仍然当真。',
    ja: '願いを一つ抱いて登る。百段ごとに、山はまだ本気かと尋ねてくる。',
  }),
  cover('the-tavern-at-worlds-end', 'The Tavern at World’s End | 世界尽头的酒馆 | 世界の果ての酒場', {
    en: 'You have inherited an inn where retired heroes and retired villains drink at the same table.',
    zh: '你继承了一家小酒馆，退休的英雄与退休的反派在同一张桌上喝酒。',
    ja: 'あなたが継いだ宿屋では、引退した英雄と引退した悪党が同じ卓で飲んでいる。',
  }),
  cover('ashford-academy-after-dark', 'Ashford Academy after Dark | 夜色中的阿什福德学院 | 放課後のアッシュフォード学園', {
    en: 'The bell rings an extra lesson each evening. Attendance is voluntary; leaving is not.',
    zh: '每天傍晚，铃声都会多敲一节课。来不来随意，走不走由不得你。',
    ja: '夕方になると一時間余分に鐘が鳴る。出席は自由、退席は自由ではない。',
  }),
  cover('the-hollow-crown', 'The Hollow Crown | 空王冠 | 虚ろな王冠', {
    en: 'The throne has been empty for a year and the kingdom has never been happier. Someone wants that to end.',
    zh: '王座空了一年，王国从未如此安乐。有人想终结这一切。',
    ja: '玉座が空いて一年、王国はかつてなく幸せだ。それを終わらせたい者がいる。',
  }),
  cover('red-moon-over-crow-hall', 'Red Moon over Crow Hall | 鸦堂红月 | カラス屋敷の赤い月', {
    en: 'The will is read at midnight. The deceased has asked to be present.',
    zh: '遗嘱将在午夜宣读。死者要求到场。',
    ja: '遺言は真夜中に読まれる。故人も立ち会いを希望している。',
  }),
  cover('orbit-of-silence', 'Orbit of Silence | 静默轨道 | 静寂の軌道', {
    en: 'Station Halcyon answers every call in the voice of whoever is calling.',
    zh: '翠鸟空间站总用呼叫者自己的声音回答每一次呼叫。',
    ja: 'ハルシオン基地は、呼びかけた者の声で応答する。',
  }),
  cover('the-gate-of-murmurs', 'The Gate of Murmurs | 低语之门 | ささやきの門', {
    en: 'It opens for anyone who can say what they would leave behind.',
    zh: '谁能说出自己愿意舍下什么，门便为谁打开。',
    ja: '何を置いていくかを言える者にだけ、門は開く。',
  }),
  cover('letters-from-the-meadow', 'Letters from the Meadow | 草甸来信 | 草原からの手紙', {
    en: 'Under the old cherry tree stands a letterbox. Somebody answers, fifty years too late.',
    zh: '老樱树下立着一个信箱。有人回信，迟了五十年。',
    ja: '古い桜の下に郵便箱がある。返事は届く。五十年遅れで。',
  }),
  cover('the-bamboo-duel', 'The Duel in the Bamboo | 竹林之约 | 竹林の果たし合い', {
    en: 'Two masters agreed to meet here in twenty years. You have come in place of one of them.',
    zh: '两位宗师约定二十年后在此相见。你替其中一人赴约。',
    ja: '二人の達人が二十年後の再会を約した。あなたは片方の代わりにやって来た。',
  }),
  cover('the-glass-garden', 'The Glass Garden | 玻璃花园 | ガラスの庭', {
    en: 'Every plant here grew from a secret. Yours has just sprouted.',
    zh: '这里的每株植物都由一个秘密长成。你的那株刚刚发芽。',
    ja: 'ここの草木はすべて秘密から育った。あなたの秘密も、たった今芽を出した。',
  }),
  cover('rain-on-ninth-street', 'Rain on Ninth Street | 第九街的雨 | 九番街の雨', {
    en: 'Three witnesses saw the same man in three places. All of them are right.',
    zh: '三名证人在三个地方看见了同一个人。他们都没说错。',
    ja: '三人の証人が同じ男を三か所で見た。全員が正しい。',
  }),
  cover('the-crystal-below', 'The Crystal Below | 地底水晶 | 地の底の水晶', {
    en: 'The deeper the mine goes, the younger the miners come back.',
    zh: '矿井挖得越深，回来的矿工就越年轻。',
    ja: '坑道が深くなるほど、鉱夫は若返って戻ってくる。',
  }),
  cover('city-of-masks-and-water', 'City of Masks and Water | 水上假面城 | 仮面と水の都', {
    en: 'For seven nights nobody in the city may use their own name. On the eighth, not all of them want it back.',
    zh: '七夜之间，全城无人可用真名。到了第八夜，并非人人都想把名字要回来。',
    ja: '七晩のあいだ、都では誰も本名を名乗れない。八日目、名を返してほしくない者がいる。',
  }),
  cover('caravan-of-the-last-well', 'Caravan of the Last Well | 最后一口井的商队 | 最後の井戸のキャラバン', {
    en: 'The guide knows where the water is. The camels know where the guide is lying.',
    zh: '向导知道水在哪里，骆驼知道向导在哪里撒了谎。',
    ja: '案内人は水の在りかを知っている。ラクダは案内人の嘘を知っている。',
  }),
  cover('the-observatory-of-lost-stars', 'The Observatory of Lost Stars | 失落星辰观测台 | 失われた星の天文台', {
    en: 'Someone has been taking stars out of the sky, one by one, and leaving receipts.',
    zh: '有人把星星一颗颗从天上取走，还留下了收据。',
    ja: '誰かが空から星を一つずつ持ち去り、領収書を残していく。',
  }),

  scene('scene-harbour-lights', 'calm harbour', 'Harbour lights | 港口灯火 | 港の灯'),
  scene('scene-snowed-in', 'warm pass', 'The cabin before the storm | 风雪前的小屋 | 吹雪の前の小屋'),
  scene('scene-glade-of-the-stag', 'sacred forest', 'Glade of the white stag | 白鹿林地 | 白鹿の森'),
  scene('scene-tea-by-the-window', 'cosy cafe', 'Tea by the window | 窗边的茶 | 窓辺のお茶'),
  scene('scene-castle-in-the-mist', 'dreamy castle', 'Castle in the mist | 雾中城堡 | 霧の城'),
  scene('scene-first-balloon', 'free balloons', 'First balloon of the morning | 清晨的第一只热气球 | 朝いちばんの気球'),
  scene('scene-velvet-curtain', 'glamorous theatre', 'Behind the velvet curtain | 天鹅绒幕后 | ビロードの幕の向こう'),
  scene('scene-ringed-world', 'awed alien', 'Under a ringed world | 环行星之下 | 環のある星の下で'),
  scene('scene-night-market', 'lively market', 'The night market | 夜市 | 夜の市'),
  scene('scene-window-seat', 'restful carriage', 'Window seat to the mountains | 开往群山的靠窗座 | 山へ向かう窓際の席'),
  scene('scene-thunder-falls', 'fresh falls', 'At Thunder Falls | 雷鸣瀑布 | 雷鳴の滝'),
  scene('scene-old-churchyard', 'eerie graves', 'The old churchyard | 老教堂墓园 | 古い教会墓地'),
  scene('scene-case-files', 'smoky office', 'Case files, half past two | 凌晨两点半的卷宗 | 午前二時半の調書'),
  scene('scene-big-top', 'joyful circus', 'Last night of the big top | 大帐篷的最后一夜 | 大天幕の最後の夜'),
  scene('scene-flying-books', 'curious library', 'Where the books fly | 书飞起来的地方 | 本が飛ぶところ'),
  scene('scene-beacon', 'hopeful lighthouse', 'The beacon at dusk | 暮色灯塔 | 夕暮れの灯台'),
  scene('scene-sky-kingdom', 'soaring islands', 'The sky kingdom | 天空王国 | 空の王国'),
  scene('scene-eleven-to-two', 'wistful clockwork', 'Inside the great clock | 大钟之内 | 大時計の中'),
  scene('scene-lake-of-stars', 'peaceful valley', 'Lake of stars | 星之湖 | 星の湖'),
  scene('scene-wyrm-moon', 'epic dragon', 'Wyrm before the moon | 月前之龙 | 月を背にした竜'),
  scene('scene-whale-road', 'weightless sunken', 'On the whale road | 鲸之路 | 鯨の道'),
  scene('scene-green-path', 'quiet bamboo', 'The bamboo path at noon | 正午竹径 | 真昼の竹の道'),
  scene('scene-rose-window', 'grave hall', 'Beneath the rose window | 玫瑰窗下 | 薔薇窓の下'),
  scene('scene-pink-summer', 'sunny meadow', 'The summer we stayed | 留下来的那个夏天 | とどまった夏'),
  scene('scene-upper-city', 'restless', 'Lower city, upper lights | 下城，高处的灯 | 下層街、上の灯'),
  scene('scene-gondola', 'golden canal', 'One gondola left | 最后一艘贡多拉 | 最後のゴンドラ'),
  scene('scene-geode', 'glittering cave', 'Inside the geode | 晶洞之中 | 晶洞の中'),
  scene('scene-after-class', 'nostalgic classroom', 'After class | 放学后 | 放課後'),
  scene('scene-express-to-winter', 'crisp viaduct', 'Express to winter | 开往冬天的快车 | 冬行きの急行'),
  scene('scene-stargazers', 'tender observatory', 'Two stargazers, one telescope | 一架望远镜，两个看星人 | 望遠鏡ひとつ、星見ふたり'),

  // Scenes with people in them are called dream-…, so that no character dreams of strangers.
  scene('dream-umbrella', 'wistful alley'),
  scene('dream-lamplight', 'secretive office'),
  scene('dream-snow-queen', 'cold castle'),
  scene('dream-summer-school', 'bright meadow'),
  scene('dream-gold-garden', 'soft greenhouse'),
  scene('dream-star-pilot', 'brave orbit'),
  scene('dream-harbour-song', 'salty harbour'),
  scene('dream-wandering-sage', 'wise falls'),
  scene('dream-red-thread', 'fated shrine'),
  scene('dream-tall-window', 'dozy tavern'),

  { name: 'map-crow-hall', kind: 'map' },
  { name: 'map-gull-point', kind: 'map' },
  { name: 'map-midnight-line', kind: 'map' },
  { name: 'map-harrowmere', kind: 'map' },
  { name: 'map-crystal-mine', kind: 'map' },
  { name: 'map-ashford', kind: 'map' },
  { name: 'map-sunken-nave', kind: 'map' },
  { name: 'map-upper-sea', kind: 'map' },
]
