// The stand-in back end: `node backend/main.ts` serves the built app and the service; with --dev the app comes
// from its sources. Two server lines, on PORT and the port after it, share one world.

import { resolve } from 'node:path'
import cors from '@fastify/cors'
import multipart from '@fastify/multipart'
import files from '@fastify/static'
import fastify, { type FastifyInstance } from 'fastify'
import { keepSent } from './chat/store.ts'
import { serveSamples } from './chat/voices.ts'
import { serveSharedPage } from './discovery/share.ts'
import { serveTopicPage } from './discovery/topics.ts'
import { servePackage } from './foundation.ts'
import { type Planned, plan, refusalsOf, wait } from './frame/control.ts'
import { readLate } from './frame/lateReads.ts'
import { dropSockets, send, serveLive } from './frame/live.ts'
import { serveRest } from './frame/rest.ts'
import { kindOf, uploadNamed } from './frame/uploads.ts'
import { userOf } from './frame/users.ts'
import { startLiveliness } from './liveliness.ts'
import { serveSite } from './site.ts'
import { pictureFolder, sketch } from './world/pictures.ts'
import './subsystems.ts'

const port = Number(process.env.PORT ?? 8787)
const root = resolve(import.meta.dirname, '..')

type ControlBody = Planned & { event: string; by: number }

async function startLine(port: number, page?: 'sources' | 'built') {
  const server = fastify({ bodyLimit: 50 * 2 ** 20, forceCloseConnections: true })
  await server.register(cors, { exposedHeaders: ['Content-Length'], methods: ['GET', 'POST', 'PUT', 'DELETE'] })
  await server.register(multipart, { limits: { fileSize: 50 * 2 ** 20 } })
  serveRest(server)
  serveSite(server)

  await server.register(files, { root: pictureFolder, prefix: '/files/', maxAge: '1d', decorateReply: false })
  server.get('/uploads/:name', (request, reply) => {
    const content = uploadNamed((request.params as { name: string }).name)
    return content ? reply.type(kindOf(content)).header('Cache-Control', 'max-age=86400').send(content) : reply.code(404).send()
  })

  server.get('/sketches/:name', (request, reply) =>
    reply
      .type('image/svg+xml')
      .header('Cache-Control', 'max-age=60')
      .send(sketch((request.params as { name: string }).name)),
  )

  servePackage(server)
  serveSamples(server)
  serveSharedPage(server)
  serveTopicPage(server)
  // A file that is not a picture, although its address says so.
  server.get('/broken/text.png', (_request, reply) => reply.type('image/png').send('not a picture'))
  server.get('/broken/slow.png', async (_request, reply) => {
    await wait(4000)
    return reply.type('image/svg+xml').send(sketch('slow'))
  })

  const control = (name: string, run: (body: ControlBody) => void) =>
    server.post(`/control/${name}`, (request) => {
      run((request.body ?? {}) as ControlBody)
      return {}
    })
  control('next', plan)
  control('late', ({ token, by }) => token && readLate(token, by))
  control('drop', ({ token }) => dropSockets(token))
  control('emit', ({ token, event, data, code, msg }) => {
    const user = token ? userOf(token) : undefined
    if (user && !code) keepSent(user, event, data)
    send(user, event, data, code, msg)
  })
  server.get('/control/refusals', (request) => refusalsOf((request.query as { token?: string }).token))

  if (page === 'sources') await serveSources(server)
  if (page === 'built') await server.register(files, { root: resolve(root, process.env.DIST ?? 'dist') })
  serveLive(server.server)
  await server.listen({ port, host: '0.0.0.0' })
}

async function serveSources(server: FastifyInstance) {
  const { createServer } = await import('vite')
  const vite = await createServer({ root, server: { middlewareMode: true, hmr: { port: port + 1000 } }, appType: 'spa' })
  server.setNotFoundHandler((request, reply) => {
    reply.hijack()
    vite.middlewares(request.raw, reply.raw)
  })
}

const isTried = process.argv.includes('--dev')
if (isTried) startLiveliness()
await startLine(port, isTried ? 'sources' : 'built')
await startLine(port + 1)
console.log(`\n  Nuvra: http://localhost:${port}\n`)
