import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { ChatMessage, Conversation, WorldBookConversation } from '../../records/chat'
import { WorldBookRecord } from '../../records/worldBook'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { noteChange } from '../../service/heldRecords'
import { socketService } from '../../session/SocketService'
import { changedChats } from '../characterChat/chatChanges'
import { ConversationListController } from './ConversationListController'
import { summaryOf, turnCountText } from './worldBookSummary'

const say = (roleId: string) => {
  const message = ChatMessage.of({ roleId, content: 'Hello', chatTime: '2026-01-01 10:00:00' })
  noteChange()
  socketService.replies.emit('message', [message])
}
const rows = [...'pqabc'].map((id, place) => ({ id: `c-${id}`, top: place < 2, role: { id, aiName: id } }))
const backEnd = fakeBackEnd({ 'GET /chat/conversation/page': { list: rows } })

beforeEach(() => void vi.useFakeTimers())
afterEach(() => vi.useRealTimers())
async function shownList() {
  const list = register(new ConversationListController())
  const hide = list.appear()
  await vi.waitFor(() => expect(list.status).toBe('STATUS_CONTENT'))
  backEnd.asked = []
  return { list, hide }
}
const order = ({ items }: ConversationListController) => items.map(({ role }: Conversation) => role?.id).join('')

test.each([
  ['an unpinned one moves under the pinned ones', 'c', 'pqcab'],
  ['the first unpinned one stays', 'a', 'pqabc'],
  ['a pinned one stays among the pinned ones', 'q', 'qpabc'],
  ['a character without conversation changes nothing', 'x', 'pqabc'],
])('after a message %s', async (_case, roleId, expected) => {
  const { list } = await shownList()
  say(roleId)
  expect(order(list)).toBe(expected)
  expect(list.items.find(({ role }) => role?.id === roleId)?.lastMessage?.content).toBe(roleId === 'x' ? undefined : 'Hello')
  list.close()
})

test.each<[string, () => void, number[]]>([
  ['a reply that its row shows already is only read once reads know of it', () => say('a'), [0, 1]],
  ['a reply in a conversation that the list does not have is read at once, and once more', () => say('x'), [1, 2]],
  ['a deletion is read at once, and once more', () => changedChats.emit(), [1, 2]],
])('%s', async (_case, happen, expected) => {
  const { list } = await shownList()
  noteChange()
  happen()
  happen()
  const asked = []
  for (const wait of [1000, 1000]) {
    await vi.advanceTimersByTimeAsync(wait)
    asked.push(backEnd.asked.length)
  }
  expect(asked).toEqual(expected)
  list.close()
})

test('who comes back to the list right after a reply finds it there, though the next read does not know of it', async () => {
  const { list, hide } = await shownList()
  hide()
  changedChats.emit()
  await vi.advanceTimersByTimeAsync(3000)
  say('c')
  list.appear()
  await vi.advanceTimersByTimeAsync(1000)
  expect([order(list), backEnd.asked.length]).toEqual(['pqcab', 0])
  await vi.advanceTimersByTimeAsync(1000)
  expect(backEnd.asked).toHaveLength(1)
  list.close()
})

test.each<[string, (list: ConversationListController, chat: Conversation) => Promise<void>, string]>([
  ['pinned', (list, chat) => list.onMenuAction(chat, 'pinChat'), 'cpqab'],
  ['deleted', (list, chat) => list.deleteConversation(chat), 'pqab'],
])(
  'what was %s stays so when somebody new answers, though the list is read again before reads know of it',
  async (_what, act, expected) => {
    backEnd.answers['GET /chat/top'] = null
    backEnd.answers['DELETE /chat/conversation'] = null
    const { list } = await shownList()
    await act(list, list.items[4] as Conversation)
    await vi.advanceTimersByTimeAsync(100)
    say('x')
    await vi.advanceTimersByTimeAsync(1000)
    expect(order(list)).toBe(expected)
    list.close()
  },
)

