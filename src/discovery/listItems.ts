import type { CharacterMode, ContentSource, EntityKind } from '../records/enums'

export const isCharacterKind = (kind: EntityKind | undefined): kind is CharacterMode => kind === 'NORMAL' || kind === 'SANDBOX'
export const isWorldBookKind = (kind: EntityKind | undefined) => kind === 'COC' || kind === 'DND'

export const contentSourceOf = (kind: EntityKind | undefined): ContentSource =>
  isCharacterKind(kind) ? 'AI_ROLE' : isWorldBookKind(kind) ? 'WORLD_BOOK' : 'OTHER'
