import { expect, test } from 'vitest'
import { fitText } from './fitText'

const family = '👨‍👩‍👧'

// The bar is the caret.
test.each([
  ['typing into a full text', 'abcx|de', 5, 'abcde', 'abc|de'],
  ['a pasted text that fits in part', 'a1234|b', 4, 'ab', 'a12|b'],
  ['an emoji of several code points is one character', `${family}${family}|`, 2, family, `${family}${family}|`],
  ['an emoji too many goes as a whole', `ab${family}|`, 2, 'ab', 'ab|'],
  ['a longer text that the app had set is not cut', 'abcd|fgh', 3, 'abcdefgh', 'abcd|fgh'],
  ['and cannot grow', 'abcdefghi|', 3, 'abcdefgh', 'abcdefgh|'],
  ['no limit', 'abc|', undefined, '', 'abc|'],
])('%s', (_, edited, limit, before, expected) => {
  const caret = edited.indexOf('|')
  const result = fitText({ text: edited.replace('|', ''), caret }, limit, before)
  expect(`${result.text.slice(0, result.caret)}|${result.text.slice(result.caret)}`).toBe(expected)
})
