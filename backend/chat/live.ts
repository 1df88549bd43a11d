import { characterRecord, deletedIds } from '../characters/records.ts'
import { type Content, filledText, text, truth } from '../frame/checks.ts'
import { live, type Moment, send } from '../frame/live.ts'
import { type Json, now, perUser, Refusal, secondsAfter, type Viewer } from '../frame/users.ts'
import { answer, openingOf } from './answer.ts'
import { addMessage, type Message } from './messages.ts'
import { messageRecord } from './records.ts'
import { openConversation } from './store.ts'

const blockedByCreator = { en: 'The creator has blocked you', zh: '创作者已将你拉黑', ja: '作者にブロックされています' }
const creatorBlocked = { en: 'You have blocked the creator', zh: '你已拉黑该创作者', ja: '作者をブロックしています' }
const disabled = { en: 'This character is not available', zh: '该角色已被禁用', ja: 'このキャラクターは利用できません' }
const broken = {
  en: 'Something went wrong. Please try again.',
  zh: '出了点问题，请再试一次',
  ja: '問題が発生しました。もう一度お試しください',
}
const tired = { en: 'No more for now', zh: '先歇一会儿', ja: '少し休ませて' }

export function refuseBlocked(record: Json | null) {
  const state = (record?.creator as Json | undefined)?.blockState
  if (state === 'BLOCKED') throw new Refusal(1041, blockedByCreator)
  if (state === 'BLOCK') throw new Refusal(1043, creatorBlocked)
}

/** How many replies in a row a character gives before the user has to say something. */
const longestMonologue = 4
const attempts = perUser(() => new Map<string, number>())

const form = { roleId: filledText, identical: filledText, inputContent: text, added: truth }

/** Returns the user's stored message and the reply, or nothing if the message was deleted meanwhile. */
export async function converse(
  viewer: Viewer,
  { roleId, identical, inputContent, added }: Content<typeof form>,
  moment: Moment,
): Promise<Json[]> {
  const record = characterRecord(viewer, roleId)
  if (!record || deletedIds.has(roleId)) throw new Refusal(3022, broken)
  refuseBlocked(record)
  if (record.verifyState === 'FORBIDDEN') throw new Refusal(3027, disabled)
  const said = inputContent.trim()
  if (!added && !said) throw new Refusal(3022, broken)

  const conversation = openConversation(viewer.user, roleId)
  const { messages } = conversation
  if (!messages.length) addMessage(conversation, 'assistant', openingOf(record), '', secondsAfter(now(), -2))
  const monologue = messages.length - 1 - messages.findLastIndex((message) => message.role === 'user')
  if (added && monologue >= longestMonologue) throw new Refusal(3004, tired)

  const own = added ? undefined : addMessage(conversation, 'user', said, identical)
  // The longer the message, the longer the reply takes.
  await moment.pass(600 + (Math.min(said.length, 60) / 60) * 700 + Math.random() * 500)
  if (own && !messages.includes(own)) return []
  const attempt = countAttempt(viewer, roleId, messages.length)
  const content = answer(
    record,
    {
      language: viewer.language,
      text: lastWords(messages, said),
      before: own ? messages.slice(0, messages.indexOf(own)) : messages,
      remembered: conversation.remembered,
      attempt,
    },
    moment.data,
  )
  const given = addMessage(conversation, 'assistant', content, identical)
  return [...(own ? [own] : []), given].map((message) => messageRecord(conversation, message))
}
live('message', form, async (viewer, payload, moment) => {
  const messages = await converse(viewer, payload, moment)
  if (messages.length) send(viewer.user, 'message', messages)
})

/** After a reply was deleted, the next one answers the same message differently. */
const lastWords = (messages: Message[], said: string) =>
  said || (messages.at(-1)?.role === 'user' ? (messages.at(-1) as Message).content : '')
function countAttempt({ user }: Viewer, roleId: string, length: number): number {
  const key = `${roleId} ${length}`
  const count = attempts(user).get(key) ?? 0
  attempts(user).set(key, count + 1)
  return count
}
