import { openCharacterChat } from '../../chat/openers'
import type { CharacterRecord } from '../../records/character'
import type { WorldBookRecord } from '../../records/worldBook'
import { openWorldBookDetail } from '../../worldbooks/openers'
import { guardForbiddenContent } from '../own/forbiddenContent'

// For public lists. If a creation was disabled meanwhile, the user is told and it is not opened.

const isDisabled = (creation: CharacterRecord | WorldBookRecord) => guardForbiddenContent(creation, () => {})

export async function openListedCharacter(character: CharacterRecord) {
  if (!(await isDisabled(character))) await openCharacterChat(character)
}
export async function openListedWorldBook(worldBook: WorldBookRecord) {
  if (!(await isDisabled(worldBook))) await openWorldBookDetail(worldBook, { isShowChatButton: true })
}
