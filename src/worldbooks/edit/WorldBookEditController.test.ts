import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import * as fileInput from '../../phone/fileInput'
import { CategoryLabel, CharacterRecord } from '../../records/character'
import { DreamImage, DreamJobResult } from '../../records/imageJobs'
import { WorldBookRecord } from '../../records/worldBook'
import type { ApiResult } from '../../service/api/result'
import { ApiError, connectError } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd, noConnection, refusal } from '../../service/fakeBackEnd'
import { forgetRecent, tellChanged } from '../../service/heldRecords'
import { socketService } from '../../session/SocketService'
import * as toasts from '../../ui/feedback/toast'
import * as statement from '../../ui/overlays/PublicCreationStatement'
import * as api from './api'
import { WorldBookEditController } from './WorldBookEditController'

const record = {
  id: 'w1',
  name: 'The\nFerry',
  introduction: 'It leaves at dusk',
  image: 'https://p/old',
  nsfw: 'NO',
  draft: 'NO',
  visible: 'YES',
  copyright: 'ORIGINAL',
  labels: [{ categoryId: 'today', name: 'Today', type: 'ERA' }],
  dm: { id: 'n1', name: 'Wick' },
  storyChapters: [{ id: 'c1', title: 'One' }],
  cocChapterCount: 1,
}
const worldOf = (changes: object = {}) => WorldBookRecord.fromJson({ ...record, ...changes })

let reload: (data: object) => Promise<unknown>
let told: string[]
let forms: WorldBookEditController[]
const settle = () => new Promise((done) => setTimeout(done))
const lateWorld = () =>
  new Promise((answer) => {
    reload = (data) => {
      answer(data)
      return settle()
    }
  })
const backEnd = fakeBackEnd({ 'PUT /world/update': record, 'GET /world/w1': lateWorld })

function open(mode: 'COC' | 'DND' = 'DND', changes: object = {}) {
  const form = new WorldBookEditController(mode, { worldBook: worldOf(changes), isNewCreate: false })
  form.start()
  forms.push(form)
  // Later requests bring nothing new.
  backEnd.answers['GET /world/w1'] = null
  return form
}

beforeEach(() => {
  told = []
  forms = []
  vi.spyOn(toasts, 'showToast').mockImplementation((text) => void told.push(String(text)))
  vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  vi.spyOn(statement, 'showPublicCreationStatement').mockResolvedValue(true)
})
afterEach(() => {
  for (const form of forms) form.close()
  vi.restoreAllMocks()
})

test('what the author has changed stays when the world arrives late, and the rest is brought up to date', async () => {
  const form = open()
  form.content.name = 'The Last Ferry'
  form.chooseImage(DreamImage.of({ imageUrl: 'https://p/new', jobId: 'j' }))
  form.privacy = 'PRIVATE'
  await reload({ ...record, name: 'Ferry', introduction: 'It left', image: 'https://p/other' })
  expect([form.content.name, form.content.introduction, form.chosenImageUrl, form.privacy]).toEqual([
    'The Last Ferry',
    'It left',
    'https://p/new',
    'PRIVATE',
  ])
})
test('a name that was changed on another page is not overwritten', async () => {
  const form = open()
  form.content.introduction = 'It never left'
  tellChanged(worldOf({ name: 'The Last Ferry' }))
  await settle()
  expect([form.content.name, form.content.introduction]).toEqual(['The Last Ferry', 'It never left'])
  await form.publish()
  expect(backEnd.sent).toEqual([{ id: 'w1', draft: 'NO', visible: 'YES', nsfw: 'NO', introduction: 'It never left' }])
})
test('a chapter written meanwhile is not undone by the world as it was before', async () => {
  const form = open('DND', { storyChapters: [] })
  vi.spyOn(nav, 'openRoute').mockResolvedValue({ id: 'c2' } as never)
  await form.editChapters()
  await reload({ ...record, storyChapters: [] })
  expect(form.isFormValid).toBe(true)
})
test('the mark of a refused chapter goes once the author has rewritten it', async () => {
  const form = open('COC', { chapterVerifyState: 'REFUSE' })
  backEnd.answers['GET /world/w1'] = lateWorld
  vi.spyOn(nav, 'openRoute').mockResolvedValue(1 as never)
  const managed = form.editChapters()
  await settle()
  await reload({ ...record, chapterVerifyState: 'UNCHECKED' })
  await managed
  expect(form.worldBook.chapterVerifyState).toBe('UNCHECKED')
})

