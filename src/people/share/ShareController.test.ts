import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { ShareController } from './ShareController'

const open = (name: string) => void nav.openPage(() => null, { name })
beforeAll(() => open('home'))
afterEach(() => {
  nav.closeRoutesUntil(({ name }) => name === 'home')
  vi.unstubAllGlobals()
})

test.each<[string, (share: ShareController) => void, string[]]>([
  ['closes its page', () => {}, ['home']],
  ['closes no page that lies over it', () => open('other'), ['home', '/share', 'other']],
  ['closes nothing once it was left, not even the next share', (share) => share.close(), ['home', '/share']],
])('a share that fails %s', async (_case, meanwhile, left) => {
  let answer = (_reply: Response) => {}
  vi.stubGlobal('fetch', () => new Promise<Response>((done) => (answer = done)))
  open('/share')
  const share = new ShareController({ id: 'x', kind: 'NORMAL', name: '', summary: '', imageUrl: '', author: '', shareable: true })
  const shared = share.ensureShareId()
  meanwhile(share)
  answer(Response.json({ code: 1001, msg: 'Not now' }))
  expect(await shared).toBe(false)
  expect(nav.openRoutes.map(({ name }) => name)).toEqual(left)
})
