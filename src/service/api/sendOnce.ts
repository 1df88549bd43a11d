import { steadyTime } from '../../kit/clock'
import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { ApiService } from './ApiService'
import type { PageData } from './envelope'
import { type ApiResult, loginExpired, mayHaveArrived } from './result'
import { changeSent, forgetSent, keepSent, type SentRequest, sentRequests } from './sentRequests'

interface Thing {
  id?: string
}
/** A request that creates, pays for or deletes something, and how to find out whether it worked when its reply was lost. */
export interface OnceRequest<T, F extends Thing, S> {
  /** Names the kind of request. It is stored on the phone, so never change it. */
  kind: string
  /** What the request asks for, as JSON data. A second request that says the same gets the result of the first. */
  says: S
  /**
   * The id of the draft that is sent, if any. The user may edit the draft and send it again; it then counts as the same
   * request. See `Draft`.
   */
  draft?: string
  send: () => Promise<ApiResult<T>>
  /** Reads the list in which the result appears. */
  look: () => Promise<ApiResult<readonly F[]>>
  /** Whether this thing is the result of a request that said `said`. */
  isResult: (thing: F, said: S) => boolean
  /** Things that look the same may already exist. Then only one that was not there before the request counts as its result. */
  addsOne?: boolean
  /** Updates what was created from an earlier version of the draft. */
  change?: (found: F) => Promise<ApiResult<T>>
  /** Where it cannot be updated: deletes it, and the request is sent again. */
  remove?: (found: F) => Promise<ApiResult<unknown>>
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

interface Running {
  userId: string
  sent: SentRequest
  reply: Promise<ApiResult<unknown>>
}
const running = new Set<Running>()

/**
 * Sends a request that must not be carried out twice. If the reply to an earlier, equal request was lost, or the app ended
 * before it came, this first looks for that request's result. If it cannot look, it sends nothing and fails.
 */
export async function sendOnce<T, F extends Thing, S>(request: OnceRequest<T, F, S>): Promise<ApiResult<T | F>> {
  const { kind, draft, drawing } = request
  const { userId = '' } = ApiService
  const says = writeJson(request.says)
  const isSame = (other: SentRequest) =>
    other.kind === kind && (other.said.includes(says) || (draft !== undefined && other.draft === draft))
  for (const other of running) if (other.userId === userId && isSame(other.sent)) return other.reply as Promise<ApiResult<T | F>>

  const sent: SentRequest = {
    id: randomAlphanumeric(8),
    kind,
    draft,
    said: [says],
    known: [],
    until: Date.now() + (drawing?.longest ?? longest),
    paper: drawing?.paper,
  }
  const run = { userId, sent, reply: settle(request, sent, userId, sentRequests(userId).find(isSame)) }
  running.add(run)
  return run.reply.finally(() => running.delete(run))
}

async function settle<T, F extends Thing, S>(
  request: OnceRequest<T, F, S>,
  sent: SentRequest,
  userId: string,
  earlier: SentRequest | undefined,
): Promise<ApiResult<T | F>> {
  const { change, remove, look, addsOne, send, drawing } = request
  if (earlier) {
    const { error, data: found } = await findResult(request, earlier)
    if (error) return { error }
    const isChanged = earlier.said.some((said) => said !== sent.said[0])
    if (found && isChanged && change) {
      // If this reply is lost too, the back end may have either version of the texts.
      changeSent(userId, { ...earlier, said: [...earlier.said, ...sent.said] })
      const changed = await change(found)
      if (!changed.error) forgetSent(userId, earlier)
      return changed
    }
    const removed = found && isChanged ? await remove?.(found) : undefined
    if (removed?.error) return { error: removed.error }
    forgetSent(userId, earlier)
    if (found && !removed) return { data: found }
  }
  const before = addsOne ? await look() : undefined
  if (before?.error) return { error: before.error }
  const kept = { ...sent, known: before?.data.flatMap(({ id }) => id ?? []) ?? [] }
  keepSent(userId, kept)
  const start = steadyTime()
  const reply = await send()
  if (!reply.error || !mayHaveArrived(reply.error)) forgetSent(userId, kept)
  else if (!drawing) changeSent(userId, { ...kept, until: Date.now() + patienceAfter(steadyTime() - start) })
  return reply
}

const shortest = 2000
const longest = 10_000
/**
 * How long to look for a result after its reply was lost. The longer the request took, the longer the back end may still be
 * working on it.
 */
const patienceAfter = (wait: number) => Math.min(Math.max(wait, shortest), longest)

type Traces<F, S> = Pick<OnceRequest<unknown, F & Thing, S>, 'look' | 'isResult' | 'drawing'>
/** Looks for the result of an earlier request, again and again for as long as the back end may still be working on it. */
export async function findResult<F extends Thing, S>(
  { look, isResult, drawing }: Traces<F, S>,
  { said, known, until, paper }: SentRequest,
): Promise<ApiResult<F | undefined>> {
  // `until` is a time of the phone's clock, which may have been changed since. So the wait has an upper limit.
  const end = steadyTime() + Math.min(until - Date.now(), drawing?.longest ?? longest)
  const texts = said.map((text) => parseJson(text) as S)
  for (;;) {
    const { error, data } = await look()
    if (error) return { error }
    const found = data.find((thing) => !known.includes(thing.id ?? '') && texts.some((text) => isResult(thing, text)))
    if (found || steadyTime() >= end) return { data: found }
    const now = await drawing?.readPaper()
    if (now?.error) return { error: now.error }
    if (now && now.data === paper) return { data: undefined }
    await new Promise((resolve) => setTimeout(resolve, drawing ? 3000 : 1000))
  }
}

type There = ApiResult<boolean>
/**
 * Deletes something. It may be gone already: an earlier reply was lost, or another device has deleted it. So after a failure
 * this looks whether it is still there, and what is gone counts as deleted.
 */
export async function removeOnce(send: () => Promise<ApiResult<undefined>>, isThere: () => Promise<There>): Promise<ApiResult<undefined>> {
  const isOver = ApiService.followSession()
  const reply = await send()
  if (!reply.error || isOver()) return reply
  const { data: isLeft = true } = await isThere()
  return isLeft ? reply : { data: undefined }
}
/** Whether something still exists. For what was deleted, the back end refuses, sends nothing, or sets `deleted`. */
export async function canBeRead(read: Promise<ApiResult<{ deleted?: boolean } | undefined>>): Promise<There> {
  const { error, data } = await read
  if (error && (mayHaveArrived(error) || error.code === loginExpired)) return { error }
  return { data: !!data && !data.deleted }
}
export async function isAmong(list: Promise<ApiResult<readonly Thing[]>>, ...ids: readonly (string | undefined)[]): Promise<There> {
  const { error, data } = await list
  return error ? { error } : { data: data.some(({ id }) => ids.includes(id)) }
}

/** For lists that begin with the newest: what was just created is on the first page. */
export async function pageList<T>(page: Promise<ApiResult<PageData<T>>>): Promise<ApiResult<readonly T[]>> {
  const { error, data } = await page
  return error ? { error } : { data: data.list }
}
/** Turns a request for one thing into a list of at most one. */
export async function listOf<T>(read: Promise<ApiResult<T | undefined>>): Promise<ApiResult<readonly T[]>> {
  const { error, data } = await read
  return error ? { error } : { data: data === undefined ? [] : [data] }
}
const mostPages = 100
/** Reads all pages of a list. It stops at a page with nothing new, even if the back end says that there are more. */
export async function everyPage<T extends Thing>(
  fetchPage: (pageNum: number) => Promise<ApiResult<PageData<T>>>,
): Promise<ApiResult<readonly T[]>> {
  const all = new Map<unknown, T>()
  for (let pageNum = 1; ; pageNum++) {
    const { error, data } = await fetchPage(pageNum)
    if (error) return { error }
    const { size } = all
    for (const thing of data.list) all.set(thing.id ?? thing, thing)
    if (!data.hasNextPage || all.size === size || pageNum === mostPages) return { data: [...all.values()] }
  }
}
