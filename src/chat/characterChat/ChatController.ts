import { observable, observableRef } from 'mobx'
import { readAgain } from '../../creations/api'
import { translate } from '../../i18n/translate'
import { runAfterNextFrame } from '../../kit/frame'
import type { CharacterRecord } from '../../records/character'
import { CharacterListItem } from '../../records/characterParts'
import { ChatMessage } from '../../records/chat'
import { refusals } from '../../service/api/refusals'
import { appConfig } from '../../service/config'
import { holdRecords } from '../../service/heldRecords'
import { saveLastChatCharacterMap } from '../../service/storedValues'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import type { SocketEnvelope } from '../../session/socketEvents'
import { showToast } from '../../ui/feedback/toast'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { fetchChatContext, fetchChatContextAfter } from '../api'
import { announceReplies } from '../messages/announceReplies'
import { ConversationController } from '../messages/ConversationController'
import { blockedText } from '../messages/errorTexts'
import { ChatMessageItem } from './ChatMessageItem'
import { changedChats, sentMessages } from './chatChanges'
import { cachedClipSeconds, voiceKeyOf } from './voiceClips'

const openingDelay = 1000
/** The character has reached its limit of replies for today. */
const characterTired = 3004

/**
 * One chat with a character: what the user sends, what comes back, and what goes wrong between.
 *
 * A page with a chat makes its own subclass and draws `ChatView` with it. A page that shows one character after another
 * calls `setCharacter` for each; with `load: false` the history waits until the page has come to rest and calls again.
 * `clearChat` empties it. Override `isOnScreen` where a chat can be open but out of sight: only a visible one tells of
 * errors. Override `onCharacterDisabled` to take the character away.
 */
export abstract class ChatController extends ConversationController<ChatMessage, ChatMessageItem> {
  @observableRef accessor character: CharacterRecord | undefined
  @observable accessor backStoryExpanded = false
  /** Set while the character is about to say its first line. Calling it prevents that. */
  @observableRef accessor stopOpening: (() => void) | undefined
  /** False while the sheet for editing a message is open: the chat behind it keeps its height. */
  @observable accessor followsKeyboard = true
  protected readonly replyPatience = 60_000
  readonly event = 'message'
  readonly messageType = ChatMessage

  override onInit() {
    super.onInit()
    this.onReply('message', (messages) => this.handleReplies(messages))
    this.onReply('message_error', this.handleError)
    holdRecords(this, { held: () => this.character, reread: () => this.character && readAgain(this.character) })
    this.onEvent('voiceDownloadCompleted', ({ voiceIdentifier }) => {
      const item = this.items.find((spoken) => this.voiceKeyOf(spoken) === voiceIdentifier)
      if (item) void this.readClipLength(item)
    })
  }

  get partnerId() {
    return this.character?.id
  }
  fetchBefore(id: string, time?: string) {
    return fetchChatContext(id, time)
  }
  fetchAfter(id: string, time: string) {
    return fetchChatContextAfter(id, time)
  }
  show(message: ChatMessage) {
    return new ChatMessageItem(message, this.character)
  }

  /** Does nothing if this character is already shown, except that its history may still have to be loaded. */
  setCharacter(character: CharacterRecord, { load = true } = {}) {
    if (!character.equals(this.character)) {
      // The user may have begun to type before the character was known.
      const typed = this.character ? '' : this.inputText
      this.clearChat()
      this.character = character
      this.onInputChanged(typed)
      this.outbox.open()
    }
    if (load) void this.history.loadFirst()
  }
  clearChat() {
    this.putAside()
    this.character = undefined
  }
  protected override forget() {
    super.forget()
    this.stopOpening?.()
    this.stopOpening = undefined
    this.backStoryExpanded = false
  }
  tellLists() {
    changedChats.emit()
  }

  protected onCharacterDisabled() {}
  /** The app cannot create voice clips yet. */
  onVoiceTap(_item: ChatMessageItem) {
    showToast(translate('feature_not_available'))
  }

  get backgroundImage() {
    return this.character?.backgroundImage || this.character?.image
  }
  get ownerId() {
    return this.character?.userId ?? this.character?.creator?.id
  }
  protected get creator() {
    return this.character?.creator
  }

