import { createHash } from 'node:crypto'
import { oneOf } from './frame/checks.ts'
import { inLanguage } from './frame/language.ts'
import { rest } from './frame/rest.ts'
import { now, Refusal } from './frame/users.ts'

/** Uploaded files, by name; they live as long as the back end. */
export const uploads = new Map<string, Buffer>()
const noFile = { en: 'Choose a file first', zh: '请先选择文件', ja: 'ファイルを選んでください' }

rest('GET', '/v1/health', { open: true }, () => 'OK')

rest('POST', '/v1/upload', { multipart: true }, ({ files: [file], site }) => {
  if (file?.field !== 'file' || !file.content.length) throw new Refusal(1001, noFile)
  const name = `${createHash('sha1').update(file.content).digest('hex').slice(0, 16)}-${file.name.replace(/[^\w.-]/g, '')}`
  uploads.set(name, file.content)
  return `${site}/uploads/${name}`
})

const channels = oneOf('APP_STORE_MAINLAND', 'APP_STORE_OVERSEAS', 'GOOGLE_PLAY', 'APK', 'ANDROID_MARKET_CN', 'UNKNOWN')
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
rest('GET', '/v1/app/download', {}, ({ site }) => `${site}/files/nuvra.apk`)
