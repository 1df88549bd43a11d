import { afterEach, expect, test } from 'vitest'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import { BannerList } from './BannerList'

const replies: ((data: unknown) => void)[] = []
fakeBackEnd({ 'GET /banner/list': () => new Promise((reply) => replies.push(reply)) })
afterEach(() => replies.splice(0))
const banner = (id: string, sort = 1) => ({ id, name: id, image: `${id}.webp`, route: '/web', sort })

test('banners are replaced only by others, and never by a failure', async () => {
  const list = new BannerList()
  const load = async (data: unknown) => {
    const loading = list.refresh()
    replies.shift()?.(data)
    await loading
    return list.banners
  }
  const first = await load([banner('a'), banner('b')])
  expect(await load([banner('a', 7), banner('b')])).toBe(first)
  expect(await load(refusal(1))).toBe(first)
  expect((await load([banner('b'), banner('a')])).map(({ id }) => id)).toEqual(['b', 'a'])
  expect(await load([])).toEqual([])
})
test('after a change of the language the older reply counts no more', async () => {
  const list = new BannerList()
  const loads = [list.refresh(), list.refresh(), list.refresh({ force: true })]
  expect(replies).toHaveLength(2)
  replies[1]?.([banner('new')])
  replies[0]?.([banner('old')])
  await Promise.all(loads)
  expect(list.banners.map(({ id }) => id)).toEqual(['new'])
})
