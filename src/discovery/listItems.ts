import type { CharacterListItem } from '../records/characterParts'
import type { CharacterMode, ContentSource, EntityKind } from '../records/enums'
import type { WorldBookRecord } from '../records/worldBook'

export const isCharacterKind = (kind: EntityKind | undefined): kind is CharacterMode => kind === 'NORMAL' || kind === 'SANDBOX'
export const isWorldBookKind = (kind: EntityKind | undefined) => kind === 'COC' || kind === 'DND'

export const contentSourceOf = (kind: EntityKind | undefined): ContentSource =>
  isCharacterKind(kind) ? 'AI_ROLE' : isWorldBookKind(kind) ? 'WORLD_BOOK' : 'OTHER'

/** Fills the item, which may be on show already, as `fromCharacter` does with a character. */
export function fillFromWorldBook(item: CharacterListItem, worldBook: WorldBookRecord): CharacterListItem {
  const { id, name, image, labels, mode, creator, heat, introduction, isCollect } = worldBook
  const type: EntityKind = mode === 'COC' ? 'COC' : 'DND'
  return Object.assign(item, { roleId: id, aiName: name, image, categoryLabels: labels, type, creator, heat, introduction, isCollect })
}
