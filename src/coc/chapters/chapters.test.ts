import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { writeJson } from '../../kit/json'
import { type ArgumentsOf, nav } from '../../kit/navigator'
import { CocChapter } from '../../records/cocChapter'
import { CocChapterDraft } from '../../records/cocChapterDraft'
import { DreamImage, DreamJobResult } from '../../records/imageJobs'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd, noConnection, refusal } from '../../service/fakeBackEnd'
import { tellChanged } from '../../service/heldRecords'
import { signInAs } from '../../session/signInAs'
import * as toasts from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { ChapterClueDetailsController } from './ChapterClueDetailsController'
import { ChapterCluesController } from './ChapterCluesController'
import { ChapterEditController } from './ChapterEditController'
import { ChapterManagementController } from './ChapterManagementController'
import { ChapterScenesController } from './ChapterScenesController'
import { saveChapter } from './saveChapter'

const place = (name: string, ...points: string[]) => ({
  name,
  setting: 'Dark',
  discoveryPoint: writeJson(points.map((id) => ({ linkIds: id, name: `At ${id}`, description: '' }))),
  clue: writeJson(
    points.map((linkIds) => ({
      linkIds,
      name: `At ${linkIds}`,
      appearanceScene: name,
      type: 'coc_chapter_clue_type_item',
      content: `Found at ${linkIds}`,
      acquisitionMethod: 'Look',
      isCoreClue: true,
    })),
  ),
})
const stored = {
  id: 'c1',
  roleId: 'w1',
  sort: 0,
  name: 'Fog',
  plot: 'Someone lies',
  objective: 'Find out who',
  openingSetting: 'A pier',
  image: 'https://p/old',
  chapterLocations: [place('Hall', 'C1_P1', 'C1_P2'), place('Inn', 'C1_P3')],
}

const backEnd = fakeBackEnd({ 'GET /coc/chapter/c1': stored })
let closed: unknown[]
const settle = () => new Promise((done) => setTimeout(done))

