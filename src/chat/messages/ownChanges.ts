import { Signal } from '../../kit/signal'
import { type ApiResult, mayHaveArrived } from '../../service/api/result'

interface Changes {
  made: number
  underWay: number
  last: Promise<unknown>
}
/** What this phone changes in each conversation, by character or world. A change may outlive the page that began it. */
const changes = new Map<string, Changes>()

/** Several pages may show the same conversation. */
export const changedConversations = new Signal<{ id: string | undefined; by: object }>()

/** For tests: the app has ended and begun again. */
export const forgetChanges = () => changes.clear()

/** Changes what the back end has of a conversation, one change after the other. */
export async function changeConversation<T>(id: string, change: () => Promise<T>): Promise<T> {
  const own = changes.get(id) ?? { made: 0, underWay: 0, last: Promise.resolve() }
  changes.set(id, own)
  own.made++
  own.underWay++
  const done = own.last.then(change)
  own.last = done.catch(() => {})
  try {
    return await done
  } finally {
    own.underWay--
  }
}
export const isChanging = (id: string) => !!changes.get(id)?.underWay

/** Asks what the back end has once all changes are done. An answer that one overtook may tell of what is gone, so it asks again. */
export async function readConversation<T>(id: string, ask: () => Promise<T>): Promise<T> {
  for (;;) {
    await changes.get(id)?.last
    const made = changes.get(id)?.made
    const answer = await ask()
    if (changes.get(id)?.made === made) return answer
  }
}
/** All requests that change a conversation may be repeated, so one whose reply was lost is. */
export async function insist<T>(request: () => Promise<ApiResult<T>>) {
  const reply = await request()
  return reply.error && mayHaveArrived(reply.error) ? request() : reply
}
