import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { readAgain } from '../../creations/api'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import type { DreamAccessScope } from '../../records/enums'
import { ClassifierOption, DreamJobResult, DreamRecord } from '../../records/imageJobs'
import { UserRecord } from '../../records/user'
import { ApiError } from '../../service/api/result'
import { fakeBackEnd, noConnection, refusal } from '../../service/fakeBackEnd'
import { holdRecords } from '../../service/heldRecords'
import { socketService } from '../../session/SocketService'
import { signInAs } from '../../session/signInAs'
import * as toast from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { DreamDetailController } from './DreamDetailController'
import { DreamInfoController } from './DreamInfoController'
import { DreamInputController } from './DreamInputController'
import { likeDream } from './dreamActions'

const backEnd = fakeBackEnd({ 'GET /paint/style/3': { id: '3', photoPaperCost: 1 }, 'POST /follow/ann': {} })
let sent: unknown[]
let toasts: string[]
const settled = () => new Promise((done) => setTimeout(done, 5))

beforeEach(() => {
  sent = []
  toasts = []
  signInAs(`${Math.random()}`)
  vi.spyOn(toast, 'showToast').mockImplementation((text) => void toasts.push(String(text)))
  vi.spyOn(socketService, 'sendSocketEvent').mockImplementation((_event, data) => !!sent.push(data))
})
afterEach(() => vi.restoreAllMocks())

const odile = (accessScope: DreamAccessScope = 'EVERYONE') =>
  CharacterRecord.of({ id: 'odile', paintStyleId: 3, prompt: 'portrait', accessScope, creator: UserRecord.of({ id: 'ann' }) })
async function describe(character = odile()) {
  const dream = register(new DreamInputController(character))
  await dream.loadStyle()
  return dream
}

test('a dream can be drawn once its style is known and what was written fits', async () => {
  const dream = await describe()
  const can = [...['', ' ', 'x'.repeat(500), 'x'.repeat(501), '👩‍🚀'.repeat(500)]].map((text) => {
    dream.sceneDescription = text
    return dream.canSend
  })
  dream.sceneDescription = ' On the pier '
  dream.toggleMode()
  expect([...can, dream.positivePrompt, dream.builtInPrompt, dream.canSend]).toEqual([
    false,
    false,
    true,
    false,
    true,
    'On the pier',
    'portrait',
    true,
  ])
  dream.builtInPrompt = 'x'.repeat(1301)
  expect(dream.canSend).toBe(false)
})

test.each([
  ['cannot be had', odile(), { 'GET /paint/style/3': refusal(1004, 'Gone') }],
  ['is gone', odile(), { 'GET /paint/style/3': null }],
  ['was never chosen', CharacterRecord.of({ id: 'odile' }), { 'GET /ai/role/odile': { id: 'odile' } }],
])('a character whose style %s is not drawn, and its style can be asked for again', async (_case, character, answers) => {
  const known = { ...backEnd.answers }
  Object.assign(backEnd.answers, answers)
  const dream = await describe(character)
  dream.sceneDescription = 'On the pier'
  expect([dream.canSend, dream.hasNoStyle]).toEqual([false, true])
  Object.assign(backEnd.answers, known, { 'GET /ai/role/odile': { id: 'odile', paintStyleId: 3 } })
  await dream.loadStyle()
  expect([dream.canSend, dream.hasNoStyle]).toEqual([true, false])
})

test('only an id is enough to draw a character', async () => {
  backEnd.answers['GET /ai/role/odile'] = { id: 'odile', paintStyleId: 3 }
  const dream = await describe(CharacterRecord.of({ id: 'odile' }))
  dream.sceneDescription = 'On the pier'
  expect([dream.canSend, dream.cost]).toEqual([true, 1])
})

test('what was typed and what was chosen are sent apart, and no section takes more than ten', async () => {
  const dream = await describe()
  const [action, , , , scene] = dream.sections
  action?.add(ClassifierOption.of({ name: 'Reading', sdValue: 'reads a book' }))
  for (const tag of [' rain ', '', 'night', 'rain']) scene?.add(tag)
  dream.send()
  expect(sent).toEqual([{ roleId: 'odile', sdValues: 'reads a book', texts: 'rain,night', sceneDescribe: '' }])
  const added = Array.from({ length: 9 }, (_, index) => scene?.add(`tag ${index}`))
  expect([added.filter(Boolean).length, scene?.tags.length]).toEqual([8, 10])
})

