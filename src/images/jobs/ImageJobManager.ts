import { observableRef, reaction } from 'mobx'
import { translate } from '../../i18n/translate'
import { steadyTime } from '../../kit/clock'
import { untilVisible } from '../../kit/frame'
import type { JsonMap } from '../../kit/json'
import { CharacterRecord } from '../../records/character'
import { type DreamImage, DreamJob, type DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import { type ApiError, connectError, mayHaveArrived, unknownError } from '../../service/api/result'
import { sentRequests } from '../../service/api/sentRequests'
import { postAppEvent, subscribeAppEvent } from '../../service/events'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import { showToast } from '../../ui/feedback/toast'
import { logJob, saveCharacterDreamToAlbum, saveJobResultToAlbum, showAlbumFullNotice } from '../albums/saveToAlbum'
import { ImageJob, type ImageJobEvent, imageJobEvents, isImageJob, type JobScreen } from './ImageJob'

/** Codes that only pictures are refused with. */
export const jobRefusals = {
  quotaUsedUp: 1014,
  drawingFailed: 1038,
  /** The author of the character does not allow this user to dream of it. */
  notAdmitted: 1040,
} as const

/** Tells the user why there is no picture, except for a full album, which is reported elsewhere. */
export function tellJobError({ code, message }: ApiError) {
  if (code === refusals.paperShort) showToast(translate('photo_paper_supplement_title'))
  else if (code !== refusals.full) showToast(message)
}

/** These codes refuse a request, so they say nothing about pictures that are already being drawn. They may also answer another device. */
const onlyRequests = new Set<number>([refusals.paperShort, refusals.full, refusals.blockedByThem, jobRefusals.notAdmitted])

const fullNoticeDelay = 350
const firstPause = 5000
const longestPause = 300_000
/** A picture that cannot be saved for this long stays in the list of unsaved ones. */
const longestSaving = 30_000

/**
 * Manages all pictures that this device has requested. A picture belongs to the screen that requested it. Once that screen
 * has closed, the picture is saved to the album from here. Only this class listens to the back end's events, which tell all
 * of the user's devices about every picture.
 */
export class ImageJobManager {
  /** Oldest first. */
  @observableRef accessor jobs: readonly ImageJob[] = []
  /** The errors of pictures that could not be drawn, as long as it is unknown which ones these are. */
  private failures: ApiError[] = []

  /** Pictures that are drawn for the album. */
  get albumJobIds(): readonly string[] {
    return this.jobs.flatMap(({ isInBackground, isAccepted, id }) => (isInBackground && isAccepted ? id : []))
  }

  /** Called once in each run of the app. */
  start() {
    const { replies } = socketService
    for (const event of imageJobEvents) {
      replies.listen(event, (answer) => this.onAccepted(event, typeof answer === 'string' ? DreamJob.of({ jobId: answer }) : answer))
      replies.listen(`${event}_callback`, (result) => {
        const job = this.jobs.find(({ jobId }) => jobId && jobId === result.jobId)
        if (job) this.finish(job, result)
      })
    }
    replies.listen('error', (error) => this.onError(error))
    subscribeAppEvent('socketIOConnected', () => this.catchUp())
    const session = () => sessionService.sessionToken
    reaction(session, () => this.restore(), { fireImmediately: true })
    reaction(
      () => this.albumJobIds.join(),
      () => postAppEvent('albumJobStateChanged'),
    )
  }
  /** Restores the user's unfinished jobs, and drops those of the last user. */
  private restore() {
    const userId = sessionService.currentUser?.id
    this.failures = []
    this.jobs = userId ? sentRequests(userId).flatMap((sent) => (isImageJob(sent) ? new ImageJob(userId, sent) : [])) : []
    if (socketService.isConnected) this.catchUp()
  }

  // For the screens

  /** Returns nothing if the phone is offline, which the user is told. */
  ask(event: ImageJobEvent, request: JsonMap, screen: JobScreen, draft?: string): ImageJob | undefined {
    if (!socketService.isConnected && navigator.onLine === false) {
      // Phones may be wrong about that.
      socketService.reconnectSocket()
      return void showToast(translate('connect_error'))
    }
    const missed = this.jobs.find((job) => job.isMissed(event, request))
    if (missed) return this.takeOver(missed, screen, draft)
    const job = ImageJob.of(sessionService.currentUser?.id ?? '', event, request)
    this.send(job)
    job.give(screen, draft)
    return job
  }
  /** While a connection is being made, the request waits for it. */
  private send(job: ImageJob) {
    job.send()
    this.jobs = [...this.jobs.filter((other) => other !== job), job]
  }
  /** Finds the picture that was requested from the same form before the app ended. */
  takeUp(draft: string, screen: JobScreen): ImageJob | undefined {
    const job = this.jobs.find((job) => job.draft === draft && !job.screen)
    return job && this.takeOver(job, screen, draft)
  }
  private takeOver(job: ImageJob, screen: JobScreen, draft?: string) {
    void this.lookFor(job)
    job.give(screen, draft)
    return job
  }
  /**
   * The screen no longer waits for the picture. An answer from the back end still counts, also when the same picture is
   * requested again.
   */
  leaveToAlbum(job: ImageJob) {
    // If the screen closed because the session has ended, the user may come back to its form and still want the picture.
    if (!this.jobs.includes(job)) return
    if (job.answer) logJob(job.jobId, 'received')
    job.give()
  }
  /** Drops the jobs whose pictures the user sees in the album. */
  syncAlbumJobs(albums: readonly DreamImage[]) {
    const isThere = (job: ImageJob) => albums.some(({ jobId }) => jobId && jobId === job.jobId)
    // Also one that was drawn for a form before the app ended: the form would wait for that picture in vain.
    for (const job of this.jobs) if (!job.screen && isThere(job)) this.drop(job)
  }
  private drop(job: ImageJob) {
    this.jobs = this.jobs.filter((other) => other !== job)
    job.forget()
    this.tellFailures()
  }

  // Events from the back end

  /**
   * The back end's answers do not say which request they belong to. They come in order, but some never come. So the newest
   * request takes the first answer, and passes it on to the one before it when another answer follows.
   */
  private onAccepted(event: ImageJobEvent, answer: DreamJob) {
    const asked = this.jobs.filter((job) => job.event === event)
    // Without an open request, the answer is for another device.
    if (!answer.jobId || asked.every(({ answer }) => answer)) return
    let passed: DreamJob | undefined = answer
    for (const job of asked.reverse()) {
      if (!passed) return
      const { answer: former } = job
      this.accept(job, passed)
      passed = former
    }
  }
  /** `answer` is missing if it was lost. */
  private accept(job: ImageJob, answer?: DreamJob) {
    const { isAccepted, screen } = job
    if (isAccepted && !answer) return
    job.accept(answer)
    for (const other of this.jobs) if (other !== job) other.exclude(answer?.jobId)
    if (answer) logJob(answer.jobId, 'received')
    if (answer && screen) logJob(answer.jobId, 'takenOverByUI')
    if (isAccepted) return
    screen?.accepted()
    void sessionService.refreshCurrentUser()
  }
  private finish(job: ImageJob, result: DreamJobResult) {
    const { screen, answer, isInBackground, isSaving } = job
    if (!result.imageUrl) return this.fail(job, unknownError)
    if (isInBackground || screen?.savesToAlbum) {
      if (!isSaving) void this.save(job, result)
    } else if (screen) {
      this.drop(job)
      screen.finish(result, answer)
    }
  }
  private async save(job: ImageJob, result: DreamJobResult): Promise<void> {
    job.result = result
    job.isSaving = true
    job.saveUntil ??= steadyTime() + longestSaving
    const character = job.event === 'dream_make' && result.roleId ? CharacterRecord.of({ id: result.roleId }) : undefined
    const { error } = await (character ? saveCharacterDreamToAlbum(character, result) : saveJobResultToAlbum(result))
    job.isSaving = false
    if (!this.jobs.includes(job)) return
    const isUnanswered = !!error && mayHaveArrived(error)
    const patience = job.saveUntil - steadyTime()
    if (isUnanswered && (patience > 0 || !socketService.isConnected)) return this.tryLater(job, patience)
    this.drop(job)
    const { screen, answer, isShown, isGivenUp } = job
    screen?.finish(result, answer)
    if (error?.code === refusals.full) return
    await untilVisible()
    if (isUnanswered) showToast(translate('create_dream_exit_confirm_dialog_content'))
    else if (error) showToast(error.message)
    else if (!isShown || isGivenUp) showToast(translate('album_temp_place_saved'))
  }
  /**
   * An error does not say which job it belongs to. It answers the latest open request. If there is none, it is about a
   * picture that is being drawn.
   */
  private onError(error: ApiError) {
    const hasFailed = error.code === jobRefusals.drawingFailed
    const jobs = hasFailed ? this.jobsThatMayFail : this.jobs
    const asked = jobs.findLast(({ mayBeRefused }) => mayBeRefused)
    if (asked) this.fail(asked, error)
    else if (hasFailed) {
      this.failures.push(error)
      this.tellFailures()
    } else if (!onlyRequests.has(error.code)) {
      const shown = jobs.findLast(({ screen, isAccepted }) => screen && isAccepted)
      const { screen } = shown ?? {}
      if (shown) this.leaveToAlbum(shown)
      screen?.fail(error)
    }
    if (error.code !== refusals.full) return
    postAppEvent('albumReachedMaxLimit')
    setTimeout(showAlbumFullNotice, fullNoticeDelay)
  }
  /** The code for a failed drawing is that of pictures for the album, but others may have it too. */
  private get jobsThatMayFail() {
    const open = this.jobs.filter(({ result, isAccepted, mayBeRefused }) => !result && (isAccepted || mayBeRefused))
    const forAlbum = open.filter(({ event }) => event === 'album_make')
    return forAlbum.length ? forAlbum : open
  }
  /** While more pictures are being drawn than have failed, it is unknown which ones have. The others will arrive. */
  private tellFailures() {
    const drawn = this.jobsThatMayFail.filter(({ isAccepted }) => isAccepted)
    const [error] = this.failures
    if (!error || drawn.length > this.failures.length) return
    this.failures = []
    for (const job of drawn) this.fail(job, error)
  }
  private fail(job: ImageJob, error: ApiError) {
    const { screen, jobId } = job
    this.drop(job)
    if (screen) return screen.fail(error)
    logJob(jobId, 'saveAlbumFailed', `code ${error.code}`)
    if (mayHaveArrived(error) || error.code === jobRefusals.drawingFailed) showToast(translate('album_generating_error'))
    else tellJobError(error)
  }

  // After a lost connection

  /** While the phone was asleep or offline, it may have missed answers and finished pictures. */
  private catchUp() {
    for (const job of this.jobs) {
      job.pause = job.saveUntil = undefined
      void this.lookFor(job)
    }
  }
  private async lookFor(job: ImageJob): Promise<void> {
    const reply = await job.find(() => this.accept(job))
    // The event may have arrived before this reply.
    if (!reply || !this.jobs.includes(job)) return
    if (reply.error) return this.tryLater(job)
    const { data: found } = reply
    const isLost = found === 'lost'
    if (found && !isLost) {
      if (!job.answer) this.accept(job, DreamJob.fromJson(found.toJson()))
      return this.finish(job, found)
    }
    const { screen, isGivenUp, jobId } = job
    if (isLost && screen && !isGivenUp) this.send(job)
    // One that was accepted long ago may have been saved elsewhere.
    else if (isGivenUp || (jobId && !screen)) this.drop(job)
    else this.fail(job, connectError)
  }
  /** Retries after a while, and only while the user sees the app. Without a connection, the next one starts this again. */
  private async tryLater(job: ImageJob, longest = longestPause) {
    const pause = { length: Math.min(job.pause ? job.pause.length * 2 : firstPause, longest) }
    job.pause = pause
    await new Promise((resolve) => setTimeout(resolve, pause.length))
    await untilVisible()
    if (job.pause === pause && socketService.isConnected && this.jobs.includes(job)) await this.lookFor(job)
  }
}

/** Listens as soon as this module is loaded, which is before any screen can request a picture. */
export const imageJobs = new ImageJobManager()
imageJobs.start()
