import { Controller } from './controller'

export type Type<T> = abstract new (...args: never[]) => T
interface Registration {
  type: Type<unknown>
  tag?: string
  owner?: object
  instance: unknown
}
const entries: Registration[] = []
let owner: object | undefined

/** What `bind` registers belongs to `route` and closes with it. */
export function registerFor(route: object | undefined, bind: () => unknown) {
  const outer = owner
  owner = route
  try {
    bind()
  } finally {
    owner = outer
  }
}
export function register<T extends object>(instance: T, tag?: string): T {
  entries.push({ type: instance.constructor as Type<T>, tag, owner, instance })
  if (instance instanceof Controller) instance.start()
  return instance
}

const lookUp = (type: Type<unknown>, tag?: string, of?: object) =>
  entries.findLast((entry) => entry.type === type && entry.tag === tag && (!of || entry.owner === of))

export const isRegistered = (type: Type<unknown>) => !!lookUp(type)

/** Prefers the controller that belongs to the given route, and otherwise takes the newest. */
export function find<T>(type: Type<T>, tag?: string, of?: object): T {
  const entry = (of && lookUp(type, tag, of)) ?? lookUp(type, tag)
  if (!entry) throw new Error(`${type.name} ${tag ?? ''} is not registered`)
  return entry.instance as T
}
export function findOrRegister<T extends object>(type: Type<T>, make: () => T, of: object, tag?: string): T {
  if (!lookUp(type, tag, of)) registerFor(of, () => register(make(), tag))
  return find(type, tag, of)
}
/** The newest one that is open, or none. */
export const findOpen = <T>(type: Type<T>) => lookUp(type)?.instance as T | undefined

/** The route that an open controller belongs to. */
export const ownerOf = (instance: object) => entries.find((entry) => entry.instance === instance)?.owner

export function closeOwned(route: object) {
  const owned = entries.filter((entry) => entry.owner === route)
  for (const entry of owned) entries.splice(entries.indexOf(entry), 1)
  for (const entry of owned.reverse()) if (entry.instance instanceof Controller) entry.instance.close()
}
