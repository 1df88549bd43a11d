import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { LoginResult, UserRecord } from '../../records/user'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import { sessionService } from '../../session/SessionService'
import { pendingInvitation } from './pendingInvitation'
import { enteredCode, InfoStep, UserInfoImproveController } from './UserInfoImproveController'

const clipboard = vi.hoisted(() => ({ text: '' }))
vi.mock('../../phone/clipboard', () => ({ readClipboard: async () => clipboard.text }))
vi.mock('../../ui/forms/keyboard', () => ({ dismissKeyboard: () => {} }))

let screen: UserInfoImproveController
const open = () => {
  screen = new UserInfoImproveController(LoginResult.of({ nickname: 'Mira' }))
  screen.start()
}
const backEnd = fakeBackEnd()

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(nav, 'replaceAllRoutes').mockResolvedValue(undefined)
  vi.spyOn(sessionService, 'startSession').mockReturnValue()
  sessionService.signIn('t1', UserRecord.of({ id: 'u1' }))
  open()
})
afterEach(() => {
  screen.close()
  sessionService.forceLogout()
  pendingInvitation.code = undefined
  clipboard.text = ''
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test.each([
  ['NUVR-Abc123', true],
  ['NUVR-Abc12345', true],
  ['NUVR-Abc1234', false],
  ['nuvr-Abc123', false],
  ['NUVR-Abc12é', false],
  ['Abc123', false],
])('%s may be a code: %s', (code, valid) => {
  screen.code = code
  expect(screen.codeValid).toBe(valid)
})

const invitation = (code: string) => `🪄 Join Nuvra! 📲 Get the app: https://nuvra.test 🔑 Invite Code: ${code}`
test.each([
  ['NUVR-Fri', 'NUVR-Fri'],
  ['NUVR', 'NUVR'],
  ['NUVR-NUVR-', 'NUVR-'],
  ['NUVR-NUVR-Friend', 'NUVR-Friend'],
  [`NUVR-${invitation('NUVR-Friend')}`, 'NUVR-Friend'],
  [`NUVR-${invitation('NUVR-Friend See you there!')}`, 'NUVR-Friend'],
  [`NUVR-Other1${invitation('NUVR-Friend')}`, 'NUVR-Friend'],
  // In front of the prefix, where an iPhone puts the caret after a tap on it, and in place of it.
  [`${invitation('NUVR-Friend')}NUVR-`, 'NUVR-Friend'],
  [invitation('NUVR-Friend'), 'NUVR-Friend'],
])('of %s, the field keeps %s', (text, code) => {
  expect(enteredCode(text)).toBe(code)
})

test.each([
  ['the link that led here', 'Friend', 'Copied', 'NUVR-Friend'],
  ['the clipboard when the link has none', 'not a code', 'Copied', 'NUVR-Copied'],
  ['nowhere', undefined, 'a whole sentence', 'NUVR-'],
])('a code is taken from %s', async (_case, linked, copied, code) => {
  pendingInvitation.code = linked
  clipboard.text = copied
  await vi.advanceTimersByTimeAsync(350)
  expect(screen.code).toBe(code)
})

test('a code that the user has typed stays', async () => {
  screen.code = 'NUVR-Typed1'
  pendingInvitation.code = 'Friend'
  await vi.advanceTimersByTimeAsync(350)
  expect(screen.code).toBe('NUVR-Typed1')
})

test.each([
  ['accepted', null, InfoStep.person, true],
  ['needless', refusal(1026), InfoStep.person, false],
  ['unknown', refusal(1027), InfoStep.code, true],
  ['used up', refusal(1028), InfoStep.code, true],
])('after a code that is %s', async (_case, reply, step, backEndsSession) => {
  backEnd.answers['GET /invitation/verify/'] = reply
  screen.code = 'NUVR-Friend'
  await screen.verifyInvitationCode()
  await vi.advanceTimersByTimeAsync(2000)
  expect([screen.step, screen.code]).toEqual([step, 'NUVR-Friend'])
  screen.goBackInfoStep()
  expect(!sessionService.isSignedIn).toBe(backEndsSession)
})

test('an optional code that was accepted can be submitted again after going back', async () => {
  backEnd.answers['GET /invitation/verify/'] = refusal(1026)
  screen.code = 'NUVR-Friend'
  for (const _time of ['first', 'second']) {
    await screen.verifyInvitationCode()
    await vi.advanceTimersByTimeAsync(2000)
    expect(screen.step).toBe(InfoStep.person)
    screen.goBackInfoStep()
    expect(screen.step).toBe(InfoStep.code)
  }
})

test('a failed save keeps what the user has said', async () => {
  backEnd.answers['PUT /user'] = refusal(500)
  screen.goToNextInfoStep()
  expect(screen.canContinue).toBe(false)
  screen.gender = 'OTHER'
  await screen.submitUserInfo()
  expect([screen.nickname, screen.gender]).toEqual(['Mira', 'OTHER'])
  expect(nav.replaceAllRoutes).not.toHaveBeenCalled()
})
