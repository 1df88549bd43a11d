import type { UserRecord } from '../records/user'
import { sessionService } from '../session/SessionService'

/** All image sheets of a user, those that expire and those that do not. */
export const photoPaperTotal = (user: UserRecord | undefined) => user?.photoPaper?.total ?? 0

/** The balance of the signed-in user. After a change, `refreshCurrentUser` updates it. */
export const photoPaperBalance = () => photoPaperTotal(sessionService.currentUser)