const notAdmitted = new ApiError('No', 1040)
test.each<[DreamAccessScope, object, string[]]>([
  ['EVERYONE', {}, []],
  ['SELF_ONLY', {}, []],
  ['FOLLOWERS', {}, ['POST', 'again']],
  ['MUTUAL_FOLLOWERS', { isIFollowHim: false, isHeFollowMe: true }, ['POST', 'again']],
  ['MUTUAL_FOLLOWERS', { isIFollowHim: false, isHeFollowMe: false }, ['POST']],
  ['MUTUAL_FOLLOWERS', { isIFollowHim: true, isHeFollowMe: false }, []],
])('whoever may not dream of a character for %s %j follows its author first: %j', async (scope, status, done) => {
  vi.spyOn(dialogs, 'showPillConfirmDialog').mockResolvedValue('confirm')
  backEnd.answers['GET /follow/follow/ann/status'] = status
  const dream = await describe(odile(scope))
  dream.send()
  socketService.replies.emit('error', notAdmitted)
  await settled()
  const followed = backEnd.asked.includes('POST /follow/ann') ? ['POST'] : []
  expect([...followed, ...(sent.length > 1 ? ['again'] : [])]).toEqual(done)
  dream.close()
})

test('a dream that a link has opened is drawn with the prompt that came late, and with words typed without Enter', async () => {
  const late = Promise.withResolvers<object>()
  backEnd.answers['GET /ai/role/odile'] = () => late.promise
  const dream = register(new DreamInputController(CharacterRecord.of({ id: 'odile' })))
  await settled()
  dream.toggleMode()
  dream.positivePrompt = 'On the pier'
  late.resolve(odile().toJson())
  await settled()
  const [section] = dream.sections
  if (section) section.text = ' waving '
  dream.send()
  expect(sent).toMatchObject([{ prompt: 'portrait', texts: 'waving' }])
  dream.close()
})

test('a like counts once, and is taken back when it fails', async () => {
  const dream = DreamRecord.of({ id: 'd1', likCount: 4 })
  backEnd.answers['GET /dream/like/d1'] = refusal(1004, 'Gone')
  const liking = Promise.all([likeDream(dream), likeDream(dream)])
  expect([dream.meLike, dream.likCount]).toEqual([true, 5])
  await liking
  expect([dream.meLike, dream.likCount, backEnd.asked.length, toasts]).toEqual([undefined, 4, 1, ['Gone']])
})

test('a like that never arrived is sent again, though it is shown already', async () => {
  vi.useFakeTimers()
  const dream = DreamRecord.of({ id: 'd1' })
  const replies = [noConnection, () => ({})]
  Object.assign(backEnd.answers, { 'GET /dream/like/d1': () => replies.shift()?.(), 'GET /dream/page': { list: [{ id: 'd1' }] } })
  const liking = likeDream(dream)
  await vi.advanceTimersByTimeAsync(20_000)
  await liking
  vi.useRealTimers()
  expect([dream.meLike, replies, toasts]).toEqual([true, [], []])
})

test('a removed background is gone at once, and the one of the character follows when a read can know of the removal', async () => {
  vi.useFakeTimers()
  vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined as never)
  let backgroundImage = 'dream'
  Object.assign(backEnd.answers, {
    'DELETE /dream/background/odile/d1': {},
    'GET /ai/role/odile': () => ({ id: 'odile', backgroundImage }),
  })
  const shown = CharacterRecord.of({ id: 'odile', backgroundImage })
  const chat = register(new (class extends Controller {})())
  holdRecords(chat, { held: () => shown, reread: () => readAgain(shown) })
  const dream = DreamRecord.of({ id: 'd1', roleId: 'odile', image: 'dream', chatBackground: true })
  const removing = new DreamDetailController({ dream }).toggleChatBackground()
  await vi.advanceTimersByTimeAsync(300)
  await removing
  expect([shown.backgroundImage, dream.chatBackground, toasts]).toEqual([undefined, false, ['cancel_success']])
  backgroundImage = 'pier'
  await vi.advanceTimersByTimeAsync(3000)
  expect(shown.backgroundImage).toBe('pier')
  chat.close()
  vi.useRealTimers()
})

test('a picture that may not be for everyone is never published for everyone', () => {
  const info = new DreamInfoController({ character: odile(), jobResult: DreamJobResult.of({ nsfw: true, imageUrl: 'p' }) })
  info.togglePublic()
  expect([info.isPublic, toasts.length]).toEqual([false, 1])
})
