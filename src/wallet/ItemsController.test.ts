import { expect, test, vi } from 'vitest'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import { fakeBackEnd } from '../service/fakeBackEnd'
import { ItemsController } from './ItemsController'

fakeBackEnd({ 'GET /photo/paper/check': () => false, 'POST /photo/paper/daily': null })

test('the sheets that were just taken are not offered again, but those of the next day are, on the same page', async () => {
  vi.useFakeTimers()
  vi.spyOn(nav, 'openDialog').mockResolvedValue(undefined)
  const items = register(new ItemsController())
  await items.claim()
  const areTaken = []
  for (const hours of [0, 24]) {
    await vi.advanceTimersByTimeAsync(hours * 3_600_000)
    await items.openTemporaryPaper()
    areTaken.push(items.isTaken)
  }
  vi.useRealTimers()
  expect(areTaken).toEqual([true, false])
})
