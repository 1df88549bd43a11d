import { expect, test } from 'vitest'
import { en } from './en.ts'

test.each([
  ['I am reading', 'you are reading'],
  ["My sister was late, and so was I, I'm afraid", 'your sister was late, and so were you, you’re afraid'],
  ['that you are where I was', 'that I am where you were'],
  ["what am I to you if you're my friend", 'what are you to me if I’m your friend'],
])('"%s" is taken up as "%s"', (said, turned) => {
  expect(en.thing('said', said)).toBe(turned)
})
