import { expect, test } from 'vitest'
import { breakLines } from './posterText'

/** Chinese and Japanese letters are twice as wide. */
const measure = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\u2e80' ? 2 : 1), 0)

test.each([
  ['words stay whole', 'The lamp is lit again', 9, 4, ['The lamp', 'is lit', 'again']],
  ['a long word breaks', 'Abracadabra!', 5, 4, ['Abrac', 'adabr', 'a!']],
  ['what does not fit ends in dots', 'one two three four five', 9, 2, ['one two', 'three…']],
  ['a full last line needs no dots', 'one two three four', 10, 2, ['one two', 'three four']],
  ['line breaks are blanks', 'one\n\ntwo', 9, 2, ['one two']],
  ['nothing gives no line', '  ', 9, 2, []],
])('%s', (_case, text, width, lines, expected) => {
  expect(breakLines(text, width, lines, measure)).toEqual(expected)
})
test('Japanese breaks between words and never before a full stop', () => {
  const lines = breakLines('夜の図書館で、あなたの物語が始まります。', 12, 9, measure)
  expect(lines.join('')).toBe('夜の図書館で、あなたの物語が始まります。')
  expect(lines.filter((line) => /^[、。]/.test(line))).toEqual([])
})
