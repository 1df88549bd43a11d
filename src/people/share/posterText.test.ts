import { expect, test } from 'vitest'
import { breakLines } from './posterText'

/** Chinese and Japanese letters are twice as wide. */
const measure = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\u2e80' ? 2 : 1), 0)

test.each([
  ['words stay whole', 'The lamp is lit again', 9, 4, ['The lamp', 'is lit', 'again']],
  ['a long word breaks', 'Abracadabra!', 5, 4, ['Abrac', 'adabr', 'a!']],
  ['what does not fit ends in dots', 'one two three four five', 9, 2, ['one two', 'three…']],
  ['a full last line needs no dots', 'one two three four', 10, 2, ['one two', 'three four']],
  ['quotes and brackets stay with their words', `It's "a sea" (of 'tin')`, 6, 9, [`It's`, '"a', 'sea"', '(of', `'tin')`]],
  ['a line may end between two quotes', '"谁？""我。""进来。"', 8, 9, ['"谁？"', '"我。"', '"进来。"']],
  ['no opening quote stands before the dots', 'Say "I do"', 6, 1, ['Say…']],
  ['line breaks are blanks', 'one\n\ntwo', 9, 2, ['one two']],
  ['nothing gives no line', '  ', 9, 2, []],
])('%s', (_case, text, width, lines, expected) => {
  expect(breakLines(text, width, lines, measure)).toEqual(expected)
})
test.each(['夜の図書館で、あなたの「物語」が(また)始まります。', '他说"你好"，然后《图书馆》的灯亮了（真的）。'])(
  '%s breaks between words, and punctuation stays with them',
  (text) => {
    for (let width = 10; width < 20; width++) {
      const lines = breakLines(text, width, 9, measure)
      expect(lines.join('')).toBe(text)
      expect(lines.filter((line) => /^[、。，」》）)]|[「《（("]$/.test(line))).toEqual([])
    }
  },
)
