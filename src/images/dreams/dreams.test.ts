import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import type { DreamAccessScope } from '../../records/enums'
import { ClassifierOption, DreamJobResult, DreamRecord } from '../../records/imageJobs'
import { UserRecord } from '../../records/user'
import { ApiError } from '../../service/api/result'
import { socketService } from '../../session/SocketService'
import * as toast from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { DreamInfoController } from './DreamInfoController'
import { DreamInputController } from './DreamInputController'
import { likeDream } from './dreamActions'

let replies: Record<string, object>
let asked: string[]
let sent: unknown[]
let toasts: string[]
const settled = () => new Promise((done) => setTimeout(done, 5))

beforeEach(() => {
  replies = { '/v1/paint/style/3': { data: { id: '3', photoPaperCost: 1 } } }
  asked = []
  sent = []
  toasts = []
  vi.spyOn(toast, 'showToast').mockImplementation((text) => void toasts.push(String(text)))
  vi.spyOn(socketService, 'sendSocketEvent').mockImplementation((_event, data) => !!sent.push(data))
  vi.stubGlobal('fetch', async (address: string, { method = 'GET' }: RequestInit = {}) => {
    const { pathname } = new URL(address, 'http://host')
    asked.push(`${method} ${pathname}`)
    return Response.json({ code: 8200, data: {}, ...replies[pathname] })
  })
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const odile = (accessScope: DreamAccessScope = 'EVERYONE') =>
  CharacterRecord.of({ id: 'odile', paintStyleId: 3, prompt: 'portrait', accessScope, creator: UserRecord.of({ id: 'ann' }) })
async function describe(args: unknown = odile()) {
  const dream = register(new DreamInputController(args))
  await dream.loadStyle()
  return dream
}

test('a dream can be drawn once its style is known and what was written fits', async () => {
  const dream = await describe()
  const can = [...['', ' ', 'x'.repeat(500), 'x'.repeat(501)]].map((text) => {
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
    'On the pier',
    'portrait',
    true,
  ])
  dream.builtInPrompt = 'x'.repeat(1301)
  expect(dream.canSend).toBe(false)
  replies = { '/v1/paint/style/3': { code: 1004, msg: 'Gone' } }
  const styleless = await describe()
  styleless.sceneDescription = 'On the pier'
  expect([styleless.canSend, styleless.hasNoStyle]).toEqual([false, true])
})

test('only an id is enough to draw a character', async () => {
  replies['/v1/ai/role/odile'] = { data: { id: 'odile', paintStyleId: 3 } }
  const dream = await describe({ character: 'odile' })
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
])('whoever may not dream of a character for %s %j follows its author first: %j', async (scope, data, done) => {
  vi.spyOn(dialogs, 'showPillConfirmDialog').mockResolvedValue('confirm')
  replies['/v1/follow/follow/ann/status'] = { data }
  const dream = await describe(odile(scope))
  dream.send()
  socketService.replies.emit({ event: 'error', data: notAdmitted })
  await settled()
  const followed = asked.includes('POST /v1/follow/ann') ? ['POST'] : []
  expect([...followed, ...(sent.length > 1 ? ['again'] : [])]).toEqual(done)
  dream.close()
})

test('a like counts once, and is taken back when it fails', async () => {
  const dream = DreamRecord.of({ id: 'd1', likCount: 4 })
  replies['/v1/dream/like/d1'] = { code: 1004, msg: 'Gone' }
  const liking = Promise.all([likeDream(dream), likeDream(dream)])
  expect([dream.meLike, dream.likCount]).toEqual([true, 5])
  await liking
  expect([dream.meLike, dream.likCount, asked.length, toasts]).toEqual([false, 4, 1, ['Gone']])
})

test('a picture that may not be for everyone is never published for everyone', () => {
  const info = new DreamInfoController({ character: odile(), jobResult: DreamJobResult.of({ nsfw: 'YES', imageUrl: 'p' }) })
  info.togglePublic()
  expect([info.isPublic, toasts.length]).toEqual([false, 1])
})
