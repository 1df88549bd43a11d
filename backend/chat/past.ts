import { characterRecord, publicCharacters } from '../characters/records.ts'
import { daysAgo, hash, type Json, secondsAfter, type User, type Viewer } from '../frame/users.ts'
import { earlierPlays } from '../plays/past.ts'
import { answer, openingOf } from './answer.ts'
import { addMessage, type Conversation, newConversation } from './messages.ts'
import { smallTalk } from './smallTalk.ts'

/** With whom, how many messages, how many days ago it began, and whether it is pinned. */
const past: [roleId: string, messages: number, days: number, top?: boolean][] = [
  ['odile', 340, 41],
  ['hana', 121, 24, true],
  ['leo-vance', 60, 12, true],
  ['inspector-midnight', 41, 9],
  ['ren-kurogane', 21, 6],
  ['wei-qinglan', 10, 5],
  ['unit-marigold', 9, 4],
  ['the-sealed-room', 4, 30],
  ['velvet-hour', 3, 17],
  ['the-understudy', 5, 33],
  ['moved-out', 6, 38],
]

function recall(viewer: Viewer, roleId: string, count: number, days: number, top = false): Conversation {
  const { language } = viewer
  const record = characterRecord(viewer, roleId) as Json
  const conversation = { ...newConversation(roleId), top }
  const { messages } = conversation
  const lines = smallTalk[language]
  const pause = (days * 86_400 * 0.97) / count
  let time = daysAgo(days)
  const say = (role: 'user' | 'assistant', content: string, seconds: number) => {
    time = secondsAfter(time, Math.ceil(seconds))
    addMessage(conversation, role, content, '', time)
  }
  say('assistant', openingOf(record), 1)
  while (messages.length < count) {
    const turn = messages.length
    const text = lines[((turn >> 1) + (turn > lines.length * 2 ? hash(roleId + turn) : 0)) % lines.length] as string
    say('user', text, pause * 2 - 20)
    if (messages.length < count) say('assistant', answer(record, { language, text, before: messages.slice(-60, -1), attempt: 0 }), 9)
  }
  return conversation
}

export function earlierConversations(user: User): Conversation[] {
  const viewer = { user, language: user.language, site: '' }
  // Somebody has already put the kettle on for a newcomer.
  if (!user.returning) return [recall(viewer, 'hazel-finch', 1, 0)]
  const known = new Set(past.map(([roleId]) => roleId))
  const others = publicCharacters.filter(({ id }) => !known.has(id)).slice(0, 13)
  return [
    ...past.map((conversation) => recall(viewer, ...conversation)),
    ...others.map(({ id }, index) => recall(viewer, id, 2 + (index % 4), 44 + index * 3)),
    ...earlierPlays(user),
  ]
}
