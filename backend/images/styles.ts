import { filledText, languages, oneOf, optional, text } from '../frame/checks.ts'
import { inLanguage, languageOf } from '../frame/language.ts'
import { rest } from '../frame/rest.ts'
import { type Json, now, Refusal } from '../frame/users.ts'
import { pictureAddress, pictures } from '../world/pictures.ts'
import { toldList } from '../world/told.ts'
import { worldRecord } from '../worldbooks/records.ts'

const sex = optional(text)
const styles = [
  'Lantern oil | 灯油 | 灯油画',
  'Night ink | 夜墨 | 夜の墨',
  'Paper theatre | 纸剧场 | 紙芝居',
  'Glass and gold | 金与玻璃 | 硝子と金',
  'Soft rain | 细雨 | こぬか雨',
  'Old film | 旧胶片 | 古いフィルム',
]
/** What a picture in this style costs. */
export const sheetsFor = (styleId: string | null | undefined) => (Number(styleId) > 3 ? 2 : 1)
const styleRecord = (site: string, name: string, index: number): Json => {
  const [en, zh, ja] = name.split(' | ')
  const scenes = pictures.filter(({ kind }) => kind === 'scene')
  return {
    id: String(index + 1),
    categoryId: String((index % 2) + 1),
    avatar: pictureAddress(site, scenes[index * 4]?.name ?? ''),
    nameList: [
      { language: 'ENGLISH', name: en },
      { language: 'CHINESE', name: zh },
      { language: 'JAPANESE', name: ja },
    ],
    prompt: String(en).toLowerCase(),
    negativePrompt: 'blurry',
    photoPaperCost: sheetsFor(String(index + 1)),
    platform: index % 3 ? 'RUNWARE' : 'CIVITAI',
    createTime: now(),
    updateTime: now(),
    deleted: 'NO',
    version: 1,
  }
}
rest('GET', '/v1/paint/style/list', { query: { aiSex: sex, type: optional(text) } }, ({ site }) =>
  styles.map((name, index) => styleRecord(site, name, index)),
)
const noStyle = { en: 'This style no longer exists', zh: '该画风已不存在', ja: 'この画風はもうありません' }
rest('GET', '/v1/paint/style/:id', {}, ({ site, params }) => {
  const index = Number(params.id) - 1
  const name = styles[index]
  if (!name) throw new Refusal(1004, noStyle)
  return styleRecord(site, name, index)
})

const names = (en: string, zh: string, ja: string) =>
  JSON.stringify([
    { language: 'ENGLISH', name: en },
    { language: 'CHINESE', name: zh },
    { language: 'JAPANESE', name: ja },
  ])
rest('GET', '/v1/paint/style/label/list', {}, () =>
  [names('Light', '光影', '光'), names('Paper', '纸感', '紙')].map((name, index) => ({
    id: String(index + 1),
    name,
    image: '',
    createTime: now(),
    updateTime: now(),
    deleted: 'NO',
    version: 1,
  })),
)

const options = {
  ACTION: toldList('reading; running; falling asleep; waving | 看书; 奔跑; 打瞌睡; 挥手 | 本を読む; 走る; うとうとする; 手を振る'),
  EXPRESSION: toldList('smiling; surprised; thoughtful; about to cry | 微笑; 惊讶; 若有所思; 快哭了 | 微笑む; 驚く; 考え込む; 泣きそう'),
  CLOTHING: toldList(
    'raincoat; festival robe; space suit; somebody else’s jumper | 雨衣; 节日长袍; 宇航服; 别人的毛衣 | 雨合羽; 祭りの衣; 宇宙服; 誰かのセーター',
  ),
  STUFF: toldList('lantern; umbrella; letter; small dragon | 灯笼; 雨伞; 信; 小龙 | 提灯; 傘; 手紙; 小さな竜'),
  SCENE: toldList('lighthouse; night market; night train; meadow | 灯塔; 夜市; 夜行列车; 草甸 | 灯台; 夜市; 夜汽車; 草原'),
  VISION: toldList('close up; from above; far away; through a window | 特写; 俯视; 远景; 隔着窗 | 間近; 見下ろす; 遠景; 窓越し'),
}
const kinds = oneOf('ACTION', 'EXPRESSION', 'CLOTHING', 'STUFF', 'SCENE', 'VISION')
rest('GET', '/v1/dream/classifier/list', { query: { classifierType: kinds, language: languages } }, ({ query }) => {
  const told = options[query.classifierType]
  return inLanguage(languageOf(query.language), told).map((name, index) => ({
    id: `${query.classifierType}-${index + 1}`,
    classifierType: query.classifierType,
    name,
    sdValue: told.en[index],
    language: query.language,
    createTime: now(),
    updateTime: now(),
    deleted: 'NO',
    version: 1,
  }))
})

/** An idea for the cover of a world book: the first sentence of its introduction. */
rest('GET', '/v1/world/describe', { query: { worldBookId: filledText } }, (viewer) => {
  const world = worldRecord(viewer, viewer.query.worldBookId)
  return [world?.name, String(world?.introduction ?? '').match(/^.*?[.!?。！？]/s)?.[0]].filter(Boolean).join(': ') || null
})
