import { investigatorOf } from '../cards/requests.ts'
import { refuseBlocked } from '../chat/live.ts'
import { addMessage, type Message } from '../chat/messages.ts'
import { openConversation } from '../chat/store.ts'
import { richRecord } from '../chat/worldChats.ts'
import { type Content, filledText } from '../frame/checks.ts'
import { live, type Moment, send } from '../frame/live.ts'
import { type Json, Refusal, type Viewer } from '../frame/users.ts'
import { storyOf } from '../worldbooks/chapters.ts'
import { worldRecord, writtenChapters } from '../worldbooks/records.ts'
import { readInput } from './inputs.ts'
import { turnAfter } from './master.ts'
import { playedWorld, writtenPlot } from './worlds.ts'

const lostThread = { en: 'The story lost its thread', zh: '故事断了线', ja: '物語の糸が切れました' }
const noChapter = { en: 'There is no chapter to play', zh: '没有可玩的章节', ja: '遊べる章がありません' }
const disabled = { en: 'This world is not available', zh: '该世界书已被禁用', ja: 'このワールドブックは利用できません' }

const form = { worldBookId: filledText, identical: filledText, inputContent: filledText }

const placeOf = ({ chapter = 0 }: Message) => chapter

/** Returns the player's stored move and the reply, or nothing if the move was deleted meanwhile or had already arrived. */
export async function play(
  viewer: Viewer,
  mode: 'COC' | 'DND',
  { worldBookId, identical, inputContent }: Content<typeof form>,
  moment: Moment,
): Promise<Json[]> {
  const record = worldRecord(viewer, worldBookId)
  const input = readInput(inputContent)
  if (!record || record.mode !== mode || !input) throw new Refusal(3022, lostThread)
  refuseBlocked(record)
  if (record.verifyState === 'FORBIDDEN') throw new Refusal(3027, disabled)
  const world = playedWorld(record)
  if (mode === 'COC' && !world.chapters) throw new Refusal(3024, noChapter)

  const conversation = openConversation(viewer.user, worldBookId)
  const { messages } = conversation
  if (messages.some((message) => message.role === 'user' && message.identical === identical)) return []
  const own = addMessage(conversation, 'user', inputContent, identical)
  const story = storyOf(viewer.user, worldBookId)
  if (mode === 'COC' && input.type === 'start') {
    own.prompt = true
    story.begun = true
  }
  const chapter = story.current
  own.chapter = chapter
  await moment.pass(1100 + Math.random() * 900)
  if (!messages.includes(own)) return []
  const written = writtenChapters.of(viewer, worldBookId)[chapter]
  const plot = written && writtenPlot(written)
  const setting = { language: viewer.language, world, chapter, plot, investigator: investigatorOf(viewer.user) }
  // The player may move on before the answer, which then comes among those of the next chapter.
  const before = messages.filter((message) => placeOf(message) <= chapter).sort((a, b) => placeOf(a) - placeOf(b))
  const content = typeof moment.data === 'string' ? moment.data : turnAfter(setting, before, input)
  const told: Message = Object.assign(addMessage(conversation, 'assistant', content, identical), { chapter })
  return [own, told].map((message) => richRecord(conversation, message))
}

for (const [event, mode] of [
  ['world_book_coc_message', 'COC'],
  ['world_book_message', 'DND'],
] as const)
  live(event, form, async (viewer, payload, moment) => {
    const messages = await play(viewer, mode, payload, moment)
    if (messages.length) send(viewer.user, event, messages)
  })
