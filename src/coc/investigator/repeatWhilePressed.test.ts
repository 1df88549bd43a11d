import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { repeatWhilePressed } from './repeatWhilePressed'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a held button counts ever faster, and not once more after it is released', async () => {
  let isPressed = true
  const times: number[] = []
  const start = Date.now()
  void repeatWhilePressed(
    () => isPressed,
    () => times.push(Date.now() - start),
  )
  await vi.advanceTimersByTimeAsync(4000)
  const pauses = times.map((time, index) => time - (times[index - 1] ?? 0))
  expect([pauses.slice(0, 3), Math.min(...pauses), pauses.at(-1)]).toEqual([[100, 98, 96], 34, 34])
  isPressed = false
  const { length } = times
  await vi.advanceTimersByTimeAsync(1000)
  expect(times).toHaveLength(length)
})

test('it stops at the first refusal', async () => {
  const step = vi.fn(() => step.mock.calls.length < 3)
  void repeatWhilePressed(() => true, step)
  await vi.advanceTimersByTimeAsync(2000)
  expect(step).toHaveBeenCalledTimes(3)
})
