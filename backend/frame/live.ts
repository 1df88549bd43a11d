import type { Server as HttpServer } from 'node:http'
import { Server, type Socket } from 'socket.io'
import { type Content, faultOf, type Shape } from './checks.ts'
import { type Planned, refuse, takePlanned, wait } from './control.ts'
import { parseExactly } from './json.ts'
import { inLanguage } from './language.ts'
import { beforeChange } from './lateReads.ts'
import { envelope } from './rest.ts'
import { asStored } from './storedTexts.ts'
import { type Json, Refusal, type User, userOf, type Viewer, viewerOf } from './users.ts'

export interface Moment {
  /** Waits for the time that the work would take, or for the time that a test has set. */
  pass(natural: number): Promise<unknown>
  /** The data that a test has set for the next reply. */
  data?: unknown
}
type Handle<S extends Shape> = (viewer: Viewer, payload: Content<S>, moment: Moment) => unknown
const events = new Map<string, { form: Shape; handle: Handle<Shape> }>()
const sockets = new Set<{ viewer: Viewer; socket: Socket }>()

/** Declares an event that the app sends. A Refusal goes back as the error event that belongs to it. */
export function live<S extends Shape>(event: string, form: S, handle: Handle<S>) {
  events.set(event, { form, handle: handle as Handle<Shape> })
}

const asObject = new Set(['message_error', 'world_book_message_error', 'world_book_file_upload'])
const errorEvents: Record<string, string> = {
  message: 'message_error',
  world_book_message: 'world_book_message_error',
  world_book_coc_message: 'world_book_message_error',
}

/** Sends to every device of the user, or to everybody. The data may depend on who reads it. */
export function send(to: User | undefined, event: string, data: unknown, code = 8200, msg: string | null = null) {
  for (const { viewer, socket } of sockets) {
    if (to && viewer.user.id !== to.id) continue
    const payload = envelope(typeof data === 'function' ? data(viewer) : data, code, msg)
    socket.emit(event, asObject.has(event) ? payload : JSON.stringify(payload))
  }
}
export const isConnected = (user: User) => [...sockets].some(({ viewer }) => viewer.user.id === user.id)

type Arrival = (viewer: Viewer) => void
const arrivals: Arrival[] = []
/** Called with everybody who connects. */
export const onArrival = (greet: Arrival) => void arrivals.push(greet)

export function dropSockets(token?: string) {
  for (const { viewer, socket } of [...sockets]) if (!token || viewer.user.token === token) socket.conn.close()
}

async function receive(viewer: Viewer, socket: Socket, name: string, text: unknown) {
  const { user } = viewer
  const event = events.get(name)
  const next: Planned | undefined = takePlanned([name], user.token)
  if (next?.silent) return
  if (next?.broken) return void socket.conn.close()
  if (!event) return void refuse(`The event ${name} is not known`, user.token)
  let payload: Json
  try {
    payload = parseExactly(text as string) as Json
  } catch {
    return void refuse(`${name}: the payload must be JSON text`, user.token)
  }
  const fault = payload && typeof payload === 'object' ? faultOf(event.form, payload) : 'the payload must be an object'
  if (fault) return void refuse(`${name}: ${fault}`, user.token)

  const pass = async (natural: number) => {
    await wait(next?.delay ?? natural)
    beforeChange(user)
  }
  const fail = (code: number, msg: string | null, data: unknown = payload.roleId ?? payload.worldBookId) =>
    send(user, errorEvents[name] ?? 'error', data, code, msg)
  if (next?.code) {
    await pass(300)
    return fail(next.code, next.msg ?? null, next.data)
  }
  beforeChange(user)
  try {
    await event.handle(viewer, asStored(payload), { pass, data: next?.data })
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    fail(error.code, error.words ? inLanguage(viewer.language, error.words) : null)
  }
}

export function serveLive(http: HttpServer) {
  const server = new Server(http, { transports: ['websocket'], cors: { origin: '*' }, destroyUpgrade: false })
  server.on('connection', (socket) => {
    const { TOKEN, LANGUAGE } = socket.handshake.query
    const user = userOf(TOKEN as string)
    if (!user) {
      refuse('A socket without a valid TOKEN')
      return void socket.disconnect(true)
    }
    const entry = { viewer: viewerOf(user, LANGUAGE, `http://${socket.handshake.headers.host}`), socket }
    sockets.add(entry)
    for (const greet of arrivals) greet(entry.viewer)
    socket.on('disconnect', () => sockets.delete(entry))
    socket.onAny((name: string, text: unknown) =>
      receive(entry.viewer, socket, name, text).catch((error) => refuse(`${name} failed: ${error.stack}`, user.token)),
    )
  })
  return server
}
