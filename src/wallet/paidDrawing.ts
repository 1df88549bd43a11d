import { connectError } from '../service/api/result'
import type { Drawing } from '../service/api/sendOnce'
import { sessionService } from '../session/SessionService'
import { photoPaperBalance, photoPaperTotal } from './balance'

/** The timeout in seconds. It is long, because the picture comes with the reply, and is paid for even if nobody waits for it. */
export const drawingTime = 120

/** For `sendOnce`: the photo paper that is left shows whether the back end has begun to draw. */
export const paidDrawing = (longest = drawingTime): Drawing => ({
  longest: longest * 1000,
  paper: photoPaperBalance(),
  readPaper: async () => {
    const user = await sessionService.refreshCurrentUser()
    return user ? { data: photoPaperTotal(user) } : { error: connectError }
  },
})
