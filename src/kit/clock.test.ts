import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const hour = 3_600_000
test.each([
  ['is set back under a waiting user', false, -hour, 0],
  ['is set ahead under a waiting user', false, hour, 0],
  ['is set back in the background', true, -hour, 0],
  ['goes on while the phone sleeps', true, hour, hour],
])('a wait lasts as long as it should when the clock %s', async (_case, isInBackground, change, slept) => {
  vi.useFakeTimers()
  const page = Object.assign(new EventTarget(), { hidden: false })
  vi.stubGlobal('document', page)
  vi.resetModules()
  const { steadyTime } = await import('./clock')
  const start = steadyTime()
  const show = (isShown: boolean) => {
    page.hidden = !isShown
    page.dispatchEvent(new Event('visibilitychange'))
  }
  if (isInBackground) show(false)
  vi.setSystemTime(Date.now() + change)
  if (isInBackground) show(true)
  vi.advanceTimersByTime(1000)
  expect(Math.round(steadyTime() - start)).toBe(slept + 1000)
})
