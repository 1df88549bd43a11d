import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'
import { CocChapter } from '../../records/cocChapter'
import { UserRecord } from '../../records/user'
import { WorldBookRecord } from '../../records/worldBook'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import * as toasts from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { forgetSteps } from '../chapters/steps'
import { WorldBookDetailController } from './WorldBookDetailController'

const card = 'GET /player/card/page?pageNum=1&pageSize=10'
const where = 'GET /coc/chapter/w1/current-and-next?roleId=w1'
const begin = 'PUT /coc/chapter/progress'
const backEnd = fakeBackEnd({ [card]: { list: [{ id: 'card', attributes: '{}', derived: '{}', inventory: '[]' }] } })
const settle = () => new Promise((done) => setTimeout(done))

beforeEach(() => void vi.spyOn(toasts, 'showToast').mockImplementation(() => {}))
afterEach(() => {
  vi.restoreAllMocks()
  forgetSteps()
})
const record = { id: 'w1', name: 'Ferry', mode: 'COC', isCollect: 'NO', creator: { id: 'u2', nickname: 'Tam', blockState: 'NORMAL' } }
async function openDetail(isShowChatButton = true) {
  const detail = register(new WorldBookDetailController({ worldBook: WorldBookRecord.fromJson(record), isShowChatButton }))
  await settle()
  backEnd.asked = []
  return detail
}

test('an older answer does not undo what the user has just changed', async () => {
  const reload = Promise.withResolvers()
  backEnd.answers['GET /world/w1'] = reload.promise
  backEnd.answers['POST /collect'] = { source: 'WORLD_BOOK', accessoryMap: { ...record, isCollect: 'YES' } }
  const detail = await openDetail()
  await detail.toggleFavorite()
  reload.resolve(record)
  await settle()
  expect(detail.isFavorite).toBe(true)
  detail.close()
})

test('a reload that brings nothing keeps the page', async () => {
  backEnd.answers['GET /world/w1'] = null
  const detail = await openDetail()
  expect([detail.worldBook.name, detail.isComplete]).toEqual(['Ferry', true])
  detail.close()
})

test('a world of a blocked creator can be played, not kept', async () => {
  const detail = await openDetail()
  postAppEvent('blockOperations', { userInfo: UserRecord.of({ id: 'u2' }) })
  await settle()
  await detail.toggleFavorite()
  expect(backEnd.asked).toEqual([])
  expect(toasts.showToast).toHaveBeenLastCalledWith('action_blocked_user')
  postAppEvent('unblockOperations', { userInfo: UserRecord.of({ id: 'u2' }) })
  await settle()
  expect(detail.blockedNotice).toBeUndefined()
  detail.close()
})

test('what its author has written meanwhile is among the chapters', async () => {
  backEnd.answers['GET /coc/chapter/page'] = { list: [{ id: 'c1', name: 'The quay' }], total: 1 }
  const detail = await openDetail()
  backEnd.answers['GET /coc/chapter/page'] = {
    list: [
      { id: 'c1', name: 'The old quay' },
      { id: 'c2', name: 'The crossing' },
    ],
    total: 2,
  }
  postAppEvent('addCocChapter', { cocChapter: CocChapter.of({ id: 'x', roleId: 'another world' }) })
  await settle()
  expect(backEnd.asked).toEqual([])
  postAppEvent('addCocChapter', { cocChapter: CocChapter.of({ id: 'c2', roleId: 'w1' }) })
  await settle()
  expect(detail.chapters.chapters.map(({ name }) => name)).toEqual(['The old quay', 'The crossing'])
  detail.close()
})

test.each([
  ['the first one', 0, 'c1', undefined, [card], false],
  ['the current one', 1, 'c2', undefined, [where, card], false],
  ['another one, after a question', 2, 'c3', 'confirm', [where, card, where, begin], true],
  ['another one, against better judgement', 2, 'c3', 'cancel', [where], undefined],
] as const)('a chapter is played: %s', async (_case, sort, id, answer, requests, isBegun) => {
  const ask = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer)
  const play = vi.spyOn(nav, 'replaceRoute').mockResolvedValue(undefined)
  backEnd.answers[where] = { currentChapter: { id: 'c2' }, nextChapter: { id: 'c3' } }
  backEnd.answers[begin] = null
  backEnd.answers['GET /coc/chapter/page'] = { list: [{ id: 'c2' }, { id: 'c3' }], total: 2 }
  const detail = await openDetail()
  const chapter = CocChapter.of({ id, sort })
  await Promise.all([detail.playChapter(chapter), detail.playChapter(chapter)])
  expect([backEnd.asked, ask.mock.calls.length]).toEqual([requests, answer ? 1 : 0])
  const args = { worldBook: detail.worldBook, isForNewbieGuide: false }
  expect(play.mock.calls).toEqual(isBegun === undefined ? [] : [['/world-book-coc-chat', args]])
  detail.close()
})

test('from a running story a chapter leads back to it', async () => {
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  const detail = await openDetail(false)
  await detail.playChapter(CocChapter.of({ id: 'c1', sort: 0 }))
  expect(close).toHaveBeenCalledExactlyOnceWith({ isChapterSwitched: false })
  detail.close()
})