const today = CategoryLabel.of({ categoryId: 'today', name: 'Today', type: 'ERA', language: 'ENGLISH' })
const states = JSON.stringify({ exploreState: [{ name: 'Lost', description: '' }] })
const always = { id: 'w1', draft: 'NO', visible: 'YES' }
test.each<[string, (form: WorldBookEditController) => void, object]>([
  ['nothing new', () => {}, { nsfw: 'NO' }],
  [
    'tags',
    ({ content }) => {
      content.tags = [today, CategoryLabel.of({ name: 'Mine' })]
    },
    { nsfw: 'NO', labels: [{ categoryId: 'today', name: 'Today', type: 'ERA' }], labelNames: ['Mine'] },
  ],
  [
    'no state any more',
    ({ content }) => {
      content.states = []
    },
    { nsfw: 'NO', exploreState: '{"exploreState":[]}' },
  ],
  ['a cover from the album', (form) => form.chooseImage(DreamImage.of({ imageUrl: 'https://p/a', jobId: 'j1' })), { jobId: 'j1' }],
  [
    'one from before jobs had ids',
    (form) => form.chooseImage(DreamImage.of({ imageUrl: 'https://p/a' })),
    { nsfw: 'NO', image: 'https://p/a' },
  ],
  [
    'a cover that was drawn just now',
    (form) => form.chooseImage(DreamJobResult.of({ imageUrl: 'https://p/b', jobId: 'j2', seedImageId: 's' })),
    { tmpJobId: 'j2', nsfw: 'NO', image: 'https://p/b', seedImageId: 's' },
  ],
])('sends %s', async (_what, change, expected) => {
  const form = open('DND', { exploreState: states })
  change(form)
  await form.publish()
  expect(backEnd.sent).toEqual([{ ...always, ...expected }])
})

test('two taps publish once, and a refusal leaves everything as it is', async () => {
  const form = open()
  form.content.name = 'Typed'
  backEnd.answers['PUT /world/update'] = refusal(3026, 'Used')
  await Promise.all([form.publish(), form.publish()])
  expect([backEnd.sent.length, told, form.content.name, form.hasContent]).toEqual([1, ['Used'], 'Typed', true])
  expect(nav.closeRoute).not.toHaveBeenCalled()
})
test('a keeper’s world lets go of a cover that another one has taken', async () => {
  const form = open('COC')
  form.chooseImage(DreamImage.of({ imageUrl: 'https://p/a', jobId: 'j1' }))
  backEnd.answers['PUT /world/update'] = refusal(3026, 'Used')
  await form.publish()
  expect([form.chosenImageUrl, form.isFormValid]).toEqual([undefined, false])
})

test('a draft that another device has published does not become one again', async () => {
  const form = open('DND', { draft: 'YES' })
  form.content.name = 'The Last Ferry'
  backEnd.answers['GET /world/w1'] = record
  await form.saveDraft()
  expect([backEnd.sent, told, form.offersDraft, form.content.name]).toEqual([[], ['changed_meanwhile'], false, 'The Last Ferry'])
})

const hidden = CharacterRecord.of({ id: 'a', visible: 'PRIVATE' })
test.each(['COC', 'DND'] as const)('a cover from the album is taken once, though the reply was lost: %s', async (mode) => {
  let image = record.image
  let isCut = false
  backEnd.answers['PUT /world/update'] = ({ body }) => {
    const { jobId, name } = body as { jobId?: string; name: string }
    if (!jobId) return { ...record, name, image }
    if (image === 'https://p/kept') return refusal(3026, 'Used')
    image = 'https://p/kept'
    isCut = true
    return noConnection()
  }
  const form = open(mode, { draft: 'YES' })
  backEnd.answers['GET /world/w1'] = () => (isCut ? noConnection() : { ...record, draft: 'YES', image })
  form.chooseImage(DreamImage.of({ id: 'a1', jobId: 'kept', imageUrl: image }))
  await form.saveDraft()
  isCut = false
  form.content.name = 'The Last Ferry'
  await form.saveDraft()
  expect([told, backEnd.sent.map(({ jobId, name }) => [jobId, name])]).toEqual([
    [connectError.message, translate('save_success')],
    [
      ['kept', undefined],
      [undefined, 'The Last Ferry'],
    ],
  ])
})

test.each<['COC' | 'DND', string, object, (form: WorldBookEditController) => void]>([
  ['COC', 'its review', { verifyState: 'REFUSE' }, () => {}],
  ['DND', 'its cover', {}, (form) => form.chooseImage(DreamImage.of({ nsfw: true }))],
  [
    'DND',
    'who takes part',
    {},
    ({ content }) => {
      content.characters = [hidden]
    },
  ],
])('a %s world stays private because of %s, and asks nobody', async (mode, _why, changes, change) => {
  const form = open(mode, changes)
  change(form)
  expect([form.privacy, form.isHeldPrivate]).toEqual(['PRIVATE', true])
  await form.publish()
  expect(statement.showPublicCreationStatement).not.toHaveBeenCalled()
})
test('a private character takes its world off the public, which is told, and leaves no mark on the cover', async () => {
  const form = open('DND')
  form.content.characters = [hidden]
  await form.publish()
  expect(backEnd.sent).toMatchObject([{ visible: 'NO', nsfw: 'NO' }])
  expect(told).toEqual(['world_book_edit_hidden_character_notice'])
})

