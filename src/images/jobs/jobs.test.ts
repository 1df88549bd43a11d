import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import * as clock from '../../kit/clock'
import { Controller } from '../../kit/controller'
import type { JsonMap } from '../../kit/json'
import { DreamImage, DreamJob, DreamJobResult } from '../../records/imageJobs'
import { UserRecord } from '../../records/user'
import { ApiService } from '../../service/api/ApiService'
import { ApiError } from '../../service/api/result'
import { type BusEventType, postAppEvent, subscribeAppEvent } from '../../service/events'
import { fakeBackEnd, noConnection, refusal } from '../../service/fakeBackEnd'
import * as log from '../../service/log'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import { signInAs } from '../../session/signInAs'
import * as toast from '../../ui/feedback/toast'
import type { ImageJobEvent } from './ImageJob'
import { ImageJobController } from './ImageJobController'
import { imageJobs } from './ImageJobManager'

const hear: typeof socketService.replies.emit = (event, data) => socketService.replies.emit(event, data)
const backEnd = fakeBackEnd({ 'POST /album/save': {} })
let lines: string[]
let toasts: string[]
let events: string[]
let unsubscribe: () => void

class Screen extends Controller {}
let screen: Screen

beforeEach(() => {
  vi.useFakeTimers()
  lines = []
  toasts = []
  events = []
  screen = new Screen()
  ApiService.userId = `${Math.random()}`
  signInAs(ApiService.userId)
  const heard: BusEventType[] = ['albumHasBeAdded', 'albumReachedMaxLimit']
  const endings = heard.map((type) => subscribeAppEvent(type, () => events.push(type)))
  unsubscribe = () => {
    for (const end of endings) end()
  }
  vi.spyOn(socketService, 'isConnected', 'get').mockReturnValue(true)
  vi.spyOn(socketService, 'sendSocketEvent').mockReturnValue(true)
  vi.spyOn(toast, 'showToast').mockImplementation((text) => void toasts.push(String(text)))
  vi.spyOn(log, 'appendLogLine').mockImplementation(async (line) => void (line.startsWith('Album Job') && lines.push(line)))
})
afterEach(() => {
  screen.close()
  unsubscribe()
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const dreamOf = (roleId: string) =>
  DreamJobResult.of({ jobId: 'd1', imageUrl: 'https://p/1', roleId, prompt: 'of the result', nsfw: false, seed: 1 })
/** A picture whose screen has closed. */
function askInBackground(request: JsonMap, event: ImageJobEvent = 'album_make') {
  const closing = new Screen()
  new ImageJobController(closing, { event, onResult: () => {}, onError: () => {}, onTimeout: () => {} }).request(request)
  closing.close()
}
function drawInBackground(...jobIds: string[]) {
  for (const jobId of jobIds) {
    askInBackground({ imageDescription: `For ${jobId}` })
    hear('album_make', DreamJob.of({ jobId }))
  }
}
async function dreamInBackground(roleId: string) {
  askInBackground({ roleId: 'c1' }, 'dream_make')
  hear('dream_make', 'd1')
  hear('dream_make_callback', dreamOf(roleId))
  await vi.advanceTimersByTimeAsync(1)
}

test('a dream of a character is kept with what the character is drawn from', async () => {
  const painted = { prompt: 'silver hair', negativePrompt: 'blur', paintStyleId: 3, seed: 77, imageDescription: 'A pilot' }
  backEnd.answers['GET /ai/role/c1'] = { id: 'c1', ...painted }
  await dreamInBackground('c1')
  expect(backEnd.sent).toEqual([
    {
      ...painted,
      paintStyleId: '3',
      imageUrl: 'https://p/1',
      jobId: 'd1',
      tmpJobId: 'd1',
      nsfw: 'NO',
      roleId: 'c1',
      userId: ApiService.userId,
    },
  ])
  expect(lines.map((line) => line.replace('Album Job: d1, state: ', ''))).toEqual([
    'Task Received',
    'Task Started - Uploading image',
    'Task Executing - Image uploaded successfully, start to save to the Album',
    'Task Ended - Saved to the Album successfully',
  ])
  expect(events).toEqual(['albumHasBeAdded'])
})

test.each([
  ['its character cannot be had', 'c1', { 'GET /ai/role/c1': refusal(1004, 'Gone') }, 'code 1004'],
  ['the album is full', '', { 'POST /album/save': refusal(1034, 'Full') }, 'The Album reached max limit'],
])('a picture that cannot be saved since %s no longer counts as being drawn, which is told', async (_case, roleId, failing, reason) => {
  Object.assign(backEnd.answers, failing)
  await dreamInBackground(roleId)
  expect([imageJobs.albumJobIds, lines.at(-1), toasts.length]).toEqual([
    [],
    `Album Job: d1, state: Task Ended - Failed to save to the Album, reason: ${reason}`,
    1,
  ])
})

test('a job is no longer held once its picture shows in the album', () => {
  drawInBackground('a', 'b')
  imageJobs.syncAlbumJobs([DreamImage.of({ jobId: 'a' })])
  expect(imageJobs.albumJobIds).toEqual(['b'])
})

test('what another device of the user has drawn is left to that device', async () => {
  const { job, heard } = jobOf()
  job.request({})
  hear('album_make', DreamJob.of({ jobId: 'own' }))
  hear('error', new ApiError('No paper', 1030))
  hear('album_make', DreamJob.of({ jobId: 'other' }))
  for (const jobId of ['other', 'own']) hear('album_make_callback', DreamJobResult.of({ jobId, imageUrl: jobId }))
  await vi.advanceTimersByTimeAsync(1)
  expect([heard, imageJobs.albumJobIds, backEnd.sent]).toEqual([['own'], [], []])
})

const jobOf = (options: Partial<ConstructorParameters<typeof ImageJobController>[1]> = {}) => {
  const heard: string[] = []
  const job = new ImageJobController(screen, {
    event: 'album_make',
    limitsDrawing: false,
    onResult: ({ imageUrl }) => heard.push(`${imageUrl}`),
    onError: ({ code }) => heard.push(`error ${code}`),
    onTimeout: () => heard.push('timeout'),
    ...options,
  })
  return { job, heard }
}

test('an unanswered request times out, and its late answer is not taken for that of a later one', () => {
  const { job, heard } = jobOf({ limitsAcceptance: true })
  job.request({ imageDescription: 'A pier' })
  vi.advanceTimersByTime(30_000)
  expect([heard, job.wait]).toEqual([['timeout'], undefined])
  job.request({ imageDescription: 'A lantern' })
  for (const jobId of ['first', 'second']) hear('album_make', DreamJob.of({ jobId }))
  vi.advanceTimersByTime(600_000)
  hear('album_make_callback', DreamJobResult.of({ jobId: 'second', imageUrl: 'second' }))
  expect([heard, imageJobs.albumJobIds]).toEqual([['timeout', 'second'], ['first']])
})

test.each([
  ['is there by then, it is shown', true, ['mine']],
  ['does not come, that is told after a while', false, ['timeout']],
])('if a picture for which the phone has slept %s', async (_case, isDrawn, told) => {
  const { job, heard } = jobOf({ limitsDrawing: true })
  job.request({})
  hear('album_make', DreamJob.of({ jobId: 'mine' }))
  await vi.advanceTimersByTimeAsync(20_000)
  vi.setSystemTime(Date.now() + 180_000)
  await vi.advanceTimersByTimeAsync(3000)
  expect(heard).toEqual([])
  backEnd.answers['GET /tmp'] = { list: isDrawn ? [{ jobId: 'mine', imageUrl: 'mine' }] : [] }
  postAppEvent('socketIOConnected')
  await vi.advanceTimersByTimeAsync(30_000)
  expect(heard).toEqual(told)
})

test('an answer that was lost leaves the pictures before and after it as they are', () => {
  drawInBackground('first')
  askInBackground({ imageDescription: 'A lantern' })
  drawInBackground('third')
  expect(imageJobs.jobs.map(({ jobId }) => jobId)).toEqual(['first', undefined, 'third'])
})

test('whoever asks twice for the same gets two pictures, though the first was left before it was accepted; a refusal is told', () => {
  const request = { imageDescription: 'A pier' }
  for (let times = 0; times < 2; times++) askInBackground(request)
  expect(socketService.sendSocketEvent).toHaveBeenCalledTimes(2)
  hear('error', new ApiError('Unsuitable', 3022))
  hear('album_make', DreamJob.of({ jobId: 'mine' }))
  expect([toasts, imageJobs.albumJobIds]).toEqual([['Unsuitable'], ['mine']])
})

test('whoever asks again while there is no connection still waits for the first picture', () => {
  askInBackground({ imageDescription: 'A pier' })
  vi.spyOn(socketService, 'isConnected', 'get').mockReturnValue(false)
  askInBackground({ imageDescription: 'A pier' })
  expect(imageJobs.jobs).toHaveLength(1)
})

const drawn = (jobId: string, paintStyleId = '3') => ({ jobId, imageUrl: jobId, paintStyleId, roleId: '0', imageDescription: '' })
const userWith = (sheets: number) => ({ id: 'me', photoPaper: { permanentCount: sheets } })

describe('the connection breaks before a request for a picture is answered', () => {
  let unsaved: object[]
  let request: JsonMap
  let mine: string
  beforeEach(() => {
    signInAs(UserRecord.fromJson(userWith(9)))
    unsaved = [drawn('before')]
    mine = `mine ${Math.random()}`
    request = { paintStyleId: '3', sceneDescribe: `For ${mine}` }
    Object.assign(backEnd.answers, { 'GET /tmp': () => ({ list: unsaved }), 'GET /user': userWith(9) })
  })
  const reconnect = async () => {
    postAppEvent('socketIOConnected')
    await vi.advanceTimersByTimeAsync(1)
  }
  const ask = async () => {
    const asked = jobOf()
    asked.job.request(request)
    await vi.advanceTimersByTimeAsync(1)
    return asked
  }

  test.each([
    ['drawn by then', 0],
    ['drawn a little later', 5000],
  ])('accepted, and %s, it reaches its screen', async (_case, delay) => {
    const { job, heard } = await ask()
    backEnd.answers['GET /user'] = userWith(8)
    setTimeout(() => unsaved.unshift(drawn('other', '4'), drawn(mine)), delay)
    await vi.advanceTimersByTimeAsync(0)
    await reconnect()
    await vi.advanceTimersByTimeAsync(delay * 2)
    expect([heard, job.wait, imageJobs.albumJobIds]).toEqual([[mine], undefined, []])
  })

  test('drawn again in the same words, it is not taken for the older one, though that could not be looked up', async () => {
    const older = await ask()
    hear('album_make', DreamJob.of({ jobId: 'older' }))
    hear('album_make_callback', DreamJobResult.of({ jobId: 'older', imageUrl: 'older' }))
    unsaved.unshift(drawn('older'))
    const { 'GET /tmp': list } = backEnd.answers
    backEnd.answers['GET /tmp'] = noConnection
    const { heard } = await ask()
    Object.assign(backEnd.answers, { 'GET /tmp': list, 'GET /user': userWith(8) })
    setTimeout(() => unsaved.unshift(drawn(mine)), 5000)
    await reconnect()
    await vi.advanceTimersByTimeAsync(10_000)
    expect([older.heard, heard]).toEqual([['older'], [mine]])
  })

  test('it is found though the phone was set to another time meanwhile', async () => {
    vi.spyOn(clock, 'steadyTime').mockImplementation(() => performance.now())
    const { heard } = await ask()
    const { 'GET /tmp': list } = backEnd.answers
    backEnd.answers['GET /tmp'] = noConnection
    await reconnect()
    vi.setSystemTime(Date.now() + 3_600_000)
    Object.assign(backEnd.answers, { 'GET /tmp': list, 'GET /user': userWith(8) })
    await vi.advanceTimersByTimeAsync(20_000)
    unsaved.unshift(drawn(mine))
    await vi.advanceTimersByTimeAsync(5000)
    expect(heard).toEqual([mine])
  })

  test('drawn before anything could be read, it is not taken for an older one', async () => {
    const { job, heard } = jobOf()
    await vi.advanceTimersByTimeAsync(1)
    job.request(request)
    backEnd.answers['GET /user'] = userWith(8)
    unsaved.unshift(drawn(mine))
    await vi.advanceTimersByTimeAsync(1)
    await reconnect()
    expect(heard).toEqual([mine])
  })

  test.each([
    ['never arrived, it is sent again by itself', 0, Number.POSITIVE_INFINITY, 2],
    ['paid for only after eight seconds, it is not sent again', 0, 8000, 1],
    ['paid for eight seconds after a break that came late, it is not sent again', 25_000, 8000, 1],
  ])('%s', async (_case, unbroken, delay, times) => {
    const { job, heard } = await ask()
    await vi.advanceTimersByTimeAsync(unbroken)
    if (delay < Number.POSITIVE_INFINITY) setTimeout(() => Object.assign(backEnd.answers, { 'GET /user': userWith(8) }), delay)
    for (let breaks = 0; breaks < 3; breaks++) {
      await reconnect()
      await vi.advanceTimersByTimeAsync(3000)
    }
    expect(socketService.sendSocketEvent).toHaveBeenCalledTimes(1)
    await vi.advanceTimersByTimeAsync(10_000)
    expect(socketService.sendSocketEvent).toHaveBeenCalledTimes(times)
    hear('album_make', DreamJob.of({ jobId: mine }))
    await vi.advanceTimersByTimeAsync(10_000)
    hear('album_make_callback', DreamJobResult.of({ jobId: mine, imageUrl: mine }))
    expect([heard, job.wait, imageJobs.jobs]).toEqual([[mine], undefined, []])
  })

  test('left before it has arrived, it is told that there will be none', async () => {
    const { job } = await ask()
    job.leaveToBackground()
    await reconnect()
    await vi.advanceTimersByTimeAsync(15_000)
    expect([toasts.length, imageJobs.jobs]).toEqual([1, []])
    expect(socketService.sendSocketEvent).toHaveBeenCalledTimes(1)
  })

  test('left before it has arrived, that is told in the end, though another one was paid for meanwhile', async () => {
    const { job } = await ask()
    job.leaveToBackground()
    await reconnect()
    backEnd.answers['GET /user'] = userWith(8)
    drawInBackground('another')
    await vi.advanceTimersByTimeAsync(180_000)
    expect([toasts, imageJobs.albumJobIds]).toEqual([['album_generating_error'], ['another']])
    imageJobs.syncAlbumJobs([DreamImage.of({ jobId: 'another' })])
  })

  test.each([
    ['waits through short breaks', [25, 25], []],
    ['is told after a long one', [31], ['error -999']],
  ])('its screen %s; the picture still comes', async (_case, breaks, told) => {
    const { heard } = await ask()
    backEnd.answers['GET /user'] = userWith(8)
    const { 'GET /tmp': list } = backEnd.answers
    for (const seconds of breaks) {
      vi.spyOn(socketService, 'isConnected', 'get').mockReturnValue(false)
      backEnd.answers['GET /tmp'] = noConnection
      await vi.advanceTimersByTimeAsync(seconds * 1000)
      vi.spyOn(socketService, 'isConnected', 'get').mockReturnValue(true)
      Object.assign(backEnd.answers, { 'GET /tmp': list })
      await reconnect()
      await vi.advanceTimersByTimeAsync(1000)
    }
    expect(heard).toEqual(told)
    unsaved.unshift(drawn(mine))
    await vi.advanceTimersByTimeAsync(5000)
    expect(heard).toEqual([...told, mine])
  })

  test('once its photo paper is spent, its screen waits for as long as it is drawn', async () => {
    const { job, heard } = jobOf({ limitsAcceptance: true, onAccepted: () => heard.push('accepted') })
    job.request(request)
    backEnd.answers['GET /user'] = userWith(8)
    await reconnect()
    await vi.advanceTimersByTimeAsync(60_000)
    expect([heard, job.awaitsAcceptance, !!job.wait]).toEqual([['accepted'], false, true])
    job.leaveToBackground()
    expect(imageJobs.albumJobIds.length).toBe(1)
    unsaved.unshift(drawn(mine))
    await vi.advanceTimersByTimeAsync(5000)
    expect([backEnd.sent.map(({ jobId }) => jobId), imageJobs.jobs]).toEqual([[mine], []])
  })

  describe('asked for again in the same words', () => {
    const accept = () => hear('album_make', DreamJob.of({ jobId: mine }))
    const finish = async () => {
      hear('album_make_callback', DreamJobResult.of({ jobId: mine, imageUrl: mine }))
      await vi.advanceTimersByTimeAsync(1)
    }
    const expectSent = (times: number) => expect(socketService.sendSocketEvent).toHaveBeenCalledTimes(times)
    beforeEach(async () => {
      const { job } = await ask()
      job.leaveToBackground()
      backEnd.answers['GET /user'] = userWith(8)
      accept()
    })

    test('it is the same picture if nobody has seen anything of it, also after a new start of the app', async () => {
      signInAs()
      signInAs(UserRecord.fromJson(userWith(8)))
      const { job, heard } = await ask()
      expectSent(1)
      job.leaveToBackground()
      await ask()
      expectSent(2)
      await finish()
      expect([heard, backEnd.sent.map(({ jobId }) => jobId)]).toEqual([[], [mine]])
    })
    test('the user is told when it is in the album, and gets another one after that', async () => {
      await finish()
      expect([toasts, sessionService.currentUser?.photoPaper?.permanentCount]).toEqual([['album_temp_place_saved'], 8])
      await ask()
      expectSent(2)
    })
  })

  test.each([
    ['has closed', () => screen.close()],
    ['shows another picture', (job: ImageJobController) => job.leaveToBackground()],
  ])('it goes to the album when its screen %s', async (_case, leave) => {
    const { job, heard } = await ask()
    leave(job)
    unsaved.unshift(drawn(mine))
    await reconnect()
    expect([heard, backEnd.sent.map(({ jobId }) => jobId), imageJobs.albumJobIds]).toEqual([[], [mine], []])
  })
})

describe('a picture is asked for just after the connection has broken', () => {
  const request = { imageDescription: 'A pier' }
  let isConnected: boolean
  beforeEach(() => {
    isConnected = false
    vi.spyOn(socketService, 'isConnected', 'get').mockImplementation(() => isConnected)
    vi.mocked(socketService.sendSocketEvent).mockImplementation(() => isConnected)
  })
  const askAndReconnect = async (seconds: number) => {
    const asked = jobOf({ limitsAcceptance: true })
    expect(asked.job.request(request)).toBe(true)
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    vi.mocked(socketService.sendSocketEvent).mockClear()
    isConnected = true
    postAppEvent('socketIOConnected')
    await vi.advanceTimersByTimeAsync(10_000)
    return asked
  }

  test('it is sent with the next connection, once, and then has its full time', async () => {
    const { job, heard } = await askAndReconnect(25)
    expect(socketService.sendSocketEvent).toHaveBeenCalledExactlyOnceWith('album_make', request)
    expect([heard, !!job.wait]).toEqual([[], true])
    hear('album_make', DreamJob.of({ jobId: 'mine' }))
    hear('album_make_callback', DreamJobResult.of({ jobId: 'mine', imageUrl: 'mine' }))
    expect(heard).toEqual(['mine'])
  })
  test('after a long wait the user is told, and nothing is sent any more', async () => {
    const { heard } = await askAndReconnect(31)
    expect([heard, imageJobs.jobs, toasts]).toEqual([['error -999'], [], []])
    expect(socketService.sendSocketEvent).not.toHaveBeenCalled()
  })
  test('who is offline is told at once', () => {
    vi.stubGlobal('navigator', { onLine: false })
    const { job } = jobOf()
    expect([job.request(request), job.wait, imageJobs.jobs, toasts.length]).toEqual([false, undefined, [], 1])
  })
})

test('a refusal reaches the screen whose request is open, not the one whose picture is being drawn', async () => {
  const drawn = jobOf()
  drawn.job.request({})
  hear('album_make', DreamJob.of({ jobId: 'drawn' }))
  const refused = jobOf()
  refused.job.request({})
  hear('error', new ApiError('Full', 1034))
  await vi.advanceTimersByTimeAsync(400)
  expect([drawn.heard, refused.heard, events, toasts.length]).toEqual([[], ['error 1034'], ['albumReachedMaxLimit'], 1])
  hear('album_make_callback', DreamJobResult.of({ jobId: 'drawn', imageUrl: 'there' }))
  expect(drawn.heard).toEqual(['there'])
})

test('a picture that could not be drawn in the background no longer counts as being drawn, where it is certain which', () => {
  drawInBackground('a', 'b')
  const failed = new ApiError('Failed', 1038)
  hear('error', failed)
  expect([imageJobs.albumJobIds, toasts.length]).toEqual([['a', 'b'], 0])
  imageJobs.syncAlbumJobs([DreamImage.of({ jobId: 'a' })])
  hear('error', failed)
  expect([imageJobs.albumJobIds, toasts.length]).toEqual([[], 1])
})

test.each<[other: string, ImageJobEvent, failsAtOnce: boolean]>([
  ['a character', 'ai_call', true],
  ['the album too', 'album_make', false],
])('a picture that fails in the background does not end the wait for one of %s', (_other, event, failsAtOnce) => {
  drawInBackground('failing')
  const { job, heard } = jobOf({ event })
  job.request({})
  hear(event, DreamJob.of({ jobId: 'shown' }))
  hear('error', new ApiError('Failed', 1038))
  expect([heard, !!job.wait, toasts.length]).toEqual([[], true, failsAtOnce ? 1 : 0])
  hear(`${event}_callback`, DreamJobResult.of({ jobId: 'shown', imageUrl: 'there' }))
  expect([heard, imageJobs.jobs, toasts.length]).toEqual([['there'], [], 1])
})

test.each([
  ['is cut off, though it is carried out', 'POST /album/save', noConnection, true],
  ['is answered with 502', 'POST /album/save', () => new Response(null, { status: 502 }), false],
  ['cannot read the character', 'GET /ai/role/c1', () => new Response(null, { status: 504 }), false],
])('a picture whose saving %s is kept until it is in the album, once; its screen waits for that', async (_case, request, fail, isSaved) => {
  const album: object[] = []
  const save = () => {
    album.push({ jobId: 'd1' })
    return {}
  }
  const answers = {
    'GET /ai/role/c1': { id: 'c1' },
    'GET /album/page': () => ({ list: album }),
    'GET /tmp': { list: [] },
    'POST /album/save': save,
  }
  Object.assign(backEnd.answers, answers, { [request]: fail, 'GET /album/page': noConnection })
  const { job, heard } = jobOf({ event: 'dream_make', savesToAlbum: true })
  job.request({})
  hear('dream_make', 'd1')
  hear('dream_make_callback', dreamOf('c1'))
  await vi.advanceTimersByTimeAsync(1)
  expect([heard, imageJobs.jobs.length]).toEqual([[], 1])
  if (isSaved) save()
  Object.assign(backEnd.answers, answers)
  postAppEvent('socketIOConnected')
  await vi.advanceTimersByTimeAsync(30_000)
  expect([heard, imageJobs.jobs, album.length, events]).toEqual([['https://p/1'], [], 1, ['albumHasBeAdded']])
})

test.each([
  ['its screen waits', true],
  ['it is drawn in the background', false],
])(
  'a picture that cannot be saved while %s is left among the unsaved ones after half a minute, which is told once',
  async (_case, waits) => {
    backEnd.answers['POST /album/save'] = () => new Response(null, { status: 502 })
    backEnd.answers['GET /album/page'] = { list: [] }
    const { job, heard } = jobOf({ savesToAlbum: true })
    job.request({})
    hear('album_make', DreamJob.of({ jobId: 'mine' }))
    if (!waits) job.leaveToBackground()
    hear('album_make_callback', DreamJobResult.of({ jobId: 'mine', imageUrl: 'mine' }))
    await vi.advanceTimersByTimeAsync(25_000)
    expect([toasts, imageJobs.jobs.length]).toEqual([[], 1])
    await vi.advanceTimersByTimeAsync(300_000)
    const shown = 'create_dream_exit_confirm_dialog_content'
    expect([toasts, imageJobs.albumJobIds, heard, job.wait]).toEqual([[shown], [], waits ? ['mine'] : [], undefined])
  },
)

test('a picture that was finished while the connection was lost arrives with the next one', async () => {
  const { job, heard } = jobOf()
  job.request({})
  hear('album_make', DreamJob.of({ jobId: 'shown' }))
  drawInBackground('left')
  const list = ['other', 'shown', 'left'].map((jobId) => ({ jobId, imageUrl: jobId, roleId: '0' }))
  backEnd.answers['GET /tmp'] = { list }
  postAppEvent('socketIOConnected')
  await vi.advanceTimersByTimeAsync(1)
  expect([heard, backEnd.sent.map(({ jobId }) => jobId), imageJobs.albumJobIds]).toEqual([['shown'], ['left'], []])
})

test('a back end that cannot say what became of a picture is asked less and less often, and never while nobody looks', async () => {
  vi.stubGlobal('document', Object.assign(new EventTarget(), { hidden: false }))
  backEnd.answers['GET /tmp'] = () => new Response(null, { status: 500 })
  drawInBackground('slow')
  backEnd.asked = []
  const askedWithin = async (minutes: number) => {
    await vi.advanceTimersByTimeAsync(minutes * 60_000)
    return backEnd.asked.splice(0).length
  }
  // Each new connection begins anew, and not once more besides.
  for (let times = 0; times < 3; times++) postAppEvent('socketIOConnected')
  expect(await askedWithin(10)).toBeLessThan(12)
  expect(await askedWithin(10)).toBeLessThan(4)
  Object.assign(document, { hidden: true })
  expect(await askedWithin(60)).toBe(0)
  Object.assign(document, { hidden: false })
  document.dispatchEvent(new Event('visibilitychange'))
  backEnd.answers['GET /tmp'] = { list: [drawn('slow')] }
  expect([await askedWithin(1), imageJobs.jobs]).toEqual([2, []])
  vi.unstubAllGlobals()
})

describe('the app ends, or the session, while a picture is drawn', () => {
  let unsaved: object[]
  beforeEach(() => {
    unsaved = []
    backEnd.answers['GET /tmp'] = () => ({ list: unsaved })
  })
  const endAndStartAgain = async () => {
    signInAs()
    screen.close()
    screen = new Screen()
    signInAs(ApiService.userId)
    postAppEvent('socketIOConnected')
    await vi.advanceTimersByTimeAsync(1)
  }
  const finish = () => hear('album_make_callback', DreamJobResult.of({ jobId: 'mine', imageUrl: 'mine' }))
  const appear = () => {
    unsaved = [drawn('mine')]
  }

  test.each([
    ['before its form opens again', [appear], []],
    ['after it', [], [finish]],
  ])('it comes to its form when it is finished %s', async (_case, before, after) => {
    const first = jobOf()
    first.job.resume('work')
    first.job.request({})
    hear('album_make', DreamJob.of({ jobId: 'mine' }))
    for (const step of before) step()
    await endAndStartAgain()
    const { job, heard } = jobOf()
    job.resume('work')
    await vi.advanceTimersByTimeAsync(1)
    for (const step of after) step()
    expect([first.heard, heard, imageJobs.jobs, backEnd.sent]).toEqual([[], ['mine'], [], []])
  })

  test('a picture whose acceptance was lost is not taken for one that was accepted', async () => {
    const user = UserRecord.fromJson({ ...userWith(9), id: ApiService.userId })
    signInAs(user)
    askInBackground({ imageDescription: 'A pier' })
    drawInBackground('later')
    unsaved = [drawn('later'), drawn('lost')]
    backEnd.answers['GET /user'] = userWith(7)
    signInAs()
    signInAs(user)
    await vi.advanceTimersByTimeAsync(20_000)
    expect([backEnd.sent.map(({ jobId }) => jobId).sort(), imageJobs.jobs]).toEqual([['later', 'lost'], []])
  })

  test('one for the album is saved there', async () => {
    drawInBackground('mine')
    appear()
    await endAndStartAgain()
    expect([backEnd.sent.map(({ jobId }) => jobId), imageJobs.jobs]).toEqual([['mine'], []])
  })
})
