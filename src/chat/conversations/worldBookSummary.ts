import { isMap, parseJson } from '../../kit/json'
import type { WorldBookConversation } from '../../records/chat'
import { CocTurnReply } from '../../records/cocTurn'

function narrationOf(content: string | undefined): string | undefined {
  try {
    const reply = parseJson(content ?? '')
    return isMap(reply) ? CocTurnReply.fromJson(reply).hostNarration : undefined
  } catch {
    // The user's own line, or a turn that the AI has written badly.
  }
}
/** Where the story stands: what the host told last, or else what the world is about. */
export const summaryOf = ({ worldBook, lastMessage }: WorldBookConversation) =>
  (worldBook?.mode === 'COC' && narrationOf(lastMessage?.content)) || (worldBook?.introduction ?? '')

export function turnCountText({ worldBook, turnCount = 0 }: WorldBookConversation): string {
  if (worldBook?.verifyState === 'FORBIDDEN') return '-'
  return turnCount > 999 ? '999+' : String(turnCount)
}
