import { filledText, numberText, optional, paged } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { rewritten } from '../frame/storedTexts.ts'
import { isWorld, worldRecord } from '../worldbooks/records.ts'
import { type Conversation, type Message, messagesBefore } from './messages.ts'
import { messageRecord } from './records.ts'
import { conversationsOf, conversationWith } from './store.ts'

export const richRecord = (conversation: Conversation, message: Message) => ({
  ...messageRecord(conversation, message),
  msgType: message.prompt ? 'PROMPT' : 'TEXT',
  images: message.images ?? [],
})

/** The same as the history tells it. */
export const writtenRecord = (conversation: Conversation, message: Message) => ({
  ...richRecord(conversation, message),
  content: rewritten(message.content),
})

rest('GET', '/v1/chat/world/conversation/page', { query: paged }, (viewer) => {
  const lastTime = ({ messages }: Conversation) => messages.at(-1)?.chatTime ?? ''
  const played = [...conversationsOf(viewer.user).values()].filter(({ roleId, messages }) => messages.length && isWorld(roleId))
  played.sort((a, b) => Number(b.top) - Number(a.top) || lastTime(b).localeCompare(lastTime(a)))
  return pageOf(played, viewer.query, (conversation) => {
    const last = conversation.messages.at(-1)
    return {
      id: conversation.id,
      worldBook: {
        ...worldRecord(viewer, conversation.roleId),
        turnCount: conversation.messages.filter(({ role }) => role === 'user').length,
      },
      lastMessage: last ? messageRecord(conversation, last) : null,
      language: viewer.language,
      top: conversation.top,
      createTime: conversation.messages[0]?.chatTime,
      updateTime: last?.chatTime,
      deleted: 'NO',
      version: 1,
    }
  })
})
const context = { worldBookId: filledText, limitNum: numberText, lastChatTime: optional(filledText) }
rest('GET', '/v1/chat/context/world/list', { query: context }, ({ user, query }) => {
  const conversation = conversationWith(user, query.worldBookId)
  if (!conversation) return []
  return messagesBefore(conversation, query.lastChatTime, Number(query.limitNum)).map((message) => writtenRecord(conversation, message))
})
