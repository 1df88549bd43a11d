import type { JsonMap } from '../kit/json'
import { nav } from '../kit/navigator'
import type { CharacterRecord } from '../records/character'
import type { CharacterSex, SeedReferenceLevel } from '../records/enums'
import type { DreamImage, DreamJobResult, DreamRecord } from '../records/imageJobs'

/** The description from which a picture is drawn. The drawing pages take it and return it with the user's changes. */
export interface DrawingResult {
  imageDescription?: string
  paintStyleId?: string
  gender?: CharacterSex
  builtInPrompt?: string
  userPrompt?: string
  builtInNegativePrompt?: string
  userNegativePrompt?: string
  advancedMode?: boolean
  /** The address of a picture to start from. */
  seedImage?: string
  referenceLevel?: SeedReferenceLevel
}
export interface DrawingArgs extends DrawingResult {
  worldBookId?: string
}
export interface DreamDetailArgs {
  dream: DreamRecord
  /** The tag of the picture that flies into the page. */
  tag?: string
}
export interface DreamResultArgs {
  character: CharacterRecord
  result: DreamJobResult
  promptText: string
}
export interface DreamInfoArgs {
  character?: CharacterRecord
  jobResult?: DreamJobResult
  albumImage?: DreamImage
  promptText?: string
}

declare module '../kit/navigator' {
  interface Routes {
    '/dream-start': { arguments: CharacterRecord | string | undefined }
    '/dream-input': { arguments: CharacterRecord }
    '/dream-result': { arguments: DreamResultArgs }
    '/dream-info': { arguments: DreamInfoArgs }
    '/dream-detail': { arguments: DreamDetailArgs }
    '/character-dream-list': { arguments: CharacterRecord | string }
    '/album-list': { arguments: undefined }
    /** `itemKey` names the picture among all lists, so that it can fly into the page. */
    '/album-detail': { arguments: { album: DreamImage; itemKey: string } }
    '/album-select': { arguments: undefined; result: DreamImage }
    /** Takes the request for the back end. The result is true if the picture was not drawn. */
    '/album-creating': { arguments: JsonMap; result: boolean }
    '/album-temp-place': { arguments: undefined }
    '/custom-album-drawing': { arguments: DrawingArgs | undefined; result: DrawingResult }
    '/custom-soulmate-appearance-drawing': { arguments: DrawingArgs | undefined; result: DrawingResult }
    '/custom-story-cover-drawing': { arguments: DrawingArgs | undefined; result: DrawingResult }
  }
}

export const openDreamDetail = (args: DreamDetailArgs) => nav.openRoute('/dream-detail', args)
export const openDreamStart = (character: CharacterRecord | string | undefined) => nav.openRoute('/dream-start', character)
