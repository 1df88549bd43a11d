import { filledText, genders, integer, jsonText, optional, paged, text } from '../frame/checks.ts'
import { inLanguage } from '../frame/language.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Json, now, perUser, Refusal, type User, type Viewer } from '../frame/users.ts'
import { pictureAddress } from '../world/pictures.ts'
import { systemCards } from './investigators.ts'

const codes = ['STR', 'CON', 'SIZ', 'DEX', 'APP', 'INT', 'POW', 'EDU', 'LUC']

/** The values that are calculated from the characteristics. */
function derived(values: Record<string, number>): Record<string, string> {
  const { STR = 0, CON = 0, SIZ = 0, DEX = 0, POW = 0 } = values
  const bulk = STR + SIZ
  const [bonus, build] = bulk < 65 ? ['-2', -2] : bulk < 85 ? ['-1', -1] : bulk < 125 ? ['0', 0] : bulk < 165 ? ['+1d4', 1] : ['+1d6', 2]
  const move = DEX < SIZ && STR < SIZ ? 7 : DEX > SIZ && STR > SIZ ? 9 : 8
  const fates = { HP: Math.floor((CON + SIZ) / 10), MP: Math.floor(POW / 5), SAN: POW, damage_bonus: bonus, build, movement: move }
  return Object.fromEntries(Object.entries(fates).map(([name, value]) => [name, String(value)]))
}

function systemCard({ language, site }: Viewer, card: (typeof systemCards)[number]): Json {
  const values = Object.fromEntries(card.attributes.split(' ').map((value, index) => [codes[index], Number(value)]))
  const skill = (name: string, index: number) => ({ occupationPoint: card.points[index] ?? 0, interestPoint: 0, name, isSelected: true })
  const items = inLanguage(language, card.items).map((item) => {
    const [name = '', effect = '', cost = ''] = item.split(': ')
    return { name, effect, cost }
  })
  return {
    id: card.id,
    name: inLanguage(language, card.name),
    age: card.age,
    gender: card.gender,
    avatar: pictureAddress(site, card.picture),
    backgroundStory: inLanguage(language, card.story),
    attributes: JSON.stringify(Object.fromEntries(Object.entries(values).map(([code, value]) => [code, String(value)]))),
    derived: JSON.stringify(derived(values)),
    professionSkill: JSON.stringify({ name: inLanguage(language, card.career), skills: inLanguage(language, card.skills).map(skill) }),
    customizeSkill: null,
    creditRating: JSON.stringify({ occupationPoint: 20, interestPoint: 0 }),
    inventory: JSON.stringify(items),
  }
}
rest('GET', '/v1/player/card/system/list', {}, (viewer) => systemCards.map((card) => systemCard(viewer, card)))

const cards = perUser((user): Json[] =>
  user.returning
    ? systemCards.slice(0, 2).map((card) => ({ ...systemCard({ user, language: user.language, site: '' }, card), id: `${card.id}-mine` }))
    : [],
)
/** What the game master knows of the investigator whom somebody plays. */
export function investigatorOf(user: User) {
  const [card] = cards(user)
  if (!card) return
  const fates = JSON.parse(card.derived as string) as Record<string, string>
  return {
    conditions: (['HP', 'MP', 'SAN'] as const).map((name) => {
      const value = Number(fates[name]) || 10
      return { name, current: value, maximum: value }
    }),
    belongings: (JSON.parse(card.inventory as string) as { name: string }[]).map(({ name }) => name),
  }
}
const sheet = {
  id: optional(filledText),
  name: optional(text),
  age: optional(integer),
  gender: optional(genders),
  avatar: optional(text),
  backgroundStory: optional(text),
  attributes: jsonText,
  derived: jsonText,
  professionSkill: jsonText,
  customizeSkill: optional(jsonText),
  creditRating: optional(jsonText),
  inventory: jsonText,
}
const gone = { en: 'This card no longer exists', zh: '该角色卡已不存在', ja: 'このカードはもうありません' }
function needCard(user: User, id: unknown): number {
  const index = cards(user).findIndex((card) => card.id === id)
  if (index < 0) throw new Refusal(1004, gone)
  return index
}
rest('POST', '/v1/player/card', { body: sheet }, ({ user, body }) => {
  cards(user).unshift({ ...body, id: `card-${user.id}-${Date.now()}`, createTime: now() })
})
rest('PUT', '/v1/player/card', { body: sheet }, ({ user, body }) => {
  const index = needCard(user, body.id)
  cards(user)[index] = { ...cards(user)[index], ...body }
})
rest('GET', '/v1/player/card/page', { query: paged }, ({ user, query, site }) =>
  pageOf(cards(user), query, (card) => ({ ...card, avatar: String(card.avatar ?? '').replace(/^\//, `${site}/`) })),
)
rest('DELETE', '/v1/player/card/:id', {}, ({ user, params }) => void cards(user).splice(needCard(user, params.id), 1))
