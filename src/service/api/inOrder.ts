import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { postAppEvent } from '../events'
import { type ApiResult, longestWay, longestWork, mayStillWork } from './result'
import { changeSent, forgetSent, keepSent, type SentRequest, sentRequests } from './sentRequests'

/** What a request changes: a thing, by a name of its own, and the values that it sets there. */
export interface Change {
  of: string
  sets: object
  /** Whose change it is, if not the signed-in user's. */
  userId?: string
}

const kindOf = ({ of }: Change) => `change of ${of}`
const setsOf = ({ said }: SentRequest) => parseJson(said) as Record<string, unknown>
/** Earlier changes of the same thing that the back end may still carry out though their replies were lost. */
const lostBefore = (userId: string, change: Change) =>
  // Only what is under way has more time than `longestWork`, and its reply will come.
  sentRequests(userId).filter(({ kind, until }) => kind === kindOf(change) && until <= Date.now() + longestWork)

/**
 * If a lost request says something else and could come after this change and undo it, this waits until it cannot. Without a
 * network nothing waits, so that the user is told at once.
 */
export function untilInOrder(userId: string, change: Change): Promise<unknown> | undefined {
  const saysOtherwise = (sets: Record<string, unknown>) =>
    Object.entries(change.sets).some(([name, value]) => name in sets && writeJson(value) !== writeJson(sets[name]))
  const ends = lostBefore(userId, change).flatMap((lost) => (saysOtherwise(setsOf(lost)) ? lost.until : []))
  if (ends.length && navigator.onLine !== false) return new Promise((resolve) => setTimeout(resolve, Math.max(...ends) - Date.now()))
}

/** Sends a change in its turn. The phone remembers it until the reply comes, for the app may end before. */
export async function inOrder<T>(userId: string, change: Change, send: () => Promise<ApiResult<T>>): Promise<ApiResult<T>> {
  const wait = untilInOrder(userId, change)
  if (wait) await wait
  const id = randomAlphanumeric(8)
  const sent = { id, kind: kindOf(change), said: writeJson(change.sets), known: [], until: Date.now() + longestWay, isBrief: true }
  keepSent(userId, sent)
  const reply = await tellIfLost(send(), id)
  if (reply.error && mayStillWork(reply.error)) changeSent(userId, { ...sent, until: Date.now() + longestWork })
  else forgetSent(userId, sent)
  // What was lost and is now set again is as the user sees it.
  const isSetAgain = (lost: SentRequest) => !reply.error && Object.keys(setsOf(lost)).every((name) => name in change.sets)
  for (const lost of lostBefore(userId, change).filter(isSetAgain)) unsure.delete(lost.id)
  return reply
}

/** What was lost and has not been made good since: changes by their ids, other requests by their failed replies. */
const unsure = new Set<unknown>()
/** What became of a lost request is known, and shown. */
export const tellFound = (reply: ApiResult<unknown>) => unsure.delete(reply)

let settling: ReturnType<typeof setTimeout> | undefined
/** Users are told that a lost request has failed, and see the former state until what is shown is read again. */
export async function tellIfLost<T>(request: Promise<ApiResult<T>>, id?: string) {
  const reply = await request
  if (reply.error && mayStillWork(reply.error)) tellOnceSettled(id ?? reply)
  return reply
}
export function tellOnceSettled(lost: unknown = {}) {
  unsure.add(lost)
  clearTimeout(settling)
  settling = setTimeout(tellSettled, longestWork)
}
function tellSettled() {
  if (!unsure.size) return
  // Nobody could read the newer state before.
  if (navigator.onLine === false) return addEventListener('online', tellSettled, { once: true })
  unsure.clear()
  postAppEvent('lostChangesSettled')
}
