import { expect, test } from 'vitest'
import { encodeExploreStates, parseExploreStates } from './exploreStates'

test.each([
  [
    '{"exploreState":[{"name":3},{"name":"Lost","description":"At sea"}]}',
    [
      ['3', ''],
      ['Lost', 'At sea'],
    ],
  ],
  ['{"exploreState":"Lost"}', []],
  ['{"exploreState":[{"name":"Lost"},"Found"]}', []],
  ['[]', []],
  ['{', []],
  [undefined, []],
])('%s', (text, expected) => {
  expect(parseExploreStates(text).map(({ name, description }) => [name, description])).toEqual(expected)
})
test('texts are kept without the blanks around them', () => {
  expect(encodeExploreStates([{ name: ' Lost ', description: '\n' }])).toBe('{"exploreState":[{"name":"Lost","description":""}]}')
})
