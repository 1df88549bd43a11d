import { nav } from '../kit/navigator'
import type { CharacterRecord } from '../records/character'
import type { EntityKind } from '../records/enums'
import type { WorldBookRecord } from '../records/worldBook'

/** What a share is made of. */
export interface ShareInfo {
  id: string
  kind: EntityKind
  name: string
  summary: string
  imageUrl: string
  author: string
  shareable: boolean
}

declare module '../kit/navigator' {
  interface Routes {
    '/share': { arguments: ShareInfo }
    '/block_list_management': { arguments: undefined }
    '/profile_appeal': { arguments: CharacterRecord | WorldBookRecord }
  }
}

/** Resolves when the page is closed, whether or not an appeal was sent. Lists of creations then load again. */
export const openAppeal = (creation: CharacterRecord | WorldBookRecord) => nav.openRoute('/profile_appeal', creation)
