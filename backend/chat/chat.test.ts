import { describe, expect, test } from 'vitest'
import { page } from '../frame/rest.ts'
import { type Refusal, signUp, viewerOf } from '../frame/users.ts'
import { converse } from './live.ts'
import { addMessage, messagesAfter, messagesBefore, newConversation, rewind } from './messages.ts'
import { conversationWith } from './store.ts'

const atOnce = { pass: async () => {} }
const newcomer = (name: string) => viewerOf(signUp(name), 'ENGLISH', 'http://here')
const line = (inputContent: string, identical: string) => ({ roleId: 'odile', identical, inputContent, added: !inputContent })

describe('a conversation', () => {
  test('returns each message with the id that the app gave it, and keeps their order when several are sent at once', async () => {
    const viewer = newcomer('quick')
    const replies = await Promise.all(['first', 'second', 'third'].map((text, index) => converse(viewer, line(text, `t${index}`), atOnce)))
    for (const [index, [echo, answer]] of replies.entries()) {
      expect(echo).toMatchObject({ role: 'user', identical: `t${index}`, id: expect.any(String), conversationId: expect.any(String) })
      expect(answer).toMatchObject({ role: 'assistant', roleId: 'odile', conversationId: echo?.conversationId })
    }
    const kept = conversationWith(viewer.user, 'odile')?.messages ?? []
    expect(kept.filter(({ role }) => role === 'user').map(({ content }) => content)).toEqual(['first', 'second', 'third'])
    expect(kept.map(({ chatTime }) => chatTime)).toEqual([...new Set(kept.map(({ chatTime }) => chatTime))].sort())
  })

  test('continues by itself a few times, then waits for the user', async () => {
    const viewer = newcomer('silent')
    await converse(viewer, line('hello', 'a'), atOnce)
    for (let times = 0; times < 3; times++) expect(await converse(viewer, line('', 'b'), atOnce)).toHaveLength(1)
    await expect(converse(viewer, line('', 'c'), atOnce)).rejects.toMatchObject({ code: 3004 } satisfies Partial<Refusal>)
  })

  test('does not answer a message that is deleted before the reply', async () => {
    const viewer = newcomer('hasty')
    const pass = async () => {
      const conversation = conversationWith(viewer.user, 'odile')
      if (conversation) rewind(conversation, conversation.messages.at(-1)?.id ?? '')
    }
    expect(await converse(viewer, line('never mind', 'a'), { pass })).toEqual([])
    expect(conversationWith(viewer.user, 'odile')?.messages.map(({ role }) => role)).toEqual(['assistant'])
  })
})

test('history read page by page holds every message once, also those of the same second', () => {
  const conversation = newConversation('odile')
  for (let index = 0; index < 34; index++)
    addMessage(conversation, index % 2 ? 'assistant' : 'user', String(index), '', '2026-01-01 10:00:00')
  const read: string[] = []
  for (let time: string | undefined; ; ) {
    const older = messagesBefore(conversation, time, 10)
    read.unshift(...older.map(({ content }) => content))
    if (older.length < 10) break
    time = older[0]?.chatTime
  }
  expect(read).toEqual(conversation.messages.map(({ content }) => content))
  expect(messagesAfter(conversation, conversation.messages[30]?.chatTime ?? '').map(({ content }) => content)).toEqual(['31', '32', '33'])
})

test.each([
  { total: 20, pageNum: '2', list: 10, hasNextPage: false },
  { total: 21, pageNum: '2', list: 10, hasNextPage: true },
  { total: 21, pageNum: '3', list: 1, hasNextPage: false },
  { total: 0, pageNum: '1', list: 0, hasNextPage: false },
])('page $pageNum of $total entries', ({ total, pageNum, list, hasNextPage }) => {
  const found = page(Array.from({ length: total }), { pageNum, pageSize: '10' })
  expect({ ...found, list: found.list.length }).toMatchObject({ total, list, hasNextPage })
})
