import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../../records/character'
import { ChatMessage } from '../../records/chat'
import type { MessageOperation } from '../../records/enums'
import { UserRecord } from '../../records/user'
import { connectError } from '../../service/api/result'
import { followChanges } from '../../service/heldRecords'
import { forgetTexts } from '../../service/unsentTexts'
import { socketService } from '../../session/SocketService'
import { signInAs } from '../../session/signInAs'
import * as api from '../api'
import { newestOf } from '../messages/keptMessages'
import { forgetOwnChanges } from '../messages/ownChanges'
import { CharacterChatController } from './CharacterChatController'
import { offeredOperations, resetSession, runMessageOperation } from './messageOperations'

const toasts: (string | undefined)[] = []
let typed = ''
vi.mock('../../ui/feedback/toast', () => ({ showToast: (text?: string) => toasts.push(text) }))
vi.mock('../../ui/forms/keyboard', () => ({ dismissKeyboard: () => {} }))
vi.mock('../../ui/overlays/confirmDialog', () => ({ showConfirmDialog: async () => 'confirm' }))
vi.mock('../../ui/overlays/EditDialogueSheet', () => ({
  showEditDialogueSheet: ({ save }: { save: (text: string) => unknown }) => save(typed),
}))
vi.mock('../api')

const open: CharacterChatController[] = []
/** What the back end has. */
let kept: ChatMessage[]
afterEach(() => {
  vi.useRealTimers()
  for (const chat of open.splice(0)) chat.close()
  forgetTexts('mira')
  forgetOwnChanges()
})

/**
 * Makes a chat from one letter for each message: u for the user's, a for replies, and s for messages of the user that the
 * back end does not know yet.
 */
async function chatOf(letters: string, character: object = {}, content = 'text') {
  kept = [...letters].map((letter, index) =>
    ChatMessage.of({
      id: letter === 's' ? undefined : `m${index}`,
      conversationId: 'k',
      roleId: 'hana',
      role: letter === 'a' ? 'assistant' : 'user',
      content,
      chatTime: `2026-01-01 10:00:${10 + index}`,
    }),
  )
  vi.mocked(api.fetchChatContext).mockImplementation(async () => newestOf(kept))
  vi.mocked(api.findMessage).mockImplementation(async (_type, { id }) => ({ data: kept.filter((message) => message.id === id) as never }))
  const chat = new CharacterChatController(CharacterRecord.of({ id: 'hana', aiName: 'Hana', chatEditable: true, ...character }))
  open.push(chat)
  chat.start()
  await vi.waitFor(() => expect(chat.history.isPending).toBe(false))
  return chat
}
const letters = (chat: CharacterChatController) => chat.items.map((item) => (item.isFromUser ? 'u' : 'a')).join('')
function run(chat: CharacterChatController, index: number, operation: MessageOperation) {
  const item = chat.items.at(index)
  if (item) runMessageOperation(chat, item, undefined, operation)
}
const send = vi.spyOn(socketService, 'sendSocketEvent')
const isConnected = vi.spyOn(socketService, 'isConnected', 'get')
const requests = [
  vi.mocked(api.rewindChat),
  vi.mocked(api.deleteLastReply),
  vi.mocked(api.rewriteMessage),
  vi.mocked(api.resetConversation),
]

beforeEach(() => {
  vi.clearAllMocks()
  toasts.length = 0
  send.mockReturnValue(true)
  isConnected.mockReturnValue(true)
  for (const request of requests) request.mockResolvedValue({ data: undefined })
  signInAs('mira')
})

test('each message offers what can be done with it', async () => {
  const chat = await chatOf('auaus')
  expect(chat.items.map((item) => offeredOperations(chat, item).join(' '))).toEqual([
    'copy',
    'retract copy edit',
    'backdating copy edit',
    'retract copy edit',
    'copy',
  ])
  const answered = await chatOf('aua')
  expect(offeredOperations(answered, answered.items[2] as never)).toEqual(['copy', 'edit'])
})

test.each([
  ['retract', 1, 'a'],
  ['backdating', 2, 'aua'],
] as const)('%s takes away what follows', async (operation, index, left) => {
  const chat = await chatOf('auaua')
  run(chat, index, operation)
  await vi.waitFor(() => expect(letters(chat)).toBe(left))
})

test('what was rewritten keeps its new text in reads that do not know of it yet, as when the chat is opened again', async () => {
  const chat = await chatOf('aua')
  const page = newestOf(kept)
  typed = 'New'
  run(chat, -1, 'edit')
  await vi.waitFor(() => expect(toasts).toEqual(['success']))
  followChanges(true)(page.data)
  expect(page.data?.messages.map(({ content }) => content)).toEqual(['text', 'text', 'New'])
})

test('a character goes on three times by itself, and not a fourth time', async () => {
  run(await chatOf('uaaa'), -1, 'goon')
  expect(send).toHaveBeenLastCalledWith('message', expect.objectContaining({ inputContent: '', added: true }))
  run(await chatOf('uaaaa'), -1, 'goon')
  expect(send).toHaveBeenCalledTimes(1)
  expect(toasts).toEqual(['Hanachat_message_continue_over_limit_notice'])
})

