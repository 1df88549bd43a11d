import { now, perUser, type User } from '../frame/users.ts'
import { type Conversation, type Message, newConversation } from './messages.ts'
import { earlierConversations } from './past.ts'

const conversations = perUser((user) => new Map(earlierConversations(user).map((conversation) => [conversation.roleId, conversation])))

export const conversationsOf = (user: User) => conversations(user)
export const conversationWith = (user: User, roleId: string) => conversations(user).get(roleId)
export const conversationById = (user: User, id: string) => [...conversations(user).values()].find((conversation) => conversation.id === id)

export function openConversation(user: User, roleId: string): Conversation {
  const all = conversations(user)
  let conversation = all.get(roleId)
  if (!conversation) all.set(roleId, (conversation = newConversation(roleId)))
  return conversation
}

const conversationEvents = ['message', 'world_book_message', 'world_book_coc_message']
/** What a test has the back end say is in the history afterwards, as everything else that it says. */
export function keepSent(user: User, event: string, data: unknown) {
  if (!conversationEvents.includes(event) || !Array.isArray(data)) return
  for (const { roleId, id, role, content, chatTime = now(), identical = '' } of data as (Message & { roleId?: string })[]) {
    if (!roleId) continue
    const { messages } = openConversation(user, roleId)
    const known = messages.find((message) => message.id === id)
    if (known) known.content = content
    else messages.push({ id, role, content, chatTime, identical })
  }
}
