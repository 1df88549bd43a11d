import { changeConversation, repeatIfLost } from '../../chat/messages/ownChanges'
import type { CocChapter } from '../../records/cocChapter'
import { mayHaveArrived } from '../../service/api/result'
import { UnsentTexts } from '../../session/UnsentTexts'
import { updateChapterProgress } from './api'

// When the player enters or resets a chapter, the app has to send a first message to open it. This is remembered until it
// has happened, also if the app ends before, or the story would be stuck.

const memory = (worldBookId: string) => new UnsentTexts(`chapter to open ${worldBookId}`)

/** `formerStart` is the chapter's first message so far. While it is still there, the chapter was not reset. */
export const rememberOpening = (worldBookId: string, chapterId: string, formerStart = '') =>
  memory(worldBookId).keepTyped(`${chapterId} ${formerStart}`)
export const forgetOpening = (worldBookId: string) => memory(worldBookId).keepTyped('')
export function isToBeOpened(worldBookId: string, { id, startMsgId }: CocChapter): boolean {
  const [chapterId, formerStart] = memory(worldBookId).read().typed.split(' ')
  return chapterId === id && (!formerStart || startMsgId !== formerStart)
}

export async function moveOnTo(worldBookId: string, chapterId: string) {
  rememberOpening(worldBookId, chapterId)
  const move = () => updateChapterProgress(worldBookId, chapterId, 'IN_PROGRESS')
  const reply = await changeConversation(worldBookId, () => repeatIfLost(move))
  if (reply.error && !mayHaveArrived(reply.error)) forgetOpening(worldBookId)
  return reply
}