beforeEach(() => {
  closed = []
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('confirm')
  vi.spyOn(nav, 'closeRoute').mockImplementation((result) => void closed.push(result))
  vi.spyOn(nav, 'closeRoutesUntil').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())

async function edit() {
  const form = new ChapterEditController({ chapterIndex: 0, world_book_id: 'w1', chapterId: 'c1' })
  form.start()
  await settle()
  return form
}
/** Opens the place as its page does, and returns the page's result. */
function whileSceneIsOpen(change: (scene: ChapterScenesController) => unknown) {
  vi.spyOn(nav, 'openRoute').mockImplementation((async (_name: string, args: never) => {
    closed = []
    await change(new ChapterScenesController(args))
    return closed[0]
  }) as never)
}
const cluesOf = ({ draft }: ChapterEditController) => draft.clues.map(({ index, source }) => `${index} ${source?.label}`)

test('clues follow the places and points where they are found', async () => {
  const form = await edit()
  whileSceneIsOpen((scene) => scene.removePoint(0))
  await form.editScene(0)
  expect(form.hasContent).toBe(false)
  whileSceneIsOpen((scene) => {
    scene.name = 'Cellar'
    scene.removePoint(0)
    scene.addPoint()
    Object.assign(scene.points[1] as object, { name: 'New' })
    scene.submit()
  })
  await form.editScene(0)
  expect(cluesOf(form)).toEqual(['0 Cellar - At C1_P2', '1 Inn - At C1_P3'])
  expect(form.draft.scenes[0]?.explorePoints.map(({ linkIds }) => linkIds)).toEqual(['C1_P2', 'C1_P4'])
  whileSceneIsOpen((scene) => scene.delete())
  await form.editScene(0)
  expect(cluesOf(form)).toEqual(['0 Inn - At C1_P3'])
  expect(form.draft.scenes.map(({ index, name }) => `${index} ${name}`)).toEqual(['0 Inn'])
  form.close()
})

test('a half-written chapter is there again after the app has ended, with its places, clues and the place being written', async () => {
  signInAs('mira')
  const form = await edit()
  form.texts.plot = 'Nobody li'
  whileSceneIsOpen((scene) => {
    scene.name = 'Cellar'
    scene.submit()
  })
  await form.editScene(0)
  whileSceneIsOpen((scene) => {
    scene.start()
    scene.addPoint()
    Object.assign(scene.points[0] as object, { name: 'Under the st' })
  })
  await form.addScene()

  const again = await edit()
  expect([again.texts.plot, again.texts.name]).toEqual(['Nobody li', 'Fog'])
  expect(again.draft.scenes[0]?.name).toBe('Cellar')
  expect(again.draft.toJson().chapterLocations).toEqual(form.draft.toJson().chapterLocations)
  const points: unknown[] = []
  whileSceneIsOpen((scene) => {
    scene.start()
    scene.addPoint()
    points.push(...scene.points.map(({ linkIds, name }) => `${linkIds} ${name}`))
    scene.close()
  })
  await again.addScene()
  expect(points).toEqual(['C1_P4 Under the st', 'C1_P5 '])
  form.close()
  again.close()
})

test('places that another device has changed too are shown in plain words, and stay until the author replaces them', async () => {
  const form = await edit()
  form.draft.scenes = form.draft.scenes.slice(0, 1)
  backEnd.answers['GET /coc/chapter/c1'] = { ...stored, chapterLocations: [place('Hall'), { ...place('Inn', 'C1_P3'), setting: 'Burnt' }] }
  const open = vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined)
  void form.publish()
  const clues = open.mock.lastCall?.[1] as ArgumentsOf<'/coc-world-book-chapter-clues'>
  const ask = vi.mocked(dialogs.showConfirmDialog).mockResolvedValue('cancel')
  expect(await clues.beforeSaving?.()).toBe(false)
  expect(ask.mock.lastCall?.[0].content).toBe('world_book_chapter_scene_core_setting_title\nHall\nDark\nInn\nBurnt\nAt C1_P3')
  expect(form.draft.scenes.map(({ name }) => name)).toEqual(['Hall'])
  form.close()
})

test('a chapter that could not be loaded is never overwritten with an empty one', async () => {
  backEnd.answers['GET /coc/chapter/c1'] = noConnection
  const form = new ChapterEditController({ chapterIndex: 0, world_book_id: 'w1', chapterId: 'c1' })
  form.start()
  await settle()
  expect([form.status, form.isFormValid]).toEqual(['STATUS_ERROR', false])
  backEnd.answers['GET /coc/chapter/c1'] = stored
  await form.load()
  expect([form.texts.name, form.isFormValid, form.questionBeforeLeaving(() => {})]).toEqual(['Fog', true, undefined])
  form.texts.plot += '!'
  expect(form.questionBeforeLeaving(() => {})).toBeDefined()
  form.close()
})

test('each explore point has one clue at most, and a clue counts once it is complete', async () => {
  const draft = CocChapterDraft.fromChapter(CocChapter.fromJson(stored))
  draft.clues = draft.clues.slice(0, 2)
  const chapter = new ChapterCluesController({ isEdit: true, draft })
  let offered: string[] = []
  vi.spyOn(nav, 'openRoute').mockImplementation((async (_name: string, args: never) => {
    const clue = new ChapterClueDetailsController(args)
    offered = clue.sources.map(({ id }) => id)
    expect(clue.hasChanges).toBe(false)
    clue.content = ' '
    clue.save()
    expect(closed).toEqual([])
    Object.assign(clue, { source: clue.sources.at(-1), type: 'event', acquisitionMethod: 'Wait', content: 'A shout' })
    clue.save()
    return closed.pop()
  }) as never)
  await chapter.edit(1)
  expect(offered).toEqual(['C1_P2', 'C1_P3'])
  await chapter.add()
  expect(offered).toEqual(['C1_P2'])
  expect(draft.clues.map(({ source }) => source?.id)).toEqual(['C1_P1', 'C1_P3', 'C1_P2'])
  await chapter.add()
  expect(draft.clues).toHaveLength(3)
})

