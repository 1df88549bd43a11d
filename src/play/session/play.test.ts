import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import * as chatApi from '../../chat/api'
import { laterOf, newestOf } from '../../chat/messages/keptMessages'
import { forgetOwnChanges } from '../../chat/messages/ownChanges'
import * as cocApi from '../../coc/api'
import { nav } from '../../kit/navigator'
import { foreground } from '../../phone/lifecycle'
import { ChatMessage, RichChatMessage } from '../../records/chat'
import { CocChapter, CurrentAndNextChapter } from '../../records/cocChapter'
import { PlayerCard } from '../../records/playerCard'
import type { RecordClass } from '../../records/record'
import { WorldBookRecord } from '../../records/worldBook'
import { ApiError, connectError, longestWork, readsBehind } from '../../service/api/result'
import { appConfig } from '../../service/config'
import { postAppEvent, subscribeAppEvent } from '../../service/events'
import { forgetTexts } from '../../service/unsentTexts'
import { socketService } from '../../session/SocketService'
import { signInAs } from '../../session/signInAs'
import * as dialogs from '../../ui/overlays/confirmDialog'
import * as chapterApi from '../../worldbooks/chapters/api'
import { completeChapter, forgetSteps, moveOnTo, readPlace } from '../../worldbooks/chapters/steps'
import * as api from '../api'
import { CocPlayController } from '../coc/CocPlayController'
import { openChapters } from '../coc/sidePages'
import { DndPlayController } from '../dnd/DndPlayController'
import type { PlayChapterListArgs } from '../openers'

const toasts: (string | undefined)[] = []
vi.mock('../../ui/feedback/toast', () => ({ showToast: (text?: string) => toasts.push(text) }))
vi.mock('../api')
vi.mock('../../chat/api', async (original) => ({ ...(await original<typeof chatApi>()), findMessage: vi.fn(), rewindChat: vi.fn() }))
vi.mock('../../coc/api')
vi.mock('../../worldbooks/chapters/api')

const time = (second: number) => `2026-01-01 10:00:${String(second).padStart(2, '0')}`
const said = (id: string, role: 'user' | 'assistant', content: object | string, more: object = {}) => ({
  id,
  role,
  roleId: 'w',
  conversationId: 'k',
  content: typeof content === 'string' ? content : JSON.stringify(content),
  chatTime: time(Number(id.slice(1))),
  ...more,
})
const turn = (narration: string, more: object = {}) => ({ e_hostNarration: narration, ...more })
const clues = (...found: boolean[]) => ({
  c_playerAwareness: { objectiveTracker: found.map((isFound, index) => ({ name: `clue ${index}`, isFound, isCoreClue: true })) },
})

interface Sent {
  worldBookId: string
  inputContent: string
  identical: string
}
const sent: Sent[] = []
let isOnline = true
/** What the back end has. */
let kept: ReturnType<typeof said>[]
let chapters: { currentChapter?: object; nextChapter?: object }
const open: (CocPlayController | DndPlayController)[] = []

