import { computed, observable } from 'mobx'
import { formatSecondsTime, hasSameLetters } from '../../kit/text'
import type { VoicePlaybackState } from '../../phone/audio'
import type { CharacterRecord } from '../../records/character'
import { ChatMessage } from '../../records/chat'
import { Typewriter } from '../../ui/text/typewriter'
import { MessageItem } from '../messages/MessageItem'
import { dialogueOfReply, renderStructuredReply, stripActionsAndAsides, withDialogue } from './structuredReply'
import { estimateReadingSeconds, hasVoice } from './voiceClips'

/** A message in a chat. Its texts come from the record, which other open chats may share. */
export class ChatMessageItem extends MessageItem {
  /** The part of a reply that has appeared so far, while it is being revealed. */
  @observable accessor revealed: string | undefined
  @observable accessor voiceState: VoicePlaybackState = 'idle'
  /** Length of the spoken clip, once the phone holds one. */
  @observable accessor clipSeconds: number | undefined
  private typewriter?: Typewriter
  private spoken?: { source: string; text: string }
  private rendered?: { source: string; fields: unknown; text: string }

  constructor(
    message: ChatMessage,
    readonly character: CharacterRecord | undefined,
  ) {
    super(message)
  }
  /** The first line of a character that has no history with the user yet. */
  static opening(character: CharacterRecord) {
    const time = formatSecondsTime(new Date())
    const { id: roleId, openingSpeech: content } = character
    return new ChatMessageItem(ChatMessage.of({ role: 'assistant', roleId, content, createTime: time, chatTime: time }), character)
  }

  /** The back end stores a character's first line in the form of its replies. */
  override isSameTextAs(message: ChatMessage) {
    return hasSameLetters(this.message.content, new ChatMessageItem(message, this.character).editableText)
  }
  private get source() {
    return this.message.content?.trim() ?? ''
  }
  private get isStructured() {
    return !this.isFromUser && !!this.character?.isSandbox
  }
  get displayText() {
    const { source } = this
    if (!this.isStructured) return source
    const fields = this.character?.visibleFields
    if (this.rendered?.source !== source || this.rendered.fields !== fields)
      this.rendered = { source, fields, text: renderStructuredReply(source, fields) }
    return this.rendered.text
  }
  get wholeText() {
    return this.displayText
  }
  get editableText() {
    return this.isStructured ? dialogueOfReply(this.source) : this.source
  }
  get spokenText() {
    const { source } = this
    if (this.spoken?.source !== source) this.spoken = { source, text: stripActionsAndAsides(source) }
    return this.spoken.text
  }
  /** The message's content once the user has rewritten its editable text. */
  contentWith(text: string) {
    return this.isStructured ? withDialogue(this.source, text) : text
  }

  get isSpoken() {
    return !this.isFromUser && hasVoice(this.character) && this.spokenText !== ''
  }
  get voiceSeconds() {
    const dialogue = stripActionsAndAsides(this.editableText)
    return this.clipSeconds ?? Math.ceil(estimateReadingSeconds(dialogue, this.character?.language))
  }

  /** Computed, so that views that only read this do not render for every letter. */
  @computed get isRevealing() {
    return this.revealed !== undefined
  }
  /** Letter by letter, whether or not the message is on screen. */
  reveal() {
    this.typewriter = new Typewriter(this.displayText, ({ shown, done }) => {
      this.revealed = done ? undefined : shown
    })
    this.typewriter.start()
  }
  revealAll() {
    this.typewriter?.finish()
  }
  override close() {
    this.typewriter?.pause()
  }
}
