import { Signal } from '../../kit/signal'
import type { ChatMessage } from '../../records/chat'

/** What the user says in any chat, before the back end has it. Lists of conversations keep themselves current by it. */
export const sentMessages = new Signal<ChatMessage>()
/** Messages were taken back, rewritten or deleted. */
export const changedChats = new Signal<void>()
