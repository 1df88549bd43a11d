import { backToMain } from '../../home/openers'
import { nav } from '../../kit/navigator'
import { enumByValue } from '../../records/enums'
import type { DreamImage } from '../../records/imageJobs'
import { sessionService } from '../../session/SessionService'
import { showCreateModeSheet } from './CreationModeSheet'
import { showCreationNoticeOnce } from './creationNotice'
import { openWorldBookCreate } from './worldBookCreation'

export type CreationChoice = 'worldBook' | 'character' | 'sandbox'

/** From any screen. */
export function openCreationMenu() {
  backToMain()
  return openCreationCenter()
}
export const openCreationCenter = () => showCreationNoticeOnce(() => nav.openRoute('/creation-center-entrance'))

/** The gender that the user prefers, where they prefer one. */
const preferredGender = () => enumByValue({ male: 'MALE', female: 'FEMALE' } as const, sessionService.currentUser?.preferredGender)

/** A picture of the album may become the character's. */
export async function openCharacterCreation(album?: DreamImage) {
  const version = await showCreateModeSheet(['V2', 'V1'])
  const args = { album, gender: preferredGender() }
  if (version) return nav.openRoute(version === 'V2' ? '/creation-character-v2' : '/custom-character-info', args)
}
export const openSandboxFromAlbum = (album: DreamImage) => nav.openRoute('/creation-sandbox', { album, gender: preferredGender() })

export function onCreationChoice(choice: CreationChoice) {
  if (choice === 'worldBook') return openWorldBookCreate({ fromCenter: true })
  return choice === 'character' ? openCharacterCreation() : nav.openRoute('/creation-sandbox')
}
