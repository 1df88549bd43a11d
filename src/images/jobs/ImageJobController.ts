import { observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import { steadyTime } from '../../kit/clock'
import type { Controller } from '../../kit/controller'
import type { JsonMap } from '../../kit/json'
import type { DreamJob, DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import type { ApiError } from '../../service/api/result'
import { sessionService } from '../../session/SessionService'
import { JobWait } from '../../ui/feedback/jobWait'
import type { LoadingTipKind } from '../../ui/feedback/loadingTips'
import { showToast } from '../../ui/feedback/toast'
import { lastProgressTick, waitTick } from '../../ui/feedback/waitProgress'
import { albumJobs } from './AlbumJobManager'
import type { ImageJob, ImageJobEvent, JobScreen } from './ImageJob'

interface ImageJobOptions {
  event: ImageJobEvent
  tips?: LoadingTipKind
  /** How long the back end may take to accept a request; without it only the picture has a limit. */
  acceptWithin?: number
  /** Off: the screen waits for the picture as long as it is open. */
  limitsDrawing?: boolean
  /** The wait is first shown once the request is accepted, and counts from there. */
  waitsFromAcceptance?: boolean
  onAccepted?: () => void
  /** With what the back end had answered to the request. */
  onResult: (result: DreamJobResult, answer?: DreamJob) => void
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
export class ImageJobController implements JobScreen {
  /** What to show while the picture is drawn; nothing at other times. */
  @observableRef accessor wait: JobWait | undefined
  @observableRef private accessor job: ImageJob | undefined
  private draft?: string
  private endWaiting = () => {}

  constructor(
    private readonly screen: Controller,
    private readonly options: ImageJobOptions,
  ) {
    screen.own(() => this.leaveToBackground())
  }
  get event() {
    return this.options.event
  }
  /** The back end has neither accepted nor refused what the screen waits for. */
  get awaitsAcceptance() {
    return !!this.wait && !this.job?.answer
  }

  /** False when there is no connection, of which the user is told. */
  request(request: JsonMap): boolean {
    const job = albumJobs.ask(this.event, request, this, this.draft)
    if (job) this.follow(job)
    else showToast(translate('connect_error'))
    return !!job
  }
  /** From now on pictures are drawn for this work. One that was still on its way when the app ended comes to its form. */
  resume(draft: string | undefined) {
    this.draft = draft
    const job = draft && albumJobs.takeUp(draft, this)
    if (!job) return
    this.follow(job)
    if (job.answer) this.options.onAccepted?.()
  }
  /** Stops waiting; the picture will turn up in the album. */
  leaveToBackground() {
    this.stopWaiting()
    if (this.job) albumJobs.leaveToAlbum(this.job)
    this.job = undefined
  }

  private follow(job: ImageJob) {
    if (job !== this.job) this.leaveToBackground()
    this.job = job
    this.startWaiting()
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
    this.leaveToBackground()
    this.options.onTimeout()
  }

  // Called by the manager

  accepted() {
    // The screen may have stopped waiting when the answer was lost.
    if (!this.wait || this.options.waitsFromAcceptance) this.startWaiting()
    this.options.onAccepted?.()
    void sessionService.refreshCurrentUser()
  }
  finish(result: DreamJobResult, answer?: DreamJob) {
    this.job = undefined
    if (this.wait) this.wait.isComplete = true
    this.stopWaiting()
    this.options.onResult(result, answer)
  }
  fail(error: ApiError) {
    this.stopWaiting()
    this.options.onError(error)
  }
}
