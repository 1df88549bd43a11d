import { beforeEach, expect, test, vi } from 'vitest'
import { askForAccount } from './accounts'

const phone = vi.hoisted(() => ({
  weChat: { isInstalled: vi.fn(), auth: vi.fn() },
  firebase: { signInWithGoogle: vi.fn(), getCurrentUser: async () => ({ user: {} }), signOut: vi.fn() },
  line: { login: vi.fn(), logout: vi.fn(async () => {}) },
  device: { getId: vi.fn() },
  safe: new Map<string, string>(),
}))
vi.mock('../../phone/platform', () => ({ isNative: true, platform: 'android' }))
vi.mock('@capgo/capacitor-wechat', () => ({ CapacitorWechat: phone.weChat }))
vi.mock('@capgo/capacitor-social-login', () => ({ SocialLogin: phone.line }))
vi.mock('@capacitor/core', () => ({ registerPlugin: () => phone.firebase }))
vi.mock('@capacitor/device', () => ({ Device: phone.device }))
vi.mock('@aparajita/capacitor-secure-storage', () => ({
  SecureStorage: { get: async (key: string) => phone.safe.get(key), set: async (key: string, value: string) => phone.safe.set(key, value) },
}))
const error = (message: string, code?: string) => Object.assign(new Error(message), { code })

beforeEach(() => {
  vi.clearAllMocks()
  phone.safe.clear()
  phone.weChat.isInstalled.mockResolvedValue({ installed: true })
})

test('WeChat: only the answer to this very question counts', async () => {
  phone.weChat.auth.mockImplementation(async ({ state }) => ({ code: 'c1', state }))
  expect(await askForAccount('weChat')).toEqual({ credential: 'c1' })
  expect(phone.weChat.auth.mock.calls[0]?.[0].state).toMatch(/^\w{32}$/)
  for (const state of ['another', '', undefined]) {
    phone.weChat.auth.mockResolvedValue({ code: 'foreign', state })
    expect(await askForAccount('weChat')).toBe('unknown_error')
  }
})

const google = (reply: object) => () => phone.firebase.signInWithGoogle.mockResolvedValue(reply)
const line = (result: object) => () => phone.line.login.mockResolvedValue({ provider: 'oauth2', result })

test.each([
  ['weChat', 'is missing', () => phone.weChat.isInstalled.mockResolvedValue({ installed: false }), 'no_wechat_installed_notice'],
  [
    'google',
    'lacks the Play services',
    () => phone.firebase.signInWithGoogle.mockRejectedValue(error('com.google.android.gms.common.api.ApiException: 12500: ')),
    'login_google_play_service_error',
  ],
  ['google', 'fails', () => phone.firebase.signInWithGoogle.mockRejectedValue(error('The clock is wrong')), 'The clock is wrong'],
  ['google', 'gives no token', google({ user: { displayName: 'Mira' }, credential: null }), 'unknown_error'],
  ['line', 'gives no token', line({ idToken: null, resourceData: { displayName: 'Mira' } }), 'unknown_error'],
  ['line', 'fails without a word', () => phone.line.login.mockRejectedValue(error('')), 'unknown_error'],
] as const)('%s %s: the user is told', async (method, _case, prepare, text) => {
  prepare()
  expect(await askForAccount(method)).toBe(text)
})

test.each([
  ['weChat', () => phone.weChat.auth.mockRejectedValue(error('User cancelled', '-2'))],
  ['weChat', () => phone.weChat.auth.mockRejectedValue(error('Authorization denied', '-4'))],
  ['google', () => phone.firebase.signInWithGoogle.mockRejectedValue(error('12501: '))],
  ['line', () => phone.line.login.mockRejectedValue(error('Closed', 'USER_CANCELLED'))],
] as const)('%s: who cancels is told so', async (method, leave) => {
  leave()
  expect(await askForAccount(method)).toBe('login_cancelled')
})

test('the names that the services know come along, and the plugins keep nothing of them', async () => {
  google({ user: { displayName: 'Mira', photoUrl: null }, credential: { idToken: 'g' } })()
  expect(await askForAccount('google')).toEqual({ credential: 'g', profile: { nickname: 'Mira' } })
  line({ idToken: 'l', resourceData: null })()
  expect(await askForAccount('line')).toEqual({ credential: 'l', profile: {} })
  await vi.waitFor(() => expect([phone.firebase.signOut, phone.line.logout].map(({ mock }) => mock.calls.length)).toEqual([1, 1]))
})

test('a phone stays the same user, whatever it later says of itself', async () => {
  phone.device.getId.mockResolvedValueOnce({ identifier: 'a1b2' })
  expect(await askForAccount('device')).toEqual({ credential: 'a1b2' })
  phone.device.getId.mockResolvedValue({ identifier: 'other' })
  expect(await askForAccount('device')).toEqual({ credential: 'a1b2' })
})
test('a phone that does not know itself gets an identity that lasts', async () => {
  phone.device.getId.mockRejectedValue(error('Not allowed'))
  const first = await askForAccount('device')
  expect(first).toEqual({ credential: expect.stringMatching(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/) })
  expect(await askForAccount('device')).toEqual(first)
})
