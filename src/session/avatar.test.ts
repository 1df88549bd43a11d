import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UserRecord } from '../records/user'
import { changeProfileAvatar } from './avatar'
import { sessionService } from './SessionService'

vi.mock('../ui/pictures/photoInput', async () => {
  const { uploadFile } = await import('../service/api/uploadFile')
  return { choosePhoto: async () => new Blob(['photo']), uploadPhotoFile: (photo: Blob) => uploadFile(photo, 'photo.png') }
})
const sent: unknown[] = []
const answer = (replies: Record<string, object>) =>
  vi.stubGlobal('fetch', async (address: string, { body }: RequestInit) => {
    if (typeof body === 'string') sent.push(JSON.parse(body))
    const path = address.slice(address.indexOf('/v1'))
    return new Response(JSON.stringify(replies[path]), { headers: { 'Content-Type': 'application/json' } })
  })
beforeEach(() => {
  sent.length = 0
  sessionService.setCurrentUser(UserRecord.of({ id: 'u1', avatar: 'old' }))
})
afterEach(() => vi.unstubAllGlobals())

test('a new avatar is uploaded and stored, and nothing else of the user is sent', async () => {
  answer({ '/v1/upload': { code: 8200, data: 'new' }, '/v1/user': { code: 8200, data: { id: 'u1', avatar: 'new' } } })
  await changeProfileAvatar()
  expect(sent).toEqual([{ avatar: 'new' }])
  expect(sessionService.currentUser?.avatar).toBe('new')
})

test.each([
  ['the upload fails', { '/v1/upload': { code: 500 } }],
  ['the upload yields no address', { '/v1/upload': { code: 8200, data: null } }],
  ['the reply holds no user', { '/v1/upload': { code: 8200, data: 'new' }, '/v1/user': { code: 8200, data: null } }],
  ['the user cannot be saved', { '/v1/upload': { code: 8200, data: 'new' }, '/v1/user': { code: 500 } }],
])('the former avatar stays when %s', async (_case, replies) => {
  answer(replies)
  await changeProfileAvatar()
  expect(sessionService.currentUser?.avatar).toBe('old')
})
