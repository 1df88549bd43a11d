import { observableRef } from 'mobx'
import { ConversationController } from '../../chat/messages/ConversationController'
import { blockedText, chatErrorText } from '../../chat/messages/errorTexts'
import { fetchWorldBook, readAgain } from '../../creations/api'
import { translate } from '../../i18n/translate'
import { runAfterNextFrame } from '../../kit/frame'
import { nav } from '../../kit/navigator'
import { CharacterListItem } from '../../records/characterParts'
import type { ChatMessage } from '../../records/chat'
import type { DiceType } from '../../records/enums'
import { refusals } from '../../service/api/refusals'
import { connectError, success } from '../../service/api/result'
import { appConfig } from '../../service/config'
import { postAppEvent } from '../../service/events'
import { holdRecords } from '../../service/heldRecords'
import { saveLastChatCharacterMap } from '../../service/storedValues'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import type { SocketEnvelope } from '../../session/socketEvents'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { openWorldBookDetail } from '../../worldbooks/openers'
import { deleteWorldConversation, fetchPlayedAfter, fetchPlayHistory } from '../api'
import type { PlayRouteArg } from '../openers'
import { rollDie, startMove, textMove } from './inputs'
import type { PlayItem } from './PlayItem'

const noChapter = 3024

/** A story that the user plays. Replies of the game master are told part after part, one reply after the other. */
export abstract class PlayController<M extends ChatMessage, I extends PlayItem<M>> extends ConversationController<M, I> {
  protected readonly replyPatience = 150_000
  /** Replies that are not fully shown yet. The first one is being revealed. */
  @observableRef private accessor untold: readonly I[] = []

  constructor(readonly args: PlayRouteArg) {
    super()
  }
  /** The same record as on the page that opened this one, so both are updated. */
  get worldBook() {
    return this.args.worldBook
  }
  get isForNewbieGuide() {
    return this.args.isForNewbieGuide
  }
  override onInit() {
    super.onInit()
    this.outbox.open()
    this.onReply('world_book_message_error', this.handleError)
    holdRecords(this, { held: () => this.worldBook, reread: () => readAgain(this.worldBook) })
    this.onEvent('socketIOConnected', () => void this.completeWorldBook())
    void this.completeWorldBook()
    void this.history.loadFirst()
  }
  /** A link gives no more than the world's id. */
  private async completeWorldBook() {
    if (this.worldBook.name !== undefined) return
    const { data } = await fetchWorldBook(this.partnerId)
    if (data) this.worldBook.takeNewer(data)
  }

  get partnerId() {
    return this.worldBook.id
  }
  fetchBefore(id: string, time?: string) {
    return fetchPlayHistory(this.messageType, id, time)
  }
  fetchAfter(id: string, time: string) {
    return fetchPlayedAfter(this.messageType, id, time)
  }
  protected get creator() {
    return this.worldBook.creator
  }

  /** The last visible item. */
  get lastShown() {
    return this.items.findLast((item) => !item.isHidden)
  }
  override onFirstPage(messages: readonly M[]) {
    super.onFirstPage(messages)
    this.openStory()
  }
  /** The story was not opened yet, and nothing is under way that opens it. */
  protected get isToBeOpened() {
    return !this.items.some(({ isSaved, isHidden }) => isSaved || isHidden)
  }
  /** The back end is not known to have them. */
  protected get undeliveredStarts() {
    return this.history.undelivered.filter(({ isHidden, isSaved }) => isHidden && !isSaved)
  }
  /** Opens the story by itself if it has no messages yet. Several pages may show it, and only the one in sight does this. */
  openStory() {
    this.whenSeen(this.openInSight)
  }
  private readonly openInSight = () => {
    if (this.isStarting || !this.isToBeOpened) return
    // Another page, which has closed since, may have sent the first message.
    this.outbox.showSaid()
    if (this.isToBeOpened) this.sendStart()
  }

