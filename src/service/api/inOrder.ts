import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { alone, storedKeys, writeStoredValue } from '../../phone/keyValueStore'
import { postAppEvent } from '../events'
import { textsAt, writeTexts } from '../unsentTexts'
import { type ApiResult, longestWork, mayHaveArrived, mayStillWork, sessionOver } from './result'

/** What a request changes: a thing, by a name of its own, and the values that it sets there. */
export interface Change {
  of: string
  sets: object
  /** Whose change it is, if not the signed-in user's. */
  userId?: string
}
/** What was sent of each thing, and until when the back end may still carry it out. */
type Sent = Record<string, { sets: Record<string, unknown>; until: number; run?: string }>
/** Marks what this run of the app has under way: its reply will still come. */
const run = randomAlphanumeric(8)
const place = 'changes on their way'
/** Stored on the phone, because the app may end before a reply comes. */
function sentBy(userId: string): Sent {
  const { typed } = textsAt(userId, place)
  return typed ? (parseJson(typed) as Sent) : {}
}
function keep(userId: string, of: string, change: Sent[string] | undefined) {
  const { [of]: _former, ...others } = sentBy(userId)
  const left = Object.entries({ ...others, ...(change && { [of]: change }) }).filter(([, { until }]) => until > Date.now())
  writeTexts(userId, place, { typed: left.length ? writeJson(Object.fromEntries(left)) : '', said: [] })
}
/** Whether the back end may still be working on changes whose replies have not come. */
export const isChanging = (userId: string) => Object.values(sentBy(userId)).some(({ until }) => until > Date.now())

let settling: ReturnType<typeof setTimeout> | undefined
/** What was lost and has not been said again since, by its name if it has one: nobody knows what became of it. */
const unsure = new Set<string>()
function tellSettled() {
  unsure.clear()
  postAppEvent('lostChangesSettled')
}
/**
 * Call it when a reply was lost. Users were told that the request has failed, and see the former state. Without a network
 * nobody could read the newer one, so this waits for it.
 */
export function tellOnceSettled(of = '') {
  unsure.add(of)
  clearTimeout(settling)
  settling = setTimeout(
    () => (navigator.onLine === false ? addEventListener('online', tellSettled, { once: true }) : tellSettled()),
    longestWork,
  )
}
/** What was lost was said again, and has arrived: what is shown is right, and need not be read again. */
function tellArrived({ of, sets }: Change, earlier: object) {
  if (!Object.keys(earlier).every((name) => name in sets)) return
  if (unsure.delete(of) && !unsure.size) clearTimeout(settling)
}
/** For tests: nothing was sent before. */
export function forgetChanges() {
  for (const key of storedKeys(alone)) if (key.endsWith(` ${place}`)) writeStoredValue(key, undefined)
  unsure.clear()
  clearTimeout(settling)
}

/**
 * Sends a change. If the reply to an earlier one was lost, which says something else, this waits until that cannot come after
 * it and undo it. Without a network nothing waits, so that the user is told at once.
 */
export async function inOrder<T>(userId: string, change: Change | undefined, send: () => Promise<ApiResult<T>>): Promise<ApiResult<T>> {
  const { of = '', sets = {} } = change ?? {}
  const last = sentBy(userId)[of]
  const former = last?.run === run ? undefined : last
  const { sets: earlier = {}, until = 0 } = former ?? {}
  const isUndone = Object.entries(sets).some(([name, value]) => name in earlier && writeJson(value) !== writeJson(earlier[name]))
  // The phone's clock may have been changed since.
  const time = Math.min(until - Date.now(), longestWork)
  if (isUndone && time > 0 && navigator.onLine !== false) await new Promise((resolve) => setTimeout(resolve, time))
  const keepSent = (run?: string) => change && keep(userId, of, { sets: { ...earlier, ...sets }, until: Date.now() + longestWork, run })
  keepSent(run)
  const reply = await send()
  const { error } = reply
  if (error === sessionOver) return reply
  if (error && mayStillWork(error)) keepSent()
  else if (change) keep(userId, of, former)
  if (error && mayHaveArrived(error)) tellOnceSettled(of)
  else if (change && !error) tellArrived(change, earlier)
  return reply
}
