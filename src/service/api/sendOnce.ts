import { ApiService } from './ApiService'
import type { PageData } from './envelope'
import { type ApiResult, loginExpired, mayHaveArrived } from './result'

/** Something that is made, paid for or taken away: once, however often the user has to ask for it. */
export interface Wish<T, F, B> {
  /** All that the request says. Whoever asks for the same again gets what came of the first request. */
  content: string
  /** Where it is written: its texts may be others when it is sent again. */
  form?: object
  /** What there is before it is sent, so that nothing older is taken for its result. */
  before?: () => Promise<ApiResult<B>>
  send: () => Promise<ApiResult<T>>
  /** What came of it, or nothing. */
  find: (before: B) => Promise<ApiResult<readonly F[]>>
  /** Gives what was made from earlier texts the present ones. */
  change?: (found: F) => Promise<ApiResult<T>>
  /** Where that is not possible: takes it back, and the request is sent anew. */
  remove?: (found: F) => Promise<ApiResult<unknown>>
  /** For long work: whether the back end has begun it, and how many milliseconds it may take. */
  work?: { hasBegun: () => Promise<ApiResult<boolean>>; longest: number }
  /** Whoever asks for the same while it is on its way wants another one. */
  mayRunTwice?: boolean
  /** An earlier run of the app may have sent it. */
  mayBeThere?: boolean
}
interface Lost {
  content: string
  find: () => Promise<ApiResult<readonly unknown[]>>
}
interface Sent {
  userId: string | undefined
  form: object | undefined
  content: string
  reply?: Promise<ApiResult<unknown>>
  /** Its reply never came, so the back end may have done it all the same. */
  lost?: Lost
}
let open: readonly Sent[] = []

/**
 * Sends a request whose repetition would make or cost something twice. When the reply to an earlier one was lost, it
 * first looks what came of that. Where looking fails nothing is sent.
 */
export async function sendOnce<T, F, B>(wish: Wish<T, F, B>): Promise<ApiResult<T | F>> {
  const { form, content, mayRunTwice } = wish
  const { userId } = ApiService
  const isSame = (sent: Sent) => sent.userId === userId && (sent.content === content || (form && sent.form === form))
  const earlier = open.find((sent) => isSame(sent) && !(sent.reply && mayRunTwice))
  if (earlier?.reply) return earlier.reply as Promise<ApiResult<T | F>>
  const sent: Sent = { userId, form, content, lost: earlier?.lost }
  open = [...open.filter((other) => other !== earlier && other.userId === userId), sent]
  const reply = settle(wish, sent)
  sent.reply = reply
  try {
    return await reply
  } finally {
    sent.reply = undefined
    if (sent.lost) sent.content = sent.lost.content
    else open = open.filter((other) => other !== sent)
  }
}

/** What came of a request whose reply was lost, without sending it again. Nothing also when it was sent again meanwhile. */
export async function recover<F>(content: string): Promise<ApiResult<F | undefined>> {
  const sent = open.find((sent) => sent.lost && sent.content === content && sent.userId === ApiService.userId)
  const { error, data = [] } = (await sent?.lost?.find()) ?? {}
  if (error) return { error }
  if (!sent || !data.length || !open.includes(sent)) return { data: undefined }
  open = open.filter((other) => other !== sent)
  return { data: data[0] as F }
}

async function settle<T, F, B>(wish: Wish<T, F, B>, sent: Sent): Promise<ApiResult<T | F>> {
  const { content, change, remove } = wish
  if (wish.mayBeThere) sent.lost ??= { content: '', find: () => wish.find(undefined as B) }
  if (sent.lost) {
    const { error, data } = await sent.lost.find()
    if (error) return { error }
    if (data.length) {
      const found = data[0] as F
      if (sent.lost.content !== content && change) {
        // From now on it is known, whatever its texts say.
        sent.lost = { content: '', find: async () => ({ data }) }
        const changed = await change(found)
        if (!changed.error) sent.lost = undefined
        return changed
      }
      const removed = sent.lost.content !== content && (await remove?.(found))
      if (!removed) {
        sent.lost = undefined
        return { data: found }
      }
      if (removed.error) return { error: removed.error }
    }
    sent.lost = undefined
  }
  const known = wish.before && (await wish.before())
  if (known?.error) return { error: known.error }
  const start = performance.now()
  const reply = await wish.send()
  if (reply.error && mayHaveArrived(reply.error)) sent.lost = { content, find: patiently(wish, known?.data as B, start) }
  return reply
}

const shortest = 2000
const longest = 10_000
/** Looks again while the back end may still be at it: as long as the reply was waited for, where nothing else is known. */
function patiently<T, F, B>({ find, work }: Wish<T, F, B>, before: B, start: number) {
  const now = performance.now()
  const end = work ? start + work.longest : now + Math.min(Math.max(now - start, shortest), longest)
  return async () => {
    for (;;) {
      const reply = await find(before)
      if (reply.error || reply.data.length || performance.now() >= end) return reply
      const begun = await work?.hasBegun()
      if (begun?.error) return { error: begun.error }
      if (begun?.data === false) return reply
      await new Promise((resolve) => setTimeout(resolve, work ? 3000 : 1000))
    }
  }
}

type There = ApiResult<boolean>
/** Takes something away. A second request could be refused for what the first one has done. */
export const removeOnce = (content: string, send: () => Promise<ApiResult<undefined>>, isThere: () => Promise<There>) =>
  sendOnce({
    content: `remove ${content}`,
    send,
    find: async () => {
      const { error, data } = await isThere()
      return error ? { error } : { data: data ? [] : [undefined] }
    },
  })
/** What is gone is refused, empty or marked. */
export async function canBeRead(read: Promise<ApiResult<{ deleted?: string } | undefined>>): Promise<There> {
  const { error, data } = await read
  if (error && (mayHaveArrived(error) || error.code === loginExpired)) return { error }
  return { data: !!data && data.deleted !== 'YES' }
}
export async function isAmong(list: Promise<ApiResult<readonly { id?: string }[]>>, id: string | undefined): Promise<There> {
  const { error, data } = await list
  return error ? { error } : { data: data.some((thing) => thing.id === id) }
}

/** How something is found that a request adds to a list. */
export function addedTo<T extends { id?: string }>(fetchList: () => Promise<ApiResult<readonly T[]>>, isIt: (thing: T) => boolean) {
  return {
    before: async (): Promise<ApiResult<readonly T[]>> => fetchList(),
    find: async (before: readonly T[] = []): Promise<ApiResult<readonly T[]>> => {
      const { error, data } = await fetchList()
      return error ? { error } : { data: data.filter((thing) => isIt(thing) && !before.some(({ id }) => id === thing.id)) }
    },
  }
}
/** Newest first, the first page has what was just made. */
export async function pageList<T>(page: Promise<ApiResult<PageData<T>>>): Promise<ApiResult<readonly T[]>> {
  const { error, data } = await page
  return error ? { error } : { data: data.list }
}
export async function everyPage<T>(fetchPage: (pageNum: number) => Promise<ApiResult<PageData<T>>>): Promise<ApiResult<readonly T[]>> {
  const all: T[] = []
  for (let pageNum = 1; ; pageNum++) {
    const { error, data } = await fetchPage(pageNum)
    if (error) return { error }
    all.push(...data.list)
    if (!data.hasNextPage) return { data: all }
  }
}
