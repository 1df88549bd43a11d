import { afterEach, beforeAll, expect, test } from 'vitest'
import { nav } from '../../kit/navigator'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import { ShareController } from './ShareController'

const open = (name: string) => void nav.openPage(() => null, { name })
const backEnd = fakeBackEnd()
beforeAll(() => open('home'))
afterEach(() => nav.closeRoutesUntil(({ name }) => name === 'home'))

test.each<[string, (share: ShareController) => void, string[]]>([
  ['closes its page', () => {}, ['home']],
  ['closes no page that lies over it', () => open('other'), ['home', '/share', 'other']],
  ['closes nothing once it was left, not even the next share', (share) => share.close(), ['home', '/share']],
])('a share that fails %s', async (_case, meanwhile, left) => {
  const reply = Promise.withResolvers()
  backEnd.answers['POST /share'] = reply.promise
  open('/share')
  const share = new ShareController({ id: 'x', kind: 'NORMAL', name: '', summary: '', imageUrl: '', author: '', shareable: true })
  const shared = share.ensureShareId()
  meanwhile(share)
  reply.resolve(refusal(1001, 'Not now'))
  expect(await shared).toBe(false)
  expect(nav.openRoutes.map(({ name }) => name)).toEqual(left)
})
