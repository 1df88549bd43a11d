import { steadyTime } from '../../kit/clock'
import { type ApiResult, changedMeanwhile } from './result'

interface Seen<N> {
  /** Names what the user asks for, with the ids of what it is about. */
  what: string
  /** Reads how it is now. */
  read: () => Promise<ApiResult<N>>
  /** Whether that is what the user saw when they asked for the change. */
  isAsSeen: (now: N) => boolean | Promise<boolean>
  /** Shows the newest where it is not, unless `read` has done so. */
  show?: (now: N) => unknown
}
/** What was refused last. Its newest state counts as seen for a minute. */
let refused: { what: string; until: number } | undefined

/**
 * Sends a request that deletes, replaces, resets or moves on something, if it still is what the user saw. Another device may
 * have gone on with it since, or a lost reply may have changed it. Then the user gets the newest, and nothing is sent until
 * they ask again. The same is refused only once, because a service may word it otherwise on every read.
 */
export async function sendAsSeen<N, T>(
  { what, read, isAsSeen, show }: Seen<N>,
  send: (now: N) => Promise<ApiResult<T>>,
): Promise<ApiResult<T>> {
  const isAskedAgain = refused?.what === what && steadyTime() < refused.until
  const { error, data: now } = await read()
  if (error) return { error }
  if (isAskedAgain || (await isAsSeen(now))) {
    const reply = await send(now)
    if (!reply.error) refused = undefined
    return reply
  }
  refused = { what, until: steadyTime() + 60_000 }
  show?.(now)
  return { error: changedMeanwhile }
}
