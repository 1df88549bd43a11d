import { now, secondsAfter } from '../frame/users.ts'

export interface Message {
  id: string
  role: 'user' | 'assistant'
  content: string
  /** In whole seconds. Each message of a conversation has its own time, which is also its place in the history. */
  chatTime: string
  identical: string
  /** The hidden message that begins a chapter. */
  prompt?: boolean
  /** Place of the chapter to which it belongs, in an investigation. */
  chapter?: number
  /** Illustrations of the message. */
  images?: { id: string; image: string }[]
}
export interface Conversation {
  id: string
  roleId: string
  top: boolean
  messages: Message[]
  /** What the character still remembers of the user after the conversation was deleted. */
  remembered: string[]
}

let lastId = Date.now() * 1000
export const newId = (kind: string) => `${kind}${++lastId}`
export const newConversation = (roleId: string): Conversation => ({ id: newId('k'), roleId, top: false, messages: [], remembered: [] })

export function addMessage(
  { messages }: Conversation,
  role: Message['role'],
  content: string,
  identical: string,
  time: string = now(),
): Message {
  const last = messages.at(-1)?.chatTime
  const message = { id: newId('m'), role, content, identical, chatTime: last && time <= last ? secondsAfter(last, 1) : time }
  messages.push(message)
  return message
}

/** The newest messages before this time, oldest first. */
export function messagesBefore({ messages }: Conversation, time: string | null | undefined, limit: number): Message[] {
  const end = time ? messages.findIndex((message) => message.chatTime >= time) : -1
  const older = end < 0 ? messages : messages.slice(0, end)
  return older.slice(Math.max(0, older.length - limit))
}
export const messagesAfter = ({ messages }: Conversation, time: string) => messages.filter((message) => message.chatTime > time)

/** Deletes a message of the user and all that followed it. For a reply, only what followed is deleted. */
export function rewind({ messages }: Conversation, id: string): boolean {
  const index = messages.findIndex((message) => message.id === id)
  if (index < 0) return false
  messages.splice(messages[index]?.role === 'user' ? index : index + 1)
  return true
}
