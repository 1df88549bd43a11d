import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { MessageImage, RichChatMessage } from '../../records/chat'
import { CocChapter } from '../../records/cocChapter'
import { ApiError, connectError } from '../../service/api/result'
import * as api from '../api'
import { cocTurnOf } from '../session/replies'
import { CocItem, followPictures } from './CocItem'
import type { CocPlayController } from './CocPlayController'
import { illustrate } from './illustrations'
import { offeredActions } from './messageActions'
import { type ClueSlot, clueSlotsOf, openClue } from './sidePages'

const toasts: (string | undefined)[] = []
vi.mock('../../ui/feedback/toast', () => ({ showToast: (text?: string) => toasts.push(text) }))
vi.mock('../api')
vi.mock('../../session/SessionService', () => ({ sessionService: { refreshCurrentUser: vi.fn() } }))

const chapterWith = (...clues: [name: string, isCoreClue: boolean][]) =>
  CocChapter.fromJson({
    id: 'c1',
    chapterLocations: clues.map(([name, isCoreClue]) => ({ clue: JSON.stringify([{ name, isCoreClue }]), discoveryPoint: '[]' })),
  })
const turnWith = (...entries: [name: string, isFound: boolean][]) =>
  cocTurnOf(JSON.stringify({ c_playerAwareness: { objectiveTracker: entries.map(([name, isFound]) => ({ name, isFound })) } }))

beforeEach(() => {
  toasts.length = 0
  vi.spyOn(nav, 'openRoute').mockResolvedValue(true as never)
})
afterEach(() => {
  vi.restoreAllMocks()
})

test('of two clues with one name, each has its own record; all found ones open together', () => {
  const chapter = chapterWith(['Key', true], ['Key', true], [' ', false], ['Map', false])
  const slots = clueSlotsOf({ currentChapter: chapter, turn: turnWith(['Key', true], ['Map', true]) })
  expect(slots.map(({ clue, isFound }) => [clue.name, isFound])).toEqual([
    ['Key', true],
    ['Key', false],
    ['Map', true],
  ])
  openClue(slots, slots[1] as ClueSlot)
  expect(toasts).toEqual(['worldbook_coc_play_clue_normal_notice'])
  openClue(slots, slots[0] as ClueSlot)
  expect(nav.openRoute).toHaveBeenCalledWith('/world-book-coc-play-clues', { clues: [slots[0]?.clue, slots[2]?.clue] })
})

const line = (id: string | undefined, role = 'assistant', images: object[] = []) =>
  new CocItem(RichChatMessage.fromJson({ id, role, content: '{"e_hostNarration":"Night."}', images }))

/** The same line on a page that was opened since. */
function onNewPage({ message }: CocItem) {
  const item = new CocItem(message.copy())
  followPictures(() => [item])
  return item
}

test.each([
  ['a line that is still on its way', undefined, 'user', false, ['copy']],
  ['the newest line', 'm1', 'assistant', false, ['generateImage', 'copy']],
  ['a move with an answer', 'm1', 'user', true, ['generateImage', 'copy', 'retract']],
  ['an answer with a move behind it', 'm1', 'assistant', true, ['generateImage', 'copy', 'backdating']],
])('%s', (_case, id, role, canRewind, actions) =>
  expect(offeredActions({ canRewind: () => canRewind } as unknown as CocPlayController, line(id, role))).toEqual(actions),
)

test('a picture takes its place once it is drawn, also on a page that was opened since, and the place is free again when it is not', async () => {
  const play = { partnerId: 'w', currentChapter: chapterWith(), showItem: vi.fn() } as unknown as CocPlayController
  const left = line('m1', 'assistant', [{ id: 'i1' }, { id: 'i2' }])
  const item = onNewPage(left)
  vi.mocked(api.fetchIllustrations).mockImplementation(async ({ images }) => ({ data: images }))
  const request = vi.mocked(api.requestChatIllustration)
  const pending: number[] = []
  const replies = [{ error: new ApiError('', 1030) }, { data: MessageImage.of({ id: 'i3', image: 'night' }) }] as const
  request.mockImplementation(async () => replies[pending.push(item.pendingImages) - 1] ?? replies[0])
  await illustrate(play, left, ' Night ')
  expect(pending).toEqual([1, 1])
  expect([toasts, item.pendingImages, item.images.map(({ id }) => id)]).toEqual([['photo_paper_supplement_title'], 0, ['i1', 'i2', 'i3']])
  expect(request).toHaveBeenLastCalledWith({ chapterId: 'c1', roleId: 'w', recordId: 'm1', content: 'Night' })
  await illustrate(play, item, 'Night')
  expect(toasts.at(-1)).toBe('worldbook_coc_play_message_operation_generate_image_reach_max_limit_notice')
  expect(request).toHaveBeenCalledTimes(2)
})

test('a picture that was drawn though the answer was lost is shown, beside one that reads do not know of yet', async () => {
  const play = { partnerId: 'w', currentChapter: chapterWith(), showItem: vi.fn() } as unknown as CocPlayController
  const item = onNewPage(line('m2', 'assistant', [{ id: 'i1' }]))
  const there: MessageImage[] = []
  vi.mocked(api.fetchIllustrations).mockImplementation(async () => ({ data: [...there] }))
  const request = vi.mocked(api.requestChatIllustration).mockClear()
  request.mockImplementation(async () => {
    there.push(MessageImage.of({ id: 'i2' }))
    return { error: connectError }
  })
  await illustrate(play, item, 'Night')
  expect([request.mock.calls.length, item.images.map(({ id }) => id)]).toEqual([1, ['i1', 'i2']])
})
