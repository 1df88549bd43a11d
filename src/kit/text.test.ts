import { expect, test } from 'vitest'
import { hasSameLetters } from './text'

test.each([
  ['“Wait…” she said.\r\n\r\nRain ☔', '"Wait..." she said.\nRain', true],
  ['深夜の　ﾗｼﾞｵ！', '深夜のラジオ', true],
  [undefined, ' ', true],
  ['Chapter 1', 'Chapter 2', false],
  ['ハート', 'ハト', false],
  ['❤️ ', '❤', true],
  ['🌙', '⭐', false],
])('%j and %j say the same: %s', (one, other, isSame) => expect(hasSameLetters(one, other)).toBe(isSame))
