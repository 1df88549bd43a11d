import { createAtom, type IAtom } from 'mobx'
import { isMap, type JsonMap } from '../kit/json'

/** How one field travels. `read` gets a value that is neither missing nor null, and throws when its kind is wrong. */
export interface Kind<T> {
  read(value: unknown, key: string): T | undefined
  write(value: T): unknown
  /** Left out of the written map while unset; otherwise written as null. */
  onlyWhenSet?: boolean
}
/** A kind whose field always holds a value: `initial` when the key is missing. */
export interface Filled<T> extends Kind<T> {
  initial(): T
}
type ValueOf<K> = K extends Filled<infer T> ? T : K extends Kind<infer T> ? T | undefined : never
export type Values<F> = { -readonly [K in keyof F]: ValueOf<F[K]> }

export type RecordClass<R> = new () => R
interface Reader {
  fromJson<R>(this: RecordClass<R>, json?: unknown): R
  /** For forms and local copies. */
  of<R>(this: RecordClass<R>, values: Partial<R>): R
}
interface Written {
  toJson(): JsonMap
}

/**
 * A class with one typed, observable property for each field. Records are shared and changed in place, so a
 * record notifies as a whole through one atom, made when it is first read: an atom a field costs eight times as much.
 */
// biome-ignore lint/suspicious/noExplicitAny: fields of every kind
export function record<F extends Record<string, Kind<any>>>(fields: F) {
  const entries = Object.entries(fields)
  class Base {
    values: JsonMap = {}
    atom?: IAtom

    static fromJson(json: unknown) {
      const made = new this()
      made.read(isMap(json) ? json : {})
      return made
    }
    static of(values: object) {
      return Object.assign(new this(), values)
    }
    /** Fills every field; a subclass may derive further values after it. */
    read(json: JsonMap) {
      for (const [key, kind] of entries) {
        const value = json[key]
        if (value != null) this.values[key] = kind.read(value, key)
      }
    }
    toJson(): JsonMap {
      const map: JsonMap = {}
      for (const [key, kind] of entries) {
        const value = (this as JsonMap)[key]
        if (value != null) map[key] = kind.write(value)
        else if (!kind.onlyWhenSet) map[key] = null
      }
      return map
    }
  }
  for (const [key, kind] of entries)
    Object.defineProperty(Base.prototype, key, {
      get(this: Base) {
        this.atom ??= createAtom(key)
        this.atom.reportObserved()
        const value = this.values[key]
        return value === undefined && 'initial' in kind ? (this.values[key] = (kind as Filled<unknown>).initial()) : value
      },
      set(this: Base, value) {
        this.values[key] = value ?? undefined
        this.atom?.reportChanged()
      },
    })
  // The properties exist only at run time; their types come from the declaration.
  return Base as unknown as RecordClass<Values<F> & Written & { read(json: JsonMap): void }> & Reader
}

const wrong = (key: string, kind: string): never => {
  throw new TypeError(`${key} is not ${kind}`)
}
const same = <T>(value: T): unknown => value
const plain = <T>(name: string, test: (value: unknown) => boolean): Kind<T> => ({
  read: (value, key) => (test(value) ? (value as T) : wrong(key, name)),
  write: same,
})

export const text = plain<string>('a text', (value) => typeof value === 'string')
export const integer = plain<number>('an integer', Number.isInteger)
export const decimal = plain<number>('a number', (value) => typeof value === 'number')
export const truth = plain<boolean>('a truth value', (value) => typeof value === 'boolean')
/** Any value in its text form; ids may arrive as numbers. */
export const anyText: Kind<string> = { read: String, write: same }

export const filled = <T>(kind: Kind<T>, initial: () => T): Filled<T> => ({ ...kind, initial })
export const whenSet = <K extends Kind<never> | Kind<unknown>>(kind: K): K => ({ ...kind, onlyWhenSet: true })

const readerOf = <R>(type: RecordClass<R>) => type as unknown as { fromJson(json: unknown): R }
export const nested = <R extends Written>(type: () => RecordClass<R>): Kind<R> => ({
  read: (value) => readerOf(type()).fromJson(value),
  write: (value) => value.toJson(),
})
/** A value that is no array leaves the field unset, or at its default. */
export const listOf = <T>(kind: Kind<T>): Kind<T[]> => ({
  read: (value, key) => (Array.isArray(value) ? value.map((part) => kind.read(part, key) as T) : undefined),
  write: (value) => value.map((part) => kind.write(part)),
})
/** A member of an enumeration by its wire text; another text leaves the field unset, or gives the fallback. */
export const oneOf = <M extends string>(members: readonly M[], fallback?: M): Kind<M> => ({
  read: (value) => members.find((member) => member === value) ?? fallback,
  write: same,
})
