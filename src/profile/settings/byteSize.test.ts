import { expect, test } from 'vitest'
import { formatByteSize } from './byteSize'

test.each([
  [0, '0 B'],
  [1023, '1023 B'],
  [1024, '1.00 KB'],
  [1536, '1.50 KB'],
  [2 ** 20 - 1, '1024.00 KB'],
  [2 ** 20, '1.00 MB'],
  [2 ** 30, '1.00 GB'],
  [2 ** 41, '2048.00 GB'],
])('%i bytes are %s', (bytes, text) => {
  expect(formatByteSize(bytes)).toBe(text)
})
