import { observableRef, reaction } from 'mobx'
import { translate } from '../../i18n/translate'
import type { JsonMap } from '../../kit/json'
import { CharacterRecord } from '../../records/character'
import { type DreamImage, DreamJob, DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import { type ApiError, connectError, unknownError, unreachable } from '../../service/api/result'
import { sentRequests } from '../../service/api/sentRequests'
import { postAppEvent, subscribeAppEvent } from '../../service/events'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import { showToast } from '../../ui/feedback/toast'
import { logJob, saveCharacterDreamToAlbum, saveJobResultToAlbum, showAlbumFullNotice } from '../albums/saveToAlbum'
import { ImageJob, type ImageJobEvent, imageJobEvents, type JobScreen } from './ImageJob'

/** Codes that only pictures are refused with. */
export const jobRefusals = {
  quotaUsedUp: 1014,
  drawingFailed: 1038,
  /** The character's author has chosen who may dream of it. */
  notAdmitted: 1040,
} as const

/** They answer a request, so they tell nothing of a picture that is being drawn: another device may have asked. */
const onlyRequests = new Set<number>([refusals.paperShort, refusals.full, refusals.blockedByThem, jobRefusals.notAdmitted])

const fullNoticeDelay = 350
const pauseBetweenTries = 5000

/**
 * Every picture that this device has asked for. It belongs to the screen that asked or, once that has closed, to the album,
 * where this saves it. It alone listens to the back end, which tells all devices of the user of every picture.
 */
export class AlbumJobManager {
  /** Oldest first. */
  @observableRef accessor jobs: readonly ImageJob[] = []

  /** Jobs that are drawn for the album. */
  get heldJobIds(): readonly string[] {
    return this.jobs.flatMap(({ isForAlbum, jobId }) => (isForAlbum && jobId) || [])
  }

  /** Once, for as long as the app runs. */
  start() {
    const { replies } = socketService
    for (const event of imageJobEvents) {
      replies.listen(event, (answer) => this.onAccepted(event, typeof answer === 'string' ? DreamJob.of({ jobId: answer }) : answer))
      replies.listen(`${event}_callback`, (result) => this.onFinished(result))
    }
    replies.listen('error', (error) => this.onError(error))
    socketService.breaks.listen(() => this.onBreak())
    subscribeAppEvent('socketIOConnected', () => this.catchUp())
    reaction(
      () => sessionService.sessionToken,
      () => this.restore(),
      { fireImmediately: true },
    )
    reaction(
      () => this.heldJobIds.join(),
      () => postAppEvent('albumJobStateChanged'),
    )
  }
  /** The next user has no part in these pictures. */
  private restore() {
    const userId = sessionService.currentUser?.id
    this.jobs = userId ? sentRequests(userId).flatMap((sent) => ImageJob.kept(userId, sent) ?? []) : []
    if (socketService.isConnected) this.catchUp()
  }

  // For the screens

  /** Nothing when there is no connection. */
  ask(event: ImageJobEvent, request: JsonMap, screen: JobScreen, draft?: string): ImageJob | undefined {
    const lost = socketService.isConnected && this.jobs.find((job) => job.state === 'lost' && job.asksFor(event, request))
    const job = lost || ImageJob.of(sessionService.currentUser?.id ?? '', event, request)
    if (!lost && !job.send()) return
    this.give(job, screen, draft)
    if (!lost) this.jobs = [...this.jobs, job]
    else {
      job.state = 'askedAgain'
      void this.lookFor(job)
    }
    return job
  }
  /** What was asked for on the same form before the app ended. */
  takeUp(draft: string, screen: JobScreen): ImageJob | undefined {
    const job = this.jobs.find((job) => job.draft === draft && !job.screen)
    if (!job) return
    this.give(job, screen, draft)
    void this.lookFor(job)
    return job
  }
  /** The screen no longer waits for it: the picture goes to the album. */
  leaveToAlbum(job: ImageJob) {
    // When the session has ended under the screen, its form comes back and may still want it.
    if (!this.jobs.includes(job)) return
    this.give(job, undefined, undefined)
    if (job.jobId) logJob(job.jobId, 'received')
  }
  /** The same when there was no answer for too long. It still counts when it comes, or when the same is asked for again. */
  giveUp(job: ImageJob) {
    if (job.isUnanswered) job.state = 'lost'
    this.leaveToAlbum(job)
  }
  /** Drops the jobs whose pictures have turned up in the album. */
  syncAlbumJobs(albums: readonly DreamImage[]) {
    const saved = new Set(albums.map(({ jobId }) => jobId))
    for (const job of this.jobs) if (job.isForAlbum && job.jobId && saved.has(job.jobId)) this.drop(job)
  }
  private give(job: ImageJob, screen: JobScreen | undefined, draft: string | undefined) {
    job.screen = screen
    job.draft = draft
    job.keep()
  }
  private drop(job: ImageJob) {
    this.jobs = this.jobs.filter((other) => other !== job)
    job.forget()
  }

  // What the back end tells

  /**
   * An answer names no request. They come in order, but some never come: so the newest request takes the first answer,
   * and hands it to the one before it when another answer follows.
   */
  private onAccepted(event: ImageJobEvent, answer: DreamJob) {
    const asked = this.jobs.filter((job) => job.event === event)
    // Without an open request it was another device that asked.
    if (!answer.jobId || !asked.some(({ isUnanswered }) => isUnanswered)) return
    const answers = [...asked.flatMap(({ answer }) => answer ?? []), answer]
    for (const [place, job] of asked.slice(-answers.length).entries()) this.accept(job, answers[place])
  }
  private accept(job: ImageJob, answer: DreamJob | undefined) {
    if (!answer || job.answer === answer) return
    const isFirst = job.isUnanswered
    job.answer = answer
    job.state = 'drawing'
    job.keep()
    logJob(answer.jobId, 'received')
    if (job.screen) logJob(answer.jobId, 'takenOverByUI')
    if (isFirst) job.screen?.accepted()
  }
  private onFinished(result: DreamJobResult) {
    const job = this.jobs.find(({ jobId }) => jobId && jobId === result.jobId)
    if (job) this.finish(job, result)
  }
  private finish(job: ImageJob, result: DreamJobResult) {
    const { screen, answer } = job
    if (!screen) return void (job.isForAlbum && job.state !== 'saving' && this.save(job, result))
    this.drop(job)
    if (result.imageUrl) screen.finish(result, answer)
    else screen.fail(unknownError)
  }
  private async save(job: ImageJob, result: DreamJobResult): Promise<void> {
    job.state = 'saving'
    const { roleId } = result
    const isDream = job.event === 'dream_make' && roleId
    const { error } = await (isDream ? saveCharacterDreamToAlbum(CharacterRecord.of({ id: roleId }), result) : saveJobResultToAlbum(result))
    if (error?.code !== unreachable) return this.drop(job)
    // Without a connection nothing is decided yet; the next one brings the picture again.
    job.state = 'drawing'
    await this.tryLater(job, () => this.save(job, result))
  }
  /** An error names no job. It answers the latest open request; without one, it is about the latest job. */
  private onError(error: ApiError) {
    const refused = this.jobs.findLast(({ screen, state }) => screen && state === 'asked')
    const job = refused ?? (onlyRequests.has(error.code) ? undefined : this.jobs.findLast(({ screen }) => screen))
    if (job) {
      const { screen } = job
      if (refused || error.code === jobRefusals.drawingFailed) this.drop(job)
      else this.leaveToAlbum(job)
      screen?.fail(error)
    } else if (error.code === jobRefusals.drawingFailed) this.onBackgroundFailure()
    if (error.code !== refusals.full) return
    postAppEvent('albumReachedMaxLimit')
    setTimeout(showAlbumFullNotice, fullNoticeDelay)
  }
  /** Of several jobs nobody can say which one failed. */
  private onBackgroundFailure() {
    const [job, another] = this.jobs.filter(({ isForAlbum, jobId }) => isForAlbum && jobId)
    if (!job || another) return
    logJob(job.jobId, 'saveAlbumFailed', `code ${jobRefusals.drawingFailed}`)
    this.drop(job)
    showToast(translate('album_generating_error'))
  }

  // Around a lost connection

  private onBreak() {
    for (const job of this.jobs) {
      if (job.state !== 'asked' && job.state !== 'askedAgain') continue
      job.state = 'lost'
      job.screen?.fail(connectError)
    }
  }
  /** A phone that slept, or had no network, has missed what was answered and finished meanwhile. */
  private catchUp() {
    for (const job of this.jobs) {
      if (job.state === 'asked') job.state = 'lost'
      if (job.state !== 'saving') void this.lookFor(job)
    }
  }
  private async lookFor(job: ImageJob): Promise<void> {
    const reply = await job.find()
    // The live connection may have been quicker.
    if (!reply || !this.jobs.includes(job)) return
    if (reply.error) return this.tryLater(job, () => this.lookFor(job))
    const { data: image } = reply
    if (image) {
      const { jobId, prompt, negativePrompt } = image
      if (job.isUnanswered) this.accept(job, DreamJob.of({ jobId, prompt, negativePrompt }))
      return this.finish(job, DreamJobResult.fromJson(image.toJson()))
    }
    if (job.isUnanswered || job.isOverdue) this.onNeverDrawn(job)
  }
  private onNeverDrawn(job: ImageJob) {
    if (job.state === 'askedAgain' && job.send()) return
    this.drop(job)
    job.screen?.fail(connectError)
  }
  /** When the connection is gone, the next one begins anew. */
  private async tryLater(job: ImageJob, run: () => Promise<void>) {
    await new Promise((resolve) => setTimeout(resolve, pauseBetweenTries))
    if (socketService.isConnected && this.jobs.includes(job)) await run()
  }
}

/** Listens from the moment that this module loads, which is before any screen can ask for a picture. */
export const albumJobs = new AlbumJobManager()
albumJobs.start()
