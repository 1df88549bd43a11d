import type { Scene, Texts } from './kinds.ts'

type Face = Scene & { name: string; gender: 'female' | 'male' | 'other'; title: Texts }

const tones = ['dusk', 'mint', 'violet', 'gold', 'ocean', 'rose', 'moss', 'neon', 'sepia', 'ice', 'teal', 'ember', 'dawn', 'night'] as const
const places = ['meadow', 'greenhouse', 'neonStreet', 'valley', 'harbour', 'cafe', 'forest', 'balloons', 'library', 'circus'] as const

const names: [sex: 'woman' | 'man', en: string, zh: string, ja: string][] = [
  ['woman', 'moonjam', '月亮果酱', '月ジャム'],
  ['man', 'Tomasz', '托马什', 'トマシュ'],
  ['woman', 'paper crane', '纸鹤', '折り鶴'],
  ['woman', 'Inés', '伊内丝', 'イネス'],
  ['man', 'dice goblin', '骰子地精', 'ダイスゴブリン'],
  ['man', 'Kenji', '健次', 'ケンジ'],
  ['woman', 'softrain', '细雨', 'こさめ'],
  ['man', 'old bard', '老诗人', '老いた詩人'],
  ['woman', 'Noor', '努尔', 'ヌール'],
  ['man', 'north by north', '正北偏北', '北北'],
  ['woman', 'Juniper', '杜松', 'ジュニパー'],
  ['man', 'second breakfast', '第二顿早餐', '二度目の朝食'],
  ['woman', 'Linnea', '林奈娅', 'リネア'],
  ['woman', 'ghostwriter', '幽灵写手', 'ゴーストライター'],
  ['man', 'Amadou', '阿马杜', 'アマドゥ'],
  ['woman', 'peach static', '蜜桃噪点', '桃色ノイズ'],
  ['man', 'Felix', '菲利克斯', 'フェリックス'],
  ['woman', 'Xiaoyu', '小雨', 'シャオユー'],
  ['man', 'lamplighter', '点灯人', '点灯夫'],
  ['woman', 'Esther', '以斯帖', 'エステル'],
]

const people = names.map(
  ([sex, en, zh, ja], index): Face => ({
    name: `user-${String(index + 1).padStart(2, '0')}`,
    gender: sex === 'woman' ? 'female' : 'male',
    title: { en, zh, ja },
    tone: tones[(index * 5) % tones.length] ?? 'night',
    place: places[(index * 3) % places.length] ?? 'valley',
    invent: sex,
  }),
)

const other = (number: number, en: string, zh: string, ja: string, scene: Scene): Face => ({
  name: `user-${number}`,
  gender: 'other',
  title: { en, zh, ja },
  ...scene,
})

export const users: Face[] = [
  ...people,
  other(21, 'biscuit', '饼干', 'ビスケット', {
    tone: 'mint',
    place: 'meadow',
    creature: { kind: 'beast', coat: '#e0a860', pale: '#fff4e0', eyes: '#5a8a4a', ears: 'cat' },
  }),
  other(22, 'hoot hoot', '咕咕', 'ほうほう', {
    tone: 'ember',
    place: 'forest',
    creature: { kind: 'owl', coat: '#b89078', pale: '#fff4e6', eyes: '#f0a030' },
  }),
  other(23, 'beep', '哔', 'ピッ', {
    tone: 'rose',
    place: 'neonStreet',
    creature: { kind: 'robot', coat: '#5a8ab0', pale: '#f4ecf4', eyes: '#ffb0d0' },
  }),
  other(24, 'blub', '咕噜', 'ぶくぶく', {
    tone: 'teal',
    place: 'sunken',
    creature: { kind: 'jelly', coat: '#4ac0b0', pale: '#e0fff4', eyes: '#c0ffe8' },
  }),
  other(25, 'small dragon', '小龙', 'ちび竜', {
    tone: 'violet',
    place: 'castle',
    creature: { kind: 'dragon', coat: '#8a4ab0', pale: '#f0c8d8', eyes: '#ffe060' },
  }),
  other(26, 'Momo', '小桃', 'モモ', {
    tone: 'dawn',
    place: 'meadow',
    creature: { kind: 'beast', coat: '#f0e4e0', pale: '#ffffff', eyes: '#d06a8a', ears: 'rabbit' },
  }),
  other(27, 'full moon club', '满月俱乐部', '満月クラブ', { tone: 'night', place: 'castle' }),
  other(28, 'saturnine', '土星人', '土星びと', { tone: 'violet', place: 'alien' }),
  other(29, 'up and away', '高高飞', '高く遠く', { tone: 'dawn', place: 'balloons' }),
  other(30, 'night swimmer', '夜泳者', '夜の泳ぎ手', { tone: 'ocean', place: 'orbit' }),
]
