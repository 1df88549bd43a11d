import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { formatDateText } from './dates'

beforeEach(() => void vi.stubEnv('TZ', 'Asia/Shanghai'))
afterEach(() => void vi.unstubAllEnvs())

const utc = { isUtc: true }
test.each([
  ['2025-08-05 14:03:09', 'yyyy-MM-dd HH:mm:ss', {}, '2025-08-05 14:03:09'],
  ['2025-08-05', 'M d,yyyy', { withMonthNames: true }, 'August 5,2025'],
  ['2025-08-05', 'yyyy年M月d日', {}, '2025年8月5日'],
  ['2025-08-05 14:03:09', 'yyyy.MM.dd HH:mm', utc, '2025.08.05 22:03'],
  ['2025-12-31T20:00:00.123z', 'yyyy.MM.dd H:m:s', utc, '2026.01.01 4:0:0'],
  ['2025-08-05T14:03:09-02:30', 'yyyy.MM.dd HH:mm', utc, '2025.08.06 00:33'],
  ['2025-08-05 14:03:09', 'yy yyyyy', {}, 'yy 2025y'],
  ['2025-08-05', 'yyyy', utc, ''],
  ['yesterday', 'yyyy', {}, ''],
  ['', 'yyyy', utc, ''],
])('"%s" as "%s"', (text, pattern, options, expected) => {
  expect(formatDateText(text, pattern, options)).toBe(expected)
})
