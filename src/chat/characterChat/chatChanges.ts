import { Signal } from '../../kit/signal'
import type { ChatMessage } from '../../records/chat'

/** Messages that the user has sent in any chat, even before the back end has them. Lists of conversations use this to stay up to date. */
export const sentMessages = new Signal<ChatMessage>()
/** Messages were taken back or deleted. */
export const changedChats = new Signal<void>()
