import { expect, test, vi } from 'vitest'
import { ChatMessage } from '../records/chat'
import { fakeBackEnd, noConnection } from '../service/fakeBackEnd'
import { deleteLastReply, fetchChatContext, rewindChat } from './api'

const backEnd = fakeBackEnd({ DELETE: noConnection })

test.each([
  ['a line of the user', 'user', rewindChat],
  ['a reply that makes room for another', 'assistant', deleteLastReply],
])('%s that is gone counts as deleted, though the answer was lost', async (_case, role, remove) => {
  const message = ChatMessage.of({ id: role, conversationId: 'k', roleId: 'hana', role, chatTime: '2026-03-01 00:00:00' })
  backEnd.answers['GET /chat/context/list/asc'] = [{ id: role }]
  expect((await remove(message)).error).toBeDefined()
  backEnd.answers['GET /chat/context/list/asc'] = [{ id: 'older' }]
  expect((await remove(message)).error).toBeUndefined()
})

test('a malformed message leaves the others of its page, and the way to older ones', async () => {
  const message = (index: number) => (index === 4 ? null : { id: `m${index}`, content: index === 3 ? 5 : 'Hello' })
  backEnd.answers['GET /chat/context/list'] = Array.from({ length: 10 }, (_, index) => message(index))
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { data } = await fetchChatContext('hana')
  expect([data?.messages.length, data?.isFull, data?.isWhole]).toEqual([8, true, false])
})
