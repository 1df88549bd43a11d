import type { Json } from '../frame/users.ts'
import type { Conversation, Message } from './messages.ts'

export const messageRecord = (
  { id: conversationId, roleId }: Conversation,
  { images: _images, prompt: _prompt, ...message }: Message,
): Json => ({
  ...message,
  conversationId,
  roleId,
  createTime: message.chatTime,
  updateTime: message.chatTime,
  deleted: 'NO',
  version: 1,
})
