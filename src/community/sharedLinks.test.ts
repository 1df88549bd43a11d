import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../kit/navigator'
import { shareWebLink } from '../people/share/shareLinks'
import { UserRecord } from '../records/user'
import { fakeBackEnd } from '../service/fakeBackEnd'
import { signInAs } from '../session/signInAs'
import { pendingInvitation } from '../signin/userInfo/pendingInvitation'
import { resolveShareLink } from './sharedLinks'

const open = { verifyState: 'CHECKED', visible: 'YES', id: 'x' }
const backEnd = fakeBackEnd({ 'GET /share/': { roleId: 'x', type: 'NORMAL' }, 'GET /ai/role/x': open, 'GET /world/x': open })
beforeEach(() => {
  vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined as never)
  signInAs(UserRecord.of({ gender: 'OTHER' }))
})
afterEach(() => {
  signInAs()
  pendingInvitation.code = undefined
  vi.restoreAllMocks()
})
const opened = () => vi.mocked(nav.openRoute).mock.calls.map(([route]) => route)

test('a link contains exactly the values it was made from, whatever characters they have', async () => {
  const link = shareWebLink('a&b#c+d%', 'x y')
  expect(link).toMatch(/\/app\/shareWeb\?uuid=[^&]+&invitationCode=[^&]+&language=en$/)
  await resolveShareLink(link)
  expect(backEnd.asked[0]).toBe('GET /share/a%26b%23c%2Bd%25')
})

test.each([
  ['NORMAL', '/character-chat'],
  ['SANDBOX', '/character-chat'],
  ['COC', '/world-book-detail'],
  ['DND', '/world-book-detail'],
])('a shared %s opens', async (type, route) => {
  backEnd.answers['GET /share/'] = { roleId: 'x', type }
  expect(await resolveShareLink('https://anywhere.example/?uuid=s1')).toBeUndefined()
  expect(opened()).toEqual([route])
})

test.each([
  ['an empty text', '', {}],
  ['a word', 'hello', {}],
  ['a link with an invitation only', 'https://a.example/?invitationCode=7', {}],
  ['a share that is gone', '?uuid=s1', { 'GET /share/': null }],
  ['a share of an unknown kind', '?uuid=s1', { 'GET /share/': { roleId: 'x' } }],
  ['a creation that is private', '?uuid=s1', { 'GET /ai/role/x': { ...open, visible: 'NO' } }],
  ['a creation in review', '?uuid=s1', { 'GET /ai/role/x': { ...open, verifyState: undefined } }],
])('%s has expired', async (_case, link, answers) => {
  Object.assign(backEnd.answers, answers)
  expect((await resolveShareLink(link))?.code).toBe(-1001)
  expect(opened()).toEqual([])
})

test.each([
  ['../user', ['GET /share/..%2Fuser', 'GET /ai/role/x']],
  ['x?a=1#b', ['GET /share/x%3Fa%3D1%23b', 'GET /ai/role/x']],
  ['..', []],
])('a scanned id "%s" leads to no other path', async (id, paths) => {
  await resolveShareLink(`https://a.example/?uuid=${encodeURIComponent(id)}`)
  expect(backEnd.asked).toEqual(paths)
})

test.each([
  ['?uuid=s1&invitationCode=77', '77'],
  ['?invitationCode=%20', undefined],
  ['nothing', undefined],
])('before the sign-in "%s" only leaves its invitation', async (link, code) => {
  signInAs()
  expect(await resolveShareLink(`https://a.example/${link}`)).toBeUndefined()
  expect([pendingInvitation.code, backEnd.asked]).toEqual([code, []])
})

test('who is still signing up keeps the invitation too', async () => {
  signInAs('new')
  await resolveShareLink('https://a.example/?uuid=s1&invitationCode=77')
  expect([pendingInvitation.code, backEnd.asked]).toEqual(['77', []])
})