test('another reply is asked for only where a lost one could be replaced', async () => {
  const chat = await chatOf('auaua')
  run(chat, 2, 'retry')
  isConnected.mockReturnValue(false)
  run(chat, -1, 'retry')
  expect(api.deleteLastReply).not.toHaveBeenCalled()
  expect(toasts).toEqual(['connect_error'])
  isConnected.mockReturnValue(true)
  run(chat, -1, 'retry')
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(1))
  expect(letters(chat)).toBe('auau')
})

test('an edit replaces what a structured reply says, and nothing else', async () => {
  const chat = await chatOf('aua', { aiRoleType: 'SANDBOX' }, '{"mood":"calm","dialogue":"Hm."}')
  typed = 'Oh!'
  run(chat, -1, 'edit')
  await vi.waitFor(() => expect(chat.lastItem?.displayText).toBe('Oh!\n\nmood: calm'))
  expect(vi.mocked(api.rewriteMessage).mock.lastCall?.[1]).toBe('{"mood":"calm","dialogue":"Oh!"}')
})

test('a reply that came without its conversation can be rewritten all the same', async () => {
  const chat = await chatOf('aua')
  for (const { message } of chat.items) message.conversationId = undefined
  typed = 'Better'
  run(chat, -1, 'edit')
  await vi.waitFor(() => expect(chat.lastItem?.message.content).toBe('Better'))
  expect(vi.mocked(api.rewriteMessage).mock.lastCall?.[0]).toMatchObject({ id: 'm2', conversationId: 'k' })
})
test('a change whose reply was lost is shown if it was made', async () => {
  vi.useFakeTimers()
  const chat = await chatOf('auaua')
  vi.mocked(api.rewindChat).mockImplementationOnce(async () => {
    kept.splice(1)
    return { error: connectError }
  })
  run(chat, 1, 'retract')
  await vi.waitFor(() => expect([letters(chat), toasts]).toEqual(['a', ['retract_success']]), 4000)
})

const newLine = () =>
  void kept.push(ChatMessage.of({ id: 'm9', roleId: 'hana', role: 'user', content: 'New', chatTime: '2026-01-01 10:01:00' }))
const newText = () => void kept.splice(2, 1, kept[2]?.copy({ content: 'New' }) as ChatMessage)
test.each<[string, () => void, (chat: CharacterChatController) => unknown]>([
  ['another reply', newLine, (chat) => run(chat, 2, 'retry')],
  ['taking a line back', newLine, (chat) => run(chat, 1, 'retract')],
  ['an edit', newText, (chat) => run(chat, 2, 'edit')],
  ['a reset', newLine, (chat) => resetSession(chat, true)],
])('%s deletes nothing that came from another device meanwhile, and shows it', async (_what, change, ask) => {
  const chat = await chatOf('aua')
  change()
  typed = 'Mine'
  void ask(chat)
  await vi.waitFor(() => expect(toasts).toEqual(['changed_meanwhile']))
  await vi.waitFor(() => expect(chat.lastItem?.message.content).toBe('New'))
  for (const request of requests) expect(request).not.toHaveBeenCalled()
})

test('a note that the back end has added by itself keeps nobody from taking a line back', async () => {
  const chat = await chatOf('aua')
  kept.push(ChatMessage.of({ id: 'm9', roleId: 'hana', role: 'assistant', content: 'Note', chatTime: '2026-01-01 10:01:00' }))
  run(chat, 1, 'retract')
  await vi.waitFor(() => expect([letters(chat), toasts]).toEqual(['a', ['retract_success']]))
})

test('another reply does not delete a line that stood above the last one, and arrived after it', async () => {
  const chat = await chatOf('auauausa')
  const line = kept[6]?.copy({ id: 'm9', chatTime: '2026-01-01 10:01:00' }) as ChatMessage
  kept = [...kept.filter(({ id }) => id), line]
  run(chat, -1, 'retry')
  await vi.waitFor(() => expect([toasts, chat.lastItem?.id]).toEqual([['changed_meanwhile'], 'm9']))
  expect(api.deleteLastReply).not.toHaveBeenCalled()
})

test.each([
  ['a character that may not be rewritten', { chatEditable: false, userId: 'somebody' }, 'character_chat_editable_limit_notice'],
  ['a creator whom the user has blocked', { creator: UserRecord.of({ blockState: 'BLOCK' }) }, 'action_blocked_user'],
  ['a creator who has blocked the user', { creator: UserRecord.of({ blockState: 'BLOCKED' }) }, 'action_blocked_by_user'],
])('%s refuses an edit', async (_who, character, toast) => {
  run(await chatOf('aua', character), -1, 'edit')
  expect(toasts).toEqual([toast])
  expect(api.rewriteMessage).not.toHaveBeenCalled()
})
