import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { latestWrittenWorldBook } from '../../creations/menu/writtenWorldBooks'
import { nav } from '../../kit/navigator'
import { writeStoredValue } from '../../phone/keyValueStore'
import { CategoryLabel } from '../../records/character'
import type { RulesetMode } from '../../records/enums'
import { WorldBookRecord } from '../../records/worldBook'
import { worldBookDraftKey } from '../../service/storedValues'
import { forgetTexts } from '../../service/unsentTexts'
import { signInAs } from '../../session/signInAs'
import * as toasts from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import type { WorldBookCreateArgs } from '../openers'
import { WorldBookCreateController } from './WorldBookCreateController'

interface Request {
  path: string
  body: Record<string, unknown>
  reply: (data: unknown, code?: number) => Promise<void>
}
let requests: Request[]
/** Unpublished worlds that the back end has. */
let drafts: object[]
const settle = () => new Promise((done) => setTimeout(done))

beforeEach(() => {
  signInAs('mira')
  requests = []
  drafts = []
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.stubGlobal(
    'fetch',
    (url: string, { body }: RequestInit) =>
      new Promise<Response>((answer) => {
        const reply = async (data: unknown, code = 8200) => {
          answer(Response.json({ code, data, msg: 'Not now' }))
          await settle()
        }
        if (url.includes('/world/draft')) return reply({ list: drafts })
        if (url.includes('/label/list')) return reply([])
        requests.push({ path: url.replace(/.*\/v1/, ''), body: JSON.parse(String(body ?? '{}')), reply })
      }),
  )
})
afterEach(() => {
  forgetTexts('mira')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})
const era = CategoryLabel.of({ id: 'e', categoryId: 'e', name: 'Today', type: 'ERA' })
const horror = CategoryLabel.of({ id: 'h', categoryId: 'h', name: 'Horror', type: 'MAIN_TYPE' })
const ownTag = CategoryLabel.of({ name: 'Mine' })

function open(mode: RulesetMode = 'DND', args?: WorldBookCreateArgs) {
  const create = new WorldBookCreateController(mode, args)
  create.start()
  return create
}
/** Everything is filled in; the last step is shown. */
function filledForm(args?: WorldBookCreateArgs) {
  const create = open('DND', args)
  create.tags.chosen = [era, ownTag, horror]
  create.texts.content = 'A ferry'
  create.texts.name = 'Last ferry'
  create.texts.introduction = 'It leaves'
  while (!create.isLastStep) create.goOn()
  return create
}

test('a step is left only once it is filled in', () => {
  const create = open()
  create.goOn()
  create.tags.chosen = [era, ownTag]
  create.goOn()
  expect(create.step).toBe('tags')
  create.tags.toggle(horror)
  create.goOn()
  create.goOn()
  expect(create.step).toBe('content')
})

test('however often the last button is tapped, one world is made; a refused one can be sent again', async () => {
  const openEditor = vi.spyOn(nav, 'openRouteRemovingUntil').mockResolvedValue(undefined)
  const create = filledForm()
  create.saveDraft()
  create.goOn()
  create.goOn()
  await settle()
  expect(requests).toHaveLength(1)
  await requests[0]?.reply(null, 1001)
  expect(toasts.showToast).toHaveBeenLastCalledWith('Not now')
  expect([create.texts.name, open().texts.name]).toEqual(['Last ferry', 'Last ferry'])

  create.goOn()
  await settle()
  await requests[1]?.reply({ id: 'w1' })
  create.goOn()
  create.close()
  expect([requests.length, open().texts.name]).toEqual([2, ''])
  expect(requests[1]).toMatchObject({
    path: '/world/save',
    body: {
      mode: 'DND',
      draft: 'YES',
      name: 'Last ferry',
      labelNames: ['Mine'],
      labels: [{ name: 'Today' }, { name: 'Horror' }],
      chapter: { chapterSerial: 1, content: 'A ferry' },
    },
  })
  expect(openEditor).toHaveBeenCalledExactlyOnceWith('/world-book-edit', expect.anything(), {
    worldBook: expect.any(WorldBookRecord),
    isNewCreate: true,
  })
})

