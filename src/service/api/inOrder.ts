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
/**
 * If the reply to an earlier change of the same thing was lost, which says something else, that could come after this one and
 * undo it. So this waits until it cannot. Without a network nothing waits, so that the user is told at once.
 */
export function untilInOrder(userId: string, change: Change): Promise<unknown> | undefined {
  const saysOtherwise = ({ said }: SentRequest) => {
    const sets = parseJson(said) as Record<string, unknown>
    return Object.entries(change.sets).some(([name, value]) => name in sets && writeJson(value) !== writeJson(sets[name]))
  }
  const now = Date.now()
  // Only what is under way has more time than `longestWork`, and its reply will come.
  const lost = sentRequests(userId).filter(({ kind, until }) => kind === kindOf(change) && until <= now + longestWork)
  const ends = lost.flatMap((sent) => (saysOtherwise(sent) ? sent.until : []))
  if (ends.length && navigator.onLine !== false) return new Promise((resolve) => setTimeout(resolve, Math.max(...ends) - now))
}

/** Sends a change in its turn. The phone remembers it until the reply comes, for the app may end before. */
export async function inOrder<T>(userId: string, change: Change, send: () => Promise<ApiResult<T>>): Promise<ApiResult<T>> {
  const wait = untilInOrder(userId, change)
  const id = randomAlphanumeric(8)
  const sent = { id, kind: kindOf(change), said: writeJson(change.sets), known: [], until: Date.now() + longestWay, isBrief: true }
  keepSent(userId, sent)
  if (wait) await wait
  const reply = await tellIfLost(send(), `${sent.kind}: ${Object.keys(change.sets)}`)
  if (reply.error && mayStillWork(reply.error)) changeSent(userId, { ...sent, until: Date.now() + longestWork })
  else forgetSent(userId, sent)
  return reply
}

/** What was lost. Only changes have a name, for what they set is as the user sees it once that was sent again. */
const unsure = new Set<string>()
let settling: ReturnType<typeof setTimeout> | undefined
/** Users are told that a lost request has failed, and see the former state until what is shown is read again. */
export async function tellIfLost<T>(request: Promise<ApiResult<T>>, name?: string) {
  const reply = await request
  if (reply.error && mayStillWork(reply.error)) tellOnceSettled(name)
  else if (!reply.error && name) unsure.delete(name)
  return reply
}
export function tellOnceSettled(name = '') {
  unsure.add(name)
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
