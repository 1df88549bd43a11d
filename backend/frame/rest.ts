import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { type Content, faultOf, type Shape } from './checks.ts'
import { refuse, takePlanned, wait } from './control.ts'
import { Refusal, type RestCall, userOf } from './users.ts'

interface Form<Q extends Shape, B extends Shape> {
  query?: Q
  body?: B
  /** Answers also without a token. */
  open?: boolean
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

async function respond(route: Route, request: FastifyRequest, reply: FastifyReply) {
  const { method, path, form, answer } = route
  const token = request.headers.token as string | undefined
  const next = takePlanned(request.url.split('?')[0] as string, token)
  if (next?.delay) await wait(next.delay)
  if (next?.silent) return new Promise(() => {})
  if (next?.broken) return void request.raw.destroy()
  if (next?.status) return reply.code(next.status).send('')
  if (next?.raw !== undefined) return reply.type('application/json').send(next.raw)
  if (next?.code) return envelope(next.data, next.code, next.msg)

  const query = (request.query ?? {}) as object
  const body = (request.isMultipart() ? {} : (request.body ?? {})) as object
  const fault = faultOf(form.query ?? {}, query) ?? (request.isMultipart() ? undefined : faultOf(form.body ?? {}, body))
  if (fault) return reply.code(400).send(refuse(`${method} ${path}: ${fault}`, token))
  const user = userOf(token)
  if (!user && !form.open) return envelope(null, 8402, 'Login expired')
  try {
    const params = request.params as Record<string, string>
    const language = String(request.headers.language ?? 'ENGLISH')
    const call = { user, language, params, query: query as Content<Shape>, body: body as Content<Shape> } as RestCall<Shape, Shape>
    const data = await answer(call, request)
    return envelope(next && 'data' in next ? next.data : data)
  } catch (error) {
    if (error instanceof Refusal) return envelope(null, error.code, error.message || null)
    throw error
  }
}

export function serveRest(server: FastifyInstance) {
  for (const route of routes)
    server.route({ method: route.method, url: route.path, handler: (request, reply) => respond(route, request, reply) })
  server.all('/v1/*', (request, reply) =>
    reply.code(404).send(refuse(`${request.method} ${request.url} is not known`, request.headers.token as string)),
  )
}
