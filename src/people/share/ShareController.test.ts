import { afterEach, beforeAll, expect, test } from 'vitest'
import { nav } from '../../kit/navigator'
import { find, register, registerFor } from '../../kit/registry'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import type { ShareInfo } from '../openers'
import { ShareController } from './ShareController'

const open = (name: string) => void nav.openPage(() => null, { name })
const shareAnother = () => {
  nav.closeRoute()
  open('/share')
}
const backEnd = fakeBackEnd()
beforeAll(() => open('home'))
afterEach(() => nav.closeRoutesUntil(({ name }) => name === 'home'))

test.each<[string, () => void, string[]]>([
  ['closes its page', () => {}, ['home']],
  ['closes no page that lies over it', () => open('other'), ['home', 'other']],
  ['closes nothing once it was left, not even the next share', shareAnother, ['home', '/share']],
])('a share that fails %s', async (_case, meanwhile, left) => {
  const reply = Promise.withResolvers()
  backEnd.answers['POST /share'] = reply.promise
  open('/share')
  const info: ShareInfo = { id: 'x', kind: 'NORMAL', name: '', summary: '', imageUrl: '', author: '', shareable: true }
  registerFor(nav.top, () => register(new ShareController(info)))
  const shared = find(ShareController).ensureShareId()
  meanwhile()
  reply.resolve(refusal(1001, 'Not now'))
  expect(await shared).toBe(false)
  expect(nav.openRoutes.map(({ name }) => name)).toEqual(left)
})
