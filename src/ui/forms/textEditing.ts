import { fitText } from './fitText'

/** The part of an input element that editing needs. */
interface EditedField {
  value: string
  selectionStart: number | null
  selectionEnd: number | null
  setSelectionRange(start: number, end: number): void
}
export interface EditingOptions {
  onChanged?: (text: string) => void
  maxLength?: number
  /** Removes what may not be entered. */
  filter?: (text: string) => string
}

/**
 * While the user types, the browser holds the text, and every edit is reported to the owner. While Chinese or Japanese is
 * being composed, neither limit nor filter applies: changing the text then would lose what is being entered.
 */
export class TextEditing {
  options: EditingOptions = {}
  isComposing = false
  private given?: string
  private reported?: string
  /** The text before the current edit or composition. */
  private settled = ''

  /** Shows the owner's text. It is only written if it differs, because writing moves the caret. */
  give(field: EditedField, text: string) {
    if (text === this.given || (this.isComposing && text !== this.reported)) return
    this.given = text
    if (text === this.reported) return
    this.reported = text
    this.settled = text
    if (field.value !== text) field.value = text
  }
  edit(field: EditedField) {
    if (this.isComposing) this.report(field.value)
    else this.settle(field)
  }
  startComposing() {
    this.isComposing = true
  }
  endComposing(field: EditedField) {
    this.isComposing = false
    this.settle(field)
  }
  /**
   * Whether nothing of the typed text would be accepted. It is then refused beforehand, because entering and removing it
   * would lay out a long text twice.
   */
  refuses({ value, selectionStart, selectionEnd }: EditedField, typed: string) {
    if (this.isComposing || selectionStart === null || selectionStart !== selectionEnd) return false
    const text = value.slice(0, selectionStart) + typed + value.slice(selectionStart)
    return this.fit(text, selectionStart + typed.length).text === value
  }
  private fit(entered: string, end: number | null) {
    const { filter, maxLength } = this.options
    const text = filter?.(entered) ?? entered
    const caret = Math.min(end ?? text.length, text.length)
    return fitText({ text, caret }, maxLength, this.settled)
  }
  private settle(field: EditedField) {
    const fitted = this.fit(field.value, field.selectionEnd)
    if (fitted.text !== field.value) {
      field.value = fitted.text
      field.setSelectionRange(fitted.caret, fitted.caret)
    }
    this.settled = fitted.text
    this.report(fitted.text)
  }
  private report(text: string) {
    if (text === this.reported) return
    this.reported = text
    this.options.onChanged?.(text)
  }
}
