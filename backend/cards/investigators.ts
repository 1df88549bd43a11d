import { told, toldList } from '../world/told.ts'

interface Investigator {
  id: string
  picture: string
  gender: 'MALE' | 'FEMALE' | 'OTHER'
  age: number
  /** STR CON SIZ DEX APP INT POW EDU LUC */
  attributes: string
  name: string
  career: string
  story: string
  skills: string
  points: number[]
  /** Name: effect: cost */
  items: string
}
const investigators: Investigator[] = [
  {
    id: 'card-nurse',
    picture: 'user-13',
    gender: 'FEMALE',
    age: 31,
    attributes: '45 60 50 65 55 70 65 72 50',
    name: 'Edda Lindqvist | 埃达·林奎斯特 | エッダ・リンドクヴィスト',
    career: 'Night nurse | 夜班护士 | 夜勤の看護師',
    story:
      'Eleven years of night shifts. She can tell by the breathing who is only pretending to sleep. | 上了十一年夜班。听呼吸，就知道谁在装睡。 | 夜勤を十一年。寝たふりは、息の音でわかる。',
    skills: 'First Aid; Medicine; Listen; Psychology; Persuade | 急救; 医学; 聆听; 心理学; 说服 | 応急手当; 医学; 聞き耳; 心理学; 説得',
    points: [50, 40, 35, 30, 20],
    items:
      'Fob watch: never stops: 8; Morphia, two ampoules: ends an argument: 12; Sensible shoes: nobody hears you: 3 | 怀表: 从不停: 8; 吗啡两支: 结束争论: 12; 软底鞋: 走路没声: 3 | 懐中時計: 止まらない: 8; モルヒネ二本: 議論が終わる: 12; 歩きやすい靴: 足音がしない: 3',
  },
  {
    id: 'card-postman',
    picture: 'user-02',
    gender: 'MALE',
    age: 44,
    attributes: '60 70 60 55 45 60 50 48 75',
    name: 'Osric Tull | 奥斯里克·塔尔 | オズリック・タル',
    career: 'Country postman | 乡村邮差 | 村の郵便配達',
    story:
      'Knows every dog, every gate and one address that isn’t on any map. Somebody there writes back. | 认识每条狗、每扇院门，还有一个地图上没有的地址。那边有人回信。 | 犬も門も全部知っている。地図にない住所もひとつ。そこから返事が来る。',
    skills: 'Navigate; Listen; Climb; Local History; Charm | 导航; 聆听; 攀爬; 本地历史; 魅惑 | ナビゲート; 聞き耳; 登攀; 郷土史; 魅惑',
    points: [50, 35, 30, 30, 25],
    items:
      'Bicycle: faster than a rumour: 25; Dog biscuits: friends at every gate: 1; Undelivered letter: still warm: 0 | 自行车: 比流言快: 25; 狗饼干: 门门有朋友: 1; 没送出的信: 还是热的: 0 | 自転車: 噂より速い: 25; 犬のビスケット: どの門にも友だち: 1; 届かない手紙: まだ温かい: 0',
  },
  {
    id: 'card-student',
    picture: 'user-07',
    gender: 'FEMALE',
    age: 20,
    attributes: '40 50 45 75 60 85 60 70 55',
    name: 'Lin Wanqiu | 林晚秋 | 林晩秋',
    career: 'Archaeology student | 考古系学生 | 考古学の学生',
    story:
      'Failed one exam for answering in a language that hasn’t been spoken since the flood. | 有门课挂了，因为她用一种大洪水之后就没人说过的语言答了卷。 | 大洪水以来誰も話していない言葉で答案を書き、一科目落とした。',
    skills:
      'Archaeology; Library Use; Spot Hidden; Occult; Latin | 考古学; 图书馆使用; 侦查; 神秘学; 拉丁语 | 考古学; 図書館; 目星; オカルト; ラテン語',
    points: [50, 50, 35, 20, 30],
    items:
      'Brush and trowel: patience in steel: 4; Torch: eats batteries: 3; Borrowed notebook: not all in one hand: 0 | 刷子和手铲: 钢做的耐心: 4; 手电筒: 费电池: 3; 借来的笔记: 不止一种笔迹: 0 | 刷毛とこて: 鋼の忍耐: 4; 懐中電灯: 電池食い: 3; 借りたノート: 筆跡がひとつではない: 0',
  },
  {
    id: 'card-boxer',
    picture: 'user-15',
    gender: 'MALE',
    age: 29,
    attributes: '85 75 70 65 50 50 55 40 60',
    name: 'Amadou “Feather” Sarr | 阿马杜·“羽毛”·萨尔 | アマドゥ・「フェザー」・サール',
    career: 'Retired boxer | 退役拳手 | 元ボクサー',
    story:
      'Won forty fights and lost his voice in the last one. He hums now; people find it comforting until he stops. | 赢了四十场，最后一场把嗓子打哑了。如今他只哼歌。大家听着安心，直到他停下来。 | 四十勝して、最後の試合で声をなくした。今は鼻歌だけ。やむまでは、みんな安心する。',
    skills: 'Brawl; Dodge; Intimidate; First Aid; Jump | 斗殴; 闪避; 恐吓; 急救; 跳跃 | 近接格闘; 回避; 威圧; 応急手当; 跳躍',
    points: [50, 40, 35, 20, 25],
    items:
      'Hand wraps: a second skin: 2; Champion’s belt: pawned twice: 40; Lucky coin: both sides heads: 1 | 缠手带: 第二层皮: 2; 冠军腰带: 当过两回: 40; 幸运币: 两面都是正面: 1 | バンデージ: 第二の皮膚: 2; 王者のベルト: 質に二度入れた: 40; 幸運の硬貨: 両面とも表: 1',
  },
  {
    id: 'card-medium',
    picture: 'user-20',
    gender: 'FEMALE',
    age: 58,
    attributes: '35 45 50 50 65 65 85 60 45',
    name: 'Madame Esther Vogel | 以斯帖·福格尔夫人 | マダム・エステル・フォーゲル',
    career: 'Fraudulent medium | 冒牌灵媒 | にせ霊媒',
    story:
      'Faked the dead for thirty years. Last week one corrected her. | 装神弄鬼三十年。上周，有一位亡灵纠正了她。 | 死者のふりを三十年。先週、本物に間違いを直された。',
    skills:
      'Fast Talk; Psychology; Sleight of Hand; Occult; Disguise | 话术; 心理学; 妙手; 神秘学; 乔装 | 言いくるめ; 心理学; 手さばき; オカルト; 変装',
    points: [50, 45, 40, 25, 20],
    items:
      'Bell on a thread: rings on request: 1; Lace gloves: hide the thread: 6; Spirit board: missing the letter N: 9 | 系线的铃铛: 叫响就响: 1; 蕾丝手套: 藏得住线: 6; 通灵板: 缺字母 N: 9 | 糸つきの鈴: 頼めば鳴る: 1; レースの手袋: 糸を隠す: 6; 霊応盤: Nの字がない: 9',
  },
  {
    id: 'card-radio',
    picture: 'user-06',
    gender: 'MALE',
    age: 26,
    attributes: '50 55 55 60 60 75 60 65 65',
    name: 'Kenji Morita | 森田健次 | 森田健次',
    career: 'Radio engineer | 无线电技师 | ラジオ技師',
    story:
      'Picked up a weather report for a town that sank in 1911. It forecast him. | 他收到过一段天气预报，播的是 1911 年沉没的小镇。预报里提到了他。 | 1911年に沈んだ町の天気予報を受信した。予報に、自分の名前があった。',
    skills:
      'Electrical Repair; Electronics; Listen; Mechanical Repair; Spot Hidden | 电气维修; 电子学; 聆听; 机械维修; 侦查 | 電気修理; 電子工学; 聞き耳; 機械修理; 目星',
    points: [50, 40, 45, 25, 20],
    items:
      'Crystal set: hears too much: 7; Copper wire: always enough: 1; Headphones: one side whispers: 5 | 矿石收音机: 听得太多: 7; 铜线: 总够用: 1; 耳机: 有一边会低语: 5 | 鉱石ラジオ: 聞こえすぎる: 7; 銅線: いつも足りる: 1; ヘッドホン: 片方がささやく: 5',
  },
]
export const systemCards = investigators.map((one) => ({
  ...one,
  name: told(one.name),
  career: told(one.career),
  story: told(one.story),
  skills: toldList(one.skills),
  items: toldList(one.items),
}))
