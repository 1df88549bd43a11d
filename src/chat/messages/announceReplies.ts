import { when } from 'mobx'
import { announce } from '../../ui/feedback/announcements'
import type { MessageItem } from './MessageItem'
import { styledSpans } from './styledSpans'

interface Conversation {
  items: readonly MessageItem[]
  isOnScreen: boolean
  reading: { list: { element?: HTMLElement | null } }
}

/** Lets a screen reader read a reply once it is complete, unless the user has opened another page. */
export async function announceReplies(chat: Conversation, replies: readonly MessageItem[]) {
  for (const reply of replies) {
    await when(() => !reply.isRevealing)
    if (!chat.items.includes(reply) || !chat.isOnScreen || !chat.reading.list.element?.clientHeight) continue
    const text = styledSpans(reply.wholeText).map((span) => span.text)
    announce(text.join(''))
  }
}
