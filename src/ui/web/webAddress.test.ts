import { expect, test } from 'vitest'
import { homePage } from './documents'
import { webPageOf } from './webAddress'

const home = homePage
test.each([
  ['example.org/help', 'https://example.org/help', 'Nuvra'],
  ['http://example.org/', 'http://example.org/', 'Nuvra'],
  ['ftp://example.org/file', home, 'Nuvra'],
  ['javascript:alert(1)', home, 'Nuvra'],
  ['https://', home, 'Nuvra'],
  [{ url: 'https://example.org/a', title: 'A' }, 'https://example.org/a', 'A'],
  [{ url: 5, title: 'A' }, home, 'A'],
  [undefined, home, 'Nuvra'],
  ['MSA', home, 'Nuvra'],
  ['discord', 'community', 'Discord'],
])('%j opens %s', (argument, address, title) => {
  const page = webPageOf(argument)
  expect(page.title).toBe(title)
  expect(page.address).toContain(address)
})
