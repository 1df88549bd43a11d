import { steadyTime } from '../../kit/clock'
import { writeJson } from '../../kit/json'
import { postAppEvent } from '../events'
import { type ApiResult, longestWork, mayHaveArrived, sessionOver } from './result'

/** What a request changes: a thing, by a name of its own, and the values that it sets there. */
export interface Change {
  of: string
  sets: object
}
/** The latest of each thing whose reply was lost, and until when the back end may still carry it out. */
const lost = new Map<string, { sets: Record<string, unknown>; until: number }>()
let settling: ReturnType<typeof setTimeout> | undefined
/** Call it when a reply was lost. Users were told that the request has failed, and see the former state. */
export function tellOnceSettled() {
  clearTimeout(settling)
  settling = setTimeout(() => postAppEvent('lostChangesSettled'), longestWork)
}
/** For tests: the app has ended and begun again. */
export function forgetChanges() {
  lost.clear()
  clearTimeout(settling)
}

/**
 * Sends a change. If the reply to an earlier one was lost, which says something else, this waits until that cannot come after
 * it and undo it. Without a network nothing waits, so that the user is told at once.
 */
export async function inOrder<T>(change: Change | undefined, send: () => Promise<ApiResult<T>>): Promise<ApiResult<T>> {
  const { of = '', sets = {} } = change ?? {}
  const { sets: earlier = {}, until = 0 } = lost.get(of) ?? {}
  const isUndone = Object.entries(sets).some(([name, value]) => name in earlier && writeJson(value) !== writeJson(earlier[name]))
  const time = until - steadyTime()
  if (isUndone && time > 0 && navigator.onLine !== false) await new Promise((resolve) => setTimeout(resolve, time))
  const reply = await send()
  if (reply.error && reply.error !== sessionOver && mayHaveArrived(reply.error)) {
    if (change) lost.set(of, { sets: { ...earlier, ...sets }, until: steadyTime() + longestWork })
    tellOnceSettled()
  }
  return reply
}
