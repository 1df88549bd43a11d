import { steadyTime } from '../../kit/clock'
import { ApiService } from './ApiService'
import type { Thing } from './lists'
import { type ApiResult, loginExpired, longestWork, mapData, mayHaveArrived, mayStillWork, readsBehind, sessionOver } from './result'

type There = ApiResult<boolean>
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))
/**
 * Deletes something. It may be gone already: an earlier reply was lost, or another device has deleted it. So after a failure
 * this looks whether it is still there, and what is gone counts as deleted.
 *
 * `again` sends the request once more if its reply was lost and the thing is still there. Where that could delete something
 * new, it is false: then this waits for as long as the back end may still be working on the first one.
 */
export async function removeOnce(
  send: () => Promise<ApiResult<undefined>>,
  isThere: () => Promise<There>,
  again: typeof send | false = send,
): Promise<ApiResult<undefined>> {
  const isOver = ApiService.followSession()
  let reply = await send()
  let [from, end] = [0, 0]
  if (reply.error && reply.error !== sessionOver && mayHaveArrived(reply.error)) {
    // Reads know of it by then, and a phone that has changed its network is online again.
    from = steadyTime() + readsBehind
    end = from + (mayStillWork(reply.error) ? longestWork : 0)
    if (again) {
      await pause(readsBehind)
      const { error, data: isLeft } = await isThere()
      if (isOver()) return { error: sessionOver }
      if (isLeft === false) return { data: undefined }
      if (!error) reply = await again()
      end = steadyTime() + readsBehind
    }
  }
  if (!reply.error || reply.error === sessionOver) return reply
  const { data: isLeft } = await untilGone(isThere, from, end)
  return isLeft === false ? { data: undefined } : reply
}
/**
 * Looks until something is gone, or the time is over. Yields whether it is still there. Before `from`, a read may not know of it
 * yet, so that it would seem to be gone.
 */
export async function untilGone(isThere: () => Promise<There>, from: number, end: number): Promise<There> {
  const isOver = ApiService.followSession()
  for (;;) {
    const now = steadyTime()
    const reply = now < from ? undefined : await isThere()
    if (isOver()) return { error: sessionOver }
    if (reply && (!reply.data || now >= end)) return reply
    await pause(reply ? Math.min(300, end - now) : from - now)
  }
}
/** Whether something still exists. For what was deleted, the back end refuses, sends nothing, or sets `deleted`. */
export async function canBeRead(read: Promise<ApiResult<{ deleted?: boolean } | undefined>>): Promise<There> {
  const { error, data } = await read
  if (error && (mayHaveArrived(error) || error.code === loginExpired)) return { error }
  return { data: !!data && !data.deleted }
}
export const isAmong = (list: Promise<ApiResult<readonly Thing[]>>, ...ids: readonly (string | undefined)[]): Promise<There> =>
  mapData(list, (things) => things.some(({ id }) => ids.includes(id)))
