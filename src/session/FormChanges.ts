import { computed, runInAction } from 'mobx'
import type { Controller } from '../kit/controller'
import { isMap, parseJson, writeJson } from '../kit/json'
import { nav, OpenRoute } from '../kit/navigator'
import { ownerOf } from '../kit/registry'
import { Draft } from './Draft'
import { type FormField, fieldsIn, isSame } from './formFields'
import { UnsentTexts, unsentPlaces } from './UnsentTexts'

/**
 * What a form is for, by an id that stays. What is still to be made has none: only one of its name is being written at
 * a time, and the next one begins empty.
 */
export type Work = string | { new: string }
const nameOf = (work: Work) => (typeof work === 'string' ? work : `new ${work.new}`)

/** What is still to be made, has a name that begins so, and was left as a draft or when the app ended. */
export const begunWorks = (beginning: string) => [
  ...new Set(unsentPlaces(`new ${beginning}`).map((place) => place.replace(/^new |\/.*/g, ''))),
]

/** For whoever has brought to the back end what a form handed over. */
export const forgetEntered = (work: Work) => new UnsentTexts(nameOf(work)).forgetWithParts()

/** By the page of each form. */
const works = new WeakMap<object, string>()
/** For a page or sheet that is opened from a form, and writes a part of what that form is for. */
export function partOfWorkBelow(part: string): Work {
  const page = nav.openRoutes.findLast((route) => works.has(route))
  return page ? `${works.get(page)}/${part}` : part
}

/**
 * A form is the newest record with the user's changes on it. The changes are kept under the work that they belong to,
 * each for itself, until the user leaves the form: whoever comes back after the app has ended finds them again. Only
 * what the user has saved as a draft stays longer.
 */
export class FormChanges {
  private readonly fields: readonly FormField[]
  private readonly kept: UnsentTexts
  readonly draft: Draft
  /** Of what is entered, what stays when the form is left. */
  private left = ''

  /** `parts` hold the fields, by names that stay the same. */
  constructor(form: Controller, work: Work, parts: Readonly<Record<string, object>> = { '': form }) {
    this.fields = Object.entries(parts).flatMap(([name, part]) => fieldsIn(part, name && `${name}.`))
    const name = nameOf(work)
    this.kept = new UnsentTexts(name)
    this.draft = new Draft(name)
    const page = ownerOf(form)
    if (page) works.set(page, name)
    this.restore()
    const endKeeping = form.react(() => this.written, this.keep)
    // Another page of the same work was left.
    const endListening = form.own(this.kept.onTypedElsewhere((written) => written || this.keep()))
    const leave = form.own(() => {
      endKeeping()
      endListening()
      this.kept.keepTyped(this.left)
      if (this.left) return
      this.draft.end()
      if (name !== work) this.kept.forgetWithParts()
    })
    // While the page still slides away, another one may open for the same work.
    if (page instanceof OpenRoute) form.react(() => page.phase === 'closing', leave)
  }
  private get written() {
    return this.isEmpty ? '' : writeJson(Object.fromEntries(this.changed.map(({ name, data }) => [name, data ?? null])))
  }
  private keep = () => this.kept.keepTyped(this.written)
  private restore() {
    const { typed } = this.kept.read()
    const changes = typed ? parseJson(typed) : undefined
    if (!isMap(changes)) return
    runInAction(() => {
      for (const field of this.fields) if (field.name in changes) field.restore(changes[field.name])
    })
  }
  /** What is entered by now stays when the form is left, until `forgetEntered`; or nothing of it does. */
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

  /** `show` fills the whole form from a newer record. What the user has changed stays. */
  takeNewest(show: () => void) {
    runInAction(() => {
      const before = this.fields.map((field) => ({ field, value: field.value, given: field.given, isChanged: field.isChanged }))
      // What the record does not hold keeps what it came with.
      for (const { field, given, isChanged } of before) if (isChanged) field.take(given)
      show()
      for (const { field, value, given, isChanged } of before) {
        field.given = field.data
        // Also a blank that was just typed, where the record says nothing new.
        if (isChanged || isSame(field.given, given)) field.value = value
      }
    })
  }
}
