import { nav } from '../kit/navigator'
import type { CharacterRecord } from '../records/character'
import type { CharacterMode, CharacterSex } from '../records/enums'
import type { DreamImage, DreamJobResult } from '../records/imageJobs'
import type { ResponseFormatField } from '../records/responseFormat'

export interface CharacterCreationArgs {
  /** A picture, mostly of an album, that becomes the character's. */
  album?: DreamImage | DreamJobResult
  gender?: CharacterSex
  /** Called with the new character. If not given, the app returns to the home page and opens a chat with it. */
  complete?: (character: CharacterRecord) => void
}

interface AppearanceArgs {
  gender?: CharacterSex
  description?: string
  paintStyleId?: string
}

export interface ResponseFormatArgs {
  /** The editor is for the fields inside one field. */
  isSubField: boolean
  /** Where that stands. */
  place?: number
  /** A copy, which the editor changes. */
  field: ResponseFormatField
  /** How many fields there may be. */
  capacity?: number
}

declare module '../kit/navigator' {
  interface Routes {
    '/character': { arguments: CharacterRecord | string }
    '/character-index': { arguments: undefined }
    '/character-list': { arguments: undefined }
    '/character-search': { arguments: CharacterMode | undefined }
    '/character-recommend-list': { arguments: CharacterMode | undefined }
    '/creation-character-v2': { arguments: CharacterCreationArgs | undefined }
    '/creation-sandbox': { arguments: CharacterCreationArgs | undefined }
    '/custom-character-info': { arguments: CharacterCreationArgs | undefined }
    '/custom-character-appearance': { arguments: AppearanceArgs | undefined; result: { description: string; paintStyleId?: string } }
    '/custom-character-appearance-result': { arguments: DreamJobResult }
    '/character-edit': { arguments: CharacterRecord }
    '/creation-character-v2-edit': { arguments: CharacterRecord }
    '/creation-sandbox-edit': { arguments: CharacterRecord }
    '/format_output': { arguments: ResponseFormatArgs | undefined; result: ResponseFormatField }
    /** The tab to begin with. */
    '/format_output_guide': { arguments: 0 | 1 | undefined }
  }
}

export const openCharacterDetail = (character: CharacterRecord | string) => nav.openRoute('/character', character)

/** Each kind of character has a form of its own. A saved change leads back to the main page. */
export function openCharacterEdit(character: CharacterRecord) {
  if (character.aiRoleType === 'SANDBOX') return nav.openRoute('/creation-sandbox-edit', character)
  return nav.openRoute(character.formVersion === 'V2' ? '/creation-character-v2-edit' : '/character-edit', character)
}
