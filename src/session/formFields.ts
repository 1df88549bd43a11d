import { computed, observableRef } from 'mobx'
import { parseJson, writeJson } from '../kit/json'
import { hasSameLetters, withPlainBreaks } from '../kit/text'
import { type Kind, kindsOf } from '../records/record'

/** How a value becomes JSON data, and comes back. */
export type DataKind<T> = Pick<Kind<T>, 'read' | 'write'>
const plain: DataKind<unknown> = { read: (data) => data, write: (value) => value }

/** The marked fields of each object. */
const marked = new WeakMap<object, Map<string, DataKind<unknown>>>()

/** Marks a field of a form whose value is not plain JSON, such as a record, and says how it is stored. */
export const enteredAs =
  <T>(kind: DataKind<T>) =>
  <F extends object, V>(
    accessor: ClassAccessorDecoratorTarget<F, V>,
    context: ClassAccessorDecoratorContext<F, V> & ([T] extends [V] ? unknown : never),
  ): ClassAccessorDecoratorResult<F, V> => {
    context.addInitializer(function () {
      const kinds = marked.get(this) ?? new Map<string, DataKind<unknown>>()
      marked.set(this, kinds.set(String(context.name), kind as DataKind<unknown>))
    })
    return observableRef(accessor, context) as ClassAccessorDecoratorResult<F, V>
  }

type Data = string | number | boolean | undefined | readonly Data[] | { readonly [key: string]: Data }
type Part<T> = T extends Data ? T : T extends (...given: never[]) => unknown ? never : { [K in keyof T]: Part<T[K]> }
/** Marks a field of a form that holds plain JSON data. Such data is replaced, never changed in place. */
export const entered = enteredAs(plain) as <F extends object, V>(
  accessor: ClassAccessorDecoratorTarget<F, V>,
  context: ClassAccessorDecoratorContext<F, V> & ([V] extends [Part<V>] ? unknown : never),
) => ClassAccessorDecoratorResult<F, V>

const kindIn = (holder: object, key: string) => kindsOf(holder)?.get(key) ?? plain
/** For a record that the user chooses in a form: stores only these of its fields, which must be all that the form shows and sends. */
export const partOf = <R extends object, K extends keyof R & string>(type: new () => R, ...keys: K[]): DataKind<R> => ({
  read(data) {
    const made = new type()
    for (const [key, value] of Object.entries(data as object))
      if (value != null) Object.assign(made, { [key]: kindIn(made, key).read(value, key) })
    return made
  },
  write: (record) =>
    Object.fromEntries(keys.map((key) => [key, record[key] === undefined ? undefined : kindIn(record, key).write(record[key])])),
})

/** Texts that differ only in blanks around them, or in how line breaks are stored, count as the same. */
export const isSame = (one: unknown, other: unknown) =>
  typeof one === 'string' && typeof other === 'string' ? typed(one) === typed(other) : writeJson(one ?? null) === writeJson(other ?? null)
const typed = (text: string) => withPlainBreaks(text).trim()

/** Ids and choices, which are texts too. */
const wordless = ['id', 'linkIds', 'source', 'type']
/** What somebody has written in a field, for people to read. */
function wordsIn(data: unknown): string {
  if (typeof data === 'string') {
    const list = listIn(data)
    return list ? wordsIn(list) : data.trim()
  }
  const parts = Object.entries(Object(data)).map(([key, part]) => (wordless.includes(key) ? '' : wordsIn(part)))
  return parts.filter(Boolean).join('\n')
}
/** Records keep some of their lists as JSON in a text. */
function listIn(text: string): unknown {
  try {
    return /^\[[{\]]/.test(text) ? parseJson(text) : undefined
  } catch {
    return undefined
  }
}

/** A service may tell the parts of a list or an object in another order. */
const inOrder = (words: string) =>
  words
    .split(/\s*\n\s*/)
    .sort()
    .join('\n')

/** One field of a form, whatever object holds it. */
export class FormField {
  /** The value that the field began with, as JSON data. */
  @observableRef accessor given: unknown
  /**
   * What the user knows to stand there: what they saw, and what they have sent since, which also stands there if only the
   * reply was lost. Not set for a change that was written in the form of something new.
   */
  @observableRef accessor known: readonly unknown[] | undefined

  constructor(
    readonly name: string,
    private readonly holder: Record<string, unknown>,
    private readonly key: string,
    private readonly kind: DataKind<unknown>,
  ) {
    this.given = this.data
    this.known = [this.given]
  }
  get value() {
    return this.holder[this.key]
  }
  set value(value) {
    this.holder[this.key] = value
  }
  @computed get data(): unknown {
    return this.value === undefined ? undefined : this.kind.write(this.value)
  }
  take(data: unknown) {
    this.value = data == null ? undefined : this.kind.read(data, this.key)
  }
  /** Restores a stored value. It may come from an earlier version of the app and have another form. */
  restore(data: unknown) {
    try {
      this.take(data)
    } catch {
      this.take(this.given)
    }
  }
  @computed get isChanged() {
    return !isSame(this.data, this.given) || this.isUnsure
  }
  /** What was sent does not show in the record, and may still arrive. So what the user changes back has to be sent, too. */
  private get isUnsure() {
    const [seen, ...sent] = this.known ?? []
    return sent.length > 0 && isSame(seen, this.given)
  }
  /** Words of another device that the user has not seen, and which their own would replace. */
  get unseen() {
    const words = wordsIn(this.given)
    const isKnown = [...(this.known ?? []), this.data].some((known) => hasSameLetters(inOrder(wordsIn(known)), inOrder(words)))
    return isKnown ? '' : words
  }
}

/** The marked fields of an object. Records and plain objects have no marks, and all of their fields count. */
export function fieldsIn(holder: object, path = ''): FormField[] {
  const kinds = marked.get(holder) ?? kindsOf(holder) ?? new Map(Object.keys(holder).map((key) => [key, plain]))
  return [...kinds].map(([key, kind]) => new FormField(path + key, holder as Record<string, unknown>, key, kind))
}
