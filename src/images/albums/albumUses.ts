import { openCharacterCreation, openSandboxFromAlbum } from '../../creations/menu/creationMenu'
import { startWorldBookFromAlbum } from '../../creations/menu/worldBookCreation'
import type { TextKey } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import type { CreationKindChoice } from '../../records/enums'
import type { DreamImage } from '../../records/imageJobs'

export const awakenLabels: Record<CreationKindChoice, TextKey> = {
  character: 'creation_center_album_awake_entity',
  sandbox: 'creation_center_album_awake_sandbox',
  worldBook: 'creation_center_album_awake_world_book',
  dream: 'creation_center_album_awake_dream',
}

/** Begins a creation with the picture. */
export function awaken(album: DreamImage, kind: CreationKindChoice) {
  if (kind === 'character') return openCharacterCreation(album)
  if (kind === 'sandbox') return openSandboxFromAlbum(album)
  return kind === 'worldBook' ? startWorldBookFromAlbum(album) : nav.openRoute('/dream-info', { albumImage: album })
}

/** Only pictures of a character can become its dreams. */
export const awakenKinds = ({ roleId }: DreamImage): CreationKindChoice[] => [
  'character',
  'sandbox',
  'worldBook',
  ...(roleId ? (['dream'] as const) : []),
]
