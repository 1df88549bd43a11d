import { connectError } from '../service/api/result'
import type { Wish } from '../service/api/sendOnce'
import { sessionService } from '../session/SessionService'
import { photoPaperBalance, photoPaperTotal } from './balance'

/** In seconds. The picture is the answer, and paid for even when nobody waits for it any more. */
export const drawingTime = 120

/** The back end takes the photo paper as it begins to draw. */
export function paidDrawing(longest = drawingTime): NonNullable<Wish<unknown, unknown, unknown>['work']> {
  const before = photoPaperBalance()
  return {
    longest: longest * 1000,
    hasBegun: async () => {
      const user = await sessionService.refreshCurrentUser()
      return user ? { data: photoPaperTotal(user) !== before } : { error: connectError }
    },
  }
}