const newDraft = () => Object.assign(CocChapterDraft.fromChapter(CocChapter.fromJson({ ...stored, id: '' })), { draftId: 'new' })

test('a chapter whose reply was lost exists only once', async () => {
  const chapter = new ChapterCluesController({ isEdit: false, draft: newDraft() })
  const first = { list: [{ ...stored, id: 'other', name: 'Rain' }], hasNextPage: true }
  let second: object[] = []
  backEnd.answers = {
    'POST /coc/chapter/save': () => {
      second = [stored]
      return noConnection()
    },
    'GET /coc/chapter/page/query': ({ query }) => (query.get('pageNum') === '1' ? first : { list: second }),
  }
  await Promise.all([chapter.submit(), chapter.submit()])
  expect(backEnd.sent).toHaveLength(1)
  expect(nav.closeRoutesUntil).toHaveBeenCalledOnce()
})

test('a chapter comes after those that another device has added since its form opened, and so do its points and clues', async () => {
  const others = [0, 2].map((sort) => ({ id: `c${sort}`, sort }))
  backEnd.answers = { 'GET /coc/chapter/page/query': { list: others }, 'POST /coc/chapter/save': stored }
  await saveChapter(newDraft())
  const ids = (value: unknown) => writeJson(value).match(/(?<=linkIds\W+)C\d_P\d/g)
  expect([backEnd.sent[0]?.sort, ids(backEnd.sent)]).toEqual([3, ids(stored)?.map((id) => id.replace('C1', 'C4'))])
})

test('the picture that goes with a chapter is the one that was chosen last', async () => {
  const draft = newDraft()
  backEnd.answers = { 'GET /coc/chapter/page/query': { list: [] }, 'POST /coc/chapter/save': refusal(1044) }
  await saveChapter(draft, DreamJobResult.of({ imageUrl: 'https://p/new', jobId: 'job', seedImageId: 'seed' }))
  await saveChapter(draft, DreamImage.of({ imageUrl: 'https://p/album', jobId: 'kept' }))
  await saveChapter(draft)
  expect(backEnd.sent.map(({ image, jobId, tmpJobId, seedImageId }) => [image, jobId, tmpJobId, seedImageId])).toEqual([
    ['https://p/new', undefined, 'job', 'seed'],
    [undefined, 'kept', undefined, undefined],
    ['https://p/old', undefined, undefined, undefined],
  ])
})

test('the world counts all its chapters, whatever the list shows', async () => {
  const chapterOf = (sort: number, verifyState = 'CHECKED') => ({ id: `c${sort}`, sort, name: `${sort}`, verifyState })
  backEnd.answers = {
    'GET /coc/chapter/page/query': { list: [chapterOf(0), chapterOf(4, 'REFUSE')], total: 12, hasNextPage: true },
    'GET /coc/chapter/refuse/list/w1': [chapterOf(4, 'REFUSE')],
  }
  const list = new ChapterManagementController({ worldBookId: 'w1', chapterVerifyState: 'REFUSE' })
  list.start()
  await settle()
  list.toggleShowRejected()
  await settle()
  expect([list.chapters.map(({ id }) => id), list.chapterCount]).toEqual([['c4'], 12])
  const opened = vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined)
  postAppEvent('addCocChapter', { cocChapter: CocChapter.fromJson(chapterOf(12, 'UNCHECKED')) })
  tellChanged(CocChapter.fromJson(chapterOf(4, 'UNCHECKED')))
  await settle()
  expect([list.chapters.map(({ verifyState }) => verifyState), list.chapterCount]).toEqual([['UNCHECKED'], 13])
  await list.add()
  expect(opened).toHaveBeenCalledWith('/coc-world-book-chapter-edit', { chapterIndex: 13, world_book_id: 'w1' })
  list.close()
})
