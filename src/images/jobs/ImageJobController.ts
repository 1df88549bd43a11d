import { observableRef } from 'mobx'
import { steadyTime } from '../../kit/clock'
import type { Controller } from '../../kit/controller'
import type { JsonMap } from '../../kit/json'
import type { DreamJob, DreamJobResult } from '../../records/imageJobs'
import { type ApiError, connectError } from '../../service/api/result'
import { socketService } from '../../session/SocketService'
import { JobWait } from '../../ui/feedback/jobWait'
import type { LoadingTipKind } from '../../ui/feedback/loadingTips'
import { lastProgressTick, waitTick } from '../../ui/feedback/waitProgress'
import { type ImageJob, type ImageJobEvent, type JobScreen, noteOlderPictures } from './ImageJob'
import { imageJobs } from './ImageJobManager'

interface ImageJobOptions {
  event: ImageJobEvent
  tips?: LoadingTipKind
  /** The back end has to accept the request within `longestSilence`. Without this, only the drawing has a limit. */
  limitsAcceptance?: boolean
  /** If false, the screen waits for the picture for as long as it is open. */
  limitsDrawing?: boolean
  /** The progress starts when the request is accepted, not when it is sent. */
  waitsFromAcceptance?: boolean
  /** The picture is saved to the album before the screen gets it. */
  savesToAlbum?: boolean
  onAccepted?: () => void
  /** Called with the picture, and with the back end's answer to the request. */
  onResult: (result: DreamJobResult, answer?: DreamJob) => void
  /** Called when the request was refused or the drawing has failed. The wait has ended. */
  onError: (error: ApiError) => void
  /** Called when the back end has not answered in time. The wait has ended. If the picture still comes, it goes to the album. */
  onTimeout: () => void
}

/**
 * How long a screen waits for the back end to accept a request, or for a connection, in milliseconds. A phone that changes its
 * network is back sooner.
 */
const longestSilence = 30_000
/** Who has missed more ticks than this was asleep. */
const longestNap = 10

/** Requests pictures for a screen, one at a time. When the screen closes, its picture goes to the album. */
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
    void noteOlderPictures()
  }
  get event() {
    return this.options.event
  }
  get savesToAlbum() {
    return !!this.options.savesToAlbum
  }
  /** Whether the request is still unanswered. */
  get awaitsAcceptance() {
    return !!this.wait && !this.job?.isAccepted
  }

  /** Returns false if the phone is offline, which the user is told. */
  request(request: JsonMap): boolean {
    const job = imageJobs.ask(this.event, request, this, this.draft)
    if (job) this.follow(job)
    return !!job
  }
  /** Sets the draft for which pictures are drawn. A picture that was unfinished when the app ended is taken up again. */
  resume(draft: string | undefined) {
    this.draft = draft
    const job = draft && imageJobs.takeUp(draft, this)
    if (job) this.follow(job)
  }
  /** Stops waiting. The picture will appear in the album. */
  leaveToBackground() {
    this.stopWaiting()
    // Another screen may have asked for the same picture since.
    if (this.job?.screen === this) imageJobs.leaveToAlbum(this.job)
    this.job = undefined
  }

  private follow(job: ImageJob) {
    if (job !== this.job) this.leaveToBackground()
    this.job = job
    this.startWaiting()
    if (job.isAccepted) this.options.onAccepted?.()
  }
  private startWaiting() {
    this.endWaiting()
    const { tips = 'generateCharacter', limitsAcceptance, limitsDrawing = true } = this.options
    const wait = new JobWait(tips)
    const start = steadyTime()
    let silence = 0
    let wasConnected = socketService.isConnected
    this.wait = wait
    this.endWaiting = this.screen.every(waitTick, () => {
      // A sleeping phone skips ticks, so they are calculated from the time.
      const ticks = Math.floor((steadyTime() - start) / waitTick)
      const isAway = globalThis.document?.hidden || ticks > wait.ticks + longestNap
      const { isConnected } = socketService
      // Who comes back, or gets a new connection, has missed what the back end said. So it gets its full time again.
      silence = isAway || isConnected !== wasConnected ? 0 : silence + waitTick
      wasConnected = isConnected
      wait.tickTo(ticks)
      if (silence < longestSilence) return
      if (this.awaitsAcceptance && !isConnected) this.fail(connectError)
      else if ((this.awaitsAcceptance && limitsAcceptance) || (limitsDrawing && ticks > lastProgressTick)) this.giveUp()
    })
  }
  private stopWaiting() {
    this.endWaiting()
    this.wait = undefined
  }
  private giveUp() {
    if (this.job) this.job.isGivenUp = true
    this.leaveToBackground()
    this.options.onTimeout()
  }

  // Called by the manager

  accepted() {
    // The screen may have stopped waiting while there was no connection.
    if (!this.wait || this.options.waitsFromAcceptance) this.startWaiting()
    this.options.onAccepted?.()
  }
  finish(result: DreamJobResult, answer?: DreamJob) {
    this.job = undefined
    if (this.wait) this.wait.isComplete = true
    this.stopWaiting()
    this.options.onResult(result, answer)
  }
  fail(error: ApiError) {
    if (!this.wait) return
    if (this.job) this.job.isGivenUp = true
    this.stopWaiting()
    this.options.onError(error)
  }
}
