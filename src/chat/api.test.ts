import { expect, test, vi } from 'vitest'
import { fakeBackEnd } from '../service/fakeBackEnd'
import { fetchChatContext } from './api'

const backEnd = fakeBackEnd()

test('a malformed message leaves the others of its page, and the way to older ones', async () => {
  const message = (index: number) => (index === 4 ? null : { id: `m${index}`, content: index === 3 ? 5 : 'Hello' })
  backEnd.answers['GET /chat/context/list'] = Array.from({ length: 10 }, (_, index) => message(index))
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { data } = await fetchChatContext('hana')
  expect([data?.messages.length, data?.isFull, data?.isWhole]).toEqual([8, true, false])
})
