import { sessionService } from '../../app/SessionService'
import type { CharacterRecord } from '../../records/character'

const drafts = new Map<string, string>()
const keyOf = ({ id }: CharacterRecord) => `${sessionService.currentUser?.id} ${id}`

/** What the user had typed to a character when its chat was left, for as long as the app runs. */
export const draftOf = (character: CharacterRecord) => drafts.get(keyOf(character)) ?? ''
export function keepDraft(character: CharacterRecord, text: string) {
  if (text) drafts.set(keyOf(character), text)
  else drafts.delete(keyOf(character))
}
