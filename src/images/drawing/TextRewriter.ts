import { observable } from 'mobx'
import type { ApiResult } from '../../service/api/result'
import { showToast } from '../../ui/feedback/toast'
import { askToReplace } from '../../ui/overlays/replaceQuestion'
import { translateText } from './api'

type Reply = Promise<ApiResult<string | undefined>>

/** Replaces a form's text by what the back end makes of it, one text at a time. */
export class TextRewriter<Name extends string> {
  /** The text whose new wording is on its way. */
  @observable accessor busy: Name | undefined
  private readonly written = new Map<Name, string>()

  constructor(private readonly texts: Record<Name, string>) {}

  /** Into the language that the painter understands. */
  translate = (name: Name) => this.rewrite(name, (text) => (text.trim() ? translateText(text) : undefined))
  /** A new text that owes nothing to the old one. What the user has typed goes only when they agree. */
  async replace(name: Name, ask: () => Reply) {
    const text = this.texts[name]
    const isTyped = text.trim() !== '' && text !== this.written.get(name)
    if (!this.busy && (!isTyped || (await askToReplace()))) await this.rewrite(name, ask)
  }
  private async rewrite(name: Name, ask: (text: string) => Reply | undefined) {
    const { texts } = this
    const before = texts[name]
    const asked = this.busy ? undefined : ask(before)
    if (!asked) return
    this.busy = name
    const { error, data } = await asked
    this.busy = undefined
    if (error) showToast(error.message)
    // What the user has typed meanwhile stays.
    else if (data && texts[name] === before) {
      this.written.set(name, data)
      texts[name] = data
    }
  }
}
