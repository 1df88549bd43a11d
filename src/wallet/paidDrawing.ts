import { connectError } from '../service/api/result'
import type { Drawing } from '../service/api/sendOnce'
import { sessionService } from '../session/SessionService'
import { photoPaperBalance, photoPaperTotal } from './balance'

/** In seconds. The picture is the answer, and paid for even when nobody waits for it any more. */
export const drawingTime = 120

export const paidDrawing = (longest = drawingTime): Drawing => ({
  longest: longest * 1000,
  paper: photoPaperBalance(),
  readPaper: async () => {
    const user = await sessionService.refreshCurrentUser()
    return user ? { data: photoPaperTotal(user) } : { error: connectError }
  },
})
