import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import * as files from '../../phone/files'
import { UserRecord } from '../../records/user'
import { appendLogLine } from '../log'
import { ApiService, apiDelete, apiGet, apiPath, apiPost } from './ApiService'
import { pageOf, recordOf } from './envelope'
import { connectError, sessionOver } from './result'

const json = (body: unknown, init?: ResponseInit) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { headers: { 'Content-Type': 'application/json' }, ...init })
const answer = (reply: Response | Error) => {
  const send = vi.fn(async (_address: string, _init: RequestInit) => {
    if (reply instanceof Error) throw reply
    return reply
  })
  vi.stubGlobal('fetch', send)
  return send
}
const ended: string[] = []
beforeEach(() => {
  ended.length = 0
  ApiService.token = 'now'
  ApiService.onLoginExpired = () => ended.push('expired')
  ApiService.onAccountBlocked = () => ended.push('blocked')
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test.each<[string, Response | Error, number]>([
  ['no connection', new TypeError('Failed to fetch'), -999],
  ['gateway timed out', new Response('', { status: 504 }), 502],
  ['server failed', new Response('', { status: 500 }), 500],
  ['empty reply', json(''), -888],
  ['no JSON', json('<html>'), -888],
  ['no code', json({ msg: 'Hm' }), -888],
  ['code of the wrong type', json({ code: '8200' }), -888],
  ['data of the wrong type', json({ code: 8200, data: { nickname: 5 } }), -888],
  ['refused', json({ code: 1044, msg: 'Not this picture' }), 1044],
])('%s ends in an error, never in an exception', async (_case, reply, code) => {
  answer(reply)
  const result = await apiGet('/v1/user', recordOf(UserRecord))
  expect(result.error?.code).toBe(code)
  expect(ended).toEqual([])
})

test('a form arrives as it was typed, with one letter for a line break, and so does its file', async () => {
  const send = answer(json({ code: 8200 }))
  const story = '“Wait!”\n\n🌙 她说："等等。"\n『待って』'
  const form = new FormData()
  form.append('backStory', story)
  form.append('file', new File(['a\r\nb'], 'a "b".txt', { type: 'text/plain' }))
  await apiPost('/v1/ai/role/complete', recordOf(UserRecord), form)
  const body = send.mock.lastCall?.[1].body as Blob
  const sent = await new Response(body).formData()
  const file = sent.get('file') as File
  expect([sent.get('backStory'), file.name, file.type, await file.text()]).toEqual([story, 'a "b".txt', 'text/plain', 'a\r\nb'])
  // Readers of such bodies may tidy the text up themselves.
  expect(await body.text()).toContain(story)
})

test('a reply that comes too late counts as none', async () => {
  const never = (_address: string, { signal }: RequestInit) =>
    new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)))
  vi.stubGlobal('fetch', never)
  const { error } = await new ApiService(() => '', 0.01).apiGet('/v1/user', recordOf(UserRecord))
  expect(error).toBe(connectError)
})

test('an expired login ends the session only while its token is the current one', async () => {
  const expired = () => json({ code: 8402 })
  answer(expired())
  expect((await apiGet('/v1/user', recordOf(UserRecord))).error?.message).toBe('')
  expect(ended).toEqual(['expired'])
  vi.stubGlobal('fetch', async () => {
    ApiService.token = 'signed in again'
    return expired()
  })
  await apiGet('/v1/user', recordOf(UserRecord))
  expect(ended).toEqual(['expired'])
})

test.each<[string, () => Response | Error]>([
  ['brings data', () => json({ code: 8200, data: { id: 'u1' } })],
  ['refuses', () => json({ code: 1044, msg: 'Not this picture' })],
  ['never comes', () => new TypeError('Failed to fetch')],
])('a reply that %s after its session has ended leads to nothing, even if the same user is back', async (_case, reply) => {
  vi.stubGlobal('fetch', async () => {
    ApiService.token = undefined
    ApiService.token = 'now'
    const late = reply()
    if (late instanceof Error) throw late
    return late
  })
  const { error } = await apiGet('/v1/user', recordOf(UserRecord))
  expect(error).toBe(sessionOver)
})

test('the log tells what was asked and what came of it, and nothing that was written, chosen or signed in with', async () => {
  let written = ''
  vi.spyOn(files, 'appendText').mockImplementation(async (_path, text) => void (written += text))
  ApiService.token = 'secret-token'
  const form = new FormData()
  form.append('roleId', 'c7')
  form.append('fileName', 'my-secret.txt')
  form.append('file', new File(['secret'], 'my-secret.txt'))
  answer(new TypeError('No way to https://host?name=secret'))
  await apiPost('/v1/login', recordOf(UserRecord), { account: 'secret', accType: 'DEVICE' })
  await apiPost('/v1/world/upload', recordOf(UserRecord), form)
  answer(json({ code: 1044, msg: 'No "secret"' }))
  await apiGet('/v1/world/keyword', recordOf(UserRecord), { name: 'secret', pageNum: '3', ids: ['c1', 'a secret'] })
  answer(new Response('', { status: 500 }))
  await apiDelete(apiPath`/v1/invitation/${'secret'}/of/${'1234567890123456789'}`, recordOf(UserRecord))
  await appendLogLine('')
  expect(written).not.toContain('secret')
  for (const told of [
    'url: /v1/login, parameters: {account: 6 characters, accType: DEVICE}, error: ',
    'Reason: TypeError, statusCode: -999',
    'parameters: {roleId: c7, fileName: 13 characters, file: 6 bytes}',
    'url: /v1/world/keyword, parameters: {name: 6 characters, pageNum: 3, ids: [c1, 8 characters]}, error: 1044}',
    'url: /v1/invitation/*/of/1234567890123456789, parameters: null, error: RequestError{message: Internal Server Error, statusCode: 500',
  ])
    expect(written).toContain(told)
})

test('paths encode their values, and a request without its id is never sent', async () => {
  const send = answer(json({ code: 8200, data: { total: 1, list: [{ id: 'a' }], hasNextPage: false } }))
  const page = await apiGet(apiPath`/v1/share/${'../user?x=1#'}`, pageOf(UserRecord), { ids: ['a', 'b'], empty: undefined, word: 'a&b' })
  expect(send.mock.lastCall?.[0]).toMatch(/\/v1\/share\/\.\.%2Fuser%3Fx%3D1%23\?ids=a&ids=b&word=a%26b$/)
  expect(page.data?.list[0]?.id).toBe('a')
  for (const id of ['', '..']) expect((await apiGet(apiPath`/v1/dream/${id}`, recordOf(UserRecord))).error).toBeDefined()
  expect(send).toHaveBeenCalledTimes(1)
})
