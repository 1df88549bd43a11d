import type { io, Socket } from 'socket.io-client'
import { serverLanguageName } from '../i18n/language'
import { steadyTime } from '../kit/clock'
import { runAfterNextFrame } from '../kit/frame'
import { isMap, type JsonMap, parseJson, writeJson } from '../kit/json'
import { Signal, Signals } from '../kit/signal'
import { CharacterRecord } from '../records/character'
import { ChatMessage, RichChatMessage } from '../records/chat'
import { Announcement } from '../records/discovery'
import { DreamJob, DreamJobResult } from '../records/imageJobs'
import type { RecordClass } from '../records/record'
import { type DataReader, errorFromEnvelope, isEnvelopeSuccess, readableRecords, readEnvelope, recordOf } from '../service/api/envelope'
import { type ApiError, accountBlocked, loginExpired } from '../service/api/result'
import { appConfig } from '../service/config'
import { postAppEvent } from '../service/events'
import { noteChange } from '../service/heldRecords'
import { logAppEvent, outline } from '../service/log'
import { showToast } from '../ui/feedback/toast'
import type { FileUploadReply, SocketEnvelope, SocketEventIn, SocketEventOut, SocketReplies } from './socketEvents'

/** The pause before the first new attempt. It doubles with each failure, up to the longest pause. */
const shortestPause = 1_000
const longestPause = 30_000
/** A connection that ends sooner than this counts as a failed attempt: the back end may accept connections only to close them. */
const steadyAfter = 10_000
/** When the user touches the screen, the next attempt is made at once, but not sooner than this after the last one. */
const touchPause = 5_000
/** After a longer silence than this, a connection may only look alive, because the phone was asleep. */
const longestSilence = 70_000
const toastOnly = 1016

/** The app's only real-time connection to the back end. */
class SocketService {
  readonly replies = new Signals<SocketReplies>()
  readonly errors = new Signal<ApiError>()
  /** Set by the session service, which then ends the session. */
  onLoginExpired = () => {}
  onAccountBlocked = () => {}

  /** Different for each connection, also after a restart of the app. */
  connectionId = 0

  /** The client library. No first screen needs the connection, so it is loaded after that. */
  private open?: typeof io
  private socket?: Socket
  private token?: string
  private connecting = false
  /** Failed attempts since the last steady connection. */
  private failures = 0
  private triedAt = 0
  private connectedAt = 0
  private retryStopped = false
  private retry?: ReturnType<typeof setTimeout>
  /** When anything was last heard from the back end. */
  private lastHeard = 0
  /** The server line and language for which the current socket was opened. */
  private connectedTo = ''

  get isConnected() {
    return !!this.socket?.connected
  }
  connectSocketWithToken(token: string) {
    this.token = token
    this.reconnectSocket()
  }
  /** Connects at once, unless there is a connection or an attempt under way. */
  reconnectSocket() {
    this.failures = 0
    this.connect()
  }
  /** Called when the app is in the foreground again, or the phone in the network. Timers do not run while a phone sleeps. */
  resume() {
    if (this.isConnected && steadyTime() - this.lastHeard > longestSilence) this.disposeSocket()
    this.reconnectSocket()
  }
  /** Called when the user touches the screen, and may soon want to send something. */
  retrySoon() {
    if (steadyTime() - this.triedAt > touchPause) this.tryAgain()
  }
  /** Called after a change of the language or the server line. An attempt that is under way is checked when it succeeds. */
  restartSocketConnection() {
    if (this.connecting || !this.socket) return
    if (this.socket.connected) this.closeSocket()
    this.reconnectSocket()
  }
  closeSocketSession() {
    this.token = undefined
    this.closeSocket()
  }
  /** Returns false when there is no connection. The event is then not sent, now or later. */
  sendSocketEvent(event: SocketEventOut, payload: JsonMap): boolean {
    const { socket } = this
    if (!socket?.connected) {
      this.reconnectSocket()
      return false
    }
    socket.emit(event, writeJson(payload))
    noteChange()
    // If the phone has slept, the connection may be dead though it still seems to be there. The client library then keeps
    // the event for the next connection, and it is taken back here.
    const isKept = socket.sendBuffer.length > 0
    socket.sendBuffer = []
    return !isKept
  }

  private closeSocket() {
    this.retryStopped = true
    this.disposeSocket()
  }
  private disposeSocket() {
    const { socket } = this
    if (!socket) return
    this.connecting = false
    // The client library leaves an attempt open until it is answered. Meanwhile the web view would hold back all later ones.
    const attempt = socket.connected ? undefined : socket.io.engine.transport
    socket.disconnect()
    attempt?.close()
    socket.removeAllListeners()
    socket.io.removeAllListeners()
    this.socket = undefined
  }
  private target() {
    return `${appConfig.line.socket} ${serverLanguageName()}`
  }
  private connect() {
    if (this.socket?.connected) return
    this.retryStopped = false
    if (!this.token || this.connecting) return
    if (!this.open) return runAfterNextFrame(() => void this.loadClient())
    this.disposeSocket()
    this.socket = this.makeSocket(this.open, this.token)
    postAppEvent('socketIOConnecting')
    this.connecting = true
    this.triedAt = steadyTime()
    this.socket.connect()
  }
  private async loadClient() {
    try {
      this.open = (await import('socket.io-client')).io
      this.connect()
    } catch {
      this.tryLater()
    }
  }
  private tryLater() {
    clearTimeout(this.retry)
    const pause = Math.min(longestPause, shortestPause * 2 ** this.failures++)
    // The pause varies, so that not all phones reconnect at the same moment after the back end was down.
    this.retry = setTimeout(() => this.tryAgain(), pause * (0.5 + Math.random() / 2))
  }
  /** Only tries while the phone is online and the app visible. `resume` is called when that changes. */
  private tryAgain() {
    if (this.retryStopped || !this.token || this.connecting || this.isConnected) return
    const isHidden = globalThis.document?.hidden
    if (!isHidden && navigator.onLine !== false) return this.connect()
    if (!isHidden) postAppEvent('socketIOConnectError')
    this.tryLater()
  }

