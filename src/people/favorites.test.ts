import { afterAll, expect, test, vi } from 'vitest'
import { Controller } from '../kit/controller'
import { CharacterRecord } from '../records/character'
import { UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { apiPut } from '../service/api/ApiService'
import { wholeRecordOf } from '../service/api/envelope'
import { fakeBackEnd, refusal } from '../service/fakeBackEnd'
import { holdRecords, type RecordHolder } from '../service/heldRecords'
import { fetchFavoritesPage, toggleFavorite } from './favorites'
import { setUserFollowed } from './follows'

const page = new (class extends Controller {})()
afterAll(() => page.close())
function holding<T>(held: T, holder: RecordHolder = {}) {
  holdRecords(page, { ...holder, held: () => held })
  return held
}

const backEnd = fakeBackEnd({ 'POST /collect': {}, 'DELETE /collect/c1': {} })

const character = (values: Partial<CharacterRecord>) => CharacterRecord.of({ id: 'c1', ...values })
test.each([
  ['a character', character({}), ['POST /collect'], [{ roleId: 'c1', source: 'AI_ROLE', aiRoleType: 'NORMAL' }]],
  [
    'a sandbox character',
    character({ aiRoleType: 'SANDBOX', isCollect: false }),
    ['POST /collect'],
    [{ roleId: 'c1', source: 'AI_ROLE', aiRoleType: 'SANDBOX' }],
  ],
  ['a world book', WorldBookRecord.of({ id: 'w1' }), ['POST /collect'], [{ roleId: 'w1', source: 'WORLD_BOOK' }]],
  ['a favourite', character({ isCollect: true }), ['DELETE /collect/c1'], []],
  ['a record without an id', character({ id: '' }), [], []],
])('what is asked for %s', async (_case, record, asked, sent) => {
  await toggleFavorite(record)
  expect([backEnd.asked, backEnd.sent]).toEqual([asked, sent])
})

test.each([
  ['its record', { source: 'AI_ROLE', accessoryMap: { id: 'c1', aiName: 'New', isCollect: 'YES' } }, 'New', true],
  ['no record', { source: 'AI_ROLE' }, 'Old', true],
])('every screen hears of a reply with %s', async (_case, data, aiName, isCollect) => {
  backEnd.answers['POST /collect'] = data
  const changed = vi.fn()
  const shown = holding(character({ aiName: 'Old' }), { changed })
  await toggleFavorite(character({ aiName: 'Old' }))
  expect(shown).toMatchObject({ aiName, isCollect })
  expect(changed.mock.calls).toMatchObject([[{ aiName, isCollect }]])
})
test('a favourite that was just removed is not in a list that is read too early', async () => {
  const entry = (id: string) => ({ id: `of ${id}`, source: 'AI_ROLE', accessoryMap: { id } })
  backEnd.answers = { DELETE: {}, 'GET /collect/page': { list: [entry('c1'), entry('c2')], total: 12 } }
  await toggleFavorite(character({ isCollect: true }))
  const { data } = await fetchFavoritesPage('AI_ROLE', 1)
  expect([data?.list.map((item) => item.character?.id), data?.total]).toEqual([['c2'], 11])
})
test('a tap shows at once, and a refusal takes it back', async () => {
  backEnd.answers['POST /collect'] = refusal(1001, 'No')
  const shown = character({ aiName: 'Old' })
  const change = toggleFavorite(shown)
  expect(shown.isCollect).toBe(true)
  await change
  expect(shown.isCollect).toBeUndefined()
})

test('the reply to one tap does not undo another', async () => {
  const late = Promise.withResolvers()
  backEnd.answers['POST /collect'] = () => late.promise
  backEnd.answers['POST /follow/ann'] = { id: 'ann', following: 'YES' }
  const shown = holding(character({ creator: UserRecord.of({ id: 'ann', following: false }) }))
  const adding = toggleFavorite(shown)
  await setUserFollowed(UserRecord.of({ id: 'ann', following: false }), true)
  late.resolve({ source: 'AI_ROLE', accessoryMap: { id: 'c1', isCollect: 'YES', creator: { id: 'ann', following: 'NO' } } })
  await adding
  expect([shown.isCollect, shown.creator?.following]).toEqual([true, true])
})
test('the reply to a tap does not undo a change that is being saved, nor the other way round', async () => {
  const late = Promise.withResolvers()
  backEnd.answers = { PUT: () => late.promise, POST: { source: 'AI_ROLE', accessoryMap: { id: 'c1', aiName: 'Old', isCollect: 'YES' } } }
  const saving = apiPut('/v1/ai/role/update', wholeRecordOf(CharacterRecord), { aiName: 'New' })
  await toggleFavorite(character({ aiName: 'Old' }))
  late.resolve({ id: 'c1', aiName: 'New', isCollect: 'NO' })
  expect((await saving).data).toMatchObject({ aiName: 'New', isCollect: true })
})
