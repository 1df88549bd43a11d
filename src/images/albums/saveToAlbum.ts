import { fetchCharacter } from '../../creations/api'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { CharacterRecord } from '../../records/character'
import type { DreamImage, DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import { type ApiError, type ApiResult, unknownError } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import { appendLogLine } from '../../service/log'
import { showToast } from '../../ui/feedback/toast'
import { type DrawnPicture, saveAlbum } from './api'

const logTexts = {
  received: 'Task Received',
  takenOverByUI: 'Task Removed - Taken over by UI',
  startedUploadingImage: 'Task Started - Uploading image',
  imageUploadSucceeded: 'Task Executing - Image uploaded successfully, start to save to the Album',
  saveAlbumSucceeded: 'Task Ended - Saved to the Album successfully',
  saveAlbumFailed: 'Task Ended - Failed to save to the Album',
}
export function logJob(jobId: string | undefined, state: keyof typeof logTexts, reason?: string) {
  void appendLogLine(`Album Job: ${jobId}, state: ${logTexts[state]}${isNotBlank(reason) ? `, reason: ${reason}` : ''}`)
}

export const showAlbumFullNotice = () => showToast(translate('creation_center_album_full_member_notice'))

/** If the album is full, this tells the user. Pictures that could not be saved stay in the list of unsaved ones. */
export const saveJobResultToAlbum = (result: DreamJobResult) => save(result)

/** Saves the picture together with the prompts and the style of its character. */
export async function saveCharacterDreamToAlbum(character: CharacterRecord, result: DreamJobResult): Promise<ApiResult<DreamImage>> {
  if (!knowsItsPicture(character)) {
    const { error, data } = await fetchCharacter(character.id)
    if (error) return fail(result.jobId, error)
    if (data) character.takeNewer(data)
    character.imageDescription ||= data?.imageDescription
  }
  const { id, imageDescription, negativePrompt, prompt, paintStyleId, seed } = character
  const { imageUrl, jobId, nsfw } = result
  const drawnFrom = { imageDescription, negativePrompt, prompt, seed, paintStyleId: paintStyleId?.toString() }
  return save({ ...drawnFrom, imageUrl, jobId, nsfw: !!nsfw }, id)
}
const knowsItsPicture = ({ id, prompt, negativePrompt, imageDescription, paintStyleId, seed }: CharacterRecord) =>
  !!id && !!prompt && !!negativePrompt && !!imageDescription && paintStyleId !== undefined && seed !== undefined

async function save(picture: DrawnPicture, roleId?: string): Promise<ApiResult<DreamImage>> {
  const { jobId, imageUrl } = picture
  if (!jobId || !imageUrl) return fail(jobId, unknownError)
  logJob(jobId, 'startedUploadingImage')
  logJob(jobId, 'imageUploadSucceeded')
  const reply = await saveAlbum(picture, roleId)
  if (reply.error) return fail(jobId, reply.error)
  postAppEvent('albumHasBeAdded', { album: reply.data })
  logJob(jobId, 'saveAlbumSucceeded')
  return reply
}
function fail(jobId: string | undefined, error: ApiError) {
  const isFull = error.code === refusals.full
  if (isFull) showAlbumFullNotice()
  logJob(jobId, 'saveAlbumFailed', isFull ? 'The Album reached max limit' : `code ${error.code}`)
  return { error }
}
