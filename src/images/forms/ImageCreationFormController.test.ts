import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { DreamImage, DreamJobResult } from '../../records/imageJobs'
import { ApiError } from '../../service/api/result'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { socketService } from '../../session/SocketService'
import * as optionSheet from '../../ui/overlays/optionSheet'
import { imageJobs } from '../jobs/ImageJobManager'
import type { DrawingResult } from '../openers'
import { ImageCreationFormController } from './ImageCreationFormController'

class CoverForm extends ImageCreationFormController {
  constructor(readonly worldBookId: string) {
    super('world_book_coc_make')
  }
  override get hasContent() {
    return false
  }
  get drawnFor() {
    return { worldBookId: this.worldBookId }
  }
  get unfinished() {
    return this.chosenImageUrl ? [] : ['Cover']
  }
  publish() {}
}
const hear: typeof socketService.replies.emit = (event, data) => socketService.replies.emit(event, data)
const accept = (data: string) => hear('world_book_coc_make', data)
const finish = (jobId: string, more: Partial<DreamJobResult> = {}) =>
  hear('world_book_coc_make_callback', DreamJobResult.of({ jobId, imageUrl: `https://p/${jobId}`, ...more }))

const backEnd = fakeBackEnd({ 'POST /album/save': {} })
const saved = () => backEnd.sent.map(({ jobId }) => jobId)
let sent: object[]
let forms: CoverForm[]
const open = (worldBookId = 'w1') => {
  const form = new CoverForm(worldBookId)
  form.start()
  forms.push(form)
  return form
}
const lantern: DrawingResult = { paintStyleId: '2', imageDescription: 'A lantern' }
async function draw(form: CoverForm, result = lantern) {
  vi.spyOn(nav, 'openRoute').mockResolvedValue(result as never)
  await form.chooseImageSource()
}

beforeEach(() => {
  vi.useFakeTimers()
  sent = []
  forms = []
  vi.spyOn(optionSheet, 'showOptionSheet').mockResolvedValue('generation')
  vi.spyOn(socketService, 'isConnected', 'get').mockReturnValue(true)
  vi.spyOn(socketService, 'sendSocketEvent').mockImplementation((_event, request) => !!sent.push(request))
})
afterEach(() => {
  for (const form of forms) form.close()
  imageJobs.syncAlbumJobs([...imageJobs.albumJobIds, 'late'].map((jobId) => DreamImage.of({ jobId })))
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('the panel moves down to show the progress of a new picture, also after typing', async () => {
  const form = open()
  form.panel.snapToFirst()
  await draw(form)
  expect(form.job.wait).toBeDefined()
  expect(form.panel.position).toBe(form.panel.stops[1])
})

test('two forms with the same request each get their own picture, and the album gets none', async () => {
  const book = open()
  await draw(book)
  accept('cover')
  const chapter = open()
  await draw(chapter)
  accept('chapter')
  finish('chapter')
  finish('somebody else’s')
  expect([book.chosenImageUrl, chapter.chosenImageUrl]).toEqual([undefined, 'https://p/chapter'])
  finish('cover')
  finish('cover')
  await vi.runAllTimersAsync()
  expect([book.chosenImageUrl, chapter.chosenImageUrl, saved()]).toEqual(['https://p/cover', 'https://p/chapter', []])
})

test.each([
  ['before the request is accepted', (form: CoverForm) => [() => form.close(), () => accept('late')]],
  ['while the picture is drawn', (form: CoverForm) => [() => accept('late'), () => form.close()]],
  ['by a second request', (form: CoverForm) => [() => accept('late'), () => draw(form)]],
])('a picture whose form was left %s goes to the album, once', async (_case, stepsFor) => {
  const form = open()
  await draw(form)
  for (const step of stepsFor(form)) await step()
  expect(imageJobs.albumJobIds).toEqual(['late'])
  finish('late')
  finish('late')
  await vi.advanceTimersByTimeAsync(1)
  expect([saved(), imageJobs.albumJobIds, form.chosenImageUrl]).toEqual([['late'], [], undefined])
})

test.each<[string, (form: CoverForm) => void]>([
  ['refused', () => hear('error', new ApiError('No paper', 1030))],
  ['not drawn in time', () => vi.advanceTimersByTime(157_000)],
])('the former picture comes back when a new one is %s, and nothing typed is lost', async (_case, end) => {
  const form = open()
  form.showImage('https://p/former')
  await draw(form)
  expect([form.isFormValid, form.job.wait?.progress]).toEqual([false, 0])
  end(form)
  expect([form.isFormValid, form.job.wait, form.drawing]).toEqual([true, undefined, lantern])
  accept('late')
  finish('late')
  expect(form.chosenImageUrl).toBe('https://p/former')
})

test('a picture that was saved to the album stays as it is shown, with the avatar cut from it', async () => {
  const form = open()
  await draw(form)
  accept('1')
  finish('1')
  await form.saveToAlbum()
  expect([saved(), form.canSaveToAlbum, form.chosenImageUrl]).toEqual([['1'], false, 'https://p/1'])
})

test('a picture that may not be for everyone makes the work private, and a harmless one leaves the choice to the user', async () => {
  const form = open()
  form.privacy = 'PUBLIC'
  await draw(form)
  accept('1')
  finish('1', { nsfw: true })
  expect([form.imageCovered, form.privacy, form.privacyNote !== '']).toEqual([true, 'PRIVATE', true])
  form.chooseImage(DreamImage.of({ imageUrl: 'https://p/album' }))
  expect([form.imageCovered, form.privacy, form.privacyNote]).toEqual([false, 'PRIVATE', ''])
})

test('tells the back end what the user chose, and nothing without a world book', async () => {
  const seeded: DrawingResult = { paintStyleId: '2', seedImage: 'https://p/seed', referenceLevel: 'MEDIUM', imageDescription: 'A pier' }
  const advanced: DrawingResult = {
    paintStyleId: '3',
    advancedMode: true,
    builtInPrompt: 'ink,',
    userPrompt: 'fog',
    userNegativePrompt: 'text',
  }
  await draw(open(''), seeded)
  await draw(open(), seeded)
  await draw(open(), advanced)
  expect(sent).toEqual([
    { worldBookId: 'w1', paintStyleId: '2', imageDescription: 'A pier', seedImage: 'https://p/seed', strength: '0.8' },
    { worldBookId: 'w1', paintStyleId: '3', imageDescription: 'fog', prompt: 'ink,fog', negativePrompt: 'text' },
  ])
})
