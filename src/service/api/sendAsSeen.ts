import { type ApiResult, changedMeanwhile } from './result'

interface Seen<N> {
  /** Reads how it is now. */
  read: () => Promise<ApiResult<N>>
  /** Whether that is what the user saw when they asked for the change. */
  isAsSeen: (now: N) => boolean | Promise<boolean>
  /** Shows the newest where it is not, unless `read` has done so. */
  show?: (now: N) => unknown
}
/**
 * Sends a request that deletes, replaces, resets or moves on something, if it still is what the user saw. Another device may
 * have gone on with it since, or a lost reply may have changed it. Then the user gets the newest, and nothing is sent.
 */
export async function sendAsSeen<N, T>({ read, isAsSeen, show }: Seen<N>, send: (now: N) => Promise<ApiResult<T>>): Promise<ApiResult<T>> {
  const { error, data: now } = await read()
  if (error) return { error }
  if (await isAsSeen(now)) return send(now)
  show?.(now)
  return { error: changedMeanwhile }
}
