import { beforeEach, expect, test, vi } from 'vitest'
import { ApiService } from '../../service/api/ApiService'
import { fakeBackEnd, noConnection, refusal } from '../../service/fakeBackEnd'
import { forgetTexts } from '../../service/unsentTexts'
import { sessionService } from '../../session/SessionService'
import { signInAs } from '../../session/signInAs'
import { postLogin } from '../../signin/api'
import { askForDeletion, keepAccount } from './lostDeletion'

/** When the back end has done what, also after the app has ended. */
let done: { at: number; isFrozen: boolean }[]
const carryOut = (isFrozen: boolean, seconds = 0) => done.push({ at: Date.now() + seconds * 1000, isFrozen })
const isFrozen = () => done.toSorted((one, other) => one.at - other.at).findLast(({ at }) => at <= Date.now())?.isFrozen ?? false

const badGateway = () => new Response('', { status: 504 })
const restored = { id: 'mira' }
const backEnd = fakeBackEnd({ 'PUT /account/restore': () => carryOut(false) && restored })
const restores = () => backEnd.asked.filter((request) => request.startsWith('PUT')).length

beforeEach(() => {
  vi.useFakeTimers()
  forgetTexts('mira')
  signInAs('mira')
  ApiService.token = sessionService.sessionToken
  done = []
  return () => vi.useRealTimers()
})

test.each([1, 4, 8])('whoever gets no answer keeps the account, though it is deleted %i s later', async (seconds) => {
  backEnd.answers['DELETE /account'] = () => carryOut(true, seconds) && badGateway()
  expect((await askForDeletion('Mira')).error?.code).toBe(502)
  await vi.advanceTimersByTimeAsync(60_000)
  expect([isFrozen(), restores()]).toEqual([false, 1])
})

test('the next run of the app keeps the account, once it has a connection', async () => {
  backEnd.answers['DELETE /account'] = () => carryOut(true, 8) && new Promise(() => {})
  void askForDeletion('Mira')
  await vi.advanceTimersByTimeAsync(500)
  vi.clearAllTimers()
  const { 'PUT /account/restore': restore = {} } = backEnd.answers
  backEnd.answers['PUT /account/restore'] = noConnection
  void keepAccount()
  await vi.advanceTimersByTimeAsync(15_000)
  expect(isFrozen()).toBe(true)
  backEnd.answers['PUT /account/restore'] = restore
  await vi.advanceTimersByTimeAsync(60_000)
  expect(isFrozen()).toBe(false)
  await keepAccount()
  expect(restores()).toBe(2)
})

test.each<[string, () => unknown, boolean]>([
  ['is answered, the account stays deleted', () => carryOut(true) && {}, true],
  ['is refused, the first is still taken back', () => refusal(1001, 'Another name'), false],
])('if the deletion is asked for again and %s', async (_case, answer, expected) => {
  backEnd.answers['DELETE /account'] = () => carryOut(true, 4) && noConnection()
  await askForDeletion('Mira')
  await vi.advanceTimersByTimeAsync(5000)
  backEnd.answers['DELETE /account'] = answer
  await askForDeletion('Mira')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(isFrozen()).toBe(expected)
})

test('a name that is refused restores nothing', async () => {
  backEnd.answers['DELETE /account'] = refusal(1001, 'Another name')
  await askForDeletion('Myra')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(restores()).toBe(0)
})

test('whoever logs out after a lost deletion is let in again once it can be taken back', async () => {
  ApiService.userId = 'mira'
  backEnd.answers['DELETE /account'] = () => carryOut(true, 8) && noConnection()
  backEnd.answers['POST /login'] = () => ({ active: isFrozen() ? 'FREEZE' : 'ACTIVE' })
  await askForDeletion('Mira')
  forgetTexts('mira')
  ApiService.userId = undefined
  const reply = postLogin('device', 'mira')
  await vi.advanceTimersByTimeAsync(11_000)
  expect((await reply).data?.active).toBe('FREEZE')
})
