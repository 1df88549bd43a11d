import { serverLanguageName } from '../../i18n/language'
import { translate } from '../../i18n/translate'
import { isMap, type JsonMap, parseJson, writeJson } from '../../kit/json'
import { isNotBlank } from '../../kit/text'
import { appConfig } from '../config'
import { followChanges } from '../heldRecords'
import { appendLogLine, logAppEvent, outline } from '../log'
import { secretOf } from '../storedToken'
import { type DataReader, errorFromEnvelope, isEnvelopeSuccess, readEnvelope } from './envelope'
import { type Change, inOrder } from './inOrder'
import { multipart } from './multipart'
import { headersFor, type Query, queryText, type Reply, takeAhead } from './request'
import {
  ApiError,
  type ApiResult,
  accountBlocked,
  connectError,
  failedHere,
  loginExpired,
  sessionOver,
  unknownError,
  unreachable,
} from './result'
import { sendUpload, type UploadWatch } from './sendUpload'

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
interface Options {
  /** Seconds until a request without a reply counts as failed. */
  timeout?: number
  /** Reports the progress of an upload, and can cancel it. */
  upload?: UploadWatch
  /** The token of somebody who is still signing in, used instead of the session's. */
  token?: string
  /** A PUT changes what its path and the id in its body name, unless it says otherwise. */
  change?: Change
}

/** "." and ".." are not changed by encoding, and would lead to another path. */
const leadsElsewhere = /^\.{1,2}$/

/** Only ids made by the back end have this many digits. Anything shorter may be something that a person typed, and stays out of the log. */
const surelyId = /^\d{16,}$/

interface FilledPath {
  readonly path: string
  /** As the log shows it. */
  readonly logged: string
}
type Path = string | FilledPath | undefined

/** Builds a path with encoded values. When one of them is missing or unusable there is no path, and the request is never sent. */
export function apiPath(parts: TemplateStringsArray, ...values: (string | number | undefined)[]): FilledPath | undefined {
  const texts = values.map((value) => String(value ?? ''))
  if (texts.some((text) => !isNotBlank(text) || leadsElsewhere.test(text))) return
  return {
    path: String.raw({ raw: parts }, ...texts.map(encodeURIComponent)),
    logged: String.raw({ raw: parts }, ...texts.map((text) => (surelyId.test(text) ? text : '*'))),
  }
}

const reasons: Record<number, string> = {
  400: 'Bad Request',
  401: 'Unauthorized',
  403: 'Forbidden',
  404: 'Not Found',
  408: 'Request Timeout',
  413: 'Content Too Large',
  429: 'Too Many Requests',
  500: 'Internal Server Error',
  503: 'Service Unavailable',
}
/** Needed because HTTP/2 sends no status text. */
const reasonOf = (reply: Reply) => reply.statusText || reasons[reply.status] || `HTTP ${reply.status}`

/** Sends requests to the back end and turns every outcome into an ApiResult; it never throws. */
export class ApiService {
  /** The current session. It is an object, since a later session may have the same token and is still another one. */
  private static session: { readonly token?: string; readonly running: Map<string, Promise<unknown>> } = { running: new Map() }
  static get token() {
    return ApiService.session.token
  }
  static set token(token: string | undefined) {
    if (token !== ApiService.token) ApiService.session = { token, running: new Map() }
  }
  /** The session's requests that must not be sent twice. Those of another session are none of its business. */
  static get running() {
    return ApiService.session.running
  }
  /** Stays the same when the user signs in again. */
  static userId: string | undefined
  /** Returns a function that tells whether the current session has ended since this call. */
  static followSession() {
    const { session } = ApiService
    return () => !!session.token && session !== ApiService.session
  }
  static onLoginExpired = () => {}
  static onAccountBlocked = () => {}

  private readonly host: () => string
  private readonly timeout: number
  constructor(host: () => string, timeout = 30) {
    this.host = host
    this.timeout = timeout
  }

  apiGet = <T>(path: Path, read: DataReader<T>, query?: Query, options?: Options) => this.request('GET', path, read, query, options)
  apiDelete = <T>(path: Path, read: DataReader<T>, query?: Query, options?: Options) => this.request('DELETE', path, read, query, options)
  apiPost = <T>(path: Path, read: DataReader<T>, body?: JsonMap | unknown[] | FormData, options?: Options) =>
    this.request('POST', path, read, body, options)
  apiPut = <T>(path: string | undefined, read: DataReader<T>, body?: JsonMap | unknown[], options?: Options) =>
    this.request('PUT', path, read, body, { change: { of: `${path} ${isMap(body) ? body.id : ''}`, sets: body ?? {} }, ...options })