function openDnd() {
  const play = new DndPlayController({ worldBook: WorldBookRecord.of({ id: 'w', mode: 'DND' }), isForNewbieGuide: false })
  open.push(play)
  play.start()
  return play
}
function openCoc(args: object = {}) {
  const worldBook = WorldBookRecord.of({ id: 'w', mode: 'COC', image: 'cover' })
  const playerCard = Object.assign(PlayerCard.of({ name: 'Edda' }), { id: 'card' })
  const play = new CocPlayController({ worldBook, isForNewbieGuide: false, playerCard, ...args })
  open.push(play)
  play.start()
  return play
}
const reconnect = () => {
  socketService.connectionId++
  postAppEvent('socketIOConnected')
}
function endApp() {
  forgetOwnChanges()
  forgetSteps()
}
const settle = (ms = 0) => vi.advanceTimersByTimeAsync(ms)
const keptAs = <M extends ChatMessage>(type: RecordClass<M>) => kept.map((one) => Object.assign(new type(), one))
function keep(messages: typeof kept) {
  kept = [...kept.filter(({ id }) => !messages.some((one) => one.id === id)), ...messages]
}
function reply(...messages: typeof kept) {
  keep(messages)
  socketService.replies.emit(
    'world_book_message',
    messages.map((one) => ChatMessage.fromJson(one)),
  )
}
function replyCoc(...messages: typeof kept) {
  keep(messages)
  socketService.replies.emit(
    'world_book_coc_message',
    messages.map((one) => RichChatMessage.fromJson(one)),
  )
}
const moves = () => sent.map(({ inputContent }) => JSON.parse(inputContent))
const shown = (play: CocPlayController | DndPlayController) =>
  play.items.flatMap(({ parts }) => parts.slice(0, 1).map((part) => ('text' in part ? part.text : part.kind)))

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T12:00:00Z') })
  vi.spyOn(socketService, 'sendSocketEvent').mockImplementation((_event, payload) => {
    if (isOnline) sent.push(payload as unknown as Sent)
    return isOnline
  })
  vi.mocked(api.fetchPlayHistory).mockImplementation(async (type, _id, before) => newestOf(keptAs(type), before))
  vi.mocked(api.fetchPlayedAfter).mockImplementation(async (type, _id, after) => laterOf(keptAs(type), after))
  vi.mocked(api.deleteWorldConversation).mockResolvedValue({ data: undefined })
  vi.mocked(api.resetChapter).mockResolvedValue({ data: undefined })
  vi.mocked(chatApi.findMessage).mockImplementation(async (type, { id }) => ({ data: keptAs(type).filter((one) => one.id === id) }))
  vi.mocked(chatApi.rewindChat).mockResolvedValue({ data: undefined })
  vi.mocked(cocApi.fetchPlayerCardPage).mockResolvedValue({ data: { list: [] } })
  vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockImplementation(async () => ({ data: CurrentAndNextChapter.fromJson(chapters) }))
  vi.mocked(chapterApi.updateChapterProgress).mockImplementation(async (_world, id, progress) => {
    const { currentChapter, nextChapter } = chapters
    if (progress === 'COMPLETED') chapters = { currentChapter: { ...currentChapter, progress }, nextChapter: { id: 'c2', name: 'Two' } }
    else chapters = { currentChapter: { ...nextChapter, id, progress, startMsgId: '0' } }
    return { data: undefined }
  })
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('confirm')
  vi.spyOn(nav, 'openRoutes', 'get').mockReturnValue([])
  signInAs('mira')
  forgetTexts('mira')
  endApp()
  appConfig.messageStreamingEnabled = true
  isOnline = true
  kept = []
  chapters = { currentChapter: { id: 'c1', name: 'One', image: 'scene', progress: 'IN_PROGRESS', startMsgId: 'm1' } }
  sent.length = 0
  toasts.length = 0
})
afterEach(() => {
  for (const play of open.splice(0)) {
    play.onInputChanged('')
    play.close()
  }
  vi.restoreAllMocks()
  vi.useRealTimers()
})

