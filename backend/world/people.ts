import type { Words } from '../frame/language.ts'
import type { Sex } from './types.ts'

/** The invented users who have written the characters and worlds. */
export interface Person {
  id: string
  nickname: string
  sex: Sex
  picture: string
  heat: number
  intro: Words
  follows: string[]
  /** Stands between this person and everybody who signs in. */
  block?: 'BLOCKED'
}
const person = (id: string, nickname: string, sex: Sex, picture: string, heat: number, follows: string, intro: Words): Person => ({
  id,
  nickname,
  sex,
  picture,
  heat,
  intro,
  follows: follows.split(' '),
})

export const people: Person[] = [
  person('p-tamsin', 'Tamsin Rook', 'FEMALE', 'user-09', 48210, 'p-haru p-moyu p-ines p-oleg', {
    en: 'I write people who live next to the sea and pretend it is not talking to them.',
    zh: '我写住在海边的人，他们都假装没听见海在说话。',
    ja: '海のそばで暮らし、海の声が聞こえないふりをする人たちを書いています。',
  }),
  person('p-haru', '春野こより', 'FEMALE', 'user-26', 39740, 'p-tamsin p-moyu p-jonah', {
    en: 'Night cafés, shrines, one cat. Replies are slow because the cat is on the keyboard.',
    zh: '深夜咖啡馆、神社、一只猫。回复慢，是因为猫正躺在键盘上。',
    ja: '夜の喫茶店と神社と猫一匹。返信が遅いのは猫がキーボードにいるからです。',
  }),
  person('p-moyu', '墨鱼不吐墨', 'MALE', 'user-24', 52380, 'p-haru p-tamsin p-bex p-lanting', {
    en: 'Retired swords, bad tea, good rain. New chapter whenever it rains.',
    zh: '退隐的剑、难喝的茶、下得正好的雨。下雨就更新。',
    ja: '引退した剣、まずいお茶、いい雨。雨が降ったら更新します。',
  }),
  person('p-ines', 'Inês Valadão', 'FEMALE', 'user-04', 21650, 'p-tamsin p-oleg p-bex', {
    en: 'Astronomer by day, which is the wrong shift. I check the physics, then break it politely.',
    zh: '白天上班的天文学家——班排错了。我会先核对物理，再礼貌地违反它。',
    ja: '昼勤の天文学者です。シフトが間違っています。物理は確認してから丁重に破ります。',
  }),
  person('p-oleg', 'oleg_winds_clocks', 'MALE', 'user-02', 17420, 'p-ines p-jonah', {
    en: 'Repairs clocks. Writes characters who are late.',
    zh: '修钟表的，专写迟到的角色。',
    ja: '時計を直しています。書くのは遅刻する人ばかりです。',
  }),
  person('p-bex', 'Bex of the Last Bus', 'OTHER', 'user-05', 33900, 'p-moyu p-sol p-jonah', {
    en: 'Neon, noodles, and everyone you meet after midnight.',
    zh: '霓虹、面条，还有半夜十二点以后遇见的每个人。',
    ja: 'ネオンと麺と、終電のあとに出会う人たち。',
  }),
  person('p-jonah', 'Jonah Pettibone', 'MALE', 'user-08', 26110, 'p-tamsin p-haru p-oleg', {
    en: 'Dungeon master since the basement flooded in ’98. Snacks are canon.',
    zh: '从 98 年地下室进水那晚起当主持人。零食算正史。',
    ja: '98年に地下室が水没した夜からのゲームマスター。おやつは正史です。',
  }),
  person('p-lanting', '兰亭借伞', 'FEMALE', 'user-18', 30560, 'p-moyu p-haru', {
    en: 'Court dramas without a single poisoning. So far.',
    zh: '写宫廷，不下毒。目前为止。',
    ja: '毒殺のない宮廷ものを書いています。今のところは。',
  }),
  person('p-sol', 'Sol Adeyemi', 'MALE', 'user-15', 14280, 'p-bex p-ines', {
    en: 'Maps first, story second, lunch third.',
    zh: '先画地图，再写故事，最后吃午饭。',
    ja: '地図が先、物語は次、昼ごはんはその次。',
  }),
  person('p-kuro', '黒瀬レン', 'MALE', 'user-06', 28870, 'p-haru p-vesper', {
    en: 'Ghosts with unfinished homework. Please leave the lights on.',
    zh: '写作业没做完的鬼。请别关灯。',
    ja: '宿題を残したままの幽霊を書いています。電気は消さないでください。',
  }),
  person('p-vesper', 'vesper.exe', 'FEMALE', 'user-23', 19330, 'p-bex p-kuro p-ines', {
    en: 'Machines with manners. Ask me about the toaster.',
    zh: '有礼貌的机器。可以问我烤面包机的事。',
    ja: '行儀のいい機械たち。トースターの話、聞きますか。',
  }),
  person('p-greta', 'Greta Holm', 'FEMALE', 'user-13', 11940, 'p-tamsin p-jonah', {
    en: 'Herbalist. Three of my characters are based on the same goat.',
    zh: '种草药的。我有三个角色的原型是同一只山羊。',
    ja: '薬草を育てています。三人のキャラのモデルは同じヤギです。',
  }),
  {
    ...person('p-corvin', 'Corvin Sly', 'MALE', 'user-27', 6020, 'p-kuro', {
      en: 'I block first. It saves time.',
      zh: '我先拉黑，省时间。',
      ja: '先にブロックします。時間の節約です。',
    }),
    block: 'BLOCKED',
  },
]
export const personById = new Map(people.map((person) => [person.id, person]))
