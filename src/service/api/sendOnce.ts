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
/** A request that makes, pays for or takes away something, and how its result is found when the reply was lost. */
export interface OnceRequest<T, F extends Thing, S> {
  /** What kind of request it is, in a word that never changes: after the end of the app it is known by it. */
  kind: string
  /** All that it says, as data. Whoever asks for the same again gets what came of the first request. */
  says: S
  /** The id of what the user is writing: when that is sent again, its texts may be others. See `Draft`. */
  draft?: string
  send: () => Promise<ApiResult<T>>
  /** Reads where its result would be. */
  look: () => Promise<ApiResult<readonly F[]>>
  /** Whether this came of a request that said so. */
  isIt: (thing: F, said: S) => boolean
  /** It adds to what is there, where others may look the same: only what was not there before is its result. */
  addsOne?: boolean
  /** Gives what was made from earlier texts the present ones. */
  change?: (found: F) => Promise<ApiResult<T>>
  /** Where that is not possible: takes it back, and the request is sent anew. */
  remove?: (found: F) => Promise<ApiResult<unknown>>
  /** For a picture, which is paid for when the back end begins to draw it. */
  drawing?: Drawing
}
export interface Drawing {
  /** In milliseconds. */
  longest: number
  /** The user's photo paper, as last heard. */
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
 * Sends a request whose repetition would make or cost something twice. When the reply to an earlier one was lost, or the
 * app has ended before it, this first looks what came of that. Where looking fails nothing is sent.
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
      // Should this reply be lost as well, either text may stand there.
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
/** The back end may still be at it as long as the reply was waited for. */
const patienceAfter = (wait: number) => Math.min(Math.max(wait, shortest), longest)

type Traces<F, S> = Pick<OnceRequest<unknown, F & Thing, S>, 'look' | 'isIt' | 'drawing'>
/** Looks for the result of an earlier request as long as the back end may still be at it. */
export async function findResult<F extends Thing, S>(
  { look, isIt, drawing }: Traces<F, S>,
  { said, known, until, paper }: SentRequest,
): Promise<ApiResult<F | undefined>> {
  // The phone's clock may have been set since.
  const end = steadyTime() + Math.min(until - Date.now(), drawing?.longest ?? longest)
  const texts = said.map((text) => parseJson(text) as S)
  for (;;) {
    const { error, data } = await look()
    if (error) return { error }
    const found = data.find((thing) => !known.includes(thing.id ?? '') && texts.some((text) => isIt(thing, text)))
    if (found || steadyTime() >= end) return { data: found }
    const now = await drawing?.readPaper()
    if (now?.error) return { error: now.error }
    if (now && now.data === paper) return { data: undefined }
    await new Promise((resolve) => setTimeout(resolve, drawing ? 3000 : 1000))
  }
}

type There = ApiResult<boolean>
/** Takes something away. A second request could be refused for what the first one has done. */
export async function removeOnce(
  kind: string,
  id: string | undefined,
  send: () => Promise<ApiResult<undefined>>,
  isThere: () => Promise<There>,
): Promise<ApiResult<undefined>> {
  const gone = { id }
  const { error } = await sendOnce({
    kind: `remove ${kind}`,
    says: gone,
    send,
    look: async () => {
      const { error, data } = await isThere()
      return error ? { error } : { data: data ? [] : [gone] }
    },
    isIt: () => true,
  })
  return error ? { error } : { data: undefined }
}
/** What is gone is refused, empty or marked. */
export async function canBeRead(read: Promise<ApiResult<{ deleted?: boolean } | undefined>>): Promise<There> {
  const { error, data } = await read
  if (error && (mayHaveArrived(error) || error.code === loginExpired)) return { error }
  return { data: !!data && !data.deleted }
}
export async function isAmong(list: Promise<ApiResult<readonly Thing[]>>, ...ids: readonly (string | undefined)[]): Promise<There> {
  const { error, data } = await list
  return error ? { error } : { data: data.some(({ id }) => ids.includes(id)) }
}

/** Newest first, the first page has what was just made. */
export async function pageList<T>(page: Promise<ApiResult<PageData<T>>>): Promise<ApiResult<readonly T[]>> {
  const { error, data } = await page
  return error ? { error } : { data: data.list }
}
/** What can be read of one thing, as a list of it. */
export async function listOf<T>(read: Promise<ApiResult<T | undefined>>): Promise<ApiResult<readonly T[]>> {
  const { error, data } = await read
  return error ? { error } : { data: data === undefined ? [] : [data] }
}
const mostPages = 100
/** Ends where a page brings nothing new, whatever the back end says of further ones. */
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
