import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { readStoredValue, writeStoredValue } from '../../phone/keyValueStore'
import { CategoryLabel } from '../../records/character'
import { WorldBookRecord } from '../../records/worldBook'
import { worldBookDraftKey } from '../../service/storedValues'
import * as toasts from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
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
        requests.push({ path: url.replace(/.*\/v1/, ''), body: JSON.parse(String(body ?? '{}')), reply })
      }),
  )
})
afterEach(() => {
  writeStoredValue(worldBookDraftKey, undefined)
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})
const era = CategoryLabel.of({ id: 'e', categoryId: 'e', name: 'Today', type: 'ERA' })
const horror = CategoryLabel.of({ id: 'h', categoryId: 'h', name: 'Horror', type: 'MAIN_TYPE' })
const ownTag = CategoryLabel.of({ name: 'Mine' })

/** Everything is filled in; the last step is shown. */
function filledForm() {
  const create = new WorldBookCreateController('DND')
  create.tags.chosen = [era, ownTag, horror]
  create.texts.content = 'A ferry'
  create.texts.name = 'Last ferry'
  create.texts.introduction = 'It leaves'
  while (!create.isLastStep) create.goOn()
  return create
}

test('a step is left only once it is filled in', () => {
  const create = new WorldBookCreateController('DND')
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
  const open = vi.spyOn(nav, 'openRouteRemovingUntil').mockResolvedValue(undefined)
  const create = filledForm()
  create.saveDraft()
  create.goOn()
  create.goOn()
  await settle()
  expect(requests).toHaveLength(1)
  await requests[0]?.reply(null, 1001)
  expect(toasts.showToast).toHaveBeenLastCalledWith('Not now')
  expect([create.texts.name, readStoredValue(worldBookDraftKey)]).toEqual(['Last ferry', expect.anything()])

  create.goOn()
  await settle()
  await requests[1]?.reply({ id: 'w1' })
  create.goOn()
  expect([requests.length, readStoredValue(worldBookDraftKey)]).toEqual([2, undefined])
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
  expect(open).toHaveBeenCalledExactlyOnceWith('/world-book-edit', expect.anything(), {
    worldBook: expect.any(WorldBookRecord),
    isNewCreate: true,
  })
})

test('a world whose reply was lost is there once, also when its author left and went on with the draft', async () => {
  const open = vi.spyOn(nav, 'openRouteRemovingUntil').mockResolvedValue(undefined)
  const create = filledForm()
  create.saveDraft()
  create.goOn()
  await settle()
  await requests[0]?.reply(null, 500)
  drafts = [{ id: 'w1', name: 'Last ferry', mode: 'DND' }]
  const world_book_draft_key = JSON.parse(JSON.stringify(readStoredValue(worldBookDraftKey)))
  const resumed = new WorldBookCreateController('DND', { world_book_create_source: 'RECOVER_FROM_DRAFT', world_book_draft_key })
  resumed.goOn()
  await settle()
  expect([requests.length, open.mock.lastCall?.[2]]).toEqual([1, { worldBook: expect.objectContaining({ id: 'w1' }), isNewCreate: true }])
})

test('what the AI answers never replaces what was typed, unless the author agrees', async () => {
  const answer = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
  const create = new WorldBookCreateController('DND')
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

test.each(['DND', 'COC'] as const)('a kept %s draft goes on where it was left, and later changes are asked about', async (mode) => {
  const create = new WorldBookCreateController(mode)
  create.tags.chosen = [era, horror, ownTag]
  create.goOn()
  create.texts.name = 'Last ferry'
  expect(create.isUnsaved).toBe(true)
  create.saveDraft()
  expect(create.isUnsaved).toBe(false)
  create.texts.name = 'Last ferry home'
  expect(create.isUnsaved).toBe(true)

  const world_book_draft_key = JSON.parse(JSON.stringify(readStoredValue(worldBookDraftKey)))
  const resumed = new WorldBookCreateController(mode, { world_book_create_source: 'RECOVER_FROM_DRAFT', world_book_draft_key })
  expect([resumed.place, resumed.texts.name, resumed.tags.chosen.map(({ name }) => name)]).toEqual([
    1,
    'Last ferry',
    ['Today', 'Horror', 'Mine'],
  ])
  expect(resumed.isUnsaved).toBe(true)
})

test.each([
  ['confirm', true, 1],
  ['cancel', false, 1],
  [undefined, true, 0],
] as const)('leaving answered with %s', async (answer, isKept, closed) => {
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer)
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  writeStoredValue(worldBookDraftKey, { name: 'Earlier' })
  await filledForm().leave()
  expect([!!readStoredValue(worldBookDraftKey), close.mock.calls.length]).toEqual([isKept, closed])
})

test('a draft that cannot be read starts an empty form', () => {
  const world_book_draft_key = { chooseTags: [{ name: 7 }], name: 'x', pageIndex: 'two' }
  const create = new WorldBookCreateController('DND', { world_book_draft_key })
  expect([create.place, create.texts.name, create.tags.chosen]).toEqual([0, '', []])
})

test('an editor gets back the part that it gave', () => {
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  const source = { world_book_create_source: 'WORLD_BOOK_EDIT', world_book_tags: [era] } as const
  new WorldBookCreateController('COC', { ...source, world_book_tags: [era] }).goOn()
  const introduction = new WorldBookCreateController('DND', { ...source, world_book_tags: [era], abstract: 'Old' })
  introduction.texts.introduction = ''
  introduction.goOn()
  introduction.texts.introduction = 'New'
  introduction.goOn()
  expect(close.mock.calls).toEqual([[[era]], ['New']])
})