  private makeSocket(open: typeof io, token: string): Socket {
    const address = appConfig.line.socket
    const socket = open(address, {
      transports: ['websocket'],
      forceNew: true,
      autoConnect: false,
      reconnection: false,
      query: { TOKEN: token, LANGUAGE: serverLanguageName() },
    })
    this.connectedTo = this.target()
    const lost = () => {
      this.connecting = false
      this.tryLater()
    }
    socket.on('connect', () => {
      this.connecting = false
      this.connectedAt = this.lastHeard = steadyTime()
      this.connectionId = Date.now()
      logAppEvent('socket_io_connected', { channel: address })
      postAppEvent('socketIOConnected')
      if (this.connectedTo !== this.target()) this.restartSocketConnection()
    })
    socket.io.on('ping', () => {
      this.lastHeard = steadyTime()
    })
    socket.on('disconnect', (reason) => {
      if (steadyTime() - this.connectedAt > steadyAfter) this.failures = 0
      lost()
      logAppEvent('socket_io_disconnect', { channel: address, data: reason })
    })
    socket.on('connect_error', (error) => {
      lost()
      logAppEvent('socket_io_connected_error', { channel: address, error: String(error) })
      postAppEvent('socketIOConnectError')
    })
    for (const event of Object.keys(this.readers) as SocketEventIn[]) socket.on(event, (payload: unknown) => this.receive(event, payload))
    return socket
  }
  private receive<E extends SocketEventIn>(event: E, payload: unknown) {
    logAppEvent('socket_io_received_event', { event, data: payloadOutline(payload) })
    try {
      const data = this.readers[event](payload)
      if (data === undefined) return
      noteChange()
      this.replies.emit(event, data)
    } catch (error) {
      console.warn(`Dropped a ${event} of the wrong form`, error)
    }
  }

  // Each event has a reader for its data. When the back end refuses instead, the reader passes the refusal on to `errors`
  // and returns nothing.

  private data =
    <T>(read: DataReader<T>) =>
    (payload: unknown): T | undefined => {
      const envelope = readEnvelope(parsePayload(payload))
      if (isEnvelopeSuccess(envelope)) return read(envelope.data)
      this.errors.emit(errorFromEnvelope(envelope))
    }
  private messages =
    <M>(type: RecordClass<M>) =>
    (payload: unknown): M[] | undefined => {
      const envelope = readEnvelope(parsePayload(payload))
      if (isEnvelopeSuccess(envelope)) return readableRecords(type)(envelope.data)
      const error = errorFromEnvelope(envelope)
      if (error.code === loginExpired || error.code === toastOnly) showToast(error.message)
      if (error.code === loginExpired) this.onLoginExpired()
      this.errors.emit(error)
    }
  private error = (payload: unknown): ApiError | undefined => {
    const envelope = readEnvelope(parsePayload(payload))
    if (isEnvelopeSuccess(envelope)) return
    const error = errorFromEnvelope(envelope)
    this.errors.emit(error)
    if (error.code === accountBlocked) setTimeout(() => this.onAccountBlocked(), 100)
    return error
  }

  private readonly readers: { [E in SocketEventIn]: (payload: unknown) => SocketReplies[E] | undefined } = {
    message: this.messages(ChatMessage),
    message_error: readWhole,
    dream_make: this.data(String),
    ai_call: this.data(recordOf(DreamJob)),
    dream_make_callback: this.data(recordOf(DreamJobResult)),
    ai_call_callback: this.data(recordOf(DreamJobResult)),
    world_book_message: this.messages(ChatMessage),
    world_book_coc_message: this.messages(RichChatMessage),
    world_book_message_error: readWhole,
    world_book_make: this.data(String),
    world_book_make_callback: this.data(recordOf(DreamJobResult)),
    world_book_coc_make: this.data(String),
    world_book_coc_make_callback: this.data(recordOf(DreamJobResult)),
    world_book_file_upload: readFileUpload,
    announcement_release: this.data(recordOf(Announcement)),
    memory_start_reminder: this.data(recordOf(CharacterRecord)),
    album_make: this.data(recordOf(DreamJob)),
    album_make_callback: this.data(recordOf(DreamJobResult)),
    error: this.error,
  }
}
export const socketService = new SocketService()

function payloadOutline(payload: unknown) {
  try {
    return outline(typeof payload === 'string' ? parseJson(payload) : payload)
  } catch {
    return 'unreadable'
  }
}
/** Accepts any code, because the listeners choose their notices by it. */
function readWhole(payload: unknown): SocketEnvelope {
  if (!isMap(payload)) throw new TypeError('Not an object')
  const { code, msg, data } = readEnvelope(payload)
  return { code, msg, data: textOrNone(data) }
}
function readFileUpload(payload: unknown): FileUploadReply | undefined {
  if (payload == null) return
  const { code, msg, data } = readEnvelope(payload)
  return { code, msg, data: isMap(data) ? { id: textOrNone(data.id), name: textOrNone(data.name) } : undefined }
}
const textOrNone = (value: unknown) => (typeof value === 'string' ? value : undefined)

function parsePayload(payload: unknown): JsonMap {
  const value = typeof payload === 'string' ? parseJson(payload) : undefined
  if (!isMap(value)) throw new TypeError('Not a JSON object as text')
  return value
}
