import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { removeOnce } from './removeOnce'
import { ApiError, type ApiResult, connectError, longestWork, readsBehind } from './result'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const refused = new ApiError('No', 1001)
test.each<[string, ApiError, ApiResult<boolean>[], string]>([
  ['is gone, though the reply was lost', connectError, [{ data: false }], 'deleted'],
  ['is gone, though the first read is older', connectError, [{ data: true }, { data: false }], 'deleted'],
  ['another device has deleted', refused, [{ data: false }], 'deleted'],
  ['is still there', refused, [{ data: true }], 'No'],
  ['is still there, for the request was lost', connectError, Array(9).fill({ data: true }), 'connect_error'],
  ['may still be there', connectError, Array(9).fill({ error: connectError }), 'connect_error'],
])('deleting what %s', async (_case, error, reads, outcome) => {
  const reply = removeOnce(
    async () => ({ error }),
    async () => reads.shift() ?? { data: false },
  )
  await vi.advanceTimersByTimeAsync(5000)
  expect((await reply).error?.message ?? 'deleted').toBe(outcome)
})

test('after an answer such as 503, nobody waits for a deletion that will not come', async () => {
  const told = vi.fn()
  const [send, isThere] = [async () => ({ error: new ApiError('Busy', 503) }), async () => ({ data: true })]
  void removeOnce(send, isThere, false).then(told)
  await vi.advanceTimersByTimeAsync(readsBehind)
  expect(told).toHaveBeenCalledWith({ error: expect.objectContaining({ code: 503 }) })
})

const never = Number.POSITIVE_INFINITY
const works = [0, 1000, 2200, 8000, never]
test.each(
  works.flatMap((work) => [0, readsBehind].flatMap((late) => [true, false].map((isSentAgain) => [work, late, isSentAgain] as const))),
)(
  'what became of a deletion is told as it is: the connection breaks, it is done after %d ms, reads are %d ms late, sent again: %s',
  async (work, late, isSentAgain) => {
    const [made, start] = [performance.now() - 100, performance.now()]
    let gone = start + work
    const isGone = () => performance.now() >= gone
    const send = vi.fn(async (): Promise<ApiResult<undefined>> => {
      if (send.mock.calls.length === 1) return { error: connectError }
      if (isGone()) return { error: refused }
      gone = performance.now()
      return { data: undefined }
    })
    const isThere = async () => ({ data: performance.now() - late >= made && performance.now() - late < gone })
    const told = removeOnce(send, isThere, isSentAgain && send).then(({ error }) => [error?.message ?? 'deleted', isGone()])
    await vi.advanceTimersByTimeAsync(longestWork + readsBehind)
    expect(await told).toEqual(isSentAgain || work < never ? ['deleted', true] : ['connect_error', false])
    const isKnownGone = work + late <= readsBehind
    expect(send).toHaveBeenCalledTimes(isSentAgain && !isKnownGone ? 2 : 1)
  },
)
