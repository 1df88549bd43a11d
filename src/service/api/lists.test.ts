import { expect, test } from 'vitest'
import { everyPage } from './lists'

test.each([
  ['the same page again and again', () => [{ id: 'a' }], 1],
  ['ever new ones', (page: number) => [{ id: `${page}` }], 100],
])('a list of which the back end always has another page ends: %s', async (_case, list, length) => {
  const { data } = await everyPage(async (page) => ({ data: { list: list(page), hasNextPage: true } }))
  expect(data).toHaveLength(length)
})
