import { expect, test, vi } from 'vitest'
import { changedMeanwhile, connectError } from './result'
import { sendAsSeen } from './sendAsSeen'

test('what a service words otherwise on every read is refused once; other things, and the same much later, are looked at again', async () => {
  vi.useFakeTimers()
  const show = vi.fn()
  const ask = async (what: string, error?: typeof connectError) => {
    const read = async () => ({ data: 'reworded' })
    const reply = await sendAsSeen({ what, read, isAsSeen: () => false, show }, async () => (error ? { error } : { data: 'sent' }))
    return reply.error ?? reply.data
  }
  expect([await ask('delete 1'), await ask('delete 2')]).toEqual([changedMeanwhile, changedMeanwhile])
  // Its reply is lost, so it is sent again.
  expect([await ask('delete 2', connectError), await ask('delete 2')]).toEqual([connectError, 'sent'])
  expect([await ask('delete 2'), show.mock.calls.length]).toEqual([changedMeanwhile, 3])
  await vi.advanceTimersByTimeAsync(61_000)
  expect(await ask('delete 2')).toBe(changedMeanwhile)
  vi.useRealTimers()
})
