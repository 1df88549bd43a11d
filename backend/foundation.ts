import { createHash } from 'node:crypto'
import { oneOf } from './frame/checks.ts'
import { rest } from './frame/rest.ts'
import { Refusal } from './frame/users.ts'

/** Uploaded files, by name; they live as long as the back end. */
export const uploads = new Map<string, Buffer>()

rest('GET', '/v1/health', { open: true }, () => 'OK')
rest('GET', '/v1/user', {}, ({ user }) => user.record)

rest('POST', '/v1/upload', {}, async (_call, request) => {
  const file = await request.file()
  if (file?.fieldname !== 'file') throw new Refusal(400, 'One part "file" is needed')
  const content = await file.toBuffer()
  const name = `${createHash('sha1').update(content).digest('hex').slice(0, 16)}-${file.filename.replace(/[^\w.-]/g, '')}`
  uploads.set(name, content)
  return `${request.protocol}://${request.host}/uploads/${name}`
})

const channels = oneOf('APP_STORE_MAINLAND', 'APP_STORE_OVERSEAS', 'GOOGLE_PLAY', 'APK', 'ANDROID_MARKET_CN', 'UNKNOWN')
rest('GET', '/v1/version/v2', { query: { channel: channels }, open: true }, ({ query }) => ({
  channel: query.channel,
  versionNumber: '1.0.0',
  miniVersionNumber: '1.0.0',
  title: 'Nuvra 1.0.0',
  content: '',
}))
rest('GET', '/v1/app/download', {}, (_call, request) => `${request.protocol}://${request.host}/files/nuvra.apk`)
