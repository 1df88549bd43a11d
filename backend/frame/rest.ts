import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { type Check, faultOf, type Shape } from './checks.ts'
import { refuse, takePlanned, wait } from './control.ts'
import { parseExactly } from './json.ts'
import { inLanguage } from './language.ts'
import { beforeChange, readCopies } from './lateReads.ts'
import { asStored } from './storedTexts.ts'
import { type Json, Refusal, type RestCall, type Upload, userOf, viewerOf } from './users.ts'

interface Form<Q extends Shape, B extends Shape> {
  query?: Q
  /** The fields of a JSON body or of a multipart form. */
  body?: B
  /** The body is a list of these; it arrives as `items`. */
  bodyOf?: Check
  multipart?: boolean
  /** Can be used without a token. */
  open?: boolean
  /** It changes something, although it is a GET. */
  changes?: boolean
}
interface Route {
  method: string
  path: string
  form: Form<Shape, Shape>
  answer: (call: RestCall<Shape, Shape>, request: FastifyRequest) => unknown
}
const routes: Route[] = []

/** Declares one request of the contract. What `answer` returns is the reply's data; it refuses by throwing a Refusal. */
export function rest<Q extends Shape = Record<never, never>, B extends Shape = Record<never, never>>(
  method: 'GET' | 'POST' | 'PUT' | 'DELETE',
  path: string,
  form: Form<Q, B>,
  answer: (call: RestCall<Q, B>, request: FastifyRequest) => unknown,
) {
  routes.push({ method, path, form, answer } as Route)
}

export const envelope = (data: unknown, code = 8200, msg: string | null = null) => ({
  code,
  timestamp: Date.now(),
  msg,
  data: data ?? null,
})

/** A page of a list, as every paged reply gives it. */
export function page<T>(items: readonly T[], query: { pageNum?: string | null; pageSize?: string | null }) {
  const pageNum = Number(query.pageNum ?? 1)
  const pageSize = Number(query.pageSize ?? 10)
  const list = items.slice((pageNum - 1) * pageSize, pageNum * pageSize)
  return { total: items.length, list, pageNum, pageSize, hasNextPage: pageNum * pageSize < items.length }
}
/** A page whose entries are only written out when they are on it. */
export function pageOf<T, R>(items: readonly T[], query: { pageNum?: string | null; pageSize?: string | null }, write: (item: T) => R) {
  const { list, ...rest } = page(items, query)
  return { ...rest, list: list.map(write) }
}

async function readParts(request: FastifyRequest): Promise<{ body: Json; files: Upload[] }> {
  const body: Json = {}
  const files: Upload[] = []
  for await (const part of request.parts()) {
    if (part.type === 'file') files.push({ field: part.fieldname, name: part.filename, content: await part.toBuffer() })
    else body[part.fieldname] = part.value
  }
  return { body: withLists(body), files }
}
/** "labels[0].name" is the name of the first label. */
function withLists(fields: Json): Json {
  const body: Json = {}
  for (const [key, value] of Object.entries(fields)) {
    const [, list, index, name] = /^(\w+)\[(\d+)\]\.(\w+)$/.exec(key) ?? []
    if (!list) body[key] = value
    else {
      const entries = ((body[list] as Json[] | undefined) ??= []) as Json[]
      ;(entries[Number(index)] ??= {})[name as string] = value
    }
  }
  return body
}

/** Breaks the connection in the middle of the reply. If it broke earlier, a browser would quietly repeat the request. */
function breakOff(reply: FastifyReply) {
  reply.hijack()
  reply.raw.writeHead(200, { 'Content-Type': 'application/json', 'Content-Length': 100 })
  reply.raw.write('{', () => reply.raw.destroy())
}

async function respond(route: Route, request: FastifyRequest, reply: FastifyReply) {
  const { method, path, form, answer } = route
  const token = request.headers.token as string | undefined
  const address = decodeURIComponent(request.url.split('?')[0] as string)
  const next = takePlanned([address, `${method} ${address}`, path], token)
  if (next?.delay) await wait(next.delay)
  if (next?.silent) return new Promise(() => {})
  if (next?.broken) return breakOff(reply)
  if (next?.status) return reply.code(next.status).send('')
  if (next?.raw !== undefined) return reply.type('application/json').send(next.raw)
  if (next?.code) return envelope(next.data, next.code, next.msg)

  const refused = (fault: string) => reply.code(400).send(refuse(`${method} ${path}: ${fault}`, token))
  const params = request.params as Record<string, string>
  for (const [name, value] of Object.entries(params))
    if (!value.trim() || value === 'null' || value === 'undefined') return refused(`"${name}" is empty`)
  if (!!form.multipart !== request.isMultipart())
    return refused(form.multipart ? 'the body should be multipart' : 'the body should be JSON')
  const { body, files } = form.multipart ? await readParts(request) : { body: (request.body ?? {}) as Json, files: [] }
  if (Object.values(body).some((text) => /\r/.test(String(text)))) return refused('a line break in a text should be one letter')
  const query = (request.query ?? {}) as Json
  const fault =
    faultOf(form.query ?? {}, query) ??
    (form.bodyOf
      ? Array.isArray(body) && body.every(form.bodyOf.test)
        ? undefined
        : `the body should be a list of ${form.bodyOf.says}, not ${JSON.stringify(body)}`
      : faultOf(form.body ?? {}, body))
  if (fault) return refused(fault)
  const user = userOf(token)
  if (!user && !form.open) return envelope(null, 8402)
  const viewer = viewerOf(user as NonNullable<typeof user>, request.headers.language, `${request.protocol}://${request.host}`)
  const run = () => answer({ ...viewer, params, query, body: asStored(body), files } as RestCall<Shape, Shape>, request)
  const isRead = method === 'GET' && !form.changes
  try {
    if (!isRead) beforeChange(user)
    const data = await (isRead ? readCopies(user, run) : run())
    return envelope(next && 'data' in next ? next.data : data)
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    return envelope(null, error.code, error.words ? inLanguage(viewer.language, error.words) : null)
  }
}

export function serveRest(server: FastifyInstance) {
  server.removeContentTypeParser('application/json')
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, text, done) => {
    try {
      done(null, text ? parseExactly(text as string) : undefined)
    } catch (error) {
      done(Object.assign(error as Error, { statusCode: 400 }))
    }
  })
  for (const route of routes)
    server.route({ method: route.method, url: route.path, handler: (request, reply) => respond(route, request, reply) })
  server.setErrorHandler((error: Error & { statusCode?: number }, request, reply) => {
    refuse(`${request.method} ${request.url} failed: ${error.stack}`, request.headers.token as string)
    reply.code(error.statusCode ?? 500).send('')
  })
  server.all('/v1/*', (request, reply) =>
    reply.code(404).send(refuse(`${request.method} ${request.url} is not known`, request.headers.token as string)),
  )
}
