import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { tellChanged } from '../../service/heldRecords'
import { signInAs } from '../../session/signInAs'
import * as toasts from '../../ui/feedback/toast'
import { OtherProfileController } from '../other/OtherProfileController'
import { OwnCreationShelf, ownCharacters } from '../tab/OwnCreationShelf'

interface Character {
  id: string
  userId: string
  visible: 'YES' | 'NO'
  groupId: number
}
let characters: Character[]
let folders: string[]
const own = (id: string, visible: 'YES' | 'NO' = 'YES', groupId = 0): Character => ({ id, userId: 'me', visible, groupId })
const folderOf = (id: string) => ({
  id,
  groupName: id,
  sort: 0,
  creationCount: characters.filter(({ groupId }) => String(groupId) === id).length,
})

const backEnd = fakeBackEnd({
  'GET /group/list': () => folders.map(folderOf),
  'GET /user/eve': { id: 'eve', following: 'NO', blockState: 'NORMAL' },
  'GET /user/foe': { id: 'foe', blockState: 'BLOCKED' },
  'POST /follow/eve': { id: 'eve', following: 'YES' },
  'GET /world/page': { list: [] },
  'GET /ai/role/page': ({ query }) => {
    const { userId, visible, groupId, pageNum } = Object.fromEntries(query)
    const end = Number(pageNum) * 10
    const list = characters.filter(
      (one) => one.userId === userId && (!visible || one.visible === visible) && (!groupId || groupId === String(one.groupId)),
    )
    return { list: list.slice(end - 10, end), total: list.length, hasNextPage: list.length > end }
  },
})
/** The requests, without the parameters that all lists have in common. */
const asked = () =>
  backEnd.asked.map((request) => {
    const [path, query] = request.split('?')
    const { visible, groupId, sortType } = Object.fromEntries(new URLSearchParams(query))
    return [path, visible, groupId, sortType].filter(Boolean).join(' ')
  })
beforeEach(() => {
  characters = [own('ann'), own('ben', 'NO'), own('cat', 'YES', 7)]
  folders = ['7', '8']
  signInAs('me')
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())
const settled = () => new Promise((done) => setTimeout(done, 5))

type Shelf = OwnCreationShelf<CharacterRecord>
const idsIn = (list?: Shelf['lists'][number]) => list?.items.map(({ id }) => id).join(' ')
const contents = (shelf: Shelf) => shelf.lists.map((list) => `${list.title} ${list.count}: ${idsIn(list)}`)
async function openShelf() {
  const shelf = register(new OwnCreationShelf(ownCharacters('NORMAL')))
  shelf.open()
  await settled()
  return shelf
}
const changed = async (change: Partial<CharacterRecord>) => {
  tellChanged(CharacterRecord.of({ userId: 'me', visible: 'PUBLIC', groupId: 0, ...change }))
  await settled()
}

test('a folder loads when it is first shown; a changed creation moves to the lists that it belongs to', async () => {
  const shelf = await openShelf()
  expect(contents(shelf)).toEqual(['all 3: ann ben cat', 'profile_public 2: ann cat', 'profile_private 1: ben', '7 1: ', '8 0: '])
  shelf.tabs.select(3)
  await settled()
  expect(idsIn(shelf.currentList)).toBe('cat')

  characters = [own('ann', 'NO'), own('ben', 'NO'), own('cat')]
  backEnd.asked = []
  // This reply does not name the author.
  await changed({ id: 'ann', visible: 'PRIVATE', userId: undefined })
  await changed({ id: 'cat' })
  expect(contents(shelf).slice(0, 4)).toEqual(['all 3: ann ben cat', 'profile_public 1: cat', 'profile_private 2: ann ben', '7 1: '])
  // Only a list that has gained one asks at once. One that has lost its last asks once a read can know of it.
  expect(asked()).toEqual(['GET /ai/role/page NO'])
})
test('a creation that was hidden no longer counts where the user has not come to it yet', async () => {
  characters = [...'abcdefghijkl'].map((id) => own(id))
  const shelf = await openShelf()
  characters = [...characters.slice(0, 11), own('l', 'NO')]
  await changed({ id: 'l', visible: 'PRIVATE' })
  expect(shelf.lists.slice(0, 3).map(({ count }) => count)).toEqual([12, 11, 1])
})
test('what was published just now stands among all, too', async () => {
  const shelf = await openShelf()
  characters = [own('dan'), ...characters]
  await changed({ id: 'dan' })
  expect(contents(shelf).slice(0, 3)).toEqual(['all 4: dan ann ben cat', 'profile_public 3: dan ann cat', 'profile_private 1: ben'])
})
test("others' creations never come into the user's own lists", async () => {
  const shelf = await openShelf()
  backEnd.asked = []
  await changed({ id: 'dan', userId: 'eve', visible: 'PRIVATE' })
  expect([contents(shelf)[0], asked()]).toEqual(['all 3: ann ben cat', []])
  signInAs()
  await shelf.refresh()
  expect([contents(shelf).slice(0, 3), asked()]).toEqual([['all 0: ', 'profile_public 0: ', 'profile_private 0: '], []])
})
test.each([
  ['sorted anew', ['8', '7'], '7'],
  ['deleted before the last', ['8'], '8'],
  ['all deleted', [], 'profile_private'],
])('when folders were %s, the list in sight is %j %s', async (_case, next, shown) => {
  const shelf = await openShelf()
  shelf.tabs.select(3)
  await settled()
  folders = next
  await shelf.reload()
  expect([shelf.currentList?.title, shelf.tabs.length]).toEqual([shown, 3 + next.length])
})
test('deleted folders leave their creations behind', async () => {
  const shelf = await openShelf()
  folders = []
  postAppEvent('deleteGroups', { groupIds: ['7'] })
  await settled()
  expect(shelf.lists.map(({ items }) => items.find(({ id }) => id === 'cat')?.groupId)).toEqual([0, 0, undefined])
})

async function visit(id: string) {
  const profile = register(new OtherProfileController(id))
  await settled()
  return profile
}
test("another person's lists ask for what is public, in the chosen order, and only when they are shown", async () => {
  folders = ['7']
  const profile = await visit('eve')
  profile.tabs.select(1)
  await settled()
  profile.characters.setSort('popular')
  await settled()
  expect(asked()).toEqual([
    'GET /user/eve',
    'GET /world/page YES LATEST',
    'GET /group/list',
    'GET /ai/role/page YES LATEST',
    'GET /group/list',
    'GET /ai/role/page YES POPULAR',
  ])
})
test('whoever has blocked the user shows nothing, and nothing is asked', async () => {
  const profile = await visit('foe')
  expect([profile.currentShelf?.currentList?.status, asked()]).toEqual(['STATUS_EMPTY', ['GET /user/foe']])
})
test('a follow reaches every open profile of that person; blocking empties their lists, and unblocking fills them', async () => {
  characters = [{ ...own('dan'), userId: 'eve' }]
  const [below, above] = [await visit('eve'), await visit('eve')]
  await above.toggleFollow()
  await settled()
  expect(below.user.following).toBe(true)
  above.tabs.select(1)
  await settled()
  const shown = () => above.characters.lists[0]?.items.length
  expect(shown()).toBe(1)
  above.user.blockState = 'BLOCK'
  await settled()
  expect(shown()).toBe(0)
  above.user.blockState = 'NORMAL'
  await settled()
  expect(shown()).toBe(1)
})
