import { expect, test, vi } from 'vitest'
import { DownloadTurns } from './Turns'

/** Each download takes `takes` milliseconds. Pictures in `left` have left the screen by then and are not wanted any more. */
function begin(turns: DownloadTurns, names: string, takes: number, left = '') {
  const begun: string[] = []
  const download = async (name: string) => {
    begun.push(name)
    await new Promise((done) => setTimeout(done, takes))
    if (name === 'b') throw new Error('lost')
  }
  for (const name of names) {
    const isWanted = () => !left.includes(name)
    turns.run(isWanted, () => download(name)).catch(() => {})
  }
  return () => begun.join('')
}

test('pictures that have left the screen are not downloaded, failures do not block others, and only a fast connection runs many downloads', async () => {
  vi.useFakeTimers()
  const turns = new DownloadTurns()
  const begun = begin(turns, 'abcdefghijk', 3000, 'ef')
  expect(begun()).toBe('a')
  await vi.advanceTimersByTimeAsync(3100)
  expect(begun()).toBe('abcd')
  await vi.advanceTimersByTimeAsync(3000)
  expect(begun()).toBe('abcdghi')
  await vi.runAllTimersAsync()

  const begunQuickly = begin(turns, 'abcdefghijklmnopqrst', 100)
  await vi.advanceTimersByTimeAsync(150)
  expect(begunQuickly()).toBe('abcdefghijklmno')
  vi.useRealTimers()
})
test('downloads that hang do not keep the others away', async () => {
  vi.useFakeTimers()
  const turns = new DownloadTurns()
  begin(turns, 'hangs', 60_000)
  const begun = begin(turns, 'x', 100)
  await vi.advanceTimersByTimeAsync(13_000)
  expect(begun()).toBe('x')
  vi.useRealTimers()
})
