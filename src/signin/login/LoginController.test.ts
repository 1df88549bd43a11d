import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isLoadingShown } from '../../ui/feedback/loadingOverlay'
import { type Account, askForAccount } from './accounts'
import { LoginController } from './LoginController'
import { submitSignIn } from './submitSignIn'

vi.mock('./accounts', () => ({ askForAccount: vi.fn() }))
vi.mock('./submitSignIn', () => ({ submitSignIn: vi.fn() }))

let screen: LoginController
beforeEach(() => {
  vi.useFakeTimers()
  screen = new LoginController()
  screen.agreed = true
})
afterEach(() => {
  screen.close()
  vi.useRealTimers()
})

test('an answer to a question that the user has given up signs nobody in', async () => {
  let answerLate = (_account: Account) => {}
  vi.mocked(askForAccount)
    .mockReturnValueOnce(new Promise((answer) => (answerLate = answer)))
    .mockResolvedValueOnce({ credential: 'phone' })
  const forgotten = screen.signInWith('weChat')
  vi.advanceTimersByTime(5000)
  await screen.signInWith('device')
  answerLate({ credential: 'code' })
  await forgotten
  expect(vi.mocked(submitSignIn).mock.calls).toEqual([['device', { credential: 'phone' }]])
})

test.each([
  ['line', true],
  ['appleId', true],
  // The user may come back from it without an answer.
  ['weChat', false],
] as const)('while %s is asked nothing else can be tapped: %s', async (method, isCovered) => {
  vi.mocked(askForAccount).mockResolvedValue('')
  const asked = screen.signInWith(method)
  expect(isLoadingShown()).toBe(isCovered)
  await asked
})

test('a double tap asks once', async () => {
  vi.mocked(askForAccount).mockClear().mockResolvedValue('')
  await Promise.all([screen.signInWith('weChat'), screen.signInWith('weChat')])
  expect(askForAccount).toHaveBeenCalledOnce()
})
