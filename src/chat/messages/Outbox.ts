import { observable } from 'mobx'
import type { SaidLine } from '../../service/unsentTexts'
import type { SocketEventOut } from '../../session/socketEvents'
import { conversationTexts, type UnsentTexts } from '../../session/UnsentTexts'
import type { MessageItem } from './MessageItem'

export const joinTexts = (texts: readonly (string | undefined)[]) => texts.filter(Boolean).join('\n')

/**
 * What the user types in one conversation, and what they have said there until the back end has it. Both are kept longer
 * than the page, the session and the app.
 */
export class Outbox {
  @observable accessor typed = ''
  private kept?: UnsentTexts
  private stopListening = () => {}

  /** What was typed here before joins what is typed already. */
  open(event: SocketEventOut, partnerId: string) {
    this.kept = conversationTexts(event, partnerId)
    this.stopListening = this.kept.onTypedElsewhere((typed) => {
      this.typed = typed
    })
    this.type(joinTexts([this.kept.restore().typed, this.typed]))
  }
  /** What was said here before, as it was kept last. */
  get said(): readonly SaidLine[] {
    return this.kept?.restore().said ?? []
  }
  type(text: string) {
    this.typed = text
    this.kept?.keepTyped(text)
  }
  keep(lines: readonly MessageItem[]) {
    // The words of one that is only just leaving still stand in the input.
    this.kept?.keepSaid(lines.filter(({ delivery }) => delivery !== 'leaving').map(lineOf))
  }
  /** The page closes, or shows another conversation. */
  close() {
    this.stopListening()
    this.kept = undefined
    this.typed = ''
  }
}

function lineOf({ id, message, delivery, saidAfter }: MessageItem): SaidLine {
  const { content = '', identical = '', chatTime = '' } = message
  return { id, content, identical, chatTime, saidAfter, via: typeof delivery === 'number' ? delivery : undefined }
}
