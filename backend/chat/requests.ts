import { characterRecord, deletedIds } from '../characters/records.ts'
import { filledText, numberText, optional, paged } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Json, Refusal, type User } from '../frame/users.ts'
import { isWorld } from '../worldbooks/records.ts'
import { refuseBlocked } from './live.ts'
import { type Conversation, messagesAfter, messagesBefore, rewind } from './messages.ts'
import { messageRecord } from './records.ts'
import { conversationById, conversationsOf, conversationWith } from './store.ts'
import { writtenRecord } from './worldChats.ts'

const gone = { en: 'This message no longer exists', zh: '这条消息已不存在', ja: 'このメッセージはもうありません' }

const context = { roleId: filledText, limitNum: optional(numberText), lastChatTime: optional(filledText) }
rest('GET', '/v1/chat/context/list', { query: context }, (viewer) => {
  const { roleId, limitNum, lastChatTime } = viewer.query
  refuseBlocked(characterRecord(viewer, roleId))
  const conversation = conversationWith(viewer.user, roleId)
  if (!conversation) return []
  return messagesBefore(conversation, lastChatTime, Number(limitNum ?? 10)).map((message) => messageRecord(conversation, message))
})
rest('GET', '/v1/chat/context/list/asc', { query: context }, ({ user, query }) => {
  const conversation = conversationWith(user, query.roleId)
  if (!conversation) return []
  const after = messagesAfter(conversation, query.lastChatTime ?? '')
  const write = isWorld(query.roleId) ? writtenRecord : messageRecord
  return after.slice(0, query.limitNum ? Number(query.limitNum) : undefined).map((message) => write(conversation, message))
})

function findMessage(user: User, { id, conversationId }: { id: string; conversationId: string }): Conversation {
  const conversation = conversationById(user, conversationId)
  if (!conversation?.messages.some((message) => message.id === id)) throw new Refusal(1004, gone)
  return conversation
}
const message = { id: filledText, conversationId: filledText }
/** In an investigation, nothing from a chapter that was left can be taken back. */
function refuseLeft({ messages }: Conversation, id: string) {
  const { chapter = 0 } = messages.find((one) => one.id === id) ?? {}
  if (messages.some((later) => later.prompt && (later.chapter ?? 0) > chapter)) throw new Refusal(1004, gone)
}

rest('DELETE', '/v1/chat/record', { query: message }, (viewer) => {
  const conversation = findMessage(viewer.user, viewer.query)
  refuseBlocked(characterRecord(viewer, conversation.roleId))
  refuseLeft(conversation, viewer.query.id)
  rewind(conversation, viewer.query.id)
})
rest('DELETE', '/v1/chat', { query: message }, (viewer) => {
  const conversation = findMessage(viewer.user, viewer.query)
  refuseBlocked(characterRecord(viewer, conversation.roleId))
  conversation.messages.splice(conversation.messages.findIndex(({ id }) => id === viewer.query.id))
})
rest('PUT', '/v1/chat/record', { body: { ...message, content: filledText } }, (viewer) => {
  const conversation = findMessage(viewer.user, viewer.body)
  const record = characterRecord(viewer, conversation.roleId)
  refuseBlocked(record)
  if (record?.chatEditable !== 'YES' && record?.userId !== viewer.user.id)
    throw new Refusal(1020, { en: 'This chat may not be rewritten', zh: '该对话不允许改写', ja: 'このチャットは書き換えできません' })
  const found = conversation.messages.find(({ id }) => id === viewer.body.id)
  if (found) found.content = viewer.body.content
})

/** Deletes the conversation. The character may keep what it remembers. */
rest('DELETE', '/v1/chat/role/conversation/:roleId/:keep', {}, (viewer) => {
  const { roleId, keep } = viewer.params as { roleId: string; keep: string }
  if (keep !== 'YES' && keep !== 'NO') throw new Refusal(1001)
  refuseBlocked(characterRecord(viewer, roleId))
  const conversation = conversationWith(viewer.user, roleId)
  if (!conversation) return
  const told = conversation.messages.filter(({ role }) => role === 'user').map(({ content }) => content)
  conversation.remembered = keep === 'YES' ? [...conversation.remembered, ...told].slice(-200) : []
  conversation.messages.splice(0)
})

rest('GET', '/v1/chat/conversation/page', { query: paged }, (viewer) => {
  const lastTime = ({ messages }: Conversation) => messages.at(-1)?.chatTime ?? ''
  const shown = [...conversationsOf(viewer.user).values()].filter(
    ({ roleId, messages }) => messages.length && characterRecord(viewer, roleId),
  )
  shown.sort((a, b) => Number(b.top) - Number(a.top) || lastTime(b).localeCompare(lastTime(a)))
  return pageOf(shown, viewer.query, (conversation): Json => {
    const last = conversation.messages.at(-1)
    return {
      id: conversation.id,
      role: characterRecord(viewer, conversation.roleId),
      top: conversation.top,
      lastMessage: last ? messageRecord(conversation, last) : null,
      createTime: conversation.messages[0]?.chatTime,
      updateTime: last?.chatTime,
      deleted: deletedIds.has(conversation.roleId) ? 'YES' : 'NO',
      version: 1,
    }
  })
})
const noConversation = { en: 'This conversation no longer exists', zh: '该会话已不存在', ja: 'この会話はもうありません' }
function needConversation(user: User, id: string | undefined): Conversation {
  const conversation = conversationById(user, id as string)
  if (!conversation) throw new Refusal(1004, noConversation)
  return conversation
}
rest('DELETE', '/v1/chat/conversation/:id', {}, ({ user, params }) => {
  conversationsOf(user).delete(needConversation(user, params.id).roleId)
})
/** Pins, or takes the pin out. */
rest('GET', '/v1/chat/top/:id', { changes: true }, ({ user, params }) => {
  const conversation = needConversation(user, params.id)
  conversation.top = !conversation.top
})
