import { observable } from 'mobx'
import { appConfig } from '../../app/config'
import { postAppEvent } from '../../app/events'
import { socketService } from '../../app/SocketService'
import type { SocketEnvelope } from '../../app/socketEvents'
import { saveLastChatCharacterMap } from '../../app/storedValues'
import { translate } from '../../i18n/translate'
import { runAfterNextFrame } from '../../kit/frame'
import { formatSecondsTime } from '../../kit/text'
import { foreground } from '../../phone/lifecycle'
import type { CharacterRecord } from '../../records/character'
import { CharacterListItem } from '../../records/characterParts'
import { ChatMessage } from '../../records/chat'
import type { UserRecord } from '../../records/user'
import { runIfLoggedIn } from '../../signin/openers'
import { showToast } from '../../ui/feedback/toast'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { closeMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import type { ChatMessageItem } from './ChatMessageItem'
import { draftOf, keepDraft } from './drafts'
import { HistoryController } from './HistoryController'
import { sentMessages } from './sentMessages'
import { cachedClipSeconds, voiceKeyOf } from './voiceClips'

const replyPatience = 60_000
const focusDelay = 150
const frameAtMost = 200
const disabled = 3027
const slop = 2
/** So far down, the top of the list fades while the user scrolls towards the newest message. */
const fadesBeyond = 1000
/** So near its top, the list loads the next older page by itself. */
const loadBefore = 600

/**
 * One chat with a character: what the user sends, what comes back, and what goes wrong between.
 *
 * A page with a chat makes its own subclass and draws `ChatView` with it. A page that shows one character after another
 * calls `setCharacter` for each; with `load: false` the history waits until the page has come to rest and calls again.
 * `clearChat` empties it. Override `isOnScreen` where a chat can be open but out of sight: only a visible one tells of
 * errors. Override `onCharacterDisabled` to take the character away.
 */
export abstract class ChatController extends HistoryController {
  @observable accessor inputText = ''
  /** Sent, and nothing has come back yet. */
  @observable accessor awaitingReply = false
  /** Until the reply is there and fully shown, nothing more can be sent. */
  @observable accessor replyInProgress = false
  @observable accessor backStoryExpanded = false
  /** Off while the sheet that edits a message is open: the chat behind it keeps its height. */
  @observable accessor followsKeyboard = true
  @observable accessor awayFromLatest = false
  /** An older page is on its way though nobody pulled for it. */
  @observable accessor loadsAhead = false
  /** Something was said below what the user is reading. */
  @observable accessor hasNews = false
  private replyDue = 0
  private stopReplyTimer = () => {}
  private lastRemaining = 0
  /** On its way to the screen: a message is sent after the frame that shows it, for the user waits for that frame. */
  private said?: ChatMessageItem

  override onInit() {
    this.onReply('message', this.handleReplies)
    this.onReply('message_error', this.handleError)
    this.onEvent('socketIOConnected', () => void this.onConnected())
    this.own(foreground.listen(() => void this.onForeground()))
    this.onEvent('messageToolBarNeedDismiss', closeMessageOperationsMenu)
    this.onEvent('characterInfoChanged', ({ character }) => {
      if (character.equals(this.character) && character !== this.character) this.character?.mergeFrom(character)
    })
    this.onEvent('chatBGChanged', (changed) => {
      if (this.character && changed.character.equals(this.character)) this.character.backgroundImage = changed.character.backgroundImage
    })
    this.onEvent('blockOperations', ({ userInfo }) => this.isOwnedBy(userInfo) && this.character?.blockCreator())
    this.onEvent('unblockOperations', ({ userInfo }) => this.isOwnedBy(userInfo) && this.character?.unblockCreator())
    this.onEvent('voiceDownloadCompleted', ({ voiceIdentifier }) => {
      const item = this.items.find((spoken) => this.voiceKeyOf(spoken) === voiceIdentifier)
      if (item) void this.readClipLength(item)
    })
  }
  override onClose() {
    this.keepDraft()
    this.dismissMessageToolbar()
    super.onClose()
  }

  /** Nothing changes for the character that is shown already, apart from a history that is still to be loaded. */
  setCharacter(character: CharacterRecord, { load = true } = {}) {
    if (!character.equals(this.character)) {
      this.clearChat()
      this.character = character
      this.inputText = draftOf(character)
    }
    if (load && this.firstPagePending) void this.loadOlderMessages()
  }
  clearChat() {
    this.keepDraft()
    this.character = undefined
    this.forgetChat()
  }
  protected forgetChat() {
    this.forgetHistory()
    this.inputText = ''
    this.backStoryExpanded = false
    this.awayFromLatest = false
    this.hasNews = false
    this.setReplyFlags(false)
  }
  /** After the back end has deleted the history. */
  startAnew() {
    this.forgetChat()
    void this.loadOlderMessages()
  }
  private keepDraft() {
    this.sendSaid()
    const unsent = this.items.filter((item) => item.isUnsent).map((item) => item.message.content)
    if (this.character) keepDraft(this.character, joinTexts([...unsent, this.inputText]))
  }

  /** Visible to the user, and not behind another page. */
  get isOnScreen() {
    return true
  }
  protected onCharacterDisabled() {}
  /** Nothing here can make a clip yet. */
  onVoiceTap(_item: ChatMessageItem) {
    showToast(translate('feature_not_available'))
  }

  get backgroundImage() {
    return this.character?.backgroundImage || this.character?.image
  }
  get ownerId() {
    return this.character?.userId ?? this.character?.creator?.id
  }
  private isOwnedBy({ id }: UserRecord) {
    return !!id && this.ownerId === id
  }
  /** Refuses, with a word to the user, while one of the two has blocked the other. */
  runUnlessBlocked<T>(run: () => T): T | undefined {
    const state = this.character?.creator?.blockState
    if (state === 'BLOCK') showToast(translate('action_blocked_user'))
    else if (state === 'BLOCKED') showToast(translate('action_blocked_by_user'))
    else return run()
  }

  onInputChanged = (text: string) => {
    this.inputText = text
  }
  onInputFocus = () => {
    this.dismissMessageToolbar()
    if (this.list.isNearEnd) this.after(focusDelay, this.toLatest)
  }
  /** Closes operations that are open beside a message. */
  dismissMessageToolbar = () => postAppEvent('messageToolBarNeedDismiss')

  get canSend() {
    return this.inputText !== '' && !this.replyInProgress
  }
  sendInput = () => {
    const text = this.inputText.trim()
    if (text && this.character?.id && !this.replyInProgress) runIfLoggedIn(() => this.say(text))
  }
  private say(text: string) {
    this.inputText = ''
    const now = new Date()
    const time = formatSecondsTime(now)
    const line = {
      content: text,
      createTime: time,
      chatTime: time,
      role: 'user',
      roleId: this.character?.id,
      identical: String(now.getTime()),
    }
    const item = this.show(ChatMessage.of(line))
    this.setReplyFlags(true)
    this.changeEnd([...this.items, item], true)
    this.said = item
    runAfterNextFrame(this.sendSaid)
    // An app that is left at this moment draws no more frames.
    setTimeout(this.sendSaid, frameAtMost)
  }
  private sendSaid = () => {
    const item = this.said
    if (!item) return
    this.said = undefined
    this.send(item)
    sentMessages.emit(item.message)
  }
  /** Again what never reached the back end. */
  resend = (item: ChatMessageItem) => {
    if (!item.isUnsent || this.replyInProgress) return
    this.changeEnd([...this.items.filter((other) => other !== item), item], true)
    this.send(item)
  }
  private send(item: ChatMessageItem) {
    const { content = '', identical = '' } = item.message
    item.isUnsent = !this.sendChatMessage(content, identical, false)
  }
  /** Without a text the character goes on by itself. False when there is no connection. */
  sendChatMessage(inputContent: string, identical: string, added: boolean): boolean {
    const { character } = this
    if (!character?.id) return false
    this.setReplyFlags(true)
    const isSent = socketService.sendSocketEvent('message', { roleId: character.id, identical, inputContent, added })
    if (!isSent) showToast(translate('connect_error'))
    runAfterNextFrame(() => saveLastChatCharacterMap(new CharacterListItem().fromCharacter(character).toJson()))
    return isSent
  }
  askToGoOn() {
    if (this.sendChatMessage('', String(Date.now()), true)) this.toLatest()
    else this.setReplyFlags(false)
  }

  /** A reply that never comes frees the send button after a minute. */
  setReplyFlags(isExpected: boolean) {
    this.stopReplyTimer()
    this.awaitingReply = isExpected
    this.replyInProgress = isExpected
    if (!isExpected) return
    this.replyDue = Date.now() + replyPatience
    this.stopReplyTimer = this.after(replyPatience, () => this.giveUpReply())
  }
  private giveUpReply() {
    this.list.glide()
    this.setReplyFlags(false)
  }

  handleReplies = (messages: readonly ChatMessage[]) => {
    const id = this.character?.id
    const own = messages.filter((message) => id && message.roleId === id)
    if (!own.length) return
    this.dismissMessageToolbar()
    this.list.glide()
    this.awaitingReply = false
    this.takeMessages(own)
  }
  private takeMessages(messages: readonly ChatMessage[]) {
    const reply = this.addMessages(messages).findLast((item) => !item.isFromUser)
    if (!reply) return
    this.hasNews = this.awayFromLatest
    this.stopReplyTimer()
    this.awaitingReply = false
    if (appConfig.messageStreamingEnabled && reply.character?.isSandbox) reply.reveal(() => this.setReplyFlags(false))
    else this.replyInProgress = false
  }

  /** What the character said while the app was away. */
  private async catchUp(): Promise<boolean> {
    if (this.firstPagePending) {
      await this.loadOlderMessages()
      return !this.firstPagePending
    }
    const missed = await this.fetchMissed()
    if (missed) this.takeMessages(missed)
    return !!missed
  }
  private async onForeground() {
    // Timers stand still in the background.
    if (this.replyInProgress && !this.lastItem?.isRevealing && Date.now() > this.replyDue) this.giveUpReply()
    await this.catchUp()
  }
  private async onConnected() {
    const unsaved = this.unsavedLines
    if (!(await this.catchUp())) return
    const waiting = this.awaitingReply && this.lastItem?.isUnsent ? this.lastItem : undefined
    // These were on their way when the connection broke, and the back end has not seen them.
    for (const item of unsaved) if (!item.isSaved) item.isUnsent = true
    if (waiting) this.send(waiting)
    else if (this.lastItem?.isUnsent) this.setReplyFlags(false)
  }
  private get unsavedLines() {
    return this.items.filter((item) => !item.isSaved && item.isFromUser && item !== this.said)
  }

  private handleError = ({ code, data }: SocketEnvelope) => {
    if (!data || data !== this.character?.id) return
    this.setReplyFlags(false)
    const text = this.errorText(code)
    if (text && this.isOnScreen) showToast(text)
    if (code === 1041 || code === 1043 || code === 3022) this.takeBackUnsaved()
    if (code !== disabled) return
    dismissKeyboard()
    this.onCharacterDisabled()
  }
  private errorText(code: number | undefined) {
    if (code === 1041) return translate('action_blocked_by_user')
    if (code === 1043) return translate('action_blocked_user')
    if (code === 3004) return this.tiredText
    if (code === 3022) return translate('chat_general_error_notice')
    if (code === disabled) return translate('forbiddent_content')
  }
  get tiredText() {
    return (this.character?.aiName || translate('entity_name')) + translate('chat_message_continue_over_limit_notice')
  }
  /** Refused texts leave the chat and return to the input, where they can be changed or sent again. */
  private takeBackUnsaved() {
    const refused = this.unsavedLines
    if (!refused.length) return
    this.changeEnd(this.items.filter((item) => !refused.includes(item)))
    this.inputText = joinTexts([...refused.map((item) => item.message.content), this.inputText])
  }

  private voiceKeyOf(item: ChatMessageItem) {
    const { voiceModelId, voiceId } = item.character?.voice ?? {}
    if (!item.isSpoken || !voiceModelId || !voiceId) return
    // The opening line keeps its clip when the back end gives it an id.
    return voiceKeyOf(item.spokenText, voiceModelId, voiceId, this.isOpening(item) ? '' : (item.message.id ?? ''))
  }
  readClipLength = async (item: ChatMessageItem) => {
    const key = this.voiceKeyOf(item)
    if (key) item.clipSeconds = (await cachedClipSeconds(key)) ?? item.clipSeconds
  }

  onScroll = () => {
    const { offset, remaining, isNearEnd } = this.list
    this.awayFromLatest = !isNearEnd
    if (isNearEnd) this.hasNews = false
    // Measured from the end: older messages that arrive above are no movement.
    const moved = this.lastRemaining - remaining
    this.lastRemaining = remaining
    if (!this.list.isMovedByUser() || Math.abs(moved) < slop) return
    const isTowardsOlder = moved < 0
    if (isTowardsOlder) this.listTopFaded = false
    else if (offset > fadesBeyond) this.listTopFaded = true
    if (isTowardsOlder && offset < loadBefore && this.hasOlderMessages && !this.historyFailed) void this.loadAhead()
  }
  private async loadAhead() {
    this.loadsAhead = true
    await this.loadOlderMessages()
    this.loadsAhead = false
  }
}

const joinTexts = (texts: readonly (string | undefined)[]) => texts.filter(Boolean).join('\n')
