import { converse } from './chat/live.ts'
import { conversationsOf } from './chat/store.ts'
import { announce } from './discovery/topics.ts'
import { isConnected, onArrival, send } from './frame/live.ts'
import { perUser, Refusal, type Viewer } from './frame/users.ts'

const minute = 60_000
const met = perUser(() => ({ announced: false, watched: false }))

/** Makes things happen while somebody tries the app: news arrives, and once a character speaks after a long silence. */
export function startLiveliness() {
  onArrival((viewer) => {
    const { user } = viewer
    const seen = met(user)
    if (!seen.announced) setTimeout(() => announce(user), minute)
    seen.announced = true
    if (!seen.watched) setInterval(() => breakSilence(viewer).catch(ignoreRefusal), minute / 2)
    seen.watched = true
  })
}
const ignoreRefusal = (error: unknown) => {
  if (!(error instanceof Refusal)) throw error
}

async function breakSilence(viewer: Viewer) {
  const { user } = viewer
  if (!isConnected(user)) return
  const silent = (time: string) => Date.now() - Date.parse(`${time.replace(' ', 'T')}Z`)
  for (const { roleId, messages } of conversationsOf(user).values()) {
    const last = messages.at(-1)
    const isAnswer = last?.role === 'assistant' && messages.at(-2)?.role === 'user'
    if (!last || !isAnswer || silent(last.chatTime) < 2 * minute || silent(last.chatTime) > 4 * minute) continue
    const line = { roleId, identical: String(Date.now()), inputContent: '', added: true }
    send(user, 'message', await converse(viewer, line, { pass: async () => {} }))
  }
}
