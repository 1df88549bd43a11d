import type { ApiResult } from '../app/api/result'
import { fetchCharacter } from '../chat/api'
import { fetchWorldBook } from '../chat/conversations/api'
import { openCharacterChat } from '../chat/openers'
import { CharacterRecord } from '../records/character'
import type { CharacterListItem } from '../records/characterParts'
import type { WorldBookRecord } from '../records/worldBook'
import { openWorldBookDetail } from '../worldbooks/openers'
import { isCharacterKind, isWorldBookKind } from './listItems'

type Creation = CharacterRecord | WorldBookRecord

/** The whole of what an entry stands for; nothing when the entry is of no kind that the app knows. */
export async function fetchEntry({ roleId, type }: CharacterListItem): Promise<ApiResult<Creation | undefined> | undefined> {
  if (isCharacterKind(type)) return fetchCharacter(roleId)
  return isWorldBookKind(type) ? fetchWorldBook(roleId) : undefined
}
export const openCreation = (creation: Creation) =>
  creation instanceof CharacterRecord ? openCharacterChat(creation) : openWorldBookDetail(creation, { isShowChatButton: true })
