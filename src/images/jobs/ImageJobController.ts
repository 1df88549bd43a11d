import { observable, observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import { steadyTime } from '../../kit/clock'
import type { Controller } from '../../kit/controller'
import type { JsonMap } from '../../kit/json'
import type { DreamJob, DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import { type ApiError, connectError } from '../../service/api/result'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import { JobWait } from '../../ui/feedback/jobWait'
import type { LoadingTipKind } from '../../ui/feedback/loadingTips'
import { showToast } from '../../ui/feedback/toast'
import { lastProgressTick, waitTick } from '../../ui/feedback/waitProgress'
import { albumJobs, type ImageJobEvent, type JobOwner, jobRefusals } from './AlbumJobManager'

interface ImageJobOptions {
  event: ImageJobEvent
  tips?: LoadingTipKind
  /** How long the back end may take to accept a request; without it only the picture has a limit. */
  acceptWithin?: number
  /** Off: the screen waits for the picture as long as it is open. */
  limitsDrawing?: boolean
  /** The wait is first shown once the request is accepted, and counts from there. */
  waitsFromAcceptance?: boolean
  onAccepted?: (job: DreamJob) => void
  onResult: (result: DreamJobResult) => void
  /** Refused, or not drawn after all. The wait has ended. */
  onError: (error: ApiError) => void
  /** No word from the back end for too long. The wait has ended; a picture that still comes goes to the album. */
  onTimeout: () => void
}

/** Tells why there is no picture. Of a full album the user hears elsewhere. */
export function tellJobError({ code, message }: ApiError) {
  if (code === refusals.paperShort) showToast(translate('photo_paper_supplement_title'))
  else if (code !== refusals.full) showToast(message)
}

/** The one picture that a screen has drawn at a time. When the screen closes, the picture is left to the album. */
export class ImageJobController implements JobOwner {
  /** What to show while the picture is drawn; nothing at other times. */
  @observableRef accessor wait: JobWait | undefined
  @observable accessor pendingJobId: string | undefined
  openRequests = 0
  private endWaiting = () => {}
  private readonly screen: Controller
  private readonly options: ImageJobOptions

  constructor(screen: Controller, options: ImageJobOptions) {
    this.screen = screen
    this.options = options
    screen.own(albumJobs.follow(this))
    screen.own(socketService.breaks.listen(() => this.onBreak()))
    screen.own(() => this.leaveToBackground())
  }
  get event() {
    return this.options.event
  }

  /** The back end has neither accepted nor refused what the screen waits for. */
  get awaitsAcceptance() {
    return !!this.wait && !this.pendingJobId
  }

  /** False when there is no connection, of which the user is told. */
  request(request: JsonMap): boolean {
    if (!albumJobs.requests.ask(this, request)) {
      showToast(translate('connect_error'))
      return false
    }
    this.leaveToBackground()
    this.openRequests++
    this.startWaiting()
    return true
  }
  /** Stops waiting; the picture will turn up in the album. */
  leaveToBackground() {
    this.stopWaiting()
    const { pendingJobId } = this
    this.pendingJobId = undefined
    if (pendingJobId) albumJobs.addAlbumJob(pendingJobId)
  }

  private startWaiting() {
    this.endWaiting()
    const { tips = 'generateCharacter', acceptWithin = Number.POSITIVE_INFINITY, limitsDrawing = true } = this.options
    const wait = new JobWait(tips)
    const start = steadyTime()
    this.wait = wait
    // A phone that sleeps drops ticks, so they are counted by the clock.
    this.endWaiting = this.screen.every(waitTick, () => {
      const passed = steadyTime() - start
      wait.tickTo(Math.floor(passed / waitTick))
      const isLost = this.awaitsAcceptance && passed >= acceptWithin
      if (isLost || (limitsDrawing && wait.ticks > lastProgressTick)) this.giveUp()
    })
  }
  private stopWaiting() {
    this.endWaiting()
    this.wait = undefined
  }
  private giveUp() {
    albumJobs.requests.giveUp(this)
    this.leaveToBackground()
    this.options.onTimeout()
  }

  /** The answer to an open request was lost with the connection. */
  private onBreak() {
    this.openRequests = 0
    if (!this.awaitsAcceptance) return
    this.leaveToBackground()
    this.options.onError(connectError)
  }

  // Called by the manager

  accept(job: DreamJob) {
    this.openRequests--
    const { jobId } = job
    if (!jobId) return
    if (!this.wait) return albumJobs.addAlbumJob(jobId)
    // That was the late answer to an earlier request.
    if (this.pendingJobId) albumJobs.addAlbumJob(this.pendingJobId)
    this.pendingJobId = jobId
    if (this.options.waitsFromAcceptance) this.startWaiting()
    this.options.onAccepted?.(job)
    void sessionService.refreshCurrentUser()
  }
  regain(job: DreamJob) {
    if (!this.wait) this.startWaiting()
    this.openRequests = 1
    this.accept(job)
  }
  finish(result: DreamJobResult) {
    this.openRequests = 0
    this.pendingJobId = undefined
    if (this.wait) this.wait.isComplete = true
    this.stopWaiting()
    this.options.onResult(result)
  }
  fail(error: ApiError) {
    if (this.openRequests > 0) this.openRequests--
    else if (error.code === jobRefusals.drawingFailed) this.pendingJobId = undefined
    this.leaveToBackground()
    this.options.onError(error)
  }
}