test('right after a deletion the next pages stay, and what somebody has said there since is not deleted unseen', async () => {
  const said = (id: string) => ({ id, chatTime: `2026-01-01 10:00:0${id.length}` })
  const all = Array.from({ length: 25 }, (_, place) => ({ id: `c${place}`, role: { id: `${place}` }, lastMessage: said('m') }))
  backEnd.answers['GET /chat/conversation/page'] = ({ query }) => ({
    list: query.get('pageNum') === '1' ? all.slice(0, 20) : all.slice(20),
  })
  backEnd.answers['DELETE /chat/conversation'] = null
  const { list } = await shownList()
  await list.loadNextPage()
  await list.deleteConversation(list.items[0] as Conversation)
  await list.reread()
  Object.assign(all[24] as object, { lastMessage: said('new') })
  await list.deleteConversation(list.items.at(-1) as Conversation)
  expect([list.items.length, backEnd.asked.filter((request) => request.startsWith('DELETE')).length]).toEqual([24, 1])
  list.close()
})

test('a conversation without an id is never deleted on the back end', async () => {
  const { list } = await shownList()
  await list.deleteConversation(Conversation.fromJson({}))
  const deletions = backEnd.asked.filter((request) => request.startsWith('DELETE'))
  expect([deletions, order(list)]).toEqual([[], 'pqabc'])
  list.close()
})

test.each([
  ['a later message', { id: 'm3', identical: '2', chatTime: '2026-01-01 10:00:09' }, 1],
  ['an earlier one, as a read that is behind does', { id: 'm0', identical: '0', chatTime: '2026-01-01 10:00:01' }, 0],
  ['the answer to the last one', { id: 'm2', identical: '1' }, 0],
  ['the last one, in other words', { id: 'm1', content: 'Hello…' }, 0],
])('a conversation whose row now tells of %s is deleted after %i refusals', async (_what, now, refusals) => {
  const row = (lastMessage: object) => ({ list: [{ id: 'c-a', role: { id: 'a' }, lastMessage }] })
  backEnd.answers['GET /chat/conversation/page'] = row({ id: 'm1', identical: '1', content: 'Hello...', chatTime: '2026-01-01 10:00:05' })
  backEnd.answers['DELETE /chat/conversation'] = null
  const { list } = await shownList()
  backEnd.answers['GET /chat/conversation/page'] = row(now)
  const [shown] = list.items
  for (let left = refusals; left >= 0; left--) {
    expect(order(list)).toBe('a')
    await list.deleteConversation(shown as Conversation)
  }
  expect(order(list)).toBe('')
  list.close()
})

test.each([
  ['COC', JSON.stringify({ e_hostNarration: 'The door opens.' }), 'The door opens.'],
  ['COC', 'I open the door', 'A quiet house.'],
  ['DND', JSON.stringify({ e_hostNarration: 'The door opens.' }), 'A quiet house.'],
])('the summary of a %s story after %s', (mode, content, expected) => {
  const played = WorldBookConversation.fromJson({ worldBook: { mode, introduction: 'A quiet house.' }, lastMessage: { content } })
  expect(summaryOf(played)).toBe(expected)
})
test.each([
  [{ turnCount: 999 }, '999'],
  [{ turnCount: 1000 }, '999+'],
  [{}, '0'],
  [{ turnCount: 5, verifyState: 'FORBIDDEN' }, '-'],
])('turns of %o', (json, expected) => expect(turnCountText(WorldBookConversation.fromJson({ worldBook: json }))).toBe(expected))
test('turns stay the player’s own when the world itself is read, which counts those of everybody', () => {
  const played = WorldBookConversation.fromJson({ worldBook: { id: 'w1', turnCount: 5 } })
  played.worldBook?.takeNewer(WorldBookRecord.fromJson({ id: 'w1', turnCount: 900 }))
  expect(turnCountText(played)).toBe('5')
})
