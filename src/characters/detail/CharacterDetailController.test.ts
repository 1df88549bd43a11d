import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import { UserRecord } from '../../records/user'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import * as toasts from '../../ui/feedback/toast'
import { CharacterDetailController } from './CharacterDetailController'

const backEnd = fakeBackEnd({
  'GET /ai/role/c1': { id: 'c1', aiName: 'Ann', userId: 'u1', creator: { id: 'u1', blockState: 'BLOCK' } },
  'GET /dream/page': { list: [{ id: 'd1' }], hasNextPage: true },
  'POST /collect': { source: 'AI_ROLE', accessoryMap: { id: 'c1', aiName: 'Ann', isCollect: 'YES' } },
})

beforeEach(() => void vi.spyOn(toasts, 'showToast').mockImplementation(() => {}))
afterEach(() => vi.restoreAllMocks())
async function open(character: CharacterRecord | string) {
  const detail = register(new CharacterDetailController(character))
  await vi.waitFor(() => expect(detail.status).toBe('STATUS_CONTENT'))
  return detail
}

test('an id is enough; more pages of one character follow what happens on the others', async () => {
  const [below, above] = [await open('c1'), await open(CharacterRecord.of({ id: 'c1', aiName: 'Old' }))]
  await vi.waitFor(() => expect([below.character.aiName, above.character.aiName, below.dreams.items.length]).toEqual(['Ann', 'Ann', 1]))

  await above.toggleFavorite()
  expect(toasts.showToast).toHaveBeenCalledExactlyOnceWith('action_blocked_user')
  expect(backEnd.asked).not.toContain('POST /collect')

  postAppEvent('unblockOperations', { userInfo: UserRecord.of({ id: 'u1' }) })
  await Promise.resolve()
  await above.toggleFavorite()
  above.close()
  await vi.waitFor(() => expect([below.isFavorite, below.closed]).toEqual([true, false]))
  below.close()
})
test('a dream that is published meanwhile joins the others', async () => {
  const detail = await open('c1')
  await vi.waitFor(() => expect(detail.dreams.items.length).toBe(1))
  backEnd.answers['GET /dream/page'] = { list: [{ id: 'd2' }, { id: 'd1' }] }
  postAppEvent('addDream')
  await vi.waitFor(() => expect([detail.dreams.items.length, detail.dreams.hasMore]).toEqual([2, false]))
  detail.close()
})
test('what could not be loaded says so, and what is on show stays', async () => {
  backEnd.answers['GET /ai/role/c1'] = refusal(1004, 'Gone')
  const bare = register(new CharacterDetailController('c1'))
  const known = register(new CharacterDetailController(CharacterRecord.of({ id: 'c1', aiName: 'Ann' })))
  await vi.waitFor(() => expect([bare.status, known.status, known.character.aiName]).toEqual(['STATUS_ERROR', 'STATUS_CONTENT', 'Ann']))
})