describe('moves', () => {
  test('a story without a word begins by itself, unseen, before the player can speak', async () => {
    const play = openDnd()
    play.onInputChanged('Hello?')
    play.sendInput()
    await settle()
    expect(moves()).toEqual([{ type: 'start', text: '' }])
    expect([shown(play), play.awaitingReply]).toEqual([[], true])
    reply(
      said('m1', 'user', { type: 'start', text: '' }, { identical: sent[0]?.identical }),
      said('m2', 'assistant', { dmDialog: 'Rain.' }),
    )
    expect(play.items.map(({ id }) => id)).toEqual(['m1', 'm2'])
    expect(play.isStoryStart(play.items[1] as never)).toBe(true)
  })

  test('the back end’s copy of a move adds nothing, and a repeated reply neither', async () => {
    kept = [said('m1', 'assistant', { dmDialog: 'Rain.' })]
    const play = openDnd()
    await settle()
    play.onInputChanged(' I look up ')
    play.sendInput()
    play.sendText('twice')
    await settle()
    expect([play.inputText, moves()]).toEqual(['', [{ type: 'text', text: 'I look up' }]])
    const { identical, inputContent } = sent[0] as Sent
    const answer = [said('m2', 'user', inputContent, { identical }), said('m3', 'assistant', { dmDialog: 'Stars.' })]
    reply(...answer)
    reply(...answer)
    expect(shown(play)).toEqual(['Rain.', 'I look up', 'Stars.'])
    expect(play.items[1]?.message).toMatchObject({ id: 'm2', conversationId: 'k' })
  })

  test('without a connection a move stays, and is made once there is one again', async () => {
    kept = [said('m1', 'assistant', { dmDialog: 'Rain.' })]
    const play = openDnd()
    await settle()
    isOnline = false
    play.sendText('Hello?')
    await settle()
    expect([toasts, play.lastItem?.isUnsent]).toEqual([['connect_error'], true])
    isOnline = true
    postAppEvent('socketIOConnected')
    await settle()
    expect([moves(), play.lastItem?.isUnsent]).toEqual([[{ type: 'text', text: 'Hello?' }], false])
  })

  test('a start that was lost with the connection is sent again', async () => {
    const play = openDnd()
    await settle()
    reconnect()
    await settle(2500)
    expect(moves()).toEqual([
      { type: 'start', text: '' },
      { type: 'start', text: '' },
    ])
    expect(play.items).toHaveLength(1)
  })

  test.each([
    ['speaks', { type: 'text', text: 'Hello?' }, 2],
    ['opens it', { type: 'start', text: '' }, 1],
  ])('a story whose start was lost is opened all the same, once, when another device %s', async (_what, content, starts) => {
    openDnd()
    await settle()
    reply(said('m1', 'user', content), said('m2', 'assistant', { dmDialog: 'Rain.' }))
    await settle(1000)
    reconnect()
    await settle(2500)
    expect(moves()).toHaveLength(starts)
  })

  test('a move whose reply never came is taken back and made again', async () => {
    kept = [said('m1', 'assistant', { dmDialog: 'Rain.' })]
    const play = openDnd()
    await settle()
    play.sendText('Hello?')
    await settle(149_000)
    expect(play.replyInProgress).toBe(true)
    kept = [...kept, said('m2', 'user', sent[0]?.inputContent ?? '', { identical: sent[0]?.identical })]
    await settle(1000)
    expect([play.awaitingReply, play.replyInProgress, play.lastItem?.isUnsent]).toEqual([false, false, false])
    await play.askAgain()
    await settle()
    expect(chatApi.rewindChat).toHaveBeenCalledWith(expect.objectContaining({ id: 'm2' }))
    expect([shown(play), sent.length]).toEqual([['Rain.', 'Hello?'], 2])
  })

  test.each([
    ['was on its way when the page was left is waited for', () => foreground.emit()],
    ['had just come when the page was opened is shown, though the first read was older', () => settle(2000)],
  ])('a reply that %s', async (_case, pass) => {
    kept = [said('m1', 'user', { type: 'text', text: 'Well?' }, { chatTime: '2026-01-01 11:59:00' })]
    const play = openDnd()
    await settle()
    expect([play.awaitingReply, sent]).toEqual([true, []])
    kept = [...kept, said('m2', 'assistant', { dmDialog: 'Well.' }, { chatTime: '2026-01-01 12:00:01' })]
    await pass()
    await settle(1000)
    expect([shown(play), play.replyInProgress]).toEqual([['Well?', 'Well.'], false])
  })

  test.each([
    [1041, 'action_blocked_by_user'],
    [1043, 'action_blocked_user'],
    [3022, 'world_book_message_error'],
    [3024, 'world_book_coc_no_chapter_error'],
    [5000, undefined],
  ])('an error %i gives the text back', async (code, toast) => {
    kept = [said('m1', 'assistant', { dmDialog: 'Rain.' })]
    const play = openDnd()
    await settle()
    play.sendText('Hello')
    await settle()
    const fail = (data: string) => socketService.replies.emit('world_book_message_error', { code, data })
    fail('other')
    expect(play.awaitingReply).toBe(true)
    fail('w')
    expect([toasts, shown(play), play.inputText, play.replyInProgress]).toEqual([toast ? [toast] : [], ['Rain.'], 'Hello', false])
  })
})

describe('a reply is told part after part', () => {
  const parts = {
    dmDialog: 'Hm.',
    npcDialog: [{ name: 'Ann', dialog: 'Yes' }],
    optionsModule: { optionsPrompt: 'And?', userChoices: ['Go'] },
  }
  test.each([
    [true, [0, 1, 1, 2, 2, 3]],
    [false, [1, 1, 1, 1, 2, 3]],
  ])('typed: %s', async (isTyped, told) => {
    appConfig.messageStreamingEnabled = isTyped
    kept = [said('m1', 'user', { type: 'text', text: 'Well?' })]
    const play = openDnd()
    await settle()
    play.sendText('Now?')
    await settle()
    reply(said('m2', 'assistant', parts))
    const seen: number[] = []
    // It takes 100 ms to type, 350 ms of a pause after that, and one second after any other part.
    for (const wait of [20, 100, 280, 100, 700, 900]) {
      await settle(wait)
      seen.push(Math.min(play.lastItem?.toldParts ?? 0, 3))
    }
    expect([seen, play.replyInProgress]).toEqual([told, false])
  })

  test('two replies that come together are told a second apart', async () => {
    appConfig.messageStreamingEnabled = false
    kept = [said('m1', 'assistant', turn('Night.'))]
    const play = openCoc()
    await settle()
    play.sendText('Go')
    await settle()
    replyCoc(said('m3', 'assistant', turn('Steps.')), said('m4', 'assistant', turn('A knock.')))
    const told = () => play.items.slice(-2).map(({ isRevealing }) => !isRevealing)
    expect(told()).toEqual([true, false])
    await settle(1000)
    expect([told(), play.replyInProgress]).toEqual([[true, true], false])
  })

  test('a player in a hurry sees the rest at once', async () => {
    kept = [said('m1', 'assistant', turn('Night.'))]
    const play = openCoc()
    await settle()
    play.sendText('Go')
    await settle()
    replyCoc(said('m3', 'assistant', turn('A very long answer')))
    expect([play.isTelling, play.lastItem?.typed]).toEqual([true, ''])
    play.hurry()
    expect([play.lastItem?.typed, play.lastItem?.isRevealing]).toEqual([undefined, false])
    play.hurry()
    expect(play.replyInProgress).toBe(false)
  })
})

