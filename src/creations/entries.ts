import { openCharacterChat } from '../chat/openers'
import { CharacterRecord } from '../records/character'
import type { CharacterListItem } from '../records/characterParts'
import type { CharacterMode, EntityKind } from '../records/enums'
import { WorldBookRecord } from '../records/worldBook'
import type { ApiResult } from '../service/api/result'
import { openWorldBookDetail } from '../worldbooks/openers'
import { fetchCharacter, fetchWorldBook } from './api'

// Lists that contain both characters and world books consist of entries, which stand for one or the other.

export const isCharacterKind = (kind: EntityKind | undefined): kind is CharacterMode => kind === 'NORMAL' || kind === 'SANDBOX'
const isWorldBookKind = (kind: EntityKind | undefined) => kind === 'COC' || kind === 'DND'

type Creation = CharacterRecord | WorldBookRecord
/** What is known of it without asking. */
export const creationOf = ({ roleId: id, type, isCollect }: CharacterListItem): Creation =>
  isWorldBookKind(type)
    ? WorldBookRecord.of({ id, isCollect })
    : CharacterRecord.of({ id, isCollect, aiRoleType: isCharacterKind(type) ? type : undefined })

/** The character or world that an entry stands for. Returns nothing if the app does not know the kind. */
export async function fetchEntry({ roleId, type }: CharacterListItem): Promise<ApiResult<Creation | undefined> | undefined> {
  if (isCharacterKind(type)) return fetchCharacter(roleId)
  return isWorldBookKind(type) ? fetchWorldBook(roleId) : undefined
}
/** Opens what `fetchEntry` has just brought. */
export const openCreation = (creation: Creation) =>
  creation instanceof CharacterRecord
    ? openCharacterChat(creation)
    : openWorldBookDetail(creation, { isShowChatButton: true, isFresh: true })
