import { observableRef, reaction } from 'mobx'
import { fetchCharacter } from '../../creations/api'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { CharacterRecord } from '../../records/character'
import { type DreamImage, DreamJob, DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import { type ApiError, type ApiResult, unknownError, unreachable } from '../../service/api/result'
import { postAppEvent, subscribeAppEvent } from '../../service/events'
import { appendLogLine } from '../../service/log'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import { showToast } from '../../ui/feedback/toast'
import { type DrawnPicture, fetchTempAlbumPage, saveAlbum } from '../albums/api'
import { insist, JobRequests } from './JobRequests'

const imageJobEvents = ['dream_make', 'ai_call', 'album_make', 'world_book_make', 'world_book_coc_make'] as const
/** What a request for a picture is sent as. Its acceptance has the same name, its result that with "_callback". */
export type ImageJobEvent = (typeof imageJobEvents)[number]

/** Codes that only pictures are refused with. */
export const jobRefusals = {
  quotaUsedUp: 1014,
  drawingFailed: 1038,
  /** The character's author has chosen who may dream of it. */
  notAdmitted: 1040,
} as const

/** A screen that waits for its own pictures. */
export interface JobOwner {
  readonly event: ImageJobEvent
  /** Requests that the back end has neither accepted nor refused. */
  readonly openRequests: number
  readonly pendingJobId: string | undefined
  accept(job: DreamJob): void
  /** Like `accept`, though the screen may have stopped waiting when the answer was lost. */
  regain(job: DreamJob): void
  finish(result: DreamJobResult): void
  fail(error: ApiError): void
}

const logTexts = {
  received: 'Task Received',
  takenOverByUI: 'Task Removed - Taken over by UI',
  startedUploadingImage: 'Task Started - Uploading image',
  imageUploadSucceeded: 'Task Executing - Image uploaded successfully, start to save to the Album',
  saveAlbumSucceeded: 'Task Ended - Saved to the Album successfully',
  saveAlbumFailed: 'Task Ended - Failed to save to the Album',
}
function logJob(jobId: string | undefined, state: keyof typeof logTexts, reason?: string) {
  void appendLogLine(`Album Job: ${jobId}, state: ${logTexts[state]}${isNotBlank(reason) ? `, reason: ${reason}` : ''}`)
}

export const showAlbumFullNotice = () => showToast(translate('creation_center_album_full_member_notice'))
const fullNoticeDelay = 350

/**
 * Every picture that is being drawn belongs either to the screen that asked for it or, once that has closed, to this
 * manager, which saves it to the user's album. It alone listens to the back end, so that no picture goes two ways.
 */
export class AlbumJobManager {
  /** Jobs without a screen, oldest first. */
  @observableRef accessor heldJobIds: readonly string[] = []
  private owners: readonly JobOwner[] = []
  private readonly savingJobIds = new Set<string>()
  private readonly knownJobIds = new Set<string | undefined>()
  readonly requests = new JobRequests({
    isKnown: (jobId) => this.knownJobIds.has(jobId),
    isDrawn: (jobId) => this.heldJobIds.some((id) => id === jobId) || this.owners.some(({ pendingJobId }) => pendingJobId === jobId),
    handOver: (job, owner, isWanted) => {
      this.knownJobIds.add(job.jobId)
      if (isWanted) {
        this.drop(job.jobId)
        owner.regain(job)
      } else if (job.jobId) this.addAlbumJob(job.jobId)
    },
    finish: (result, { event }) => this.onFinished(result, event === 'dream_make'),
  })

  /** Once, for as long as the app runs. */
  start() {
    const { replies } = socketService
    for (const event of imageJobEvents) {
      replies.listen(event, (job) => this.onAccepted(event, typeof job === 'string' ? DreamJob.of({ jobId: job }) : job))
      replies.listen(`${event}_callback`, (result) => this.onFinished(result, event === 'dream_make'))
    }
    replies.listen('error', (error) => this.onError(error))
    subscribeAppEvent('socketIOConnected', () => {
      this.requests.onConnected()
      void insist(() => this.catchUp())
    })
    // The next user has no part in these pictures.
    reaction(
      () => sessionService.sessionToken,
      () => this.setHeldJobIds([]),
    )
  }

  /** From now on the screen gets its jobs, until the returned function is called. */
  follow(owner: JobOwner) {
    this.owners = [...this.owners, owner]
    return () => {
      this.requests.forget(owner)
      this.owners = this.owners.filter((other) => other !== owner)
    }
  }
  /** Takes a job whose screen no longer waits for it. */
  addAlbumJob(jobId: string) {
    logJob(jobId, 'received')
    this.setHeldJobIds([...new Set([...this.heldJobIds, jobId])])
  }
  /** Drops the jobs whose pictures have turned up in the album. */
  syncAlbumJobs(albums: readonly DreamImage[]) {
    const saved = new Set(albums.map(({ jobId }) => jobId))
    this.setHeldJobIds(this.heldJobIds.filter((id) => !saved.has(id)))
  }
  private setHeldJobIds(ids: readonly string[]) {
    if (ids.length === this.heldJobIds.length) return
    this.heldJobIds = ids
    postAppEvent('albumJobStateChanged')
  }

  private onAccepted(event: ImageJobEvent, job: DreamJob) {
    if (!job.jobId) return
    this.knownJobIds.add(job.jobId)
    const owner = this.owners.findLast((owner) => owner.event === event && owner.openRequests > 0)
    this.requests.answer({ data: job }, (asking) => (owner ? asking === owner : asking.event === event))
    if (!owner) return this.requests.answerLate(job, event) || this.addAlbumJob(job.jobId)
    logJob(job.jobId, 'received')
    logJob(job.jobId, 'takenOverByUI')
    owner.accept(job)
  }
  private onFinished(result: DreamJobResult, isDream: boolean) {
    const { jobId } = result
    if (!jobId) return
    const owner = this.owners.find(({ pendingJobId }) => pendingJobId === jobId)
    if (owner) return result.imageUrl ? owner.finish(result) : owner.fail(unknownError)
    if (!this.heldJobIds.includes(jobId) || this.savingJobIds.has(jobId)) return
    const { roleId } = result
    void insist(async () => {
      this.savingJobIds.add(jobId)
      const saving =
        isDream && roleId ? this.saveCharacterDreamToAlbum(CharacterRecord.of({ id: roleId }), result) : this.saveJobResultToAlbum(result)
      return (await saving).error?.code !== unreachable
    })
  }
  /** A phone that slept, or had no network, has missed what was finished meanwhile. */
  private async catchUp(): Promise<boolean> {
    if (!this.heldJobIds.length && !this.owners.some(({ pendingJobId }) => pendingJobId)) return true
    const { error, data } = await fetchTempAlbumPage(1)
    for (const image of data?.list ?? []) this.onFinished(DreamJobResult.fromJson(image.toJson()), true)
    return !error
  }
  /** An error names no job. It answers the latest open request; without one, it is about the latest job. */
  private onError(error: ApiError) {
    const asking = this.owners.findLast(({ openRequests }) => openRequests > 0)
    if (asking) this.requests.answer({ error }, (owner) => owner === asking)
    const owner = asking ?? this.owners.findLast(({ pendingJobId }) => pendingJobId)
    if (owner) owner.fail(error)
    else if (error.code === jobRefusals.drawingFailed) this.onBackgroundFailure(error)
    if (error.code !== refusals.full) return
    postAppEvent('albumReachedMaxLimit')
    setTimeout(showAlbumFullNotice, fullNoticeDelay)
  }

  /** Of several jobs nobody can say which one failed. */
  private onBackgroundFailure(error: ApiError) {
    const [jobId, another] = this.heldJobIds
    if (!jobId || another) return
    this.fail(jobId, error)
    showToast(translate('album_generating_error'))
  }

  saveJobResultToAlbum(result: DreamJobResult) {
    return this.save(result)
  }
  /** The picture is kept with what its character is drawn from. */
  async saveCharacterDreamToAlbum(character: CharacterRecord, result: DreamJobResult): Promise<ApiResult<DreamImage>> {
    if (!knowsItsPicture(character)) {
      const { error, data } = await fetchCharacter(character.id)
      if (error) return this.fail(result.jobId, error)
      if (data) character.mergeFrom(data)
      character.imageDescription ||= data?.imageDescription
    }
    const { id, imageDescription, negativePrompt, prompt, paintStyleId, seed } = character
    const { imageUrl, jobId, nsfw } = result
    const drawnFrom = { imageDescription, negativePrompt, prompt, seed, paintStyleId: paintStyleId?.toString() }
    return this.save({ ...drawnFrom, imageUrl, jobId, nsfw: nsfw === 'YES' ? 'YES' : 'NO' }, id)
  }
  private async save(picture: DrawnPicture, roleId?: string): Promise<ApiResult<DreamImage>> {
    const { jobId, imageUrl } = picture
    if (!jobId || !imageUrl) return this.fail(jobId, unknownError)
    logJob(jobId, 'startedUploadingImage')
    logJob(jobId, 'imageUploadSucceeded')
    const reply = await saveAlbum(picture, roleId)
    if (reply.error) return this.fail(jobId, reply.error)
    this.drop(jobId)
    postAppEvent('albumHasBeAdded', { album: reply.data })
    logJob(jobId, 'saveAlbumSucceeded')
    return reply
  }
  /** The back end keeps the picture among those that were never saved. */
  private fail(jobId: string | undefined, error: ApiError) {
    // Without a connection nothing is decided yet.
    if (error.code === unreachable) this.savingJobIds.delete(jobId ?? '')
    else this.drop(jobId)
    const isFull = error.code === refusals.full
    if (isFull) showAlbumFullNotice()
    logJob(jobId, 'saveAlbumFailed', isFull ? 'The Album reached max limit' : `code ${error.code}`)
    return { error }
  }
  private drop(jobId: string | undefined) {
    if (jobId) this.savingJobIds.delete(jobId)
    this.setHeldJobIds(this.heldJobIds.filter((id) => id !== jobId))
  }
}

const knowsItsPicture = ({ id, prompt, negativePrompt, imageDescription, paintStyleId, seed }: CharacterRecord) =>
  !!id && !!prompt && !!negativePrompt && !!imageDescription && paintStyleId !== undefined && seed !== undefined

/** Listens from the moment that this module loads, which is before any screen can ask for a picture. */
export const albumJobs = new AlbumJobManager()
albumJobs.start()