  override onFirstPage(messages: readonly ChatMessage[]) {
    super.onFirstPage(messages)
    if (!messages.length) this.sayOpening()
  }
  /**
   * In a chat without history, the character's first line is shown, above anything that the user has sent. Only the empty
   * chat waits for it: what stands there already would move.
   */
  private sayOpening() {
    const { character } = this
    if (!character?.openingSpeech?.trim()) return
    this.stopOpening?.()
    const say = () => {
      this.stopOpening = undefined
      if (this.items[0]?.isFromUser === false) return
      this.reading.list.glide()
      const line = ChatMessageItem.opening(character)
      this.history.items = [line, ...this.items]
      void announceReplies(this, [line])
    }
    if (this.items.length) say()
    else this.stopOpening = this.after(openingDelay, say)
  }
  /** The first line of the whole chat cannot be taken back, rewound to or rewritten. */
  isOpening(item: ChatMessageItem) {
    return !this.history.hasOlder && item === this.items[0]
  }

  sendInput = () => {
    const text = this.inputText.trim()
    if (!text || !this.canSend) return
    sessionService.runIfSignedIn(() => this.outbox.say(text, this.inputText))
  }
  transmit({ message }: ChatMessageItem) {
    return this.sendChatMessage(message.content ?? '', message.identical ?? '', false)
  }
  wordsOf({ message }: ChatMessageItem) {
    return message.content
  }
  override onSent({ message }: ChatMessageItem) {
    sentMessages.emit(message)
  }
  /** Without a text, the character continues by itself. Returns false if there is no connection. */
  private sendChatMessage(inputContent: string, identical: string, added: boolean): boolean {
    const { character } = this
    if (!character?.id) return false
    const isSent = socketService.sendSocketEvent(this.event, { roleId: character.id, identical, inputContent, added })
    if (!isSent) showToast(translate('connect_error'))
    runAfterNextFrame(() => saveLastChatCharacterMap(new CharacterListItem().fromCharacter(character).toJson()))
    return isSent
  }
  askToGoOn() {
    if (!this.sendChatMessage('', String(Date.now()), true)) return
    this.wait.begin(this.replyPatience, true)
    this.reading.toLatest()
  }

  protected override handleReplies(messages: readonly ChatMessage[]) {
    if (messages.some(({ roleId }) => roleId && roleId === this.partnerId)) this.wait.markRead()
    super.handleReplies(messages)
  }
  protected showReplies(replies: readonly ChatMessageItem[]) {
    const reply = replies.at(-1)
    if (appConfig.messageStreamingEnabled && reply?.character?.isSandbox) reply.reveal()
  }
  protected get isShowingReplies() {
    return !!this.items.findLast((item) => !item.isFromUser)?.isRevealing
  }

  private handleError = ({ code, data }: SocketEnvelope) => {
    if (!data || data !== this.character?.id) return
    const text = this.errorText(code)
    if (text && this.isOnScreen) showToast(text)
    if (code === refusals.messageRefused || blockedText(code)) this.outbox.takeBackRefused()
    else this.wait.end()
    void this.update()
    if (code !== refusals.takenDown) return
    dismissKeyboard()
    this.onCharacterDisabled()
  }
  private errorText(code: number | undefined) {
    if (code === characterTired) return this.tiredText
    if (code === refusals.messageRefused) return translate('chat_general_error_notice')
    if (code === refusals.takenDown) return translate('forbiddent_content')
    return blockedText(code)
  }
  get tiredText() {
    return (this.character?.aiName || translate('entity_name')) + translate('chat_message_continue_over_limit_notice')
  }

  private voiceKeyOf(item: ChatMessageItem) {
    const { voiceModelId, voiceId } = item.character?.voice ?? {}
    if (!item.isSpoken || !voiceModelId || !voiceId) return
    // The key of the opening line has no id, so that it keeps its clip when the back end gives it one.
    return voiceKeyOf(item.spokenText, voiceModelId, voiceId, this.isOpening(item) ? '' : (item.message.id ?? ''))
  }
  readClipLength = async (item: ChatMessageItem) => {
    const key = this.voiceKeyOf(item)
    if (key) item.clipSeconds = (await cachedClipSeconds(key)) ?? item.clipSeconds
  }
}
