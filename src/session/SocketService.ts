import { io, type Socket } from 'socket.io-client'
import { serverLanguageName } from '../i18n/language'
import { steadyTime } from '../kit/clock'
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
import { logAppEvent, outline } from '../service/log'
import { showToast } from '../ui/feedback/toast'
import type { FileUploadReply, SocketEnvelope, SocketEventIn, SocketEventOut, SocketReplies } from './socketEvents'

/** Before the first new attempt. Each further one waits twice as long as the last, up to the longest pause. */
const shortestPause = 1_000
const longestPause = 30_000
/** A connection that ends sooner counts as a failed attempt: the back end may accept it only to close it. */
const steadyAfter = 10_000
/** So long after an attempt, a touch brings the next one. */
const touchPause = 5_000
/** After it, a connection that slept may only look alive. */
const longestSilence = 70_000
const toastOnly = 1016

/** The one real-time connection. */
class SocketService {
  readonly replies = new Signals<SocketReplies>()
  readonly errors = new Signal<ApiError>()
  /** The connection has ended, for whatever reason. No answer to an earlier event will come. */
  readonly breaks = new Signal<void>()
  /** Set by the session, which ends when the back end says so. */
  onLoginExpired = () => {}
  onAccountBlocked = () => {}

  /** Tells one connection from another, also over the end of the app. */
  connectionId = 0

  private socket?: Socket
  private token?: string
  private connecting = false
  /** In a row. */
  private failures = 0
  private triedAt = 0
  private connectedAt = 0
  private retryStopped = false
  private retry?: ReturnType<typeof setTimeout>
  /** When the back end last gave a sign of life. */
  private lastHeard = 0
  /** Server line and language of the current socket. */
  private connectedTo = ''

  get isConnected() {
    return !!this.socket?.connected
  }
  connectSocketWithToken(token: string) {
    this.token = token
    this.reconnectSocket()
  }
  /** Opens a new connection at once, unless one is up or under way. */
  reconnectSocket() {
    this.failures = 0
    this.connect()
  }
  /** Back in the foreground, or in the network. Timers stood still while the phone slept. */
  resume() {
    if (this.isConnected && steadyTime() - this.lastHeard > longestSilence) this.disposeSocket()
    this.reconnectSocket()
  }
  /** The user touches the screen, and may soon want to send something. */
  hurry() {
    if (steadyTime() - this.triedAt > touchPause) this.tryAgain()
  }
  /** After a change of the language or the server line. An attempt under way is checked when it succeeds. */
  restartSocketConnection() {
    if (this.connecting || !this.socket) return
    if (this.socket.connected) this.closeSocket()
    this.reconnectSocket()
  }
  closeSocketSession() {
    this.token = undefined
    this.closeSocket()
  }
  /** False when there is no connection: nothing was sent, and nothing will be sent later. */
  sendSocketEvent(event: SocketEventOut, payload: JsonMap): boolean {
    const { socket } = this
    if (!socket?.connected) {
      this.reconnectSocket()
      return false
    }
    socket.emit(event, writeJson(payload))
    // After a sleep the connection may only look alive. The client has noticed, and keeps the event for the next one.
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
    socket.disconnect()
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
    this.disposeSocket()
    this.socket = this.makeSocket(this.token)
    postAppEvent('socketIOConnecting')
    this.connecting = true
    this.triedAt = steadyTime()
    this.socket.connect()
  }
  private tryLater() {
    clearTimeout(this.retry)
    const pause = Math.min(longestPause, shortestPause * 2 ** this.failures++)
    // After the back end was away, not all phones come back at the same moment.
    this.retry = setTimeout(() => this.tryAgain(), pause * (0.5 + Math.random() / 2))
  }
  /** Only where it can succeed and somebody sees it. `resume` is called as soon as that changes. */
  private tryAgain() {
    if (this.retryStopped || !this.token || this.connecting || this.isConnected) return
    const isHidden = globalThis.document?.hidden
    if (!isHidden && navigator.onLine !== false) return this.connect()
    if (!isHidden) postAppEvent('socketIOConnectError')
    this.tryLater()
  }

  private makeSocket(token: string): Socket {
    const address = appConfig.line.socket
    const socket = io(address, {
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
      this.breaks.emit()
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
      if (data !== undefined) this.replies.emit(event, data)
    } catch (error) {
      console.warn(`Dropped a ${event} of the wrong form`, error)
    }
  }

  // Readers yield what an event brings, or nothing when it is a refusal, which they pass on to `errors`.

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
/** Whatever its code: the listeners choose their notices by it. */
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
