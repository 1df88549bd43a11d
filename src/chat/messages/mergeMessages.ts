import { type ChatMessage, RichChatMessage } from '../../records/chat'
import type { MessageItem } from './MessageItem'

/** The index of the item that already shows this message, although it may not have its id yet. */
function placeOf(message: ChatMessage, items: readonly MessageItem[]): number {
  const { id, identical, chatTime = '' } = message
  const known = id ? items.findLastIndex((item) => item.id === id) : -1
  if (known >= 0) return known
  if (message.isFromUser)
    return items.findLastIndex((item) => {
      if (item.isSaved || !item.isFromUser) return false
      if (identical) return item.message.identical === identical
      // People say the same again, so an older line with this text is another one.
      return item.isSameTextAs(message) && chatTime > (item.saidAfter ?? '')
    })
  const [first] = items
  return first && !first.isSaved && !first.isFromUser && first.isSameTextAs(message) ? 0 : -1
}

const picturesOf = ({ images }: RichChatMessage) => images.map(({ id }) => id).join()

/** Updates an item from the back end's copy, which has an id, and perhaps a text and pictures that were changed elsewhere. */
function confirm(item: MessageItem, copy: ChatMessage) {
  const { message } = item
  const { id, identical, conversationId, chatTime, createTime, content } = copy
  if (message instanceof RichChatMessage && copy instanceof RichChatMessage && picturesOf(message) !== picturesOf(copy))
    message.images = copy.images
  if (conversationId && message.conversationId === undefined) message.conversationId = conversationId
  if (content !== undefined && content !== message.content && (item.isSaved || message.isFromAssistant)) message.content = content
  if (item.isSaved && item.delivery === undefined) return
  item.delivery = undefined
  item.id = id
  message.id = id
  message.identical = identical ?? message.identical
  message.chatTime = chatTime ?? message.chatTime
  message.createTime = createTime ?? message.createTime
}

/** So many of the last messages may still change places. */
const recent = 30

/**
 * When two devices speak at once, only the back end knows who was first. What it does not have stays behind what it
 * follows.
 */
function inOrder<I extends MessageItem>(items: I[]): I[] {
  const start = Math.max(0, items.length - recent)
  let time = ''
  let isOrdered = true
  const last = items.slice(start).map((item) => {
    const own = (item.isSaved && item.delivery === undefined && item.message.chatTime) || time
    isOrdered &&= own >= time
    time = own
    return { item, time }
  })
  if (isOrdered) return items
  return [...items.slice(0, start), ...last.sort((a, b) => a.time.localeCompare(b.time)).map(({ item }) => item)]
}

/**
 * Merges messages from the back end into a list, in their order, from the given index on. Messages that the list already
 * shows keep their place, and those after them follow.
 */
export function mergeMessages<M extends ChatMessage, I extends MessageItem<M>>(
  items: readonly I[],
  messages: readonly M[],
  start: number,
  show: (message: M) => I,
): { items: I[]; added: I[] } {
  const merged = items.slice(0, start)
  const added = new Map<string | M, I>()
  for (const message of messages) {
    const place = placeOf(message, items)
    const item = items[place]
    if (item) {
      confirm(item, message)
      merged.push(...items.slice(merged.length - added.size, place + 1))
    } else if (!added.has(message.id || message)) {
      const shown = show(message)
      added.set(message.id || message, shown)
      merged.push(shown)
    }
  }
  merged.push(...items.slice(merged.length - added.size))
  return { items: inOrder(merged), added: [...added.values()] }
}
