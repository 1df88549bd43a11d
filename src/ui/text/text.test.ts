import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { keywordSpans } from './keywords'
import { Typewriter, type TypewriterStep } from './typewriter'

const marked = (text: string, keywords: string[]) =>
  keywordSpans(text, keywords)
    .map((span) => (span.isKeyword ? `[${span.text}]` : span.text))
    .join('')

test('emphasises the earliest keyword, whole', () => {
  expect(marked('abcabc', ['bc', 'abc'])).toBe('[abc][abc]')
  expect(marked('xab', ['b', 'ab'])).toBe('x[ab]')
  expect(marked('one two', ['', 'three'])).toBe('one two')
})

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const typed = (text: string) => {
  const steps: TypewriterStep[] = []
  const typewriter = new Typewriter(text, (step) => steps.push(step))
  typewriter.start()
  return { typewriter, steps }
}

test('types one visible character at a time and says when all are there', () => {
  const { steps } = typed('a👍🏽b')
  vi.advanceTimersByTime(1000)
  expect(steps.map((step) => step.shown)).toEqual(['', 'a', 'a👍🏽', 'a👍🏽b'])
  expect(steps.map((step) => step.done)).toEqual([false, false, false, true])
})

test('an empty text is done at once, or its reader would wait for ever', () => {
  expect(typed('').steps).toEqual([{ shown: '', done: true }])
})

test('goes on after a pause, and can be cut short', () => {
  const { typewriter, steps } = typed('abcdef')
  vi.advanceTimersByTime(66)
  typewriter.pause()
  vi.advanceTimersByTime(1000)
  expect(steps.at(-1)?.shown).toBe('ab')
  typewriter.start()
  vi.advanceTimersByTime(33)
  expect(steps.at(-1)?.shown).toBe('abc')
  typewriter.finish()
  expect(steps.at(-1)).toEqual({ shown: 'abcdef', done: true })
})
