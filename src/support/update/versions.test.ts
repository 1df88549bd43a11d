import { expect, test } from 'vitest'
import { compareVersions } from './versions'

test.each<[string, string, number | undefined]>([
  ['1.2.4', '1.2.3', 1],
  ['1.2.3', '1.2.3+build.7', 0],
  ['1.10.0', '1.9.9', 1],
  ['1.0.0-beta.2', '1.0.0-beta.11', -1],
  ['1.0.0-rc.1', '1.0.0', -1],
  ['1.0.0-1', '1.0.0-alpha', -1],
  ['1.3', '1.2.3', undefined],
])('%s against %s', (a, b, sign) => {
  const result = compareVersions(a, b)
  expect(result && Math.sign(result)).toBe(sign)
})
