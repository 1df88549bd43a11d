import { nav } from '../kit/navigator'
import type { MemoryBank } from '../records/chat'
import type { WorldBookRecord } from '../records/worldBook'

declare module '../kit/navigator' {
  interface Routes {
    '/world-book-conversation-list': { arguments: undefined }
    '/memory_management': { arguments: undefined }
    '/memory_bank_details': { arguments: MemoryBank }
  }
}

export const worldBookChatRoute = (worldBook: WorldBookRecord) =>
  worldBook.mode === 'COC' ? '/world-book-coc-chat' : '/world-book-dnd-chat'

/** Goes on with the story of a world book. `replace`: in place of the page that is open. */
export function openWorldBookChat(worldBook: WorldBookRecord, { replace = false } = {}) {
  const open = replace ? nav.replaceRoute.bind(nav) : nav.openRoute.bind(nav)
  return open(worldBookChatRoute(worldBook), { worldBook, isForNewbieGuide: false })
}