  private async request<T>(...asked: [Method, Path, DataReader<T>, parameters: unknown, Options?]): Promise<ApiResult<T>> {
    const [method, path, , , { change } = {}] = asked
    const takeChanges = followChanges(method === 'GET' && !change)
    const isOver = ApiService.followSession()
    const send = async (): Promise<ApiResult<T>> => (isOver() ? { error: sessionOver } : this.exchange(...asked))
    const result = await (path && (change || method !== 'GET') ? inOrder(change?.userId ?? ApiService.userId ?? '', change, send) : send())
    takeChanges(result.data)
    return result
  }
  private async exchange<T>(
    method: Method,
    to: Path,
    read: DataReader<T>,
    parameters: unknown,
    options: Options = {},
  ): Promise<ApiResult<T>> {
    if (!to) return { error: unknownError }
    const { path, logged: url } = typeof to === 'string' ? { path: to, logged: to } : to
    const { token = ApiService.token } = options
    const isOver = ApiService.followSession()
    const baseUrl = this.host()
    const asked = () => ({ method, baseUrl, url, parameters: outline(parameters) })
    const failed = (error: ApiError, logged = error) => {
      const details = { ...asked(), error: String(logged) }
      logAppEvent('network_error', details)
      appendLogLine(
        `Response error\nmethod: ${method}\nurl: ${baseUrl}${details.url}\nparameters: ${details.parameters}\nTOKEN:${token ? '***' : ''}\nerror:${logged}`,
      )
      return { error }
    }
    let reply: Reply
    let body: string
    try {
      reply = await this.send(method, baseUrl + path, parameters, token, options)
      body = await reply.text()
    } catch (reason) {
      if (isOver()) return { error: sessionOver }
      return failed(connectError, new ApiError(`Can not connect to server. Reason: ${(reason as Error).name}`, unreachable))
    }
    if (isOver()) return { error: sessionOver }
    if (!reply.ok) {
      const maintained = reply.status === 502 || reply.status === 504
      const error = new ApiError(reasonOf(reply), reply.status)
      return failed(maintained ? badGateway : error, error)
    }
    if (!body) return { error: unknownError }
    try {
      const envelope = readEnvelope(reply.headers.get('content-type')?.includes('application/json') ? jsonOrText(body) : body)
      if (isEnvelopeSuccess(envelope)) return { data: read(envelope.data) }
      if (envelope.code === loginExpired || envelope.code === accountBlocked) {
        if (token && !options.token) envelope.code === loginExpired ? ApiService.onLoginExpired() : ApiService.onAccountBlocked()
        // Without a text: the user is already told why the session has ended.
        return { error: new ApiError('', envelope.code) }
      }
      const error = errorFromEnvelope(envelope)
      logAppEvent('API_error', { ...asked(), error: error.code })
      return { error }
    } catch (reason) {
      return { error: new ApiError(reason instanceof Error ? reason.message : String(reason), failedHere) }
    }
  }

  private async send(method: Method, address: string, parameters: unknown, token: string | undefined, options: Options): Promise<Reply> {
    const { timeout = this.timeout, upload } = options
    const secret = token && secretOf(token)
    const headers = headersFor(serverLanguageName(), secret instanceof Promise ? await secret : secret)
    const form = parameters instanceof FormData ? multipart(parameters) : undefined
    if (upload && form) return sendUpload(address, { method, headers, body: form, timeout }, upload)
    const signal = AbortSignal.timeout(timeout * 1000)
    if (method === 'GET' || method === 'DELETE') {
      const whole = address + queryText(parameters as Query | undefined)
      // `no-store`, or the browser would keep private data even after the user has logged out.
      return (method === 'GET' && takeAhead(whole, headers)) || fetch(whole, { method, headers, signal, cache: 'no-store' })
    }
    if (form) return fetch(address, { method, headers, signal, body: form })
    headers['Content-Type'] = 'application/json; charset=utf-8'
    return fetch(address, { method, headers, signal, body: parameters === undefined ? undefined : writeJson(parameters) })
  }
}
const badGateway = new ApiError(() => translate('bad_gateway_notice'), 502)

function jsonOrText(body: string): unknown {
  try {
    return parseJson(body)
  } catch {
    return body
  }
}
export const { apiGet, apiPost, apiPut, apiDelete } = new ApiService(() => appConfig.line.rest)
/**
 * Waits for something that a request needs or that follows from one. If the session ends meanwhile, this never settles: what
 * one user has begun is not done in the name of the next.
 */
export function inSession<T>(work: Promise<T>): Promise<T> {
  const isOver = ApiService.followSession()
  return work.finally(() => (isOver() ? new Promise<never>(() => {}) : undefined))
}
/** For the REST calls that the real-time host serves. */
export const socketHostApi = new ApiService(() => appConfig.line.socketApi, 60)
