import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { toasts } from './toastState'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.runAllTimers()
  vi.useRealTimers()
})
const shown = () => toasts.current?.text

test('a repeated message neither restarts nor outstays its time', () => {
  toasts.show('saved')
  const first = toasts.count
  vi.advanceTimersByTime(1500)
  toasts.show('saved')
  expect(toasts.count).toBe(first)
  vi.advanceTimersByTime(500)
  expect(toasts.current?.leaving).toBe(true)
  vi.advanceTimersByTime(350)
  expect(shown()).toBeUndefined()
  toasts.show('saved')
  expect(shown()).toBe('saved')
})

test('a message that is repeated while it fades comes back', () => {
  toasts.show('failed')
  vi.advanceTimersByTime(2100)
  toasts.show('failed')
  vi.advanceTimersByTime(1900)
  expect(toasts.current).toEqual({ text: 'failed', leaving: false })
})

test('another message takes the place of the one on screen, for its own two seconds', () => {
  toasts.show('saved')
  vi.advanceTimersByTime(1900)
  toasts.show('failed')
  expect(toasts.current).toEqual({ text: 'failed', leaving: false })
  vi.advanceTimersByTime(1900)
  expect(shown()).toBe('failed')
  toasts.show('')
  toasts.show(undefined)
  expect(shown()).toBe('failed')
})

test('a tap just before the time is up ends it once', () => {
  toasts.show('saved')
  vi.advanceTimersByTime(1900)
  toasts.dismiss()
  vi.advanceTimersByTime(300)
  toasts.dismiss()
  expect(shown()).toBe('saved')
  vi.advanceTimersByTime(50)
  expect(shown()).toBeUndefined()
})
