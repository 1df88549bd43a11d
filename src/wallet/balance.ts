import type { UserRecord } from '../records/user'
import { sessionService } from '../session/SessionService'

/** Drawn pictures are paid for with photo paper. Users know it as image sheets, of which some expire and others do not. */
export const photoPaperTotal = (user: UserRecord | undefined) => user?.photoPaper?.total ?? 0

/** The balance of the signed-in user. After a change, `refreshCurrentUser` updates it. */
export const photoPaperBalance = () => photoPaperTotal(sessionService.currentUser)
