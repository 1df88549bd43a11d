import { action, computed, runInAction } from 'mobx'
import type { Controller } from '../kit/controller'
import { isMap, type JsonMap, parseJson, writeJson } from '../kit/json'
import { nav, OpenRoute } from '../kit/navigator'
import { ownerOf } from '../kit/registry'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { type FormField, fieldsIn, isSame } from './formFields'
import { UnsentTexts, unsentPlaces } from './UnsentTexts'

/**
 * Names what a form edits. For something that exists, that is a text with its id. Something new has no id yet, so only one
 * of each name is written at a time, and the next one begins empty.
 */
export type Work = string | { new: string }
const nameOf = (work: Work) => (typeof work === 'string' ? work : `new ${work.new}`)

/** New things whose names begin with this text, and which were left as a draft or when the app ended. */
export const begunWorks = (beginning: string) => [
  ...new Set(unsentPlaces(`new ${beginning}`).map((place) => place.replace(/^new |\/.*/g, ''))),
]

/** For the page that has sent to the back end what a form handed over to it. */
export const forgetEntered = (work: Work) => new UnsentTexts(nameOf(work)).forgetWithParts()

/** Earlier versions of the app kept drafts in values of their own. `read` says which form takes one over, and its fields. */
export function takeFormerDraft(key: string, read: (draft: JsonMap) => [Work, fields: JsonMap]) {
  const draft = readStoredValue(key)
  if (!isMap(draft)) return
  writeStoredValue(key, undefined)
  const [work, fields] = read(draft)
  new UnsentTexts(nameOf(work)).keepTyped(writeJson(fields))
}

/** Where a field's `known` is kept, beside its value. */
const knownIn = (name: string) => `${name}/known`
/** The changes that a form has kept. */
function fieldsAt(name: string): JsonMap | undefined {
  const { typed } = new UnsentTexts(name).read()
  const fields = typed ? parseJson(typed) : undefined
  return isMap(fields) ? fields : undefined
}

/** What each page's form edits. */
const works = new WeakMap<object, string>()
export const pageOfForm = (name = '') => nav.openRoutes.findLast((route) => works.get(route) === name)
/** For a page or sheet that is opened from a form and edits a part of the same thing. */
export function partOfWorkBelow(part: string): Work {
  const page = nav.openRoutes.findLast((route) => works.has(route))
  return page ? `${works.get(page)}/${part}` : part
}

/**
 * A form shows the newest record with the user's changes on top. Only these changes are stored on the phone, each field by
 * itself, until the user leaves the form. So they are there again if the app ends meanwhile. Only what the user saves as a
 * draft is kept longer.
 */
export class FormChanges {
  readonly name: string
  private readonly isNew: boolean
  private readonly fields: readonly FormField[]
  private readonly kept: UnsentTexts
  /** The changes that stay stored when the user leaves the form. */
  private left = ''

  /** `parts` are the objects that hold the fields. Their names are stored, so never change them. */
  constructor(form: Controller, work: Work, parts: Readonly<Record<string, object>> = { '': form }) {
    this.fields = Object.entries(parts).flatMap(([name, part]) => fieldsIn(part, name && `${name}.`))
    const name = nameOf(work)
    this.name = name
    this.isNew = name !== work
    this.kept = new UnsentTexts(name)
    const page = ownerOf(form)
    if (page) works.set(page, name)
    this.restore()
    const endKeeping = form.react(() => this.written, this.keep)
    // When another page that edits the same thing is left, the stored changes are deleted. Those of this page are then stored again.
    const endListening = form.own(this.kept.onTypedElsewhere((written) => written || this.keep()))
    const leave = form.own(() => {
      endKeeping()
      endListening()
      this.kept.keepTyped(this.left)
      if (!this.left && this.isNew) this.kept.forgetWithParts()
    })
    // Not only when the page has closed: another one for the same thing may open during its transition.
    if (page instanceof OpenRoute) form.react(() => page.phase === 'closing', leave)
  }
  private get written() {
    if (this.isEmpty) return ''
    const values = this.changed.map(({ name, data }) => [name, data ?? null])
    const known = this.isNew ? [] : this.changed.map((field) => [knownIn(field.name), field.known])
    return writeJson(Object.fromEntries([...values, ...known]))
  }
  private keep = () => this.kept.keepTyped(this.written)
  private restore() {
    const changes = fieldsAt(this.name)
    if (!changes) return
    runInAction(() => {
      for (const field of this.fields) {
        if (!(field.name in changes)) continue
        field.restore(changes[field.name])
        field.known = changes[knownIn(field.name)] as FormField['known']
      }
    })
  }
  /** Keeps what is entered so far when the user leaves the form, until `forgetEntered` is called; or keeps nothing. */
  keepWhenLeft(isKept = true) {
    this.left = isKept ? this.written : ''
  }
  forget() {
    this.left = ''
    this.kept.forgetWithParts()
  }
  @computed private get changed() {
    return this.fields.filter(({ isChanged }) => isChanged)
  }
  get isEmpty() {
    return !this.changed.length
  }
  has(name: string) {
    return this.changed.some((field) => field.name === name)
  }

  /** Fills the form from a newer record with `show`, but keeps what the user has changed. */
  takeNewest(show: () => void) {
    runInAction(() => {
      const before = this.fields.map((field) => ({ field, value: field.value, given: field.given, isChanged: field.isChanged }))
      // Fields that the record does not have keep the value that they began with.
      for (const { field, given, isChanged } of before) if (isChanged) field.take(given)
      show()
      for (const { field, value, given, isChanged } of before) {
        field.given = field.data
        // Where the record has nothing new, even a blank that was just typed stays.
        if (isChanged || isSame(field.given, given)) field.value = value
        if (!isChanged || !field.isChanged || !field.known) field.known = [field.given]
      }
    })
  }
  /** What stands in the changed fields though the user has not seen it. From then on it counts as seen. */
  @action takeUnseen() {
    return this.changed.map((field) => {
      const { name, unseen } = field
      // What is sent now also stands there if only the reply is lost.
      field.known = [field.given, field.data]
      return { name, unseen }
    })
  }
}
