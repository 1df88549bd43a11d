import { when } from 'mobx'
import { announce } from '../../ui/feedback/announcements'
import type { MessageItem } from './MessageItem'
import { styledSpans } from './styledSpans'

interface Conversation {
  items: readonly MessageItem[]
  isOnScreen: boolean
  reading: { list: { element?: HTMLElement | null } }
}

/** Those who cannot see a reply hear it once all of it is there, unless they have left for another page. */
export async function announceReplies(chat: Conversation, replies: readonly MessageItem[]) {
  for (const reply of replies) {
    await when(() => !reply.isRevealing)
    if (!chat.items.includes(reply) || !chat.isOnScreen || !chat.reading.list.element?.clientHeight) continue
    const text = styledSpans(reply.wholeText).map((span) => span.text)
    announce(text.join(''))
  }
}
