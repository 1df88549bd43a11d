import { changeConversation, changedConversations } from '../../chat/messages/ownChanges'
import { steadyTime } from '../../kit/clock'
import type { CocChapter, CurrentAndNextChapter } from '../../records/cocChapter'
import { readUntil } from '../../service/api/readUntil'
import { type ApiResult, longestWork, mayHaveArrived, readsBehind, repeatIfLost } from '../../service/api/result'
import { sendAsSeen } from '../../service/api/sendAsSeen'
import { conversationTexts } from '../../session/UnsentTexts'
import { fetchCurrentAndNextChapter, updateChapterProgress } from './api'

// The player completes a chapter, and then goes on to the next one, which cannot be undone; or they reset the one they are in.

type Place = CurrentAndNextChapter
type Send = () => Promise<ApiResult<undefined>>

/** The back end tells the first message of the chapter. It may leave that out although the chapter has begun. */
export const hasStart = (chapter: CocChapter | undefined) => !!chapter?.startMsgId && chapter.startMsgId !== '0'

/** The latest step of this phone in each world. A read that does not know of it is older, unless another device has gone on. */
const steps = new Map<string, { isKnownTo: (now: Place) => boolean; until: number }>()
/** Until when reads may not know of a step during which the app has ended. */
const untilAfterStart = steadyTime() + readsBehind
/** For tests: the app has ended and begun again. */
export const forgetSteps = () => steps.clear()

/** Where the player is. */
export const readPlace = (worldBookId: string) =>
  readUntil<Place>(
    () => fetchCurrentAndNextChapter(worldBookId),
    (now, asked) => {
      const step = steps.get(worldBookId)
      return !step || step.isKnownTo(now) || asked > step.until
    },
  )
async function takeStep(worldBookId: string, isKnownTo: (now: Place) => boolean, send: Send) {
  const reply = await send()
  if (!reply.error || mayHaveArrived(reply.error)) steps.set(worldBookId, { isKnownTo, until: steadyTime() + readsBehind })
  return reply
}

/** Does nothing if the player has moved on meanwhile. */
export function completeChapter(worldBookId: string, { id }: CocChapter) {
  const isDone = ({ currentChapter }: Place) => currentChapter?.id !== id || currentChapter.progress === 'COMPLETED'
  return repeatIfLost(async () => {
    const { error, data: now } = await readPlace(worldBookId)
    if (error) return { error }
    return isDone(now) ? { data: undefined } : takeStep(worldBookId, isDone, () => updateChapterProgress(worldBookId, id, 'COMPLETED'))
  })
}

// After the other steps a chapter begins. What is left by them is stored until the start of that chapter has been sent, even if
// the app ends before.

const textsOf = (worldBookId: string) => conversationTexts('world_book_coc_message', worldBookId)
const isLeft = (left: string, { currentChapter }: Place) => currentChapter?.id !== left && currentChapter?.startMsgId !== left

/**
 * Sends a step after which a chapter begins, if the player still is in this one, where they have asked for it. `left` is its id,
 * or that of its first message if the same chapter may begin again.
 */
export function leaveChapter(worldBookId: string, chapter: CocChapter | undefined, send: Send, left = chapter?.id ?? '') {
  const asSeen = {
    what: `leave chapter ${chapter?.id} of ${worldBookId}`,
    read: () => readPlace(worldBookId),
    isAsSeen: ({ currentChapter }: Place) => !chapter || currentChapter?.id === chapter.id,
  }
  return sendAsSeen(asSeen, async () => {
    const texts = textsOf(worldBookId)
    const { left: former } = texts.read()
    texts.keepLeft(left)
    const reply = await takeStep(worldBookId, (now) => isLeft(left, now), send)
    if (!reply.error) texts.keepLeft('')
    else if (!mayHaveArrived(reply.error)) texts.keepLeft(former)
    return reply
  })
}
export async function moveOnTo(worldBookId: string, { id }: CocChapter, from: CocChapter | undefined) {
  const send = () => repeatIfLost(() => updateChapterProgress(worldBookId, id, 'IN_PROGRESS'))
  const reply = await changeConversation(worldBookId, () => leaveChapter(worldBookId, from, send))
  // Stories that are open read where the player is now, also after a failure: the step may have arrived.
  changedConversations.emit({ id: worldBookId })
  return reply
}

/** The player's chapter has to begin, whatever a read says. */
export const isToBegin = (worldBookId: string) => textsOf(worldBookId).read().left === ''
export const keepToBegin = (worldBookId: string, isToBegin: boolean) => textsOf(worldBookId).keepLeft(isToBegin ? '' : undefined)
/** It is not known what became of the last step. */
export const isLeaving = (worldBookId: string) => !!textsOf(worldBookId).read().left
/**
 * A newer read tells whether the last step has arrived, if its reply was lost, and whether another device has begun the chapter
 * since. Returns true if a chapter has to begin by it.
 */
export function hasArrived(worldBookId: string, now: Place): boolean {
  const { left } = textsOf(worldBookId).read()
  if (left === undefined) return false
  const isKnown = left === '' || isLeft(left, now)
  const { until = untilAfterStart } = steps.get(worldBookId) ?? {}
  // It may still be carried out.
  if (!isKnown && steadyTime() < until + longestWork) return false
  const isBeginning = isKnown && !hasStart(now.currentChapter)
  keepToBegin(worldBookId, isBeginning)
  return isBeginning && left !== ''
}
