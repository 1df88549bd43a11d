import { isMap, parseJson } from '../../kit/json'
import type { WorldBookConversation } from '../../records/chat'
import { CocTurnReply } from '../../records/cocTurn'

function narrationOf(content: string | undefined): string | undefined {
  try {
    const reply = parseJson(content ?? '')
    return isMap(reply) ? CocTurnReply.fromJson(reply).hostNarration : undefined
  } catch {
    // Not a reply of the game master, or one that the AI has written in a wrong form.
  }
}
/** A summary of the story: the game master's last text, or else the introduction of the world. */
export const summaryOf = ({ worldBook, lastMessage }: WorldBookConversation) =>
  (worldBook?.mode === 'COC' && narrationOf(lastMessage?.content)) || (worldBook?.introduction ?? '')

export function turnCountText({ worldBook, turnCount = 0 }: WorldBookConversation): string {
  if (worldBook?.verifyState === 'FORBIDDEN') return '-'
  return turnCount > 999 ? '999+' : String(turnCount)
}
