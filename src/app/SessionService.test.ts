import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../kit/navigator'
import { LoginResult, UserRecord } from '../records/user'
import { appConfig } from './config'
import { sessionService } from './SessionService'
import * as stored from './storedValues'

const replyWith = (data: unknown) => new Response(JSON.stringify({ code: 8200, data }), { headers: { 'Content-Type': 'application/json' } })
const mira = () => UserRecord.of({ id: 'u1', nickname: 'Mira', gender: 'FEMALE' })

beforeEach(() => {
  vi.spyOn(nav, 'replaceAllRoutes').mockResolvedValue(undefined)
  sessionService.adopt('t1', mira())
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test.each([
  ['a user with a gender', mira(), 't1', '/main'],
  ['a user without gender', UserRecord.of({ id: 'u1' }), 't1', '/user-info-improve'],
  ['a user without id', UserRecord.of({ gender: 'MALE' }), 't1', '/login'],
  ['a blank token', mira(), ' ', '/login'],
])('%s starts where it should', (_case, user, token, route) => {
  sessionService.adopt(token, user)
  expect(sessionService.startRoute).toBe(route)
})

test('what a sign-in has told reaches the screen that completes the user, and no other', () => {
  const signIn = LoginResult.of({ nickname: 'Mira' })
  for (const [user, ...opened] of [
    [UserRecord.of({ id: 'u1' }), '/user-info-improve', signIn],
    [undefined, '/login', undefined],
    [mira(), '/main'],
  ] as const) {
    sessionService.setCurrentUser(user)
    void sessionService.goToStartRoute(signIn)
    expect(nav.replaceAllRoutes).toHaveBeenLastCalledWith(...opened)
  }
})

test('a logout leaves nothing of the user behind, and happens once', () => {
  appConfig.messageStreamingEnabled = false
  stored.saveSearchHistory(['dragons'])
  stored.saveServerLine('channel1')
  sessionService.forceLogout(true)
  sessionService.forceLogout()
  expect(nav.replaceAllRoutes).toHaveBeenCalledExactlyOnceWith('/login', { show_deletion_prompt: true })
  expect([stored.readToken(), sessionService.hasUserId, stored.readStoredUser(), stored.readSearchHistory()]).toEqual([
    undefined,
    false,
    undefined,
    undefined,
  ])
  expect([appConfig.messageStreamingEnabled, stored.readServerLine()]).toEqual([true, 'channel1'])
})

test('a user that arrives after the logout does not come back', async () => {
  let reply = (_response: Response) => {}
  vi.stubGlobal('fetch', () => new Promise<Response>((done) => (reply = done)))
  const refreshed = sessionService.refreshCurrentUser()
  sessionService.forceLogout()
  reply(replyWith(mira().toJson()))
  expect(await refreshed).toBeUndefined()
  expect(sessionService.currentUser).toBeUndefined()
})
