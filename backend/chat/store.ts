import { perUser, type User } from '../frame/users.ts'
import { type Conversation, newConversation } from './messages.ts'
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
