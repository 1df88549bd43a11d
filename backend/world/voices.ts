import { inLanguage, type Words } from '../frame/language.ts'
import type { Json, Viewer } from '../frame/users.ts'
import { told, toldList } from './told.ts'

export interface Voice {
  id: string
  sex: 'MALE' | 'FEMALE'
  /** The pitch of the sample in hertz, and its speed in syllables a second. */
  pitch: number
  speed: number
  name: Words
  about: Words
  tags: { en: string[]; zh: string[]; ja: string[] }
}
const voice = (id: string, sex: Voice['sex'], pitch: number, speed: number, name: string, about: string, tags: string): Voice => ({
  id,
  sex,
  pitch,
  speed,
  name: told(name),
  about: told(about),
  tags: toldList(tags),
})

export const voices: Voice[] = [
  voice(
    'v-alto',
    'FEMALE',
    196,
    4,
    'Salt & Slate | 盐与石板 | 塩とスレート',
    'Low and unhurried, like a kettle before it sings | 低而不急，像水开之前的壶 | 低くゆったり。鳴りだす前のやかんのように',
    'low; dry | 低沉; 清冷 | 低め; さらり',
  ),
  voice(
    'v-soft',
    'FEMALE',
    232,
    3.6,
    'After Midnight | 零点以后 | 真夜中すぎ',
    'Close and quiet, for tired people | 贴近、轻柔，说给累了的人听 | 近くて静か。疲れた人のために',
    'soft; warm | 柔和; 温暖 | やわらか; あたたか',
  ),
  voice(
    'v-bright',
    'FEMALE',
    276,
    5.4,
    'First Bell | 第一遍铃 | 一番鈴',
    'Quick, clear, always a step ahead | 清脆利落，总快你一步 | 早口で澄んでいて、いつも一歩先',
    'bright; quick | 明亮; 轻快 | 明るい; 早口',
  ),
  voice(
    'v-silver',
    'FEMALE',
    214,
    4.4,
    'Silver Thread | 银线 | 銀の糸',
    'Polished, with a smile you can hear | 字正腔圆，听得见笑意 | 磨かれた声。笑みが聞こえる',
    'elegant | 优雅 | 優雅',
  ),
  voice(
    'v-glass',
    'FEMALE',
    254,
    4.2,
    'Glasshouse | 玻璃花房 | 硝子の温室',
    'Light, a little far away | 轻盈，带一点距离 | 軽やかで、少し遠い',
    'airy | 空灵 | 透明感',
  ),
  voice(
    'v-gravel',
    'MALE',
    98,
    4.2,
    'Gravel Road | 碎石路 | 砂利道',
    'Rough edges, kind middle | 外头粗，里头软 | 外はざらり、中はやさしい',
    'rough; low | 沙哑; 低沉 | ざらり; 低め',
  ),
  voice(
    'v-oak',
    'MALE',
    112,
    3.4,
    'Old Oak | 老橡木 | 樫の木',
    'Takes its time and means it | 慢慢说，句句当真 | ゆっくり、本気で話す',
    'deep; calm | 浑厚; 沉稳 | 深い; 落ち着き',
  ),
  voice(
    'v-tenor',
    'MALE',
    148,
    4.8,
    'Open Window | 开着的窗 | 開いた窓',
    'Young, friendly, slightly out of breath | 年轻、友善，有点喘 | 若くて気さく。少し息が切れている',
    'young; friendly | 年轻; 亲切 | 若い; 気さく',
  ),
  voice(
    'v-velvet',
    'MALE',
    122,
    3.8,
    'Velvet Curtain | 丝绒幕布 | 緞帳',
    'Says little, sounds like more | 话不多，听着却像很多 | 口数は少なく、響きは豊か',
    'smooth | 丝滑 | なめらか',
  ),
  voice(
    'v-static',
    'MALE',
    136,
    5,
    'Pirate Radio | 地下电台 | 海賊放送',
    'Half a grin over the static | 沙沙声里半个坏笑 | ノイズ越しに、にやり',
    'playful | 俏皮 | いたずらっぽい',
  ),
]
export const voiceById = new Map(voices.map((voice) => [voice.id, voice]))

export const voiceRecord = ({ language, site }: Pick<Viewer, 'language' | 'site'>, voice: Voice): Json => ({
  id: voice.id,
  voiceId: voice.id,
  voiceModelId: 'm2',
  name: inLanguage(language, voice.name),
  description: inLanguage(language, voice.about),
  sex: voice.sex,
  language,
  tags: inLanguage(language, voice.tags),
  auditionUrl: `${site}/samples/${voice.id}.wav`,
})
