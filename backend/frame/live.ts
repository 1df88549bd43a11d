import type { Server as HttpServer } from 'node:http'
import { Server, type Socket } from 'socket.io'
import { type Content, faultOf, type Shape } from './checks.ts'
import { refuse, takePlanned, wait } from './control.ts'
import { envelope } from './rest.ts'
import { type User, userOf } from './users.ts'

interface Event {
  form: Shape
  handle: (user: User, payload: Content<Shape>, language: string) => unknown
}
const events = new Map<string, Event>()
const sockets = new Set<{ user: User; socket: Socket }>()

/** Declares an event that the app sends. */
export function live<S extends Shape>(event: string, form: S, handle: (user: User, payload: Content<S>, language: string) => unknown) {
  events.set(event, { form, handle: handle as Event['handle'] })
}

const asObject = new Set(['message_error', 'world_book_message_error', 'world_book_file_upload'])

/** Sends to every device of the user, or to everybody. */
export function send(to: User | undefined, event: string, data: unknown, code = 8200, msg: string | null = null) {
  const payload = envelope(data, code, msg)
  for (const { user, socket } of sockets)
    if (!to || user.id === to.id) socket.emit(event, asObject.has(event) ? payload : JSON.stringify(payload))
}
export function dropSockets(token?: string) {
  for (const { user, socket } of [...sockets]) if (!token || user.token === token) socket.conn.close()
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
    const entry = { user, socket }
    sockets.add(entry)
    socket.on('disconnect', () => sockets.delete(entry))
    socket.onAny(async (name: string, text: unknown) => {
      const event = events.get(name)
      const next = takePlanned(name, user.token)
      if (next?.silent) return
      if (next?.delay) await wait(next.delay)
      if (next?.broken) return void socket.conn.close()
      if (next?.code)
        return send(
          user,
          name === 'message' || name.endsWith('_message') ? `${name.replace('_coc', '')}_error` : 'error',
          next.data,
          next.code,
          next.msg,
        )
      if (!event) return void refuse(`The event ${name} is not known`, user.token)
      const payload = typeof text === 'string' ? JSON.parse(text) : undefined
      const fault = payload ? faultOf(event.form, payload) : 'the payload must be JSON text'
      if (fault) return void refuse(`${name}: ${fault}`, user.token)
      await event.handle(user, payload, String(LANGUAGE ?? 'ENGLISH'))
    })
  })
  return server
}
