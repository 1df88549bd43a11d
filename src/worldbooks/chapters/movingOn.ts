import { changeConversation, insist } from '../../chat/messages/ownChanges'
import type { CocChapter } from '../../records/cocChapter'
import { mayHaveArrived } from '../../service/api/result'
import { UnsentTexts } from '../../session/UnsentTexts'
import { updateChapterProgress } from './api'

// A chapter that the player enters, or resets, is opened by a move of the phone. Until then the phone remembers that it is
// to be opened, also over the end of the app: otherwise the story would stop there.

const memory = (worldBookId: string) => new UnsentTexts(`chapter to open ${worldBookId}`)

/** `formerStart`: what the chapter began with. As long as it still does, it was not reset. */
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
  const reply = await changeConversation(worldBookId, () => insist(move))
  if (reply.error && !mayHaveArrived(reply.error)) forgetOpening(worldBookId)
  return reply
}
