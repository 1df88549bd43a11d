import { expect, test } from 'vitest'
import { nav } from '../../kit/navigator'
import { whileLoading } from './loadingOverlay'

test('nobody leaves a page whose request is on its way', async () => {
  void nav.openPage(() => null, { name: 'home' })
  void nav.openPage(() => null, { name: 'form' })
  const request = Promise.withResolvers<void>()
  const work = whileLoading(request.promise)
  nav.back()
  expect(nav.top?.name).toBe('form')
  request.resolve()
  await work
  nav.back()
  expect(nav.top?.name).toBe('home')
})
