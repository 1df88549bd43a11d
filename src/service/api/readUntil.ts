import { steadyTime } from '../../kit/clock'
import type { ApiResult } from './result'

const askAgainAfter = 300

/**
 * Reads again and again until the reply knows of what this phone has just done. `isEnough` also gets the time when it was asked
 * for: however long a reply takes, it tells what was there then.
 */
export async function readUntil<T>(read: () => Promise<ApiResult<T>>, isEnough: (now: T, asked: number) => boolean): Promise<ApiResult<T>> {
  for (;;) {
    const asked = steadyTime()
    const reply = await read()
    if (reply.error || isEnough(reply.data, asked)) return reply
    await new Promise((resolve) => setTimeout(resolve, askAgainAfter))
  }
}
