import { Readable } from 'node:stream'
import type { FastifyInstance } from 'fastify'
import { channels } from './frame/checks.ts'
import { wait } from './frame/control.ts'
import { inLanguage } from './frame/language.ts'
import { rest } from './frame/rest.ts'
import { keepUpload } from './frame/uploads.ts'
import { now, perUser, Refusal } from './frame/users.ts'

const noFile = { en: 'Choose a file first', zh: '请先选择文件', ja: 'ファイルを選んでください' }

rest('GET', '/v1/health', { open: true }, () => 'OK')

rest('POST', '/v1/upload', { multipart: true }, ({ files: [file], site }) => {
  if (file?.field !== 'file' || !file.content.length) throw new Refusal(1001, noFile)
  return keepUpload(site, file.name, file.content)
})

const news = {
  en: 'Fresh paint and fewer creaking stairs.',
  zh: '刷了新漆，楼梯也不怎么响了。',
  ja: '塗り直しました。階段のきしみも減りました。',
}
rest('GET', '/v1/version/v2', { query: { channel: channels }, open: true }, ({ query, language }) => ({
  id: 'version-1',
  channel: query.channel,
  versionNumber: '1.0.0',
  miniVersionNumber: '1.0.0',
  buildNumber: '1',
  title: 'Nuvra 1.0.0',
  content: inLanguage(language, news),
  language,
  createTime: now(),
  updateTime: now(),
  deleted: 'NO',
  version: 1,
}))
const tooOften = { en: 'Please wait a minute', zh: '请稍等一分钟再试', ja: '一分ほどお待ちください' }
const downloads = perUser((): number[] => [])
rest('GET', '/v1/app/download', {}, ({ user, site }) => {
  const asked = downloads(user)
  asked.push(Date.now())
  if (asked.filter((time) => Date.now() - time < 60_000).length > 3) throw new Refusal(1032, tooOften)
  return `${site}/files/nuvra.apk`
})

const piece = Buffer.alloc(30_000, 'Nuvra')
const pieces = 20
async function* packageBytes(sent = pieces) {
  for (let index = 0; index < sent; index++) {
    await wait(60)
    yield piece
  }
  if (sent < pieces) throw new Error('The package breaks off, as it should')
}
/** Stands for the app's own package. It is sent as slowly as over a mobile network. */
export function servePackage(server: FastifyInstance) {
  const serve = (path: string, sent?: number) =>
    server.get(path, (_request, reply) =>
      reply
        .type('application/vnd.android.package-archive')
        .header('Content-Length', piece.length * pieces)
        .send(Readable.from(packageBytes(sent))),
    )
  serve('/files/nuvra.apk')
  serve('/broken/nuvra.apk', pieces / 2)
}
