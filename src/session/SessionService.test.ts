import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../kit/navigator'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { LoginResult, UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { apiGet } from '../service/api/ApiService'
import { recordOf } from '../service/api/envelope'
import { appConfig } from '../service/config'
import { fakeBackEnd, noConnection } from '../service/fakeBackEnd'
import { readStoredUser } from '../service/storedValues'
import { updateUserProfile } from './api'
import { sessionService } from './SessionService'
import { socketService } from './SocketService'
import { signInAs } from './signInAs'
import { UnsentTexts } from './UnsentTexts'

const backEnd = fakeBackEnd()
const mira = () => UserRecord.of({ id: 'u1', nickname: 'Mira', gender: 'FEMALE' })

beforeEach(() => {
  vi.spyOn(nav, 'replaceAllRoutes').mockResolvedValue(undefined)
  sessionService.signIn('t1', mira())
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
})

test.each([
  ['a user with a gender', mira(), 't1', '/main'],
  ['a user without gender', UserRecord.of({ id: 'u1' }), 't1', '/user-info-improve'],
  ['a user without id', UserRecord.of({ gender: 'MALE' }), 't1', '/login'],
  ['a blank token', mira(), ' ', '/login'],
])('%s starts where it should', (_case, user, token, route) => {
  signInAs()
  sessionService.signIn(token, user)
  expect(sessionService.startRoute).toBe(route)
})

test('the data of a sign-in is passed only to the page where new users complete their profile', () => {
  const result = LoginResult.of({ nickname: 'Mira' })
  for (const [user, ...opened] of [
    [UserRecord.of({ id: 'u1' }), '/user-info-improve', result],
    [undefined, '/login', undefined],
    [mira(), '/main'],
  ] as const) {
    signInAs(user)
    void sessionService.goToStartRoute(result)
    expect(nav.replaceAllRoutes).toHaveBeenLastCalledWith(...opened)
  }
})

test('a logout leaves nothing of the user behind, and happens once', () => {
  const ofUser =
    '_token_key user_info_key unlocked_album_key unlocked_dream_image_key search_history last_chat_character noticed_version_key ' +
    'invitation_code_verified_key invitation_code_required_key creation_noticed_key dream_start_notice_key world_book_create_info_key ' +
    'coc_player_card_record_key chat_bubble_font_size_level_key _world_book_and_sandbox_message_streamable_key ' +
    'creation_center_new_player_card_showed_version_key creation_center_new_fearture_showed_version_key'
  const ofPhone = 'socket_IO_channel local_key character_tags_key world_book_tags_key'
  const kept = (keys: string) => keys.split(' ').filter((key) => readStoredValue(key) === 'x')
  for (const key of `${ofUser} ${ofPhone}`.split(' ')) writeStoredValue(key, 'x')
  appConfig.messageStreamingEnabled = false
  const disconnect = vi.spyOn(socketService, 'closeSocketSession')
  sessionService.forceLogout(true)
  sessionService.forceLogout()
  expect(nav.replaceAllRoutes).toHaveBeenCalledExactlyOnceWith('/login', { show_deletion_prompt: true })
  expect(disconnect).toHaveBeenCalledOnce()
  expect([kept(ofUser), kept(ofPhone).join(' ')]).toEqual([[], ofPhone])
  expect([sessionService.isSignedIn, appConfig.messageStreamingEnabled]).toEqual([false, true])
})

test.each([
  ['ends under them', () => sessionService.forceLogout(), 'Half a world'],
  ['loses its token', () => signInAs(), 'Half a world'],
  ['is ended by them', () => sessionService.logOut(), ''],
])('what somebody has begun, once the session %s', (_end, end, left) => {
  vi.spyOn(socketService, 'connectSocketWithToken').mockImplementation(() => {})
  const signIn = (user: UserRecord) => {
    sessionService.signIn(`of ${user.id}`, user)
    sessionService.startSession()
  }
  const begun = () => new UnsentTexts('new world').read().typed
  new UnsentTexts('new world').keepTyped('Half a world')
  end()
  signIn(UserRecord.of({ id: 'noor' }))
  expect(begun()).toBe('')
  sessionService.forceLogout()
  signIn(mira())
  expect(begun()).toBe(left)
})

