import { Signal } from '../../kit/signal'
import type { CharacterRecord } from '../../records/character'

/** Characters whose conversation the user has deleted. */
export const deletedChats = new Signal<CharacterRecord>()
