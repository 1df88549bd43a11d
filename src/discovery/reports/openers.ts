import { nav } from '../../kit/navigator'
import type { CharacterRecord } from '../../records/character'
import type { WorldBookRecord } from '../../records/worldBook'

declare module '../../kit/navigator' {
  interface Routes {
    '/profile_appeal': { arguments: CharacterRecord | WorldBookRecord }
  }
}

/** Resolves when the page is closed, whether or not an appeal was sent; lists of creations then load anew. */
export const openAppeal = (creation: CharacterRecord | WorldBookRecord) => nav.openRoute('/profile_appeal', creation)
