import { steadyTime } from '../../kit/clock'
import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { forgetTextsIn } from '../unsentTexts'
import { ApiService } from './ApiService'
import type { Thing } from './lists'
import { type ApiResult, longestWay, longestWork, mayHaveArrived, mayStillWork, readsBehind, sessionOver } from './result'
import { changeSent, forgetSent, keepSent, type SentRequest, sentRequests } from './sentRequests'

/** How to find out whether a request worked when its reply was lost. */
export interface Traces<F extends Thing, S> {
  /** Reads the list in which the result appears. */
  look: (said: S) => Promise<ApiResult<readonly F[]>>
  /** Whether this thing is the result of a request that said `said`. */
  isResult: (thing: F, said: S) => boolean
  /** For requests that draw a picture. These take long, and the user pays when the back end begins to draw. */
  drawing?: Drawing
}
export interface Drawing {
  /** The longest time that drawing takes, in milliseconds. */
  longest: number
  /** How much photo paper the user had before the request. */
  paper: number
  readPaper: () => Promise<ApiResult<number>>
}
/** A request that creates or pays for something. */
interface OnceRequest<T, F extends Thing, S> extends Traces<F, S> {
  /** Names the kind of request. It is stored on the phone, so never change it. */
  kind: string
  /** What the request asks for, as JSON data. A second request that says the same gets the result of the first. */
  says: S
  /** The `draftId` of the form that it is sent from, and what that holds. */
  draft?: string
  form?: string
  /** With `addsOne` it is given what was there before. */
  send: (others: readonly F[]) => Promise<ApiResult<T>>
  /** Things that look the same may already exist. Then only one that was not there before the request counts as its result. */
  addsOne?: boolean
  /**
   * What a form has sent earlier is there, but said something else. This changes it to what the form says now, or returns
   * nothing if that is another thing.
   */
  change?: (made: F, said: S) => Promise<ApiResult<F | undefined>> | undefined
}

/** A request that broke off soon may never have arrived. So nobody waits for it much longer, but it is not sent again before `longestWork`. */
const shortestWait = 2000

/**
 * Sends a request that must not be carried out twice. If its reply is lost, this looks for its result, and once more whenever
 * the same is asked for again, also after the app has ended. As long as it cannot look, it sends nothing and fails.
 */
export async function sendOnce<T, F extends Thing, S>(request: OnceRequest<T, F, S>): Promise<ApiResult<T | F>> {
  const { kind, says, draft, form, look, addsOne, send, drawing, change } = request
  const { userId = '', running } = ApiService
  const until = Date.now() + (drawing?.longest ?? longestWay)
  const sent: SentRequest = { id: randomAlphanumeric(8), kind, draft, form, said: writeJson(says), known: [], until, paper: drawing?.paper }

  async function sendOrFind(): Promise<ApiResult<T | F>> {
    const alike = () =>
      sentRequests(userId).filter((other) => other.kind === kind && (other.said === sent.said || (!!draft && other.draft === draft)))
    function settle<D>(data: D) {
      // First the form's text: as long as that is kept, so is what was sent.
      if (draft) forgetTextsIn(userId, draft)
      for (const settled of alike()) forgetSent(userId, settled)
      return { data }
    }
    for (const earlier of alike()) {
      const { error, data: found } = await findResult(request, earlier)
      if (error) return { error }
      if (!found) continue
      const isSame = earlier.said === sent.said && !earlier.made
      changeSent(userId, { ...earlier, made: found.id })
      const reply = isSame ? { data: found } : await change?.(found, parseJson(earlier.said) as S)
      if (reply?.error) return reply
      if (reply) return settle(reply.data ?? found)
      forgetSent(userId, earlier)
    }
    const before = addsOne ? await look(says) : undefined
    if (before?.error) return { error: before.error }
    sent.known = before?.data.flatMap(({ id }) => id ?? []) ?? []
    keepSent(userId, sent)
    const start = steadyTime()
    const reply = await send(before?.data ?? [])
    if (!reply.error) return settle(reply.data)
    if (!mayHaveArrived(reply.error)) {
      forgetSent(userId, sent)
      return reply
    }
    sent.until = Date.now() + (drawing?.longest ?? (mayStillWork(reply.error) ? longestWork : readsBehind))
    changeSent(userId, sent)
    if (reply.error === sessionOver) return reply
    const patience = Math.max(steadyTime() - start, shortestWait)
    const { data: found } = await findResult(request, drawing ? sent : { ...sent, until: Math.min(Date.now() + patience, sent.until) })
    return found ? settle(found) : reply
  }
  const name = `${userId} ${kind} ${sent.said}`
  const reply = running.get(name) ?? sendOrFind().finally(() => running.delete(name))
  running.set(name, reply)
  return reply as Promise<ApiResult<T | F>>
}

/** Looks for the result of an earlier request, again and again for as long as the back end may still be working on it. */
export async function findResult<F extends Thing, S>(
  { look, isResult, drawing }: Traces<F, S>,
  { said: text, known, made, until, paper }: SentRequest,
): Promise<ApiResult<F | undefined>> {
  const isOver = ApiService.followSession()
  // `until` is a time of the phone's clock, which may have been changed since. So the wait has an upper limit.
  const end = steadyTime() + Math.min(until - Date.now(), drawing?.longest ?? longestWay)
  const said = parseJson(text) as S
  for (;;) {
    const { error, data } = await look(said)
    if (error) return { error }
    const found = data.find((thing) => (made ? thing.id === made : !known.includes(thing.id ?? '') && isResult(thing, said)))
    if (found || steadyTime() >= end) return { data: found }
    // A back end that begins late has not counted the paper yet, and its reads are a moment behind.
    const early = drawing ? end - drawing.longest + longestWork + readsBehind - steadyTime() : 0
    const now = early > 0 ? undefined : await drawing?.readPaper()
    if (now?.error) return { error: now.error }
    if (now && now.data === paper) return { data: undefined }
    await new Promise((resolve) => setTimeout(resolve, drawing ? (early > 0 ? Math.min(early, 3000) : 3000) : 1000))
    if (isOver()) return { error: sessionOver }
  }
}