describe('chapters', () => {
  test('a story that has begun goes on, and one that has not waits for its chapter', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(false)))]
    const play = openCoc()
    await settle()
    expect([sent, play.background.image, shown(play).at(-1)]).toEqual([[], 'scene', 'Night.'])

    vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockResolvedValueOnce({ error: new ApiError('No', 1) })
    kept = []
    const other = openCoc()
    await settle()
    expect([other.startFailed, sent]).toEqual([true, []])
    await other.startAgain()
    await settle()
    expect(moves()).toEqual([{ type: 'start', text: '' }])
  })

  test('a chapter that could not be loaded is looked for again with the next reply', async () => {
    kept = [said('m1', 'assistant', turn('Night.'))]
    vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockResolvedValueOnce({ error: new ApiError('No', 1) })
    const play = openCoc()
    await settle()
    expect(play.currentChapter).toBeUndefined()
    replyCoc(said('m2', 'assistant', turn('Fog.')))
    await settle()
    expect(play.currentChapter?.id).toBe('c1')
  })

  test('what was offered before is not offered again when the newest reply cannot be read', async () => {
    const options = { optionsModule: { optionsPrompt: 'And?', userOptions: ['Go'] } }
    kept = [said('m1', 'assistant', turn('Night.', options))]
    const play = openCoc()
    await settle()
    expect(play.options?.prompt).toBe('And?')
    replyCoc(said('m2', 'assistant', 'Fog.'))
    expect(play.options).toBeUndefined()
  })

  test('the last core clue completes the chapter once the reply is told, and the next one begins', async () => {
    kept = [said('m1', 'assistant', turn('Night.', clues(true, false)))]
    const play = openCoc()
    await settle()
    play.sendText('Look')
    await settle()
    replyCoc(said('m3', 'assistant', turn('There!', clues(true, true))))
    await settle()
    expect(vi.mocked(chapterApi.updateChapterProgress).mock.calls).toEqual([['w', 'c1', 'COMPLETED']])
    expect(dialogs.showConfirmDialog).not.toHaveBeenCalled()
    await settle(2000)
    expect(dialogs.showConfirmDialog).toHaveBeenCalledWith(
      expect.objectContaining({ title: 'world_book_coc_chapter_completed_notice_title', dismissible: false }),
    )
    expect(vi.mocked(chapterApi.updateChapterProgress).mock.calls.at(-1)).toEqual(['w', 'c2', 'IN_PROGRESS'])
    expect(moves()).toEqual([
      { type: 'text', text: 'Look' },
      { type: 'start', text: '' },
    ])
  })

  test('the journal of a story without a chapter does not look for one for ever', async () => {
    chapters = {}
    const play = openCoc()
    await settle()
    vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockClear()
    expect([await play.chapters.need(), await play.chapters.need()]).toEqual([undefined, undefined])
    expect(chapterApi.fetchCurrentAndNextChapter).toHaveBeenCalledTimes(4)
  })

  test('a chapter is left for another one only when the player agrees', async () => {
    kept = [said('m1', 'assistant', turn('Night.'))]
    chapters.nextChapter = { id: 'c2' }
    const play = openCoc()
    await settle()
    const openRoute = vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined)
    openChapters(play)
    const [, args] = openRoute.mock.lastCall ?? []
    const { onChapterChosen } = args as PlayChapterListArgs
    vi.mocked(chapterApi.updateChapterProgress).mockClear()
    vi.mocked(dialogs.showConfirmDialog).mockResolvedValueOnce('cancel')
    onChapterChosen(CocChapter.fromJson({ id: 'c2' }))
    await settle()
    expect(chapterApi.updateChapterProgress).not.toHaveBeenCalled()
    onChapterChosen(CocChapter.fromJson({ id: 'c2' }))
    await settle()
    expect(chapterApi.updateChapterProgress).toHaveBeenCalledWith('w', 'c2', 'IN_PROGRESS')
  })

  test('taking a turn back brings back what was known before it, and tells the list of stories', async () => {
    let isTold = false
    const end = subscribeAppEvent('worldBookConversationListNeedRefresh', () => {
      isTold = true
    })
    const start = said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' })
    const older = said('m0', 'assistant', turn('Before.'))
    kept = [
      older,
      start,
      said('m2', 'assistant', turn('Night.', clues(false))),
      said('m3', 'user', { type: 'text', text: 'Look' }),
      said('m4', 'assistant', turn('There!', clues(true))),
    ]
    const play = openCoc()
    await settle()
    const known = () => play.turn?.playerAwareness.objectiveTracker.map(({ isFound }) => isFound)
    expect(play.items.map((item) => play.canRewind(item))).toEqual([false, false, true, true, false])
    expect([known(), isTold]).toEqual([[true], false])
    await play.takeAway(play.items[3] as never, true, async () => ({ data: undefined }))
    await settle()
    expect([known(), isTold]).toEqual([[false], true])
    end()
  })

  test('in a story that has just begun, moves can be taken back', async () => {
    chapters = { currentChapter: { id: 'c1' } }
    kept = []
    const play = openCoc()
    await settle()
    const start = said('m1', 'user', { type: 'start' }, { identical: sent[0]?.identical, msgType: 'PROMPT' })
    replyCoc(start, said('m2', 'assistant', turn('Night.')))
    await settle(3000)
    play.sendText('Look')
    await settle()
    replyCoc(said('m4', 'assistant', turn('There!')))
    expect(play.items.map((item) => play.canRewind(item))).toEqual([false, true, true, false])
  })

  test('after moving on, the new chapter begins though it cannot be read yet', async () => {
    kept = [said('m1', 'assistant', turn('Night.'))]
    const play = openCoc()
    await settle()
    chapters.nextChapter = { id: 'c2' }
    vi.mocked(chapterApi.updateChapterProgress).mockImplementationOnce(async () => {
      chapters = { currentChapter: { id: 'c2' } }
      vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockResolvedValueOnce({ error: connectError })
      return { data: undefined }
    })
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c2' }))
    await settle()
    expect([play.currentChapter?.id, moves()]).toEqual(['c2', [{ type: 'start', text: '' }]])
  })

  test('reads that are older than a step change nothing', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(false)))]
    const play = openCoc()
    await settle()
    const step = vi.mocked(chapterApi.updateChapterProgress).getMockImplementation()
    let former: typeof chapters | undefined
    vi.mocked(chapterApi.updateChapterProgress).mockImplementation((...args) => {
      former = chapters
      setTimeout(() => {
        former = undefined
      }, 350)
      return step?.(...args) as ReturnType<typeof chapterApi.updateChapterProgress>
    })
    const read = async () => ({ data: CurrentAndNextChapter.fromJson(former ?? chapters) })
    vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockImplementation(read)
    play.sendText('Look')
    await settle()
    appConfig.messageStreamingEnabled = false
    replyCoc(said('m4', 'assistant', turn('There!', clues(true))))
    await settle(1000)
    expect(vi.mocked(dialogs.showConfirmDialog).mock.calls.map(([{ title }]) => title)).toEqual([
      'world_book_coc_chapter_completed_notice_title',
    ])
    expect([play.currentChapter?.id, moves().at(-1)]).toEqual(['c2', { type: 'start', text: '' }])
  })

  test('a slow read is as old as its question: it does not hide that a chapter was completed', async () => {
    const former = chapters
    await completeChapter('w', CocChapter.fromJson({ id: 'c1' }))
    const written = Date.now()
    vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockImplementation(async () => {
      const read = Date.now() < written + readsBehind ? former : chapters
      await new Promise((resolve) => setTimeout(resolve, 1500))
      return { data: CurrentAndNextChapter.fromJson(read) }
    })
    const place = readPlace('w')
    await settle(10_000)
    expect((await place).data?.nextChapter?.id).toBe('c2')
  })

  test('a chapter that was entered on a page over the story begins, though all replies to that are lost', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    chapters.nextChapter = { id: 'c2' }
    const play = openCoc()
    await settle()
    const step = vi.mocked(chapterApi.updateChapterProgress).getMockImplementation()
    vi.mocked(chapterApi.updateChapterProgress).mockImplementation(async (...args) => {
      await step?.(...args)
      return { error: connectError }
    })
    await moveOnTo('w', CocChapter.fromJson({ id: 'c2' }), play.currentChapter)
    await settle()
    expect([play.currentChapter?.id, moves()]).toEqual(['c2', [{ type: 'start', text: '' }]])
  })

  test('a step that never arrived begins nothing once another device has gone on', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    const play = openCoc()
    await settle()
    vi.mocked(chapterApi.updateChapterProgress).mockResolvedValue({ error: connectError })
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c2' }))
    await settle(longestWork)
    postAppEvent('lostChangesSettled')
    await settle(readsBehind)
    // A read knows of the step, but not yet of the first message.
    chapters = { currentChapter: { id: 'c2', startMsgId: '0' } }
    foreground.emit()
    await settle(readsBehind)
    expect([play.currentChapter?.id, moves()]).toEqual(['c2', []])
  })

  test('a chapter that has still to begin does so, though the player wanted to leave it and was refused', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    const play = openCoc()
    await settle()
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c2' }))
    await settle()
    socketService.replies.emit('world_book_message_error', { code: 3022, data: 'w' })
    vi.mocked(chapterApi.updateChapterProgress).mockResolvedValueOnce({ error: new ApiError('Locked', 1001) })
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c3' }))
    await settle()
    await play.prepareMove()
    await settle(100)
    expect([play.currentChapter?.id, moves().length]).toEqual(['c2', 2])
  })

  test('a chapter whose start was refused here is not begun again once another device has begun it', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    chapters.nextChapter = { id: 'c2' }
    const play = openCoc()
    await settle()
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c2' }))
    await settle()
    socketService.replies.emit('world_book_message_error', { code: 3022, data: 'w' })
    await settle()
    keep([said('m3', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m4', 'assistant', turn('Day.'))])
    chapters = { currentChapter: { id: 'c2', startMsgId: 'm3' } }
    play.close()
    endApp()
    const again = openCoc()
    await settle()
    expect([moves(), await again.prepareMove()]).toEqual([[{ type: 'start', text: '' }], true])
  })

  test('a player whose chapter is refused its beginning again and again can go on without it', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    chapters.nextChapter = { id: 'c2' }
    const play = openCoc()
    await settle()
    const refuse = async () => {
      await settle()
      socketService.replies.emit('world_book_message_error', { code: 3022, data: 'w' })
      await settle()
    }
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c2' }))
    await refuse()
    expect(await play.prepareMove()).toBe(false)
    await refuse()
    expect([await play.prepareMove(), moves().length]).toEqual([true, 2])
    play.sendText('I look round.')
    await settle()
    play.close()
    endApp()
    keep([said('m3', 'user', { type: 'text', text: 'I look round.' }), said('m4', 'assistant', turn('Day.'))])
    const again = openCoc()
    await settle()
    expect([await again.prepareMove(), moves().length]).toEqual([true, 3])
  })

  test('a beginning that came when it was asked for again says nothing about that of the next chapter', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    const play = openCoc()
    await settle()
    const refuse = async () => {
      socketService.replies.emit('world_book_message_error', { code: 3022, data: 'w' })
      await settle()
    }
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c2' }))
    await settle()
    await refuse()
    await play.prepareMove()
    await settle()
    replyCoc(said('m3', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m4', 'assistant', turn('Day.')))
    await settle()
    await play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c3' }))
    await settle()
    await refuse()
    expect(await play.prepareMove()).toBe(false)
    await settle()
    expect(moves().length).toBe(4)
  })

  test('a chapter begins though nobody has heard what became of the start before it', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    const play = openCoc()
    await settle()
    for (const id of ['c2', 'c3']) {
      chapters.nextChapter = { id }
      await play.chapters.moveOnTo(CocChapter.fromJson({ id }))
      await settle()
    }
    expect([moves().length, play.items.length]).toEqual([2, 3])
  })

  test('a chapter that is reset opens again, and only what the back end has as its start now is deleted', async () => {
    const start = said('m4', 'user', { type: 'start' }, { msgType: 'PROMPT' })
    kept = [said('m2', 'assistant', turn('Night.')), start, said('m5', 'assistant', turn('Day.'))]
    const play = openCoc()
    await settle()
    // The chapter was loaded before its first message existed.
    chapters = { currentChapter: { id: 'c1', progress: 'COMPLETED', startMsgId: 'm4' } }
    vi.mocked(api.resetChapter).mockImplementationOnce(async () => {
      kept = kept.slice(0, 1)
      chapters = { currentChapter: { id: 'c1', progress: 'IN_PROGRESS', startMsgId: '0' } }
      return { data: undefined }
    })
    play.askToRestartChapter()
    await settle()
    expect(api.resetChapter).toHaveBeenCalledWith({ id: 'm4', conversationId: 'k', playerCardId: 'card' })
    expect([moves(), shown(play)]).toEqual([[{ type: 'start', text: '' }], ['Night.']])
    expect(play.currentChapter).toMatchObject({ progress: 'IN_PROGRESS', startMsgId: '0' })
  })
  /** The second one of its story. */
  async function openLongChapter() {
    const start = (id: string) => said(id, 'user', { type: 'start' }, { msgType: 'PROMPT' })
    const told = Array.from({ length: 50 }, (_, index) => said(`m${index + 4}`, 'assistant', turn(`Day ${index}.`)))
    kept = [start('m1'), said('m2', 'assistant', turn('Night.')), start('m3'), ...told]
    chapters = { currentChapter: { id: 'c2', progress: 'IN_PROGRESS', startMsgId: 'm3' } }
    const play = openCoc()
    await settle()
    return play
  }
  test('a long chapter is reset without being read, and none of it comes back with a read that is behind', async () => {
    const play = await openLongChapter()
    vi.mocked(api.fetchPlayHistory).mockClear()
    vi.mocked(api.resetChapter).mockImplementationOnce(async () => {
      const before = keptAs(RichChatMessage)
      vi.mocked(api.fetchPlayHistory).mockImplementationOnce(async (_type, _id, time) => newestOf(before, time) as never)
      kept = kept.slice(0, 2)
      chapters = { currentChapter: { id: 'c2', progress: 'IN_PROGRESS', startMsgId: '0' } }
      return { data: undefined }
    })
    play.askToRestartChapter()
    await settle(1000)
    expect(api.resetChapter).toHaveBeenLastCalledWith({ id: 'm3', conversationId: 'k', playerCardId: 'card' })
    expect([moves(), shown(play)]).toEqual([[{ type: 'start', text: '' }], ['Night.']])
    // The newest messages before the reset, and what is left after it, twice.
    expect(api.fetchPlayHistory).toHaveBeenCalledTimes(3)
  })
  test('once another device has reset a long chapter, the end of the one before is not told again', async () => {
    const play = await openLongChapter()
    kept = kept.slice(0, 2)
    foreground.emit()
    await settle()
    expect([shown(play), play.isTelling]).toEqual([['Night.'], false])
  })
  test('a story that opens while its chapter is asked to be reset begins once', async () => {
    chapters = { currentChapter: { id: 'c1', startMsgId: '0' } }
    const history = Promise.withResolvers<never>()
    vi.mocked(api.fetchPlayHistory).mockReturnValueOnce(history.promise)
    const play = openCoc()
    await settle()
    const place = Promise.withResolvers<{ data: CurrentAndNextChapter }>()
    vi.mocked(chapterApi.fetchCurrentAndNextChapter).mockReturnValueOnce(place.promise)
    play.askToRestartChapter()
    history.resolve(newestOf([]) as never)
    await settle(500)
    place.resolve({ data: CurrentAndNextChapter.fromJson(chapters) })
    await settle(500)
    expect(moves()).toEqual([{ type: 'start', text: '' }])
  })
  test('a story that is also open on a page below begins once when it is reset', async () => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.'))]
    const below = openCoc()
    const cover = below.appear()
    const play = openCoc()
    await settle()
    cover()
    vi.mocked(api.deleteWorldConversation).mockImplementationOnce(async () => {
      kept = []
      chapters = { currentChapter: { id: 'c1', startMsgId: '0' } }
      return { data: undefined }
    })
    play.askToRestart()
    await settle(1000)
    expect([moves(), shown(below)]).toEqual([[{ type: 'start', text: '' }], []])
    keep([said('m3', 'user', sent[0]?.inputContent ?? '', { identical: sent[0]?.identical })])
    play.close()
    below.appear()
    await settle(1000)
    expect(moves()).toHaveLength(1)
  })
  test('a chapter without word of its first message is played, completed, and begun by a reset', async () => {
    chapters = { currentChapter: { id: 'c1', progress: 'IN_PROGRESS' } }
    kept = [said('m1', 'assistant', turn('Night.', clues(true, false)))]
    const play = openCoc()
    await settle()
    expect([moves(), await play.prepareMove()]).toEqual([[], true])
    play.askToRestartChapter()
    await settle()
    expect(moves()).toEqual([{ type: 'start', text: '' }])
    expect(dialogs.showConfirmDialog).not.toHaveBeenCalled()
    replyCoc(said('m3', 'assistant', turn('There!', clues(true, true))))
    await settle()
    expect(chapterApi.updateChapterProgress).toHaveBeenCalledWith('w', 'c1', 'COMPLETED')
  })
  test.each([
    ['moved on to', 'UNLOCKED'],
    ['reset', 'IN_PROGRESS'],
  ])('a chapter that was %s opens at the next start when the app ended before its first message', async (kind, progress) => {
    kept = [said('m1', 'user', { type: 'start' }, { msgType: 'PROMPT' }), said('m2', 'assistant', turn('Night.', clues(true)))]
    const play = openCoc()
    await settle()
    const after = kind === 'reset' ? 'c1' : 'c2'
    chapters.nextChapter = { id: 'c2' }
    const end = async () => {
      if (kind === 'reset') kept = []
      chapters = { currentChapter: { id: after, progress, startMsgId: '0' } }
      return new Promise<never>(() => {})
    }
    vi.mocked(kind === 'reset' ? api.resetChapter : chapterApi.updateChapterProgress).mockImplementationOnce(end)
    if (kind === 'reset') play.askToRestartChapter()
    else void play.chapters.moveOnTo(CocChapter.fromJson({ id: 'c2' }))
    await settle()
    expect(moves()).toEqual([])
    endApp()
    openCoc()
    await settle(readsBehind)
    expect(moves()).toEqual([{ type: 'start', text: '' }])
    openCoc()
    await settle()
    expect(moves()).toHaveLength(1)
  })
})

