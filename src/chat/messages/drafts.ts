import { sessionService } from '../../session/SessionService'

const drafts = new Map<string, string>()
const keyOf = (partnerId: string | undefined) => `${sessionService.currentUser?.id} ${partnerId}`

/** What the user had typed to a character or in a play when it was left, for as long as the app runs. */
export const draftOf = (partnerId: string | undefined) => drafts.get(keyOf(partnerId)) ?? ''
export function keepDraft(partnerId: string | undefined, text: string) {
  if (text) drafts.set(keyOf(partnerId), text)
  else drafts.delete(keyOf(partnerId))
}
