import type { JsonMap } from '../../kit/json'
import type { SeedReferenceLevel } from '../../records/enums'
import type { Work } from '../../session/FormChanges'
import type { DrawingResult } from '../openers'

/** The name under which the description of a picture for the album is stored until the back end has accepted it. */
export const albumPicture = { new: 'picture of the album' } satisfies Work

/** How far the result may differ from the user's own picture. */
const strengths: Record<SeedReferenceLevel, string> = { HIGH: '0.6', MEDIUM: '0.8', LOW: '1.0' }

/** The fields that all requests for pictures have in common. */
export function drawingRequest(drawing: DrawingResult): JsonMap {
  const { paintStyleId, advancedMode, imageDescription, seedImage, referenceLevel } = drawing
  const { builtInPrompt = '', userPrompt = '', builtInNegativePrompt = '', userNegativePrompt = '' } = drawing
  return {
    paintStyleId,
    imageDescription: advancedMode ? userPrompt : imageDescription,
    ...(advancedMode && { prompt: builtInPrompt + userPrompt, negativePrompt: builtInNegativePrompt + userNegativePrompt }),
    seedImage: seedImage || undefined,
    strength: referenceLevel && strengths[referenceLevel],
  }
}
