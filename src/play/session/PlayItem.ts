import { computed, observable } from 'mobx'
import { MessageItem } from '../../chat/messages/MessageItem'
import { translate } from '../../i18n/translate'
import type { ChatMessage } from '../../records/chat'
import { Typewriter } from '../../ui/text/typewriter'
import type { PartsOf, PlayPart } from './replies'

const afterTyping = 350
const afterPart = 1000

function wordsOf(part: PlayPart): string[] {
  if (part.kind !== 'options') return [part.text ?? '']
  return [part.prompt, ...part.options.map((option) => ('die' in option ? translate('world_book_chat_dice') : option.text))]
}

interface Telling {
  isTyped: boolean
  /** Whether this is the last reply, after which the player may make a move at once. Otherwise, there is a pause before the next one. */
  isLast: () => boolean
  whenDone: () => void
}

/** A message in a play: a move of the player, or a reply whose parts are revealed one after another. */
export class PlayItem<M extends ChatMessage = ChatMessage> extends MessageItem<M> {
  /** How many parts are visible. */
  @observable accessor toldParts = Number.POSITIVE_INFINITY
  /** The part of the narration that is visible so far. */
  @observable accessor typed: string | undefined
  private read?: { content: string; parts: readonly PlayPart[] }
  private typewriter?: Typewriter
  private pause?: ReturnType<typeof setTimeout>
  private goOn?: () => void

  constructor(
    message: M,
    private readonly partsOf: PartsOf,
  ) {
    super(message)
  }
  protected get content() {
    return this.message.content ?? ''
  }
  get parts() {
    const { content } = this
    if (this.read?.content !== content) this.read = { content, parts: this.partsOf(content, this.message.isFromAssistant) }
    return this.read.parts
  }
  get wholeText() {
    return this.parts.flatMap(wordsOf).join('\n')
  }
  /** The message that starts a story or chapter has no text. */
  get isHidden() {
    return !this.parts.length
  }
  get narration() {
    const part = this.parts.find(({ kind }) => kind === 'narration')
    return part?.kind === 'narration' ? part.text : ''
  }
  /** Computed, so that views that only read this do not render for every letter. */
  @computed get isTyping() {
    return this.typed !== undefined
  }
  get isRevealing() {
    return this.toldParts < this.parts.length
  }

  /** Hides the reply while others are revealed first. */
  hold() {
    this.toldParts = 0
  }
  /** Reveals the reply part by part, whether or not it is on screen. Narrations appear letter by letter if the user wants that. */
  tell({ isTyped, isLast, whenDone }: Telling) {
    const end = () => {
      this.toldParts = Number.POSITIVE_INFINITY
      whenDone()
    }
    const wait = (ms: number) => {
      if (isLast() && this.toldParts >= this.parts.length) return end()
      this.goOn = next
      this.pause = setTimeout(next, ms)
    }
    const next = () => {
      this.goOn = undefined
      const part = this.parts[this.toldParts]
      if (!part) return end()
      if (part.kind !== 'narration' || !isTyped) {
        this.toldParts++
        return wait(afterPart)
      }
      this.typewriter = new Typewriter(part.text, ({ shown, done }) => {
        this.typed = done ? undefined : shown
        if (!done) return
        this.typewriter = undefined
        this.toldParts++
        wait(afterTyping)
      })
      this.typewriter.start()
    }
    this.toldParts = 0
    next()
  }
  /** Shows the rest of the text that is being typed, or ends the pause after it. */
  hurry() {
    if (this.typewriter) return this.typewriter.finish()
    clearTimeout(this.pause)
    this.goOn?.()
  }
  override close() {
    this.typewriter?.pause()
    clearTimeout(this.pause)
  }
}
