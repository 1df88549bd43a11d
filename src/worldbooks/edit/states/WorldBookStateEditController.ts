import { computed, observable } from 'mobx'
import { nav } from '../../../kit/navigator'
import { listOf } from '../../../records/record'
import { partOfWorkBelow } from '../../../session/FormChanges'
import { FormController } from '../../../session/FormController'
import { enteredAs, partOf } from '../../../session/formFields'
import type { ExploreState } from '../../openers'

export const mostStates = 5

/** A state as it is typed. */
export class StateEntry implements ExploreState {
  @observable accessor name: string
  @observable accessor description: string

  constructor({ name, description }: ExploreState = { name: '', description: '' }) {
    this.name = name
    this.description = description
  }
}
/** An added entry without any text is nothing that could be lost. */
const textOf = (states: readonly ExploreState[]) =>
  JSON.stringify(states.flatMap(({ name, description }) => (name || description ? [[name, description]] : [])))

/** Edits the states of an adventure, such as "wounded". The editor that opened the page gets the list when it is complete. */
export class WorldBookStateEditController extends FormController {
  @enteredAs(listOf(partOf(StateEntry, 'name', 'description'))) accessor entries: readonly StateEntry[]
  private readonly opened: string

  constructor(states: readonly ExploreState[] = []) {
    super()
    this.entries = states.length ? states.map((state) => new StateEntry(state)) : [new StateEntry()]
    this.opened = textOf(this.entries)
  }
  override onInit() {
    this.keepEntered(partOfWorkBelow('states'))
  }
  override get hasChanges() {
    return textOf(this.entries) !== this.opened
  }
  @computed get isValid() {
    return this.entries.every(({ name }) => name.trim() !== '')
  }
  add = () => {
    if (this.entries.length < mostStates) this.entries = [...this.entries, new StateEntry()]
  }
  remove = (index: number) => {
    this.entries = this.entries.toSpliced(index, 1)
  }
  complete = () => nav.closeRoute(this.entries.map(({ name, description }) => ({ name, description })))
}
