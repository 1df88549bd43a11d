import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../../kit/navigator'
import { StoryChapter, WorldBookRecord } from '../../../records/worldBook'
import { fakeBackEnd, noConnection } from '../../../service/fakeBackEnd'
import * as toasts from '../../../ui/feedback/toast'
import * as dialogs from '../../../ui/overlays/confirmDialog'
import { WorldBookChapterController } from './WorldBookChapterController'
import { WorldBookChapterIndexController } from './WorldBookChapterIndexController'

const worldBook = WorldBookRecord.of({ id: 'w1' })
const chapterOf = (serial: number) => ({ id: `c${serial}`, storyId: 'w1', chapterSerial: serial, title: `${serial}`, content: 'Once' })
const backEnd = fakeBackEnd()
const settle = () => new Promise((done) => setTimeout(done))

beforeEach(() => {
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('confirm')
  vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())

test('chapters are added, changed and taken away, and whoever asked hears of them', async () => {
  const chapters = Array.from({ length: 9 }, (_, place) => chapterOf(place + 1))
  backEnd.answers = { GET: { list: chapters, total: 9 }, DELETE: null }
  const updateAction = vi.fn()
  const index = new WorldBookChapterIndexController({ worldBook, updateAction })
  index.start()
  await settle()
  const opened = vi.spyOn(nav, 'openRoute').mockResolvedValue(StoryChapter.fromJson(chapterOf(10)) as never)
  await index.add()
  expect([index.canAdd, index.items.length]).toEqual([false, 10])
  await index.remove(index.items[1] as StoryChapter)
  opened.mockResolvedValue(StoryChapter.of({ id: 'c1', title: 'Anew' }) as never)
  await index.edit(index.items[0] as StoryChapter)
  expect(index.canAdd).toBe(true)
  opened.mockResolvedValue(undefined as never)
  await index.add()
  expect(opened).toHaveBeenLastCalledWith('/world-book-chapter', { worldBook })
  index.close()
  const [told] = updateAction.mock.lastCall as [StoryChapter[]]
  expect(told.map(({ title }) => title).join()).toBe('Anew,3,4,5,6,7,8,9,10')
})

test('a new chapter is sent once, and stays on the page when that fails', async () => {
  backEnd.answers.GET = { list: [chapterOf(1), chapterOf(3)] }
  const chapter = new WorldBookChapterController({ worldBook })
  chapter.start()
  chapter.content = ' Once '
  await Promise.all([chapter.save(), chapter.save()])
  const title = 'world_book_chapter_title_placeholder'
  expect(backEnd.sent).toEqual([{ storyId: 'w1', chapterSerial: '4', title, content: ' Once ' }])
  expect([chapter.content, chapter.canSave]).toEqual([' Once ', true])
  expect(nav.closeRoute).not.toHaveBeenCalled()
})
test('nothing can be written over a chapter that could not be loaded, nor over what another device has changed since', async () => {
  const chapter = new WorldBookChapterController({ worldBook, chapter: StoryChapter.fromJson(chapterOf(1)) })
  chapter.start()
  await settle()
  expect(chapter.status).toBe('STATUS_ERROR')
  backEnd.answers = { GET: chapterOf(1), PUT: chapterOf(1) }
  await chapter.load()
  chapter.content = 'Once  '
  expect([chapter.status, chapter.canSave]).toEqual(['STATUS_CONTENT', false])
  chapter.content = ' Twice '
  backEnd.answers.GET = noConnection
  await chapter.save()
  backEnd.answers.GET = { ...chapterOf(1), title: 'From a tablet' }
  await chapter.save()
  expect(backEnd.asked).toEqual([...Array(4).fill('GET /chapter/c1'), 'PUT /chapter'])
  expect(backEnd.sent).toEqual([{ id: 'c1', storyId: 'w1', chapterSerial: '1', title: 'From a tablet', content: 'Twice' }])
})
