import type { FastifyInstance } from 'fastify'
import { filledText, oneOf } from '../frame/checks.ts'
import { inLanguage, languageOfLink, shortNames } from '../frame/language.ts'
import { rest } from '../frame/rest.ts'
import { hash, type User } from '../frame/users.ts'
import { contentRecord, sourceOf } from './content.ts'

/** What was shared, by share id. The ids can be calculated, so they are still valid after a restart. */
const shares = new Map<string, { roleId: string; type: string }>()

rest('POST', '/v1/share', { body: { roleId: filledText, type: oneOf('NORMAL', 'SANDBOX', 'COC', 'DND') } }, (viewer) => {
  const { roleId, type } = viewer.body
  contentRecord(viewer, roleId)
  const id = `s${hash(roleId).toString(36)}-${roleId}`
  shares.set(id, { roleId, type })
  return id
})

const roleOf = (shareId: string) => shares.get(shareId)?.roleId ?? shareId.replace(/^s\w+-/, '')

rest('GET', '/v1/share/:id', {}, (viewer) => {
  const roleId = roleOf(viewer.params.id as string)
  if (!sourceOf(roleId)) return null
  const { aiName, name, image, aiRoleType, mode, heat } = contentRecord(viewer, roleId)
  return { roleId, aiName: aiName ?? name, image, type: aiRoleType ?? mode, heat }
})

const escaped = (text: unknown) => String(text ?? '').replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`)
const open = { en: 'Open Nuvra', zh: '打开 Nuvra', ja: 'Nuvra を開く' }

/** The page that a shared link leads to outside the app. */
export function serveSharedPage(server: FastifyInstance) {
  server.get('/app/shareWeb', (request, reply) => {
    const { uuid = '', language: name } = request.query as { uuid?: string; language?: string }
    const id = roleOf(uuid)
    if (!sourceOf(id)) return reply.code(404).type('text/html; charset=utf-8').send('<h1>404</h1>')
    const language = languageOfLink(name)
    const guest: User = { id: '', token: '', account: '', returning: false, record: {}, language }
    const record = contentRecord({ user: guest, language, site: `${request.protocol}://${request.host}` }, id)
    const title = escaped(record.aiName ?? record.name)
    return reply
      .type('text/html; charset=utf-8')
      .send(`<!doctype html><html lang="${shortNames[language]}"><meta name="viewport" content="width=device-width">
<title>${title} · Nuvra</title>
<style>body{margin:0;min-height:100vh;background:#120f2c url("${escaped(record.image)}") center/cover;color:#fff;font:16px/1.6 system-ui;display:flex;align-items:flex-end}
main{padding:120px 24px 40px;background:linear-gradient(#0000,#0b0920 45%);width:100%}a{display:block;margin-top:24px;padding:12px;border-radius:12px;background:#8f7bff;color:#fff;text-align:center;text-decoration:none;font-weight:600}</style>
<main><h1>${title}</h1><p>${escaped(record.backStory ?? record.introduction)}</p><a href="/">${inLanguage(language, open)}</a></main></html>`)
  })
}