test.each<[string, string[], string]>([
  ['a read that was asked for before a newer one', ['read', 'read', 'answer 1', 'answer 0'], 'answer 1'],
  ['a read that was asked for before a save', ['read', 'save', 'answer 1', 'answer 0'], 'answer 1'],
  ['a save during which somebody asked to read', ['save', 'read', 'answer 0', 'answer 1'], 'answer 0'],
  ['a save after another', ['save', 'answer 0', 'save', 'answer 1'], 'answer 1'],
  ['reads that are answered in their order', ['read', 'read', 'answer 0', 'answer 1'], 'answer 1'],
])('the newest record of the user stays: %s', async (_case, steps, newest) => {
  const replies: ((user: object) => void)[] = []
  const answer = () => new Promise((reply) => replies.push(reply))
  backEnd.answers = { 'GET /user': answer, 'PUT /user': answer }
  for (const step of steps) {
    if (step === 'read') void sessionService.refreshCurrentUser()
    else if (step === 'save') void sessionService.takeSavedUser(updateUserProfile({}))
    else replies[Number(step.at(-1))]?.({ id: 'u1', nickname: step })
    await new Promise((done) => setTimeout(done))
  }
  expect([sessionService.currentUser?.nickname, readStoredUser()?.nickname]).toEqual([newest, newest])
})

test('an introduction that was just emptied stays so, though a read does not know of it yet', async () => {
  backEnd.answers = { 'GET /user': { id: 'u1', intro: 'Hello' }, 'PUT /user': { id: 'u1', intro: null } }
  await sessionService.takeSavedUser(updateUserProfile({ intro: '' }))
  await sessionService.refreshCurrentUser()
  expect(sessionService.currentUser?.intro).toBeUndefined()
})

test.each([null, {}, { id: ' ' }])('an answer that names nobody, as %j, leaves the user signed in', async (answer) => {
  backEnd.answers['GET /user'] = backEnd.answers['PUT /user'] = answer
  expect(await sessionService.refreshCurrentUser()).toBeUndefined()
  await sessionService.takeSavedUser(updateUserProfile({}))
  expect([sessionService.currentUser?.nickname, readStoredUser()?.nickname, sessionService.startRoute]).toEqual(['Mira', 'Mira', '/main'])
})

test('what was carried out though its reply was lost is shown in the end', async () => {
  vi.useFakeTimers()
  sessionService.init()
  backEnd.answers = { 'GET /user': () => mira(), 'PUT /user': noConnection() }
  expect((await sessionService.takeSavedUser(updateUserProfile({ nickname: 'Mia' }))).error).toBeDefined()
  backEnd.answers['GET /user'] = { id: 'u1', nickname: 'Mia' }
  await vi.advanceTimersByTimeAsync(10_000)
  expect(sessionService.currentUser?.nickname).toBe('Mia')
})

test('a user that arrives after the logout does not come back', async () => {
  const reply = Promise.withResolvers()
  backEnd.answers['GET /user'] = reply.promise
  const refreshed = sessionService.refreshCurrentUser()
  sessionService.forceLogout()
  reply.resolve(mira().toJson())
  expect(await refreshed).toBeUndefined()
  expect(sessionService.currentUser).toBeUndefined()
})
test('a new name stands in works that were asked for before it was saved', async () => {
  const late = Promise.withResolvers()
  backEnd.answers = { 'GET /world/w1': () => late.promise, 'PUT /user': { id: 'u1', nickname: 'Mia' } }
  const reading = apiGet('/v1/world/w1', recordOf(WorldBookRecord))
  await sessionService.takeSavedUser(updateUserProfile({ nickname: 'Mia' }))
  late.resolve({ id: 'w1', creator: { id: 'u1', nickname: 'Mira' } })
  expect((await reading).data?.creator?.nickname).toBe('Mia')
})
