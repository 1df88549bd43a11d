import { beforeEach, expect, test, vi } from 'vitest'
import { writeStoredValue } from '../../phone/keyValueStore'
import { readPicture } from '../../phone/pictures'
import { ApiService } from '../../service/api/ApiService'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { saveToken } from '../../service/storedToken'
import { askForFeed } from './ahead'
import { fetchRecommendHome } from './api'

vi.mock('../../phone/pictures', () => ({ readPicture: vi.fn() }))
const backEnd = fakeBackEnd({ 'GET /recommend/home': [{ roleId: 'a', image: 'a.webp' }] })
const signedIn = { user_info_key: '{"id":"u1","gender":"FEMALE"}', last_chat_character: undefined }
const store = (values: object, token: string | undefined = 'mine') => {
  saveToken(token)
  for (const [key, value] of Object.entries({ ...signedIn, ...values })) writeStoredValue(key, value)
}
beforeEach(() => {
  vi.mocked(readPicture).mockClear()
  ApiService.token = 'mine'
})
const pictures = () => vi.mocked(readPicture).mock.calls.map(([address]) => address)

test('what was asked ahead answers the first request for it, and no other', async () => {
  store({})
  await askForFeed()
  expect(pictures()).toEqual(['a.webp'])
  for (const requests of [1, 2]) {
    const { data } = await fetchRecommendHome([])
    expect([data?.map(({ roleId }) => roleId), backEnd.asked.length]).toEqual([['a'], requests])
  }
})

test('the creation that the user chatted with last comes first', async () => {
  store({ last_chat_character: { roleId: 'z', image: 'z.webp' } })
  await askForFeed()
  await fetchRecommendHome(['z'])
  expect([pictures(), backEnd.asked]).toEqual([['z.webp'], ['GET /recommend/home?excludeIds=z&limit=10']])
})

test.each([
  ['nobody is signed in', {}, ''],
  ['the session has lost its user', { user_info_key: undefined }],
  ['the user has yet to complete their profile', { user_info_key: '{"id":"u1"}' }],
])('nothing is asked ahead while %s', async (_case, values, token?: string) => {
  store(values, token)
  await askForFeed()
  expect(backEnd.asked).toEqual([])
})

test('a reply to another session is shown to nobody', async () => {
  store({})
  await askForFeed()
  ApiService.token = 'of somebody else'
  await fetchRecommendHome([])
  expect(backEnd.asked.length).toBe(2)
})
