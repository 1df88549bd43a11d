import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import type { FollowListType } from '../../records/enums'
import { FollowEntry, UserRecord } from '../../records/user'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import { tellChanged } from '../../service/heldRecords'
import { signInAs } from '../../session/signInAs'
import * as toasts from '../../ui/feedback/toast'
import { type FollowListController, followRowStateOf } from './FollowListController'
import { FollowListsController } from './FollowListsController'

const person = (id: string, changes: object = {}) => ({ ifollowHim: 'NO', mutualFollow: 'NO', socialCount: 4, user: { id }, ...changes })
let people: Record<FollowListType, object[]>
const backEnd = fakeBackEnd({
  'GET /follow/page': ({ query }) => ({ list: people[query.get('type') as FollowListType], hasNextPage: false }),
})
beforeEach(() => {
  const friend = person('fay', { ifollowHim: 'YES', mutualFollow: 'YES' })
  people = { MUTUAL: [friend], FOLLOWERS: [person('ida', { ifollowHim: 'YES' }), friend], FOLLOWEES: [person('ben'), friend] }
  signInAs('me')
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())
const settled = () => new Promise((done) => setTimeout(done, 5))

async function openLists(args: ConstructorParameters<typeof FollowListsController>[0] = { type: 'FOLLOWERS' }) {
  const page = register(new FollowListsController(args))
  await Promise.all(page.lists.map((list) => list.loadOnce()))
  const shown = () =>
    page.lists.map((list) => list.items.map((entry) => `${entry.user.id}:${page.rowStateOf(entry, list) ?? '-'}`).join(' '))
  const tap = (place: number, id: string) => {
    const list = page.lists[place]
    const entry = list?.items.find(({ user }) => user.id === id)
    return list && entry && page.toggle(entry, list)
  }
  return { page, shown, tap }
}

const followersIn = (list: FollowListController | undefined, id: string) =>
  list?.items.find(({ user }) => user.id === id)?.user.summary.followeeCount

test.each<[FollowListType, string, string, string | undefined]>([
  ['MUTUAL', 'YES', 'YES', undefined],
  ['FOLLOWERS', 'YES', 'YES', 'MUTUAL'],
  ['FOLLOWERS', 'YES', 'NO', 'FOLLOWED'],
  ['FOLLOWERS', 'NO', 'NO', 'FOLLOW'],
  ['FOLLOWEES', 'YES', 'YES', 'FOLLOW_BACKED'],
  ['FOLLOWEES', 'NO', 'NO', 'FOLLOW_BACK'],
])('in %s, followed %s and mutual %s reads %s', (type, ifollowHim, mutualFollow, state) => {
  expect(followRowStateOf(FollowEntry.fromJson({ ifollowHim, mutualFollow }), type)).toBe(state)
})

test('a follow shows in every list at once, and goes back when it fails', async () => {
  const { shown, tap } = await openLists()
  const before = shown()
  expect(before).toEqual(['fay:-', 'ida:FOLLOWED fay:MUTUAL', 'ben:FOLLOW_BACK fay:FOLLOW_BACKED'])
  backEnd.answers['DELETE /follow/fay'] = refusal(1001, 'No')
  const change = tap(1, 'fay')
  expect(shown()).toEqual(['fay:-', 'ida:FOLLOWED fay:FOLLOW', 'ben:FOLLOW_BACK fay:FOLLOW_BACK'])
  await change
  expect(shown()).toEqual(before)
  expect(toasts.showToast).toHaveBeenCalledExactlyOnceWith('No')
})

test('an accepted follow stays, with the counts of the reply', async () => {
  const { page, shown, tap } = await openLists({ type: 'FOLLOWEES' })
  backEnd.answers['POST /follow/ben'] = { id: 'ben', following: 'YES', summary: { followeeCount: 9 } }
  await tap(2, 'ben')
  await settled()
  expect(shown()[2]).toBe('ben:FOLLOW_BACKED fay:FOLLOW_BACKED')
  expect(followersIn(page.lists[2], 'ben')).toBe(9)
})

test('the last follower lost on their own page is gone here too', async () => {
  people.FOLLOWERS = [person('ida', { ifollowHim: 'YES', socialCount: 1 })]
  const { page, shown } = await openLists()
  tellChanged(UserRecord.fromJson({ id: 'ida', following: 'NO', summary: { followeeCount: 0 } }))
  await settled()
  expect(shown()[1]).toBe('ida:FOLLOW')
  expect(followersIn(page.lists[1], 'ida')).toBe(0)
})

test('who is blocked leaves every list; lists of somebody else have no buttons', async () => {
  const { shown } = await openLists({ type: 'FOLLOWEES', user_info: UserRecord.of({ id: 'eve' }) })
  expect(shown()[1]).toBe('ida:- fay:-')
  people = { MUTUAL: [], FOLLOWERS: [], FOLLOWEES: [] }
  postAppEvent('blockOperations', { userInfo: UserRecord.of({ id: 'fay' }) })
  await settled()
  expect(shown()).toEqual(['', 'ida:-', 'ben:-'])
})

test('whoever is followed back stands among the mutual follows, also where those were seen before', async () => {
  const { page, shown, tap } = await openLists({ type: 'FOLLOWEES' })
  const [mutual] = page.lists
  mutual?.appear()()
  backEnd.answers['POST /follow/ben'] = () => {
    people.MUTUAL.push(person('ben', { ifollowHim: 'YES', mutualFollow: 'YES' }))
    return { id: 'ben', following: 'YES' }
  }
  await tap(2, 'ben')
  await settled()
  mutual?.appear()
  await settled()
  expect(shown()[0]).toBe('fay:- ben:-')
})
