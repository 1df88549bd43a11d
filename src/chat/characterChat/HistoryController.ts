import { observable, observableRef } from 'mobx'
import { AppController } from '../../app/AppController'
import type { ApiError } from '../../app/api/result'
import { translate } from '../../i18n/translate'
import type { CharacterRecord } from '../../records/character'
import type { ChatMessage } from '../../records/chat'
import { showToast } from '../../ui/feedback/toast'
import { fetchChatContext, fetchChatContextAfter, historyPageSize } from '../api'
import { ChatMessageItem } from './ChatMessageItem'
import { MessageListController } from './MessageListController'
import { mergeMessages } from './mergeMessages'

const openingDelay = 1000
const blockedByCreator = 1041
const creatorBlocked = 1043

export const chatErrorText = (error: ApiError) => {
  if (error.code === blockedByCreator) return translate('action_blocked_by_user')
  if (error.code === creatorBlocked) return translate('action_blocked_user')
  return error.message || translate('unknown_error')
}

/** The messages of one character's chat, and the way back through them. */
export abstract class HistoryController extends AppController {
  @observableRef accessor character: CharacterRecord | undefined
  /** Oldest first. */
  @observableRef accessor items: readonly ChatMessageItem[] = []
  @observable accessor hasOlderMessages = true
  /** No history has arrived yet. */
  @observable accessor firstPagePending = true
  @observable accessor historyFailed = false
  /** The character is about to say its first line. */
  @observable accessor openingPending = false
  /** Wanted by the user's reading direction; the page fades only what can be scrolled back into sight. */
  @observable accessor listTopFaded = false
  readonly list = new MessageListController()
  private historyLoad?: Promise<void>
  /** How often messages were taken away. What was asked for before that may still tell of them. */
  private cuts = 0

  protected show = (message: ChatMessage) => new ChatMessageItem(message, this.character)

  get lastItem() {
    return this.items.at(-1)
  }
  /** The first line of the whole chat cannot be taken back, rewound to or rewritten. */
  isOpening(item: ChatMessageItem) {
    return !this.hasOlderMessages && item === this.items[0]
  }
  /** Only messages that the back end knows have a place in its history. */
  private get oldestSavedMessage() {
    return this.items.find((item) => item.isSaved)?.message
  }

  /** The newest messages first, then with every call an older page. */
  loadOlderMessages = async () => {
    const { id } = this.character ?? {}
    if (!id || !this.hasOlderMessages) return
    this.historyLoad ??= this.loadPage(id)
    await this.historyLoad
  }
  private async loadPage(id: string) {
    const turn = this.latest('history')
    const reply = await fetchChatContext(id, this.oldestSavedMessage?.chatTime)
    if (!turn.current) return
    this.historyLoad = undefined
    this.historyFailed = !!reply.error
    if (reply.error) showToast(chatErrorText(reply.error))
    else this.takePage(reply.data)
  }
  private takePage(messages: readonly ChatMessage[]) {
    const isFirst = this.firstPagePending
    const { items, added } = mergeMessages(this.items, messages, 0, this.show)
    this.items = items
    this.hasOlderMessages = messages.length >= historyPageSize && added.length > 0
    this.firstPagePending = false
    if (!isFirst) return
    this.listTopFaded = true
    this.toLatest()
    if (!messages.length) this.sayOpening()
  }
  /** A chat without history begins with the character's first line, above whatever the user has sent meanwhile. */
  private sayOpening() {
    const { character } = this
    if (!character?.openingSpeech?.trim()) return
    const turn = this.latest('opening')
    this.openingPending = true
    this.after(openingDelay, () => {
      if (!turn.current) return
      this.openingPending = false
      if (this.items[0]?.isFromUser === false) return
      this.list.glide()
      this.items = [ChatMessageItem.opening(character), ...this.items]
    })
  }

  /** Adds what the back end has from now on; what the user could not send yet stays last. */
  protected addMessages(messages: readonly ChatMessage[]): ChatMessageItem[] {
    const end = this.items.findLastIndex((item) => !item.isUnsent) + 1
    const { items, added } = mergeMessages(this.items, messages, end, this.show)
    if (added.length) this.changeEnd(items)
    return added
  }
  /** The list follows, unless the user is reading far above. */
  protected changeEnd(items: readonly ChatMessageItem[], follows = this.list.isNearEnd) {
    this.list.glide()
    this.items = items
    if (follows) this.toLatest()
  }
  toLatest = () => void this.list.toLatest(this.items.length + 2)

  /** What arrived while nobody listened; none when it could not be asked for. */
  protected async fetchMissed(): Promise<readonly ChatMessage[] | undefined> {
    const { id } = this.character ?? {}
    if (!id || !this.items.length) return
    const { cuts } = this
    const newest = this.items.findLast((item) => item.isSaved)?.message
    const reply = await (newest?.chatTime ? fetchChatContextAfter(id, newest.chatTime) : fetchChatContext(id))
    return cuts === this.cuts && !this.closed ? reply.data : undefined
  }

  /** Takes an item and all that follows it out of the chat, or only what follows. */
  removeItemsFrom(item: ChatMessageItem, inclusive: boolean) {
    const index = this.items.indexOf(item)
    if (index < 0) return
    this.cuts++
    const end = inclusive ? index : index + 1
    for (const removed of this.items.slice(end)) removed.close()
    this.changeEnd(this.items.slice(0, end))
    if (!this.items.length) void this.loadOlderMessages()
  }
  protected forgetHistory() {
    for (const question of ['history', 'opening']) this.latest(question)
    this.cuts++
    for (const item of this.items) item.close()
    this.items = []
    this.hasOlderMessages = true
    this.firstPagePending = true
    this.historyFailed = false
    this.openingPending = false
    this.listTopFaded = false
    this.historyLoad = undefined
  }
  override onClose() {
    for (const item of this.items) item.close()
  }
}
