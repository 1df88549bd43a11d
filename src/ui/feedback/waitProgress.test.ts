import { expect, test } from 'vitest'
import { lastProgressTick, waitProgress } from './waitProgress'

test('climbs at the pace of each stretch and stops short of the end', () => {
  const atSecond = (seconds: number) => waitProgress(seconds * 2)
  expect([0, 15, 44, 60, 120, 156, 1000].map(atSecond)).toEqual([0, 0.3, 0.45, 0.6, 0.9, 0.99, 0.99])
  const steps = [91, 92, 93, 96, 244, 248, lastProgressTick, lastProgressTick + 8]
  expect(steps.map((tick) => Math.round((waitProgress(tick) - waitProgress(tick - 1)) * 100))).toEqual([0, 1, 0, 1, 0, 1, 1, 0])
})
