import { inLanguage, type Language } from '../frame/language.ts'
import { hash, type Json } from '../frame/users.ts'
import { toldList } from '../world/told.ts'

/** A field as its author defined it. */
interface Field {
  type?: string | null
  enum?: string[]
  properties?: Record<string, Field>
  items?: Field
}
const states = toldList(
  'quiet for now; a little warmer than before; not decided yet; better than it looks | 暂时平静; 比刚才暖一点; 还没决定; 比看上去好 | 今は静か; さっきより少し暖かい; まだ決まらない; 見た目よりは良い',
)

/** Stays for two turns, then moves on. */
const at = <T>(values: readonly T[], step: number) => values[step % values.length]

function filledIn(name: string, field: Field, language: Language, turn: number): unknown {
  const step = (hash(name) % 7) + Math.floor(turn / 2)
  if (field.enum) return at(field.enum, step) ?? ''
  if (field.type === 'object') return fill(field, language, turn)
  if (field.type === 'array') return [0, 2].map((later) => filledIn(name, field.items ?? {}, language, turn + later))
  if (field.type === 'integer') return 3 + step
  if (field.type === 'number') return 3.5 + step
  if (field.type === 'boolean') return step % 2 === 0
  return at(inLanguage(language, states), step)
}
const fill = ({ properties = {} }: Field, language: Language, turn: number): Json =>
  Object.fromEntries(Object.entries(properties).map(([name, field]) => [name, filledIn(name, field, language, turn)]))

/** A reply in the format that a user has defined for a character. It only contains text if the format has a field for it. */
export function inOwnFormat(schema: string, dialogue: string, language: Language, turn: number): string {
  const reply = fill(JSON.parse(schema), language, turn)
  for (const name of ['dialogue', 'dialog']) if (name in reply) reply[name] = dialogue
  return JSON.stringify(reply)
}
