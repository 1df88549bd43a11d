import { autorun } from 'mobx'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import { UserRecord } from '../../records/user'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { tellChanged } from '../../service/heldRecords'
import * as toasts from '../../ui/feedback/toast'
import { FollowingFeedController } from './FollowingFeedController'

let followed: string[]
let asked: string[]
let feed: FollowingFeedController
const work = (author: string, nth: number) => {
  const id = `${author}${nth}`
  return { id: `f-${id}`, roleId: id, source: 'AI_ROLE', user: { id: author }, accessoryMap: { id, aiName: id } }
}
const backEnd = fakeBackEnd({
  'GET /user': { id: 'me' },
  'GET /feed/user/list': () => followed.map((id) => ({ id })),
  'GET /feed/page': ({ query }) => {
    asked.push([query.get('roleType') ?? query.get('source'), query.get('pageNum'), ...query.getAll('userIds')].join(' '))
    const works = query.getAll('userIds').map((author) => work(author, Number(query.get('pageNum'))))
    const strayed = { ...work('ann', 9), source: 'WORLD_BOOK' }
    return { list: [...works, strayed], hasNextPage: query.get('pageNum') === '1' }
  },
})
beforeEach(() => {
  followed = ['ann', 'ben']
  asked = []
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
})
afterEach(() => {
  feed.close()
  vi.restoreAllMocks()
})
const settled = () => new Promise((done) => setTimeout(done, 10))

async function openFeed() {
  feed = register(new FollowingFeedController())
  feed.tabs.select(1)
  await settled()
  const characters = feed.lists[1]
  return { characters, names: () => characters?.items.map(({ character }) => character?.aiName).join(' ') }
}

test('a tab asks for the works of those followed, and leaves out what is of another kind', async () => {
  const { names } = await openFeed()
  expect(asked).toEqual(['NORMAL 1 ann ben'])
  expect(names()).toBe('ann1 ben1')
})

test('a follow elsewhere reloads what is in sight, and only that', async () => {
  const { characters, names } = await openFeed()
  await feed.loadMore()
  characters?.see(characters.items)
  followed = ['ben', 'cat']
  asked = []
  postAppEvent('followOperations')
  await settled()
  expect(asked).toEqual(['NORMAL 1 ben cat', 'NORMAL 2 ben cat'])
  expect(names()).toBe('ben1 cat1 ben2 cat2')
})

test('who follows somebody after nobody is not told that there is nothing, while their works are on their way', async () => {
  followed = []
  const { characters } = await openFeed()
  const states: unknown[] = []
  const stop = autorun(() => states.push(characters?.status))
  followed = ['ann']
  postAppEvent('followOperations')
  await settled()
  stop()
  expect(states).toEqual(['STATUS_EMPTY', 'STATUS_LOADING', 'STATUS_CONTENT'])
})

test('who is blocked is gone at once, even while the back end is out of reach', async () => {
  const { names } = await openFeed()
  backEnd.answers = {}
  postAppEvent('blockOperations', { userInfo: UserRecord.of({ id: 'ann' }) })
  await settled()
  expect(feed.people?.map(({ id }) => id)).toEqual(['ben'])
  expect(names()).toBe('ben1')
})

test('a character that was edited elsewhere changes in its place', async () => {
  const { names } = await openFeed()
  tellChanged(CharacterRecord.of({ id: 'ann1', aiName: 'Annabel' }))
  await settled()
  expect(names()).toBe('Annabel ben1')
})

test('while nobody knows who is followed, a list has failed; when it loads again, it asks for them too', async () => {
  const { answers } = backEnd
  backEnd.answers = {}
  const { characters, names } = await openFeed()
  expect([characters?.status, asked]).toEqual(['STATUS_ERROR', []])
  backEnd.answers = answers
  await characters?.refreshFirstPage()
  expect(names()).toBe('ann1 ben1')
})
