import { expect, test } from 'vitest'
import { LatestFirst } from './latestFirst'

test('the latest goes first, what is no longer wanted never runs, and a failure frees its place', async () => {
  const ran: string[] = []
  const works = new LatestFirst(1)
  const run = (name: string, isWanted = true) =>
    works.run(
      () => isWanted,
      async () => {
        ran.push(name)
        if (name === 'fails') throw new Error(name)
        return name
      },
    )
  const results = await Promise.allSettled([run('fails'), run('early'), run('left', false), run('late')])
  expect(ran).toEqual(['fails', 'late', 'early'])
  expect(results.map((result) => (result.status === 'fulfilled' ? result.value : 'error'))).toEqual(['error', 'early', undefined, 'late'])
})