describe('a move without an answer is made again', () => {
  const rewound = async () => {
    kept = kept.slice(0, 1)
    return { data: undefined }
  }
  const late = said('m3', 'assistant', { dmDialog: 'Stars.' })
  async function unanswered() {
    kept = [said('m1', 'assistant', { dmDialog: 'Rain.' }), said('m2', 'user', { type: 'text', text: 'I look up' }, { identical: 'old' })]
    const play = openDnd()
    await settle()
    return play
  }
  test('it is there once, and so is its answer', async () => {
    vi.mocked(chatApi.rewindChat).mockImplementation(rewound)
    const play = await unanswered()
    await play.askAgain()
    expect([shown(play), moves(), play.awaitingReply]).toEqual([['Rain.', 'I look up'], [{ type: 'text', text: 'I look up' }], true])
    reply(
      said('m4', 'user', sent[0]?.inputContent ?? '', { identical: sent[0]?.identical }),
      said('m5', 'assistant', { dmDialog: 'Stars.' }),
    )
    expect([shown(play), play.items.map(({ id }) => id)]).toEqual([
      ['Rain.', 'I look up', 'Stars.'],
      ['m1', 'm4', 'm5'],
    ])
  })
  test.each<[string, () => Promise<{ data: undefined }>]>([
    ['the page is left at once', rewound],
    ['the reply to taking it back is lost', async () => (await rewound()) && { error: connectError }],
  ] as never)('though %s', async (_fault, take) => {
    vi.mocked(chatApi.rewindChat).mockImplementationOnce(take).mockImplementation(rewound)
    const play = await unanswered()
    void play.askAgain()
    play.close()
    const again = openDnd()
    await settle(readsBehind)
    expect([shown(again), sent.length, again.lastItem?.isUnsent]).toEqual([['Rain.', 'I look up'], 1, false])
  })
  test.each([
    ['after it was taken back', true, true],
    ['before', false, false],
  ])('the app ends %s: nothing is lost or doubled', async (_when, isTaken, isUnsent) => {
    vi.mocked(chatApi.rewindChat).mockImplementation(async () => {
      if (isTaken) await rewound()
      return new Promise<never>(() => {})
    })
    const play = await unanswered()
    void play.askAgain()
    await settle()
    forgetOwnChanges()
    const again = openDnd()
    await settle()
    expect([shown(again), sent.length, again.lastItem?.isUnsent]).toEqual([['Rain.', 'I look up'], 0, isUnsent])
    vi.mocked(chatApi.rewindChat).mockImplementation(rewound)
    void again.askAgain()
    // The back end may still be working on the first request.
    await settle(12_000)
    expect([shown(again), sent.length]).toEqual([['Rain.', 'I look up'], 1])
  })
  test('an answer that has come by now is shown instead', async () => {
    const play = await unanswered()
    kept.push(late)
    vi.mocked(chatApi.rewindChat).mockClear()
    await play.askAgain()
    expect([shown(play), sent.length]).toEqual([['Rain.', 'I look up', 'Stars.'], 0])
    expect(chatApi.rewindChat).not.toHaveBeenCalled()
  })
  test('an answer that comes while it is taken back goes with it', async () => {
    const play = await unanswered()
    vi.mocked(chatApi.rewindChat).mockImplementation(async () => {
      reply(late)
      return rewound()
    })
    await play.askAgain()
    await settle()
    expect([shown(play), sent.length]).toEqual([['Rain.', 'I look up'], 1])
    // The same message again, from a back end that has lost the app's own id for it.
    socketService.replies.emit('world_book_message', [ChatMessage.fromJson({ ...late, identical: 'old' })])
    await settle()
    expect(shown(play)).toEqual(['Rain.', 'I look up'])
  })
  test('a refusal leaves it as it is', async () => {
    vi.mocked(chatApi.rewindChat).mockResolvedValue({ error: new ApiError('No', 1041) })
    const play = await unanswered()
    await play.askAgain()
    expect([shown(play), sent.length, play.lastItem?.isUnsent, play.replyInProgress, toasts]).toEqual([
      ['Rain.', 'I look up'],
      0,
      false,
      false,
      ['action_blocked_by_user'],
    ])
  })
})
