import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { listOf } from '../../records/record'
import { partOfWorkBelow } from '../../session/FormChanges'
import { FormController } from '../../session/FormController'
import { enteredAs, partOf } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import type { DialogueExamplePair } from '../openers'

export const maxDialogueExamplePairs = 10

let made = 0

/** One round as it is typed. */
export class DialogueRound {
  readonly key = ++made
  @observable accessor userLine: string
  @observable accessor characterLine: string

  constructor({ userLine, characterLine }: DialogueExamplePair = { userLine: '', characterLine: '' }) {
    this.userLine = userLine
    this.characterLine = characterLine
  }
  get hasText() {
    return isNotBlank(this.userLine) || isNotBlank(this.characterLine)
  }
  get pair(): DialogueExamplePair {
    return { userLine: this.userLine.trim(), characterLine: this.characterLine.trim() }
  }
}

const textOf = (rounds: readonly DialogueRound[]) => JSON.stringify(rounds.map(({ pair }) => pair))

/** Examples of how a character talks. The form that opened the page gets them back when they are saved, and not before. */
export class DialogueStyleController extends FormController {
  @enteredAs(listOf(partOf(DialogueRound, 'userLine', 'characterLine'))) accessor rounds: readonly DialogueRound[]
  private readonly opened: string
  private readonly hadText: boolean

  constructor(pairs: readonly DialogueExamplePair[] = []) {
    super()
    this.rounds = (pairs.length ? pairs : [undefined]).map((pair) => new DialogueRound(pair))
    this.opened = textOf(this.rounds)
    this.hadText = this.hasText
  }
  override onInit() {
    this.keepEntered(partOfWorkBelow('examples'))
  }
  private get hasText() {
    return this.rounds.some((round) => round.hasText)
  }
  override get hasChanges() {
    return textOf(this.rounds) !== this.opened
  }
  /** Saving without any text is possible: it removes the character's examples. */
  get canSave() {
    return this.hasChanges && (this.hasText || this.hadText)
  }
  get canAdd() {
    return this.rounds.length < maxDialogueExamplePairs
  }
  get canRemove() {
    return this.rounds.length > 1
  }
  addRound = () => {
    if (this.canAdd) this.rounds = [...this.rounds, new DialogueRound()]
  }
  removeRound = (round: DialogueRound) => {
    if (this.canRemove) this.rounds = this.rounds.filter((other) => other !== round)
  }
  save = () => {
    showToast(translate('save_success'))
    nav.closeRoute(this.rounds.map(({ pair }) => pair))
  }
}
