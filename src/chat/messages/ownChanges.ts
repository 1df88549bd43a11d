import { Signal } from '../../kit/signal'
import { type ApiResult, mayHaveArrived } from '../../service/api/result'

/** The latest change that this phone makes in each conversation, by character or world. It may outlive the page that began it. */
const latest = new Map<string, Promise<unknown>>()

/** Changes what the back end has of a conversation, one change after the other. */
export function changeConversation<T>(id: string, change: () => Promise<T>): Promise<T> {
  const done = (latest.get(id) ?? Promise.resolve()).then(change)
  latest.set(
    id,
    done.catch(() => {}),
  )
  return done
}
/** Asks what the back end has once all changes are done. An answer that one overtook may tell of what is gone, so it asks again. */
export async function readConversation<T>(id: string, ask: () => Promise<T>): Promise<T> {
  for (;;) {
    const change = latest.get(id)
    await change
    const answer = await ask()
    if (latest.get(id) === change) return answer
  }
}
/** All requests that change a conversation may be repeated, so one whose reply was lost is. */
export async function insist<T>(request: () => Promise<ApiResult<T>>) {
  const reply = await request()
  return reply.error && mayHaveArrived(reply.error) ? request() : reply
}

/** Several pages may show the same conversation. */
export const changedConversations = new Signal<{ id: string | undefined; by: object }>()

/** For tests: the app has ended and begun again. */
export const forgetChanges = () => latest.clear()
