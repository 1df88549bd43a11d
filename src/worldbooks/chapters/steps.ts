import { changeConversation } from '../../chat/messages/ownChanges'
import type { CocChapter, CurrentAndNextChapter } from '../../records/cocChapter'
import { type ApiResult, repeatIfLost } from '../../service/api/result'
import { sendAsSeen } from '../../service/api/sendAsSeen'
import { fetchCurrentAndNextChapter, updateChapterProgress } from './api'

// The player completes a chapter, and then goes on to the next one. A chapter that was left cannot be entered again.

/** The back end tells the first message of the chapter. It may leave that out although the chapter has begun. */
export const hasStart = ({ startMsgId }: CocChapter) => !!startMsgId && startMsgId !== '0'
/** It is still that chapter, and was not reset since. */
export const isStill = (seen: CocChapter, now: CocChapter | undefined) =>
  now?.id === seen.id && (!hasStart(seen) || now.startMsgId === seen.startMsgId)

export const isNextChapter = ({ id }: CocChapter, { currentChapter, nextChapter }: CurrentAndNextChapter) =>
  !currentChapter || nextChapter?.id === id

interface Step {
  worldBookId: string
  isPossible: (now: CurrentAndNextChapter) => boolean
  /** The step was taken before, and its reply was lost. */
  isDone: (now: CurrentAndNextChapter) => boolean
  send: () => Promise<ApiResult<undefined>>
  /** Shows where the player is now if the step is not possible any more. */
  show: (now: CurrentAndNextChapter) => unknown
}
/** Sends a request that changes the player's chapter, if the player still is where it was asked for. */
export function takeStep({ worldBookId, isPossible, isDone, send, show }: Step): Promise<ApiResult<undefined>> {
  const read = () => fetchCurrentAndNextChapter(worldBookId)
  const isAsSeen = (now: CurrentAndNextChapter) => isDone(now) || isPossible(now)
  return sendAsSeen({ what: `chapter of ${worldBookId}`, read, isAsSeen, show }, async (now) =>
    isDone(now) ? { data: undefined } : send(),
  )
}

export const completeChapter = (worldBookId: string, chapter: CocChapter, show: Step['show']) =>
  repeatIfLost(() =>
    takeStep({
      worldBookId,
      isPossible: ({ currentChapter }) => isStill(chapter, currentChapter),
      isDone: ({ currentChapter }) => currentChapter?.id === chapter.id && currentChapter.progress === 'COMPLETED',
      send: () => updateChapterProgress(worldBookId, chapter.id, 'COMPLETED'),
      show,
    }),
  )
export function moveOnTo(worldBookId: string, chapter: CocChapter, show: Step['show']) {
  let wasSent = false
  const step: Step = {
    worldBookId,
    isPossible: (now) => isNextChapter(chapter, now),
    // If another device was faster, that one tells the beginning of the chapter.
    isDone: ({ currentChapter }) => wasSent && currentChapter?.id === chapter.id,
    send: () => {
      wasSent = true
      return updateChapterProgress(worldBookId, chapter.id, 'IN_PROGRESS')
    },
    show,
  }
  return changeConversation(worldBookId, () => repeatIfLost(() => takeStep(step)))
}
