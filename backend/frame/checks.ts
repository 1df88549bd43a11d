// Checks the content of requests. The app must send exactly what the contract says. Anything else is refused and remembered.

export type Check<T = unknown> = { test(value: unknown): value is T; optional?: boolean; says: string }
const check = <T>(says: string, test: (value: unknown) => boolean): Check<T> => ({ says, test: test as Check<T>['test'] })

export const text = check<string>('a text', (value) => typeof value === 'string')
export const filledText = check<string>('a text that is not empty', (value) => typeof value === 'string' && value.trim() !== '')
export const integer = check<number>('an integer', Number.isInteger)
/** Also accepts integers that need more digits than a JavaScript number has. */
export const longInteger = check<number | bigint>('an integer', (value) => typeof value === 'bigint' || Number.isInteger(value))
export const numberText = check<string>('a number as text', (value) => typeof value === 'string' && /^-?\d+$/.test(value))
export const truth = check<boolean>('true or false', (value) => typeof value === 'boolean')
export const anything = check<unknown>('anything', () => true)
export const oneOf = <T extends string>(...members: T[]) =>
  check<T>(`one of ${members.join(', ')}`, (value) => (members as unknown[]).includes(value))
export const listOf = <T>(item: Check<T>) =>
  check<T[]>(`a list of ${item.says}`, (value) => Array.isArray(value) && value.every((part) => item.test(part)))
export const jsonText = check<string>('JSON as text', (value) => {
  try {
    JSON.parse(value as string)
    return typeof value === 'string'
  } catch {
    return false
  }
})
/** A query list: one entry for each element. */
export const texts = check<string | string[]>('one text or several', (value) =>
  [value].flat().every((part) => typeof part === 'string' && part.trim() !== ''),
)
export const asList = (value: string | string[] | null | undefined): string[] => (value == null ? [] : [value].flat())
/** Query keys of every paged list. */
export const paged = { pageNum: numberText, pageSize: numberText }
/** May be missing or null. */
export const optional = <T>(of: Check<T>): Check<T | null | undefined> => ({
  says: of.says,
  optional: true,
  test: (value): value is T | null | undefined => value == null || of.test(value),
})
export const object = <S extends Shape>(shape: S) =>
  check<Content<S>>('an object of the agreed form', (value) => typeof value === 'object' && value !== null && !faultOf(shape, value))

// Names that several requests share.
export const yesOrNo = oneOf('YES', 'NO')
export const visibilities = oneOf('YES', 'NO', 'NULL')
export const languages = oneOf('CHINESE', 'ENGLISH', 'JAPANESE')
export const sources = oneOf('AI_ROLE', 'WORLD_BOOK')
export const roleTypes = oneOf('NORMAL', 'SANDBOX')
export const worldModes = oneOf('COC', 'DND')
export const genders = oneOf('MALE', 'FEMALE', 'OTHER')
export const sortTypes = oneOf('LATEST', 'POPULAR')
export const channels = oneOf('APP_STORE_MAINLAND', 'APP_STORE_OVERSEAS', 'GOOGLE_PLAY', 'APK', 'ANDROID_MARKET_CN', 'UNKNOWN')

export type Shape = Record<string, Check>
export type Content<S> = { [K in keyof S]: S[K] extends Check<infer T> ? T : never }

/** The first thing wrong with the content, or none. */
export function faultOf(shape: Shape, content: object): string | undefined {
  const values = content as Record<string, unknown>
  for (const key of Object.keys(values)) if (!shape[key]) return `"${key}" is not known here`
  for (const [key, { test, says, optional }] of Object.entries(shape))
    if (values[key] === undefined ? !optional : !test(values[key])) return `"${key}" should be ${says}, not ${JSON.stringify(values[key])}`
}