test('the reason why a world stays private is the true one', () => {
  const form = open('DND')
  form.chooseImage(DreamImage.of({ nsfw: true }))
  const ofPicture = form.privacyNote
  form.chooseImage(DreamImage.of({ nsfw: false }))
  expect(form.privacyNote).toBe('')
  form.content.characters = [hidden]
  expect(['', ofPicture]).not.toContain(form.privacyNote)
})

test.each<['COC' | 'DND', object, boolean]>([
  ['COC', {}, true],
  ['COC', { cocChapterCount: 0, fileName: 'story.txt' }, false],
  ['COC', { introduction: '  ' }, false],
  ['DND', { introduction: '' }, true],
  ['DND', { storyChapters: [] }, false],
  ['DND', { storyChapters: [], fileName: 'story.txt' }, true],
  ['DND', { copyright: 'UNKNOWN' }, false],
  ['DND', { visible: null }, false],
  ['DND', { name: ' ' }, false],
])('%s with %j can be published: %s', (mode, changes, expected) => {
  const form = open(mode, changes)
  expect([form.isFormValid, form.hasContent]).toEqual([expected, false])
})

test.each([
  ['draft', 'YES', 1, 'save_success'],
  ['published world that lacks something', 'NO', 0, 'world_book_create_name_title'],
])('leaving a changed %s saves it where that is possible', async (_case, draft, saves, notice) => {
  const form = open('DND', { draft })
  expect(form.questionBeforeLeaving(() => {})).toBeUndefined()
  form.content.name = ''
  form.questionBeforeLeaving(() => {})?.onConfirm()
  await settle()
  expect([backEnd.sent.length, told]).toEqual([saves, [expect.stringContaining(notice)]])
})

// The text that a world is made from

const processed = (code: number, id = 'w1') => socketService.replies.emit('world_book_file_upload', { code, data: { id } })
const file = new File(['Once'], 'story.txt')
function uploadTo(form: WorldBookEditController) {
  vi.spyOn(fileInput, 'askForFile').mockResolvedValue(file)
  let answer = (_result: ApiResult<undefined>) => {}
  vi.spyOn(api, 'sendStoryFile').mockImplementation(
    (_id, _file, { signal }) =>
      new Promise((done) => {
        answer = done
        signal.addEventListener('abort', () => done({ error: new ApiError('Gone', -999) }))
      }),
  )
  const end = form.uploadStory()
  return { end, answer: (result: ApiResult<undefined>) => answer(result) }
}
test.each([
  ['is worked through', 8200, 'story.txt', true],
  ['cannot be used', 1005, undefined, false],
])('a story that %s, told before the upload is answered', async (_case, code, fileName, isValid) => {
  const form = open('DND', { storyChapters: [] })
  const { end, answer } = uploadTo(form)
  await settle()
  processed(code)
  processed(8200, 'another')
  answer({ data: undefined })
  await end
  await settle()
  expect([form.worldBook.fileName, form.isStoryProcessed, form.isFormValid]).toEqual([fileName, false, isValid])
})
test.each([
  ['is there', 'story.txt', 0],
  ['could not be used', undefined, 1],
])('a story whose result was missed without a connection keeps nobody waiting: it %s', async (_case, fileName, notices) => {
  const form = open('DND', { storyChapters: [] })
  const { end, answer } = uploadTo(form)
  await settle()
  answer({ data: undefined })
  await end
  expect(form.isStoryProcessed).toBe(true)
  told.length = 0
  forgetRecent()
  backEnd.answers['GET /world/w1'] = { id: 'w1', fileName }
  postAppEvent('socketIOConnected')
  await settle()
  expect([form.isStoryProcessed, form.worldBook.fileName, told.length]).toEqual([false, fileName, notices])
})
test('an upload that is broken off leaves the form in use, and no word about it', async () => {
  const form = open()
  const { end } = uploadTo(form)
  await settle()
  form.content.name = 'Typed meanwhile'
  form.storyUpload?.cancel()
  await end
  expect([form.storyUpload, form.worldBook.fileName, form.isStoryProcessed, told]).toEqual([undefined, undefined, false, []])
})
