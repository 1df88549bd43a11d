import { expect, test } from 'vitest'
import { rewind } from '../chat/messages.ts'
import { openConversation } from '../chat/store.ts'
import { type Json, signUp, type User, userOf, viewerOf } from '../frame/users.ts'
import '../worldbooks/authoring.ts'
import { chaptersOf, currentAndNext, storyOf } from '../worldbooks/chapters.ts'
import type { CocTurn } from './investigation.ts'
import { play } from './live.ts'
import type { DndTurn } from './quest.ts'

const atOnce = { pass: async () => {} }
function player(name: string, worldBookId: string, mode: 'COC' | 'DND', language = 'ENGLISH') {
  const viewer = viewerOf(signUp(name), language, 'http://here')
  let sent = 0
  const move = async <T>(input: Json, identical = String(++sent), moment = atOnce) => {
    const messages = await play(viewer, mode, { worldBookId, identical, inputContent: JSON.stringify(input) }, moment)
    return { messages, turn: JSON.parse(String(messages.at(-1)?.content ?? '{}')) as T }
  }
  return { viewer, move, say: <T>(text: string) => move<T>({ type: 'text', text }) }
}
const found = ({ c_playerAwareness }: CocTurn) =>
  c_playerAwareness.objectiveTracker.filter(({ isFound }) => isFound).map(({ name }) => name)

test.each(['ENGLISH', 'CHINESE', 'JAPANESE'])('an investigation in %s is solved by its offers and a lucky throw', async (language) => {
  const { viewer, move, say } = player(`sleuth-${language}`, 'the-last-lighthouse', 'COC', language)
  const { messages, turn: opening } = await move<CocTurn>({ type: 'start', text: '' })
  expect(messages.map(({ msgType }) => msgType)).toEqual(['PROMPT', 'TEXT'])
  const [chapter] = chaptersOf(viewer, 'the-last-lighthouse')
  expect(chapter).toMatchObject({ startMsgId: messages[0]?.id, progress: 'IN_PROGRESS' })

  const { turn: first } = await say<CocTurn>(opening.optionsModule.userOptions[0] ?? '')
  expect(found(first)).toHaveLength(1)
  const { turn: risk } = await say<CocTurn>(first.optionsModule.userOptions[0] ?? '')
  expect(risk.a_gameMechanics.b_rollCheck).toMatchObject({ isNeedsRoll: true, rollType: '1D100' })
  const { turn: missed } = await move<CocTurn>({ type: 'dice', dice: 97, diceType: '1D100' })
  expect(found(missed)).toHaveLength(1)
  expect(missed.b_characterState.derivedAttributes.map(({ current }) => current)).toEqual([9, 10, 49])
  const { turn: solved } = await say<CocTurn>(risk.a_gameMechanics.b_rollCheck.rollReason ?? '')
  expect(solved.c_playerAwareness.objectiveTracker.every(({ isFound, isCoreClue }) => isFound || !isCoreClue)).toBe(true)
})

test('a deleted move has no effect, and a move that arrives twice counts once', async () => {
  const { viewer, move, say } = player('careful', 'the-last-lighthouse', 'COC')
  const { turn: opening } = await move<CocTurn>({ type: 'start', text: '' })
  const lead = opening.optionsModule.userOptions[0] ?? ''
  const { messages } = await say<CocTurn>(lead)
  const conversation = openConversation(viewer.user, 'the-last-lighthouse')
  rewind(conversation, String(messages[0]?.id))
  const { turn } = await say<CocTurn>('I wait.')
  expect(found(turn)).toEqual([])
  await move({ type: 'text', text: 'I wait again.' }, 'same')
  expect((await move({ type: 'text', text: 'I wait again.' }, 'same')).messages).toEqual([])
  expect(conversation.messages.filter(({ identical }) => identical === 'same')).toHaveLength(2)
})

test('an answer belongs to the chapter in which it was asked for, even if the player has moved on since', async () => {
  const { viewer, move, say } = player('hasty', 'the-last-lighthouse', 'COC')
  const { turn: opening } = await move<CocTurn>({ type: 'start', text: '' })
  const [lead = ''] = opening.optionsModule.userOptions
  const { promise: answered, resolve: answer } = Promise.withResolvers<void>()
  const late = move<CocTurn>({ type: 'text', text: lead }, 'late', { pass: () => answered })
  Object.assign(storyOf(viewer.user, 'the-last-lighthouse'), { current: 1, completed: false })
  expect(currentAndNext(viewer, 'the-last-lighthouse')).toMatchObject({ currentChapter: { sort: 1, startMsgId: '0' } })
  const { turn: next } = await move<CocTurn>({ type: 'start', text: '' })
  await say(next.optionsModule.userOptions[0] ?? '')
  answer()
  expect(found((await late).turn)).toEqual(['Two wet cups'])
  expect(found((await say<CocTurn>('I wait.')).turn)).toEqual(['The delivery book'])
})

test('a quest waits for the dice after a bold move, and takes up what was done', async () => {
  const { move, say } = player('hero', 'dragon-over-harrowmere', 'DND')
  await move({ type: 'start', text: '' })
  await say('I wait.')
  const { turn: bold } = await say<DndTurn>('I attack my own shadow')
  expect(bold.rollCheck).toEqual({ isNeedsRoll: true, rollType: 'UserRoll' })
  expect(bold.dmDialog).toMatch(/^You attack your own shadow\./)
  const { turn: won } = await move<DndTurn>({ type: 'dice', dice: 20 })
  expect(won.itemBar).toHaveLength(1)
  expect(won.chapterInfo.objectiveProgress).toBeGreaterThan(bold.chapterInfo.objectiveProgress)
})

test('a chapter that a user wrote is played with the clues that were hidden in it', async () => {
  const viewer = viewerOf(userOf('token-author') as User, 'ENGLISH', 'http://here')
  const worldBookId = 'w-uauthor-3'
  const [chapter = {}] = chaptersOf(viewer, worldBookId)
  const [place] = chapter.chapterLocations as { clue: string }[]
  const hidden = JSON.parse(place?.clue ?? '[]') as Json[]
  const move = async (text: string, type = 'text') => {
    const messages = await play(viewer, 'COC', { worldBookId, identical: text, inputContent: JSON.stringify({ type, text }) }, atOnce)
    return JSON.parse(String(messages.at(-1)?.content)) as CocTurn
  }
  expect((await move('', 'start')).e_hostNarration).toBe(chapter.openingSetting)
  const { c_playerAwareness } = await move(String(hidden[0]?.acquisitionMethod))
  expect(c_playerAwareness.objectiveTracker).toMatchObject(hidden.map(({ linkIds }, index) => ({ linkIds, isFound: index === 0 })))
})

test('the next chapter opens once the current one is completed', () => {
  const { viewer } = player('reader', 'the-last-lighthouse', 'COC')
  expect(currentAndNext(viewer, 'the-last-lighthouse')).toMatchObject({ currentChapter: { sort: 0 }, nextChapter: null })
  storyOf(viewer.user, 'the-last-lighthouse').completed = true
  expect(currentAndNext(viewer, 'the-last-lighthouse')).toMatchObject({ nextChapter: { sort: 1 } })
})
