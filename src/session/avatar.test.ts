import { beforeEach, expect, test, vi } from 'vitest'
import { UserRecord } from '../records/user'
import { fakeBackEnd, refusal } from '../service/fakeBackEnd'
import { changeProfileAvatar } from './avatar'
import { sessionService } from './SessionService'
import { signInAs } from './signInAs'

vi.mock('../ui/pictures/photoInput', async () => {
  const { uploadFile } = await import('../service/api/uploadFile')
  return { choosePhoto: async () => new Blob(['photo']), uploadPhotoFile: (photo: Blob) => uploadFile(photo, 'photo.png') }
})
const backEnd = fakeBackEnd()
beforeEach(() => signInAs(UserRecord.of({ id: 'u1', avatar: 'old' })))

test('a new avatar is uploaded and stored, and nothing else of the user is sent', async () => {
  backEnd.answers = { 'POST /upload': 'new', 'PUT /user': { id: 'u1', avatar: 'new' } }
  await changeProfileAvatar()
  expect(backEnd.sent).toEqual([{ avatar: 'new' }])
  expect(sessionService.currentUser?.avatar).toBe('new')
})

test.each([
  ['the upload fails', { 'POST /upload': refusal(500) }],
  ['the upload yields no address', { 'POST /upload': null }],
  ['the reply holds no user', { 'POST /upload': 'new', 'PUT /user': null }],
  ['the user cannot be saved', { 'POST /upload': 'new', 'PUT /user': refusal(500) }],
])('the former avatar stays when %s', async (_case, answers) => {
  Object.assign(backEnd.answers, answers)
  await changeProfileAvatar()
  expect(sessionService.currentUser?.avatar).toBe('old')
})
