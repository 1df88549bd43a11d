import type { Words } from '../frame/language.ts'
import { told, toldList } from '../world/told.ts'

// What the stand-in's storyteller makes of a profession, and of the things an investigator carries.

const professions: [keywords: RegExp, skills: string][] = [
  [
    /doctor|nurse|medic|surge|psychiat|therap|pharm|vet|医|护|药|看護|薬|獣医|医者/,
    'First Aid; Medicine; Psychology; Science (Biology); Persuade; Pharmacy; Keep Calm | 急救; 医学; 心理学; 生物学; 说服; 药学; 临危不乱 | 応急手当; 医学; 心理学; 生物学; 説得; 薬学; 冷静沈着',
  ],
  [
    /detect|police|officer|agent|spy|inspector|侦|探|警|特工|間諜|刑事|探偵|スパイ/,
    'Spot Hidden; Law; Shadowing; Psychology; Handgun; Intimidate; Read the Room | 侦查; 法律; 跟踪; 心理学; 手枪; 恐吓; 察言观色 | 目星; 法律; 尾行; 心理学; 拳銃; 威圧; 場の空気を読む',
  ],
  [
    /soldier|box|guard|fight|wrestl|knight|bounc|兵|拳|保镖|武|騎士|格闘|用心棒|ボクサー/,
    'Brawl; Dodge; Rifle; First Aid; Intimidate; Survival; Take a Punch | 斗殴; 闪避; 步枪; 急救; 恐吓; 野外求生; 抗揍 | 近接格闘; 回避; ライフル; 応急手当; 威圧; サバイバル; 打たれ強さ',
  ],
  [
    /thief|thiev|burglar|smuggl|pirate|gambl|crimin|con |盗|贼|骗|赌|走私|泥棒|海賊|詐欺|賭博/,
    'Sleight of Hand; Stealth; Locksmith; Fast Talk; Disguise; Appraise; Know a Way Out | 妙手; 潜行; 开锁; 话术; 乔装; 估价; 脱身有术 | 手さばき; 隠密; 鍵開け; 言いくるめ; 変装; 鑑定; 逃げ道の確保',
  ],
  [
    /occult|medium|priest|witch|seek|exorc|monk|nun|fortune|necro|eldritch|灵|巫|神父|僧|道士|占|诡秘|亡灵|霊|僧侶|占い|怪異|祓/,
    'Occult; History; Listen; Anthropology; Dead Languages; Dreamreading; Stand Fast | 神秘学; 历史; 聆听; 人类学; 古代语言; 解梦; 不动如山 | オカルト; 歴史; 聞き耳; 人類学; 死語; 夢占い; 不動心',
  ],
  [
    /scholar|profess|teach|student|librar|archae|histor|scien|research|学者|教授|教师|老师|学生|图书|考古|研究|教師|先生|司書/,
    'Library Use; History; Archaeology; Other Language; Persuade; Spot Hidden; Total Recall | 图书馆使用; 历史; 考古学; 外语; 说服; 侦查; 过目不忘 | 図書館; 歴史; 考古学; ほかの言語; 説得; 目星; 完全記憶',
  ],
  [
    /writ|journal|report|novel|poet|editor|photo|作家|记者|诗|编辑|摄影|記者|詩人|編集|写真/,
    'Library Use; Psychology; Photography; Fast Talk; Own Language; Eavesdrop; Ask the Wrong Question | 图书馆使用; 心理学; 摄影; 话术; 母语; 偷听; 问到痛处 | 図書館; 心理学; 写真術; 言いくるめ; 母国語; 盗み聞き; 核心を突く質問',
  ],
  [
    /music|sing|act|danc|paint|artist|magician|circus|艺|歌|演员|舞|画|魔术|音楽|俳優|踊|手品|芸/,
    'Art and Craft; Charm; Disguise; Sleight of Hand; Psychology; Listen; Hold an Audience | 技艺; 魅惑; 乔装; 妙手; 心理学; 聆听; 镇住全场 | 芸術; 魅惑; 変装; 手さばき; 心理学; 聞き耳; 観客をつかむ',
  ],
  [
    /engineer|mechan|pilot|driv|electr|program|hack|radio|clock|工程|机械|技师|飞行|司机|程序|黑客|钟表|技師|操縦|運転|整備|時計/,
    'Mechanical Repair; Electrical Repair; Drive; Electronics; Physics; Navigate; Improvise a Part | 机械维修; 电气维修; 驾驶; 电子学; 物理学; 导航; 就地取材 | 機械修理; 電気修理; 運転; 電子工学; 物理学; ナビゲート; 部品の代用',
  ],
  [
    /sail|fish|captain|div|lighthouse|水手|船|渔|潜水|灯塔|漁|海女|灯台/,
    'Swim; Navigate; Read the Weather; Ropework; Climb; Boating; Sing in a Storm | 游泳; 导航; 看天; 结绳; 攀爬; 驾船; 风暴中高歌 | 水泳; ナビゲート; 天気読み; 縄結び; 登攀; 操船; 嵐の中の歌',
  ],
  [
    /farm|hunt|gard|forest|shepherd|ranger|农|猎|园丁|牧|农夫|狩|庭師|農|羊飼/,
    'Track; Natural World; Rifle; Animal Handling; Climb; Survival; Smell Rain | 追踪; 博物学; 步枪; 驯兽; 攀爬; 野外求生; 闻雨 | 追跡; 博物学; ライフル; 動物の扱い; 登攀; サバイバル; 雨の匂い',
  ],
  [
    /cook|chef|baker|barten|waiter|tea|厨|面包|酒保|茶|料理|パン|バーテン/,
    'Cooking; Knife Work; Charm; Smell Poison; Bargain; Listen; Feed Anyone | 烹饪; 刀工; 魅惑; 辨毒; 讨价还价; 聆听; 人人吃得饱 | 料理; 包丁さばき; 魅惑; 毒の嗅ぎ分け; 値切り; 聞き耳; 誰でも満腹にする',
  ],
  [
    /lawyer|judge|bank|merchant|trader|noble|politic|律师|法官|银行|商|贵族|政|弁護士|裁判|銀行|貴族/,
    'Law; Accounting; Persuade; Appraise; Etiquette; Fast Talk; Find the Clause | 法律; 会计; 说服; 估价; 礼仪; 话术; 找出漏洞 | 法律; 経理; 説得; 鑑定; 礼儀作法; 言いくるめ; 抜け穴探し',
  ],
]
export const professionSkills = professions.map(([keywords, skills]) => ({ keywords, skills: toldList(skills) }))
export const everybodysSkills = toldList(
  'Spot Hidden; Listen; Stealth; Library Use; Climb; First Aid; Charm; Throw; Dodge; Jump; Local Lore; Sense Danger | 侦查; 聆听; 潜行; 图书馆使用; 攀爬; 急救; 魅惑; 投掷; 闪避; 跳跃; 本地传闻; 察觉危险 | 目星; 聞き耳; 隠密; 図書館; 登攀; 応急手当; 魅惑; 投擲; 回避; 跳躍; 土地の噂; 危険察知',
)

