import { isPlain } from './json.ts'
import { stores, type User } from './users.ts'

// A real service reads from copies of its data, which are a moment behind what was just written. A test sets for its user how
// far behind they are.

interface Former {
  until: number
  contents: unknown[]
}
const late = new Map<string, { by: number; former: Former[] }>()
export const readLate = (token: string, by: number) => void late.set(token, { by, former: [] })

/** Functions and the like never change, so they are shared. */
function copyOf(value: unknown, copies = new Map<unknown, unknown>()): unknown {
  if (!Array.isArray(value) && !(value instanceof Map) && !(value instanceof Set) && !isPlain(value)) return value
  if (copies.has(value)) return copies.get(value)
  const copy = value instanceof Map ? new Map() : value instanceof Set ? new Set() : Array.isArray(value) ? [] : {}
  copies.set(value, copy)
  if (value instanceof Map) for (const [key, part] of value) (copy as typeof value).set(key, copyOf(part, copies))
  else if (value instanceof Set) for (const part of value) (copy as typeof value).add(copyOf(part, copies))
  else for (const [key, part] of Object.entries(value as object)) Object.assign(copy, { [key]: copyOf(part, copies) })
  return copy
}

/** Call it before anything of this user changes. */
export function beforeChange(user: User | undefined) {
  const own = late.get(user?.token ?? '')
  if (!user || !own?.by) return
  const time = Date.now()
  const contents = copyOf(stores.map((store) => store.read(user))) as unknown[]
  own.former = [...own.former.filter(({ until }) => until > time), { until: time + own.by, contents }]
}

function put(user: User, contents: readonly unknown[]) {
  // What did not exist yet is made in the same way whenever it is first asked for.
  contents.forEach((content, index) => void (content !== undefined && stores[index]?.write(user, content)))
}
/** Answers a question from what the user's copies hold now. */
export function readCopies<T>(user: User | undefined, read: () => T): T {
  const former = late.get(user?.token ?? '')?.former.find(({ until }) => until > Date.now())
  if (!user || !former) return read()
  const newest = stores.map((store) => store.read(user))
  put(user, former.contents)
  try {
    return read()
  } finally {
    put(user, newest)
  }
}
