import { observable } from 'mobx'
import type { ApiResult } from '../../service/api/result'
import { showToast } from '../../ui/feedback/toast'
import { askToReplace } from '../../ui/overlays/replaceQuestion'
import { translateText } from './api'

type Reply = Promise<ApiResult<string | undefined>>

/** Replaces a text of a form with a version from the back end, one text at a time. */
export class TextRewriter<Name extends string> {
  /** The name of the text that is being replaced. */
  @observable accessor busy: Name | undefined
  private readonly written = new Map<Name, string>()

  constructor(private readonly texts: Record<Name, string>) {}

  /** Translates the text into the language that the image generator understands. */
  translate = (name: Name) => this.rewrite(name, (text) => (text.trim() ? translateText(text) : undefined))
  /** Replaces the text with a completely new one. If the user has typed something, this asks first. */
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
    // Only if the user has not changed the text meanwhile.
    else if (data && texts[name] === before) {
      this.written.set(name, data)
      texts[name] = data
    }
  }
}