interface Working {
  effect: Words
  cost: Words
}
const things: [keywords: RegExp, effect: string, cost: string][] = [
  [
    /knife|sword|blade|axe|gun|pistol|rifle|revolver|bow|刀|剑|斧|枪|弓|剣|銃|ナイフ/,
    'Never misses what is already afraid of you. | 对已经怕你的东西，从不失手。 | こちらを恐れるものには、決して外さない。',
    'Each wound it deals, you dream that night. | 它造成的每道伤口，当晚都会入你的梦。 | 与えた傷は、その夜の夢に出る。',
  ],
  [
    /lamp|lantern|torch|light|candle|match|灯|烛|火|电筒|ランプ|懐中電灯|蝋燭|ろうそく|マッチ/,
    'Shows what stood here a hundred years ago. | 照出百年前站在这里的东西。 | 百年前ここに立っていたものを照らす。',
    'What it shows can see the light as well. | 被照见的东西，也看得见这光。 | 照らされたものにも、光は見えている。',
  ],
  [
    /book|diary|note|letter|map|journal|书|日记|笔记|信|地图|本|日記|手帳|手紙|地図/,
    'Always opens at the page you need. | 总会翻到你需要的那一页。 | いつも必要なページで開く。',
    'One of your own memories fades with every reading. | 每读一次，你便淡忘一段往事。 | 読むたびに、自分の記憶がひとつ薄れる。',
  ],
  [
    /ring|amulet|charm|cross|necklace|coin|talisman|戒|护身|十字|项链|硬币|符|指輪|お守り|十字架|首飾り|硬貨/,
    'Grows cold when someone lies to you. | 有人对你说谎时，它会发凉。 | 嘘をつかれると冷たくなる。',
    'It also grows cold when you lie, and does not warm again. | 你说谎时它也会发凉，而且不再回暖。 | 自分の嘘でも冷え、二度と温まらない。',
  ],
  [
    /medic|pill|potion|herb|bandage|syringe|药|绷带|草|针|薬|包帯|注射/,
    'Closes a wound before the next breath. | 下一次呼吸之前，伤口便已愈合。 | 次の息までに傷をふさぐ。',
    'The scar appears on somebody else. | 疤痕会出现在别人身上。 | 傷跡は別の誰かに現れる。',
  ],
  [
    /watch|clock|表|钟|時計/,
    'Gives you back ten seconds, once a day. | 每天一次，还给你十秒。 | 一日に一度、十秒を返してくれる。',
    'Takes an hour of sleep for each of them. | 每一秒，都要用一小时的睡眠来还。 | 一秒ごとに、一時間の眠りを奪う。',
  ],
  [
    /coat|hat|cloak|boot|shoe|glove|mask|衣|帽|斗篷|靴|鞋|手套|面具|コート|帽子|靴|手袋|仮面/,
    'While you wear it, nobody remembers your face. | 穿戴着它时，没人记得住你的脸。 | 身につけている間、誰も顔を覚えていない。',
    'Neither do your friends, until the next morning. | 直到次日早晨，连朋友也不记得。 | 翌朝まで、友人さえも。',
  ],
  [
    /violin|flute|guitar|bell|music|phone|radio|琴|笛|铃|电话|收音|バイオリン|鈴|電話|ラジオ/,
    'Whatever hears it must come nearer and listen. | 听见它的东西，都不得不靠近聆听。 | 聞いたものは、近づいて耳を傾けずにいられない。',
    'Some of them stay. | 有些来了，就不走了。 | 帰らないものもいる。',
  ],
  [
    /key|lock|rope|tool|hammer|钥匙|锁|绳|工具|锤|鍵|ロープ|縄|道具|金槌/,
    'No door refuses it for long. | 没有哪扇门能拒绝它太久。 | どんな扉も、長くは拒めない。',
    'Behind you, one door stays open. | 而你身后，总有一扇门关不上。 | 背後の扉がひとつ、開いたままになる。',
  ],
  [
    /cat|dog|bird|rat|crow|horse|猫|狗|鸟|鼠|鸦|马|犬|鳥|烏|鴉|馬/,
    'Sees danger first, and lets you know. | 总是先看见危险，并且告诉你。 | 危険を先に見つけ、知らせてくれる。',
    'It chooses whom it warns, and it must be fed. | 提醒谁由它说了算，而且得喂。 | 誰に知らせるかは気分次第。餌も要る。',
  ],
]
export const thingWorkings: ({ keywords: RegExp } & Working)[] = things.map(([keywords, effect, cost]) => ({
  keywords,
  effect: told(effect),
  cost: told(cost),
}))
export const strangeWorkings: Working[] = [
  [
    'Lends you the luck of its last owner. | 借给你上一任主人的运气。 | 前の持ち主の運を貸してくれる。',
    'The owner would like it back. | 那位主人想要回去。 | 持ち主は返してほしがっている。',
  ],
  [
    'Hums when something in the room is not what it seems. | 房间里若有什么名不副实，它便嗡嗡作响。 | 部屋に見かけどおりでないものがあると、低くうなる。',
    'It hums at you, too, now and then. | 偶尔，它也对着你嗡鸣。 | ときどき、あなたに向かってもうなる。',
  ],
  [
    'Can stand in for you once, when you should have died. | 在你本该死去时，替你一次。 | 死ぬはずだったとき、一度だけ身代わりになる。',
    'Until then it weighs a little more every day. | 在那之前，它一天比一天沉。 | それまで、日ごとに少しずつ重くなる。',
  ],
].map(([effect = '', cost = '']) => ({ effect: told(effect), cost: told(cost) }))
