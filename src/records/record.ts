import { createAtom, type IAtom } from 'mobx'
import { isMap, type JsonMap, parseJson, writeJson } from '../kit/json'
import { type Enumeration, enumByValue, type Member } from './enums'

/** How one field of a record is read from JSON and written to it. */
export interface Kind<T> {
  /** Never called with a missing value or null. Throws when the value has the wrong type. */
  read(value: unknown, key: string): T | undefined
  write(value: T): unknown
  /** Reading fails when the key is missing. */
  isRequired?: boolean
  /** The field's default value. */
  initial?(): T
  /** The JSON key where it is not the field's name. */
  key?: string
  /** Whether the field is read and written. By default it is both, and written as null when it is not set. */
  travels?: 'writtenWhenSet' | 'readOnly' | 'never'
  /** Values of this JavaScript type are taken over without calling `read`, which is faster. */
  plain?: 'string' | 'boolean'
}
/** A kind whose field always holds a value. */
export interface Filled<T> extends Kind<T> {
  filled: true
}
type ValueOf<K> = K extends Filled<infer T> ? T : K extends Kind<infer T> ? T | undefined : never
// biome-ignore lint/suspicious/noExplicitAny: fields of every kind
type Fields = Record<string, Kind<any>>
type Values<F> = { -readonly [K in keyof F]: ValueOf<F[K]> }

export type RecordClass<R> = new () => R
interface Reader {
  /** A value that is no map gives an empty record. To hand the reader on as a function, use `readerOf`. */
  fromJson<R>(this: RecordClass<R>, json?: unknown): R
  /** For forms and local copies. */
  of<R>(this: RecordClass<R>, values: Partial<R>): R
}
export interface Written {
  toJson(): JsonMap
  /** Fills the fields from JSON. Subclasses may override it to derive further fields. */
  read(json: unknown): void
  /** Copies every field that is set in the other record. */
  takeSetFieldsOf(other: object): void
  /**
   * Set when the record was read from a reply that has all of its fields, so that one that is missing there is really empty.
   * Records in lists are often shorter.
   */
  isWhole?: boolean
  /** Whether the other record is about the same thing: it has the same class and id. */
  isCopyOf(other: object): boolean
  /** Updates this record from a newer copy. Only a whole copy can empty fields; any other copy may simply leave them out. */
  takeNewer(newer: object): void
  /**
   * Copies the record and changes some values. Nested records and lists are shared. Spreading a record (`{ ...record }`)
   * does not work, as its fields are getters.
   */
  copy(changes?: Partial<this>): this
}
interface Field extends Required<Pick<Kind<unknown>, 'read' | 'write' | 'key'>>, Omit<Kind<unknown>, 'read' | 'write' | 'key'> {
  name: string
}

/**
 * Records are shared and changed in place, so views must learn of changes. A record has one MobX atom for all of its fields,
 * made when it is first read, because one for each field takes eight times as much memory. Lists inside are plain arrays:
 * replace them, since nobody hears of a `push`.
 */
class Base implements Written {
  /** On the prototype of each record class, in the same order as `values`. */
  declare fields: readonly Field[]
  /** The index of the field `id`. */
  declare idPlace: number
  values: unknown[] = []
  declare isWhole?: boolean
  #atom?: IAtom

  static fromJson(json: unknown) {
    const made = new this()
    made.read(json)
    return made
  }
  static of(values: object) {
    if ('values' in values) throw new TypeError('A record is copied with copy()')
    return assign(new this(), values)
  }

  read(json: unknown) {
    if (!isMap(json)) return
    const { fields, values } = this
    for (let index = 0; index < fields.length; index++) {
      const field = fields[index] as Field
      if (field.travels === 'never') continue
      const value = json[field.key]
      if (value == null) values[index] = field.isRequired ? failRead(field.key, 'there') : undefined
      else values[index] = typeof value === field.plain ? value : field.read(value, field.key)
    }
  }

  toJson() {
    this.observe()
    const map: JsonMap = {}
    for (const [index, { key, travels, write }] of this.fields.entries()) {
      if (travels === 'never' || travels === 'readOnly') continue
      const value = this.valueAt(index)
      const written = value === undefined ? undefined : write(value)
      if (written !== undefined || travels !== 'writtenWhenSet') map[key] = written ?? null
    }
    return map
  }
  /** Lets JSON.stringify write a record inside a plain map. */
  toJSON() {
    return this.toJson()
  }