  /** Moves are made one at a time. */
  protected move(content: string, typed?: string) {
    if (!this.partnerId || this.replyInProgress) return
    this.outbox.say(content, typed)
  }
  protected roll(die: DiceType, moveOf: (value: number) => string) {
    if (this.replyInProgress) return
    this.move(moveOf(rollDie(die)))
  }
  /** Sends what the player has typed or chosen. If the input holds another text, that stays. */
  sendText = (text: string) => this.move(textMove(text), text === this.inputText.trim() ? this.inputText : undefined)
  sendStart() {
    this.tellAll()
    this.wait.end()
    // An earlier start that never arrived is not needed any more.
    this.history.drop(this.undeliveredStarts)
    this.move(startMove)
  }
  transmit({ message }: I) {
    const { content: inputContent = '', identical = '' } = message
    const isSent = socketService.sendSocketEvent(this.event, { worldBookId: this.partnerId, inputContent, identical })
    if (!isSent) showToast(connectError.message)
    runAfterNextFrame(() => saveLastChatCharacterMap(new CharacterListItem().fromWorldBook(this.worldBook).toJson()))
    return isSent
  }
  /** Repeats the player's last move, which got no reply, in place of the first attempt. */
  askAgain = async () => {
    const { lastItem } = this
    if (!lastItem?.isFromUser || this.replyInProgress) return
    await (lastItem.isSaved ? this.outbox.sayAgain(lastItem) : this.resend(lastItem))
  }
  /** None for dice, which can be thrown again. */
  wordsOf({ parts: [line] }: I) {
    return line?.kind === 'player' && !line.dice ? line.text : undefined
  }
  /** Nobody sees that a start never arrived, so nobody would send it again. */
  protected override onUpdated() {
    const start = this.history.undelivered.find((item) => item.isUnsent && item.isHidden)
    if (!start) return
    const { saidAfter = '' } = start
    const isOpened = this.items.some(({ isHidden, isSaved, message }) => isSaved && (message.chatTime ?? '') > saidAfter && isHidden)
    // Another device was faster.
    if (isOpened) this.history.drop([start])
    else void this.resend(start)
  }

  protected onStartRefused() {}

  protected showReplies(replies: readonly I[], _isLive: boolean) {
    const lastMove = this.items.findLastIndex((item) => item.isFromUser)
    // After a long absence, only the newest reply is revealed step by step, and the earlier ones are shown at once.
    const untold = replies.filter((reply) => this.items.indexOf(reply) > lastMove)
    for (const reply of untold) reply.hold()
    const { isTelling } = this
    this.untold = [...(isTelling ? this.untold : []), ...untold]
    if (!isTelling) this.tellNext()
  }
  private tellNext() {
    const [reply] = this.untold
    if (!reply) return this.onTold()
    reply.tell({
      isTyped: appConfig.messageStreamingEnabled,
      isLast: () => this.untold.length === 1,
      whenDone: () => {
        this.untold = this.untold.slice(1)
        this.tellNext()
      },
    })
  }
  /** Called when everything has been revealed and the player may make a move. */
  protected onTold() {}
  /** False for replies that were removed meanwhile. */
  get isTelling() {
    const [reply] = this.untold
    return !!reply && this.items.lastIndexOf(reply) >= 0
  }
  protected get isShowingReplies() {
    return this.isTelling
  }
  hurry = () => this.untold[0]?.hurry()
  private tellAll() {
    for (const reply of this.untold) {
      reply.close()
      reply.typed = undefined
      reply.toldParts = Number.POSITIVE_INFINITY
    }
    this.untold = []
  }
  tellLists() {
    postAppEvent('worldBookConversationListNeedRefresh')
  }

  private handleError = ({ code, data }: SocketEnvelope) => {
    if (code === success || !data || data !== this.partnerId) return
    if (this.outbox.takeBackRefused().some(({ isHidden }) => isHidden)) this.onStartRefused()
    const text = errorText(code)
    if (text) showToast(text)
    if (code !== refusals.takenDown) return void this.update()
    this.tellLists()
    this.closePage()
  }

  openWorldBook() {
    return openWorldBookDetail(this.worldBook)
  }
  leave = () => {
    if (this.isForNewbieGuide) sessionService.goToStartRoute()
    else this.closePage()
  }
  private closePage() {
    const page = nav.openRoutes.findLast(({ args }) => args === this.args)
    if (page && nav.openRoutes.length > 1) page.close()
    else sessionService.goToStartRoute()
  }

  protected deleteStory() {
    return this.sendDeletion(() => deleteWorldConversation(this.partnerId))
  }
  /** Asks, then lets the whole adventure begin again. */
  askToRestart = () =>
    this.runUnlessBlocked(async () => {
      if (this.awaitingReply) return
      const answer = await showConfirmDialog({
        title: translate('world_book_chat_restart_title'),
        content: translate('world_book_chat_restart_detail'),
        confirmLabel: translate('reset'),
      })
      if (answer !== 'confirm') return
      const error = await this.change(this.ifAsSeen(() => this.deleteStory()))
      if (error) showToast(chatErrorText(error))
      else this.beginAnew()
    })
}

function errorText(code: number | undefined) {
  if (code === refusals.messageRefused) return translate('world_book_message_error')
  if (code === noChapter) return translate('world_book_coc_no_chapter_error')
  if (code === refusals.takenDown) return translate('forbiddent_content')
  return blockedText(code)
}
