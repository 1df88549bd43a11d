import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import { Conversation } from '../../records/chat'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { tellGone } from '../../service/heldRecords'
import { socketService } from '../../session/SocketService'
import { toasts } from '../../ui/feedback/toastState'
import { ChatTabController } from './ChatTabController'

vi.mock('../../ui/pictures/pictureCache', () => ({ prefetchPicture: vi.fn() }))
vi.mock('../../ui/forms/keyboard', () => ({ dismissKeyboard: () => {} }))

const backEnd = fakeBackEnd({
  'GET /ai/role/random': () => [0, 1, 2, 3].map((index) => ({ id: `c${random().length}${index}` })),
  'GET /chat/context/list': [],
})
const failing = { GET: new Response('', { status: 500 }) }
let pager: ChatTabController
const random = () => backEnd.asked.filter((request) => request.startsWith('GET /ai/role/random'))
const histories = () => backEnd.asked.flatMap((request) => /context\/list\?roleId=(\w+)/.exec(request)?.[1] ?? [])
const remove = (id: string) => tellGone(Conversation.of({ id: `chat with ${id}`, role: CharacterRecord.of({ id }) }))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  pager.close()
  vi.useRealTimers()
})
async function openPager() {
  pager = register(new ChatTabController())
  pager.show()
  await vi.advanceTimersByTimeAsync(1100)
}
const turnTo = async (page: number) => {
  pager.follow(page - 0.5)
  pager.follow(page)
  await vi.advanceTimersByTimeAsync(400)
}

test('only the page on screen loads its history, and the last page brings more characters', async () => {
  await openPager()
  expect(histories()).toEqual(['c10'])
  await turnTo(1)
  await turnTo(2)
  expect([histories(), random()]).toEqual([['c10', 'c11', 'c12'], ['GET /ai/role/random?limit=10']])
  await turnTo(3)
  expect(random()[1]).toBe('GET /ai/role/random?excludeIds=c10&excludeIds=c11&excludeIds=c12&excludeIds=c13&limit=10')
  expect(pager.characters).toHaveLength(8)
})

test('a removal before the page on screen leaves it in place, with its chat', async () => {
  await openPager()
  await turnTo(1)
  await turnTo(2)
  const chat = pager.currentChat
  remove('c10')
  expect([pager.currentPage, pager.currentCharacter?.id, pager.currentChat === chat]).toEqual([1, 'c12', true])
})
test('the next character takes the place of a removed one, and the last page gives way to the one before', async () => {
  await openPager()
  remove('c10')
  expect([pager.currentCharacter?.id, pager.currentChat?.character?.id]).toEqual(['c11', 'c11'])
  backEnd.answers = failing
  await turnTo(2)
  remove('c13')
  expect([pager.currentPage, pager.currentChat?.character?.id]).toEqual([1, 'c12'])
})

test('a disabled character leaves the pager; only the chat on screen says so', async () => {
  await openPager()
  const disable = (id: string) => socketService.replies.emit('message_error', { code: 3027, data: id })
  const before = toasts.count
  disable('c11')
  expect([toasts.count - before, pager.currentCharacter?.id]).toEqual([0, 'c10'])
  disable('c10')
  expect([toasts.count - before, pager.currentCharacter?.id]).toEqual([1, 'c12'])
})

test('a first load that fails is tried four times in all', async () => {
  backEnd.answers = failing
  await openPager()
  await vi.advanceTimersByTimeAsync(20_000)
  expect([random().length, pager.status]).toEqual([4, 'STATUS_ERROR'])
})