  takeSetFieldsOf(other: Base) {
    for (const [index, value] of other.values.entries()) if (value !== undefined) this.values[index] = value
    this.#atom?.reportChanged()
  }
  isCopyOf(other: object) {
    return other instanceof Base && other.constructor === this.constructor && other.values[this.idPlace] === this.values[this.idPlace]
  }
  takeNewer(newer: Base) {
    for (const [index, { travels }] of this.fields.entries()) {
      const own = this.values[index]
      const value = newer.values[index]
      const isTold = newer.isWhole && travels !== 'never'
      if (own instanceof Base && value instanceof Base && own.isCopyOf(value)) own.takeNewer(value)
      else if (isTold || !isEmpty(value)) this.values[index] = value
    }
    this.#atom?.reportChanged()
  }
  copy(changes: object = {}) {
    const copied = new (this.constructor as typeof Base)()
    copied.values = [...this.values]
    return assign(copied, changes) as this
  }

  observe() {
    this.#atom ??= createAtom('record')
    this.#atom.reportObserved()
  }
  valueAt(index: number) {
    const value = this.values[index] ?? this.fields[index]?.initial?.()
    // A default list or record is kept in the field, since callers may change it in place. Plain defaults are not, so that
    // the field still counts as not set.
    if (typeof value === 'object') this.values[index] = value
    return value
  }
  setValueAt(index: number, value: unknown) {
    this.values[index] = value ?? undefined
    this.#atom?.reportChanged()
  }
}

/** Whether the field holds nothing. That includes default lists and records that were read but never filled. */
const isEmpty = (value: unknown): boolean =>
  value === undefined || (Array.isArray(value) && !value.length) || (value instanceof Base && value.values.every(isEmpty))

/** Visits all records that lie in a record or list, at any depth. */
export function eachRecord(held: unknown, visit: (record: Written) => unknown) {
  if (held instanceof Base) visit(held)
  const parts = held instanceof Base ? held.values : Array.isArray(held) ? held : []
  for (const part of parts) if (typeof part === 'object') eachRecord(part, visit)
}

/** Whether an item of a list is this record or contains it, as conversations and favourites do. */
export const isAbout = (item: unknown, record: Written) =>
  item instanceof Base && [item, ...item.values].some((part) => part instanceof Base && part.isCopyOf(record))

/** Throws for names that are not fields: they would seem to be saved but would never be sent. */
function assign(made: Base, values: object) {
  for (const name in values) if (!(name in made)) throw new TypeError(`${made.constructor.name} has no field ${name}`)
  return Object.assign(made, values)
}

/** A class with one typed, observable property for each field, besides those of the parent record, if any. */
export function record<F extends Fields>(fields: F): RecordClass<Values<F> & Written> & Reader
export function record<F extends Fields, P extends Written>(fields: F, parent: RecordClass<P>): RecordClass<Values<F> & P> & Reader
export function record(fields: Fields, parent: RecordClass<object> = Base) {
  class Made extends (parent as typeof Base) {}
  const all = [...(Made.prototype.fields ?? [])]
  Made.prototype.fields = all
  for (const [name, kind] of Object.entries(fields)) {
    const inherited = all.findIndex((field) => field.name === name)
    const index = inherited < 0 ? all.length : inherited
    all[index] = { name, key: name, ...kind }
    Object.defineProperty(Made.prototype, name, {
      get(this: Base) {
        this.observe()
        return this.valueAt(index)
      },
      set(this: Base, value) {
        this.setValueAt(index, value)
      },
    })
  }
  Made.prototype.idPlace = all.findIndex(({ name }) => name === 'id')
  // The properties exist only at run time; their types come from the declaration.
  return Made as unknown
}

/** The kind of each field, by name. Returns nothing when the object is not a record. */
export const kindsOf = (made: object): ReadonlyMap<string, Kind<unknown>> | undefined =>
  made instanceof Base ? new Map(made.fields.flatMap((field) => (field.travels === 'never' ? [] : [[field.name, field]]))) : undefined

/** The reader of a record as a function, for replies and lists. */
export function readerOf<R>(type: RecordClass<R>): (json: unknown) => R {
  // Every record class is made by `record`, whose instances can read.
  return (json) => (type as unknown as { fromJson(json: unknown): R }).fromJson(json)
}

export function failRead(key: string, expected: string): never {
  throw new TypeError(`${key} is not ${expected}`)
}
const same = (value: unknown) => value

// Plain values