test('a world whose reply was lost opens in its editor all the same', async () => {
  const openEditor = vi.spyOn(nav, 'openRouteRemovingUntil').mockResolvedValue(undefined)
  const create = filledForm()
  create.goOn()
  await settle()
  drafts = [{ id: 'w1', name: 'Last ferry', mode: 'DND' }]
  await requests[0]?.reply(null, 500)
  const worldBook = expect.objectContaining({ id: 'w1' })
  expect([requests.length, openEditor.mock.lastCall?.[2]]).toEqual([1, { worldBook, isNewCreate: true }])
})

test('what the AI answers never replaces what was typed, unless the author agrees', async () => {
  const answer = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
  const create = open()
  void create.suggest('name')
  void create.suggest('name')
  void create.suggest('content')
  expect([requests.length, create.isWriting('name'), create.isWriting('introduction')]).toEqual([2, true, false])
  create.texts.name = 'Mine'
  await requests[0]?.reply('Theirs')
  expect([create.texts.name, create.isWriting('name'), create.isWriting('content')]).toEqual(['Mine', false, true])

  await create.suggest('name')
  expect(requests).toHaveLength(2)
  answer.mockResolvedValue('confirm')
  void create.suggest('name')
  await settle()
  await requests[2]?.reply('Theirs')
  expect(create.texts.name).toBe('Theirs')
})

test.each(['DND', 'COC'] as const)('a kept %s draft goes on where it was left', async (mode) => {
  const create = open(mode)
  create.tags.chosen = [era, horror, ownTag]
  create.goOn()
  create.texts.name = 'Last ferry'
  expect(create.isUnsaved).toBe(true)
  create.saveDraft()
  expect(create.isUnsaved).toBe(false)
  create.close()
  const resumed = open(mode)
  expect([resumed.place, resumed.texts.name, resumed.tags.chosen.map(({ name }) => name), resumed.isUnsaved]).toEqual([
    1,
    'Last ferry',
    ['Today', 'Horror', 'Mine'],
    false,
  ])
})

test.each([
  ['confirm', 'Later', 1],
  ['cancel', 'Last ferry', 1],
  [undefined, 'Last ferry', 0],
] as const)('a changed draft is left with the answer %s', async (answer, left, dropped) => {
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer)
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  const first = filledForm()
  first.saveDraft()
  first.close()
  const create = open()
  create.texts.name = 'Later'
  await create.leave()
  expect(close).toHaveBeenCalledTimes(dropped)
  create.close()
  expect(open().texts.name).toBe(left)
})

test('a draft that is saved without any content is deleted', () => {
  const create = filledForm()
  create.saveDraft()
  create.tags.chosen = []
  Object.assign(create.texts, { content: '', name: ' ', introduction: '' })
  create.saveDraft()
  create.close()
  expect(latestWrittenWorldBook()).toBeUndefined()
})

test('the draft that an earlier version kept is gone on with, and what cannot be read of it is left out', () => {
  const chooseTags = [era.toJson(), horror.toJson()]
  writeStoredValue(worldBookDraftKey, { chooseTags, name: 'Tide', content: 7, pageIndex: 2, world_book_mode: 'DND' })
  const create = open()
  expect([create.step, create.texts.name, create.texts.content, create.tags.isValid]).toEqual(['name', 'Tide', '', true])
})

test('an edited part is returned to the editor that opened the page', () => {
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  open('COC', { edited: { tags: [era] } }).goOn()
  const introduction = open('DND', { edited: { tags: [era], introduction: 'Old' } })
  introduction.texts.introduction = ''
  introduction.goOn()
  introduction.texts.introduction = 'New'
  introduction.goOn()
  expect(close.mock.calls).toEqual([[[era]], ['New']])
})
