import { computed } from 'mobx'
import type { TextKey } from '../../i18n/translate'
import { entered } from '../../session/formFields'
import { countCharacters } from '../../ui/text/characters'

/** A card of a form. The AI writes all texts of a card together. */
export type DraftCard = 'design' | 'scene' | 'persona'

export interface TextLook {
  title: TextKey
  hint: TextKey
  /** In characters as the user sees them, in any language. */
  longest: number
  /** The longest text in the language of the app. */
  usual: number
  /** Both are marked with a star. Without a "must", nothing can be published. */
  need?: 'must' | 'should'
  kind?: 'line' | 'age'
  /** The counter is only shown when the text is full. */
  isUncounted?: boolean
  /** The least height of its box. */
  height?: number
}

const youngest = 18
/** Chinese and Japanese. */
const denseLetters = /[\u3040-\u30ff\u3400-\u9fff]/

/** One text of a form. Only the input that shows it follows what is typed. */
export class DraftText {
  @entered accessor value = ''
  /** Shown, but cannot be changed any more. */
  isFixed = false
  /** The text that the back end has accepted. */
  accepted = ''
  /** The last text that was filled in automatically. If the current text differs, the author has typed it. */
  private proposal = ''

  constructor(
    readonly look: TextLook,
    readonly card: DraftCard,
  ) {}

  get trimmed() {
    return this.value.trim()
  }
  get isTyped() {
    return this.trimmed !== '' && this.value !== this.proposal
  }
  /** A text that was written in another language may be as long as it was allowed to be there. */
  get longest() {
    const { longest, usual } = this.look
    return countCharacters(this.trimmed) > usual && !denseLetters.test(this.value) ? longest : usual
  }
  @computed get isFinished() {
    const { trimmed, longest } = this
    const { need, kind } = this.look
    if (kind === 'age') return /^\d+$/.test(trimmed) && Number(trimmed) >= youngest
    if (trimmed && trimmed === this.accepted.trim()) return true
    return this.isFixed || ((need !== 'must' || trimmed !== '') && countCharacters(trimmed) <= longest)
  }
  propose(text: string) {
    this.proposal = text
    this.value = text
  }
}