export const text: Kind<string> = {
  plain: 'string',
  read: (value, key) => (typeof value === 'string' ? value : failRead(key, 'a text')),
  write: same,
}
export const truth: Kind<boolean> = {
  plain: 'boolean',
  read: (value, key) => (typeof value === 'boolean' ? value : failRead(key, 'a truth value')),
  write: same,
}
export const integer: Kind<number> = {
  read: (value, key) => {
    if (Number.isInteger(value)) return value as number
    return typeof value === 'bigint' ? Number(value) : failRead(key, 'an integer')
  },
  write: same,
}
export const number: Kind<number> = {
  read: (value, key) => (typeof value === 'bigint' ? Number(value) : typeof value === 'number' ? value : failRead(key, 'a number')),
  write: same,
}
/** For integers that are ids and may exceed 2^53, so every digit counts. */
export const longInteger: Kind<number | bigint> = {
  read: (value, key) => (typeof value === 'bigint' ? value : integer.read(value, key)),
  write: same,
}
export const yesOrNo = (value: boolean) => (value ? 'YES' : 'NO')
/** A truth value that travels as "YES" or "NO". Any other text leaves the field unset. */
export const yesNo: Kind<boolean> = {
  read(value, key) {
    const answer = text.read(value, key)
    return answer === 'YES' || (answer === 'NO' ? false : undefined)
  },
  write: yesOrNo,
}
/** Any value in its text form; ids may arrive as numbers. */
export const anyText: Kind<string> = { plain: 'string', read: String, write: same }

/** A member of an enumeration. A text that names none leaves the field unset, or at its default. */
export function oneOf<E extends Enumeration>(enumeration: E): Kind<Member<E>> {
  return {
    read: (value, key) => enumByValue(enumeration, text.read(value, key)),
    write: (member) => (Array.isArray(enumeration) ? member : enumeration[member as keyof E]),
  }
}
/** The message is followed by the text that names no member. */
export function known<M>(kind: Kind<M>, message: string, ending = ''): Kind<M> {
  return {
    ...kind,
    read(value, key) {
      const member = kind.read(text.read(value, key), key)
      if (member === undefined) throw new TypeError(message + value + ending)
      return member
    },
  }
}

// Structures

export function nested<R extends Written>(type: () => RecordClass<R>): Kind<R> {
  return { read: (value) => readerOf(type())(value), write: (value) => value.toJson() }
}
/** A value that is no array leaves the field unset, or at its default. */
export function listOf<T>(kind: Kind<T>): Kind<T[]> {
  return {
    read: (value, key) => (Array.isArray(value) ? value.map((part) => kind.read(part, key) as T) : undefined),
    write: (value) => value.map((part) => kind.write(part)),
  }
}
/** A value that is no array fails the read. */
export function strictList<T>(kind: Kind<T>): Kind<T[]> {
  const list = listOf(kind)
  return { ...list, read: (value, key) => list.read(value, key) ?? failRead(key, 'a list') }
}
/** JSON written as text inside JSON. A value that is no text, or an empty one, leaves the field unset. */
export function jsonText<T>(kind: Kind<T>): Kind<T> {
  return {
    read(value, key) {
      const json = typeof value === 'string' && value ? parseJson(value) : undefined
      return json == null ? undefined : kind.read(json, key)
    },
    write: (value) => writeJson(kind.write(value)),
  }
}

// Ways of a field

/** A field with a default value, which also replaces values that are missing or cannot be used. */
export const filled = <T>(kind: Kind<T>, initial: NoInfer<T>): Filled<T> => ({
  ...kind,
  // Each record has a list of its own.
  initial: () => (Array.isArray(initial) ? (initial.slice() as T) : initial),
  filled: true,
})
/** Reading fails when the key is missing. */
export const required = <T>(kind: Kind<T>): Filled<T> => ({ ...kind, filled: true, isRequired: true })
/** A nested record that always exists, though it may be empty. */
export const always = <R extends Written>(type: () => RecordClass<R>): Filled<R> => ({
  ...nested(type),
  initial: () => new (type())(),
  filled: true,
})
/** A value of the wrong kind counts as missing. */
export const lenient = <T>(kind: Kind<T>): Kind<T> => ({
  ...kind,
  read(value, key) {
    try {
      return kind.read(value, key)
    } catch {
      return undefined
    }
  },
})
export const keyed = <K extends Kind<unknown>>(key: string, kind: K): K => ({ ...kind, key })
export const whenSet = <K extends Kind<unknown>>(kind: K): K => ({ ...kind, travels: 'writtenWhenSet' })
export const readOnly = <K extends Kind<unknown>>(kind: K): K => ({ ...kind, travels: 'readOnly' })
/** A text that is left out when it is empty. */
export const unlessEmpty = whenSet<Kind<string>>({ ...text, write: (value) => value || undefined })
/** A field that only the app uses: it is never read or written. */
export const local = <T>(): Kind<T> => ({ read: () => undefined, write: same, travels: 'never' })

/** For the few records that must not be read from anything but a map. */
export const mustBeMap = (json: unknown, name: string): JsonMap => (isMap(json) ? json : failRead(name, 'a map'))
