import { observable, observableRef } from 'mobx'
import { steadyTime } from '../../kit/clock'
import type { JsonMap } from '../../kit/json'
import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { type DreamImage, DreamJob, DreamJobResult } from '../../records/imageJobs'
import { type ApiError, type ApiResult, mapData, readsBehind, sessionOver } from '../../service/api/result'
import { findResult } from '../../service/api/sendOnce'
import { changeSent, forgetSent, keepSent, type SentRequest } from '../../service/api/sentRequests'
import { socketService } from '../../session/SocketService'
import { UnsentTexts } from '../../session/UnsentTexts'
import { paidDrawing } from '../../wallet/paidDrawing'
import { fetchTempAlbumPage } from '../albums/api'
import { albumPicture } from '../drawing/drawingRequest'

export const imageJobEvents = ['dream_make', 'ai_call', 'album_make', 'world_book_make', 'world_book_coc_make'] as const
/**
 * The event that requests a picture. The back end accepts the request with an event of the same name, and sends the result
 * with one that ends in "_callback".
 */
export type ImageJobEvent = (typeof imageJobEvents)[number]
export const isImageJob = ({ kind }: SentRequest) => imageJobEvents.some((event) => event === kind)

/** A screen that has requested a picture. */
export interface JobScreen {
  /** The picture is saved to the album before the screen gets it. */
  readonly savesToAlbum: boolean
  /** The back end has accepted the request and draws the picture. */
  accepted(): void
  finish(result: DreamJobResult, answer?: DreamJob): void
  fail(error: ApiError): void
}

/** In seconds. */
const longestDrawing = 156
/** If a picture is not among the finished ones after this time, it was never finished. */
const longestDelay = 3_600_000

const characterOf = (roleId: unknown) => (roleId && roleId !== '0' && roleId !== 'null' ? roleId : undefined)
/** Prompts are not compared, because the back end may rewrite them. */
const fits = (request: JsonMap, { roleId, paintStyleId, imageDescription }: DreamImage) =>
  characterOf(request.roleId) === characterOf(roleId) &&
  (request.paintStyleId ?? paintStyleId) === paintStyleId &&
  (!request.imageDescription || !imageDescription || request.imageDescription === imageDescription)

/** What the user has described for the album. */
const description = () => new UnsentTexts(`new ${albumPicture.new}`)

/** The job ids of pictures that are there or being drawn. None of them is taken for one that is requested later. */
const older = new Set<string>()
/** Called when a screen for pictures opens. A list that is read after a request may already have its picture. */
export async function noteOlderPictures() {
  const { data } = await fetchTempAlbumPage(1)
  for (const { jobId } of data?.list ?? []) if (jobId) older.add(jobId)
}

/** A picture that the user has requested. It is stored on the phone until it is shown, saved to the album, or refused. */
export class ImageJob {
  /** The screen that gets the picture, if it is still open. */
  @observableRef accessor screen: JobScreen | undefined
  /** As it is stored on the phone. */
  @observableRef private accessor sent: SentRequest
  /** The answer was lost, but the photo paper is spent: the picture is being drawn. */
  @observable private accessor isPaid = false
  /** The user was told that there will be no picture. One that comes after all still reaches its screen. */
  isGivenUp = false
  /** The finished picture, which the album does not have yet. */
  result?: DreamJobResult
  isSaving = false
  /** When the phone no longer tries to save it, by `steadyTime`. */
  saveUntil?: number
  /** Before the back end is asked again, after it could not answer. */
  pause?: { readonly length: number }
  /** When the connection over which it was requested was found to have broken, by `steadyTime`. */
  private brokenAt?: number
  /** The latest search. It replaces the ones before it. */
  private search?: object

  /** `sent` is the stored job of an earlier run of the app. */
  constructor(
    private readonly userId: string,
    sent: SentRequest,
  ) {
    this.sent = sent
    if (this.jobId) older.add(this.jobId)
  }
  static of(userId: string, event: ImageJobEvent, request: JsonMap) {
    return new ImageJob(userId, { id: randomAlphanumeric(8), kind: event, said: writeJson(request), known: [], until: 0 })
  }
  get event() {
    return this.sent.kind as ImageJobEvent
  }
  /** The draft for which it is drawn. That draft's form gets the picture, also after a restart of the app. */
  get draft() {
    return this.sent.draft
  }
  /** The back end's answer, once it has accepted the request. */
  get answer() {
    return this.sent.answer && DreamJob.fromJson(this.sent.answer)
  }
  get jobId() {
    return this.answer?.jobId
  }
  get isAccepted() {
    return this.isPaid || !!this.sent.answer
  }
  /** Whether a screen has shown that the picture is being drawn. */
  get isShown() {
    return !!this.sent.isShown
  }
  /** Stands for the picture in lists. */
  get id() {
    return this.jobId ?? this.sent.id
  }
  /** Neither a screen nor a form gets the picture, so it goes to the album. */
  get isInBackground() {
    return !this.screen && !this.draft
  }
  /** The connection has not broken since the request was sent. So its answer has arrived, or will. */
  private get isHeard() {
    return socketService.isConnected && !this.brokenAt && !this.isGivenUp
  }
  /** Whether a refusal may be the answer to this request. */
  get mayBeRefused() {
    return !this.isAccepted && (!!this.screen || this.isHeard)
  }
  /** Whether the user asks for this picture once more, because they have seen nothing of it. Otherwise they want another one. */
  isMissed(event: ImageJobEvent, request: JsonMap) {
    return !this.isShown && !this.isHeard && this.event === event && this.sent.said === writeJson(request)
  }

  /** False when there is no connection. */
  send(): boolean {
    const { event, userId, sent } = this
    if (!socketService.sendSocketEvent(event, parseJson(sent.said) as JsonMap)) return false
    const { longest, paper } = paidDrawing(longestDrawing)
    this.brokenAt = undefined
    this.forget()
    const form = event === 'album_make' ? description().read().typed : undefined
    this.sent = { ...sent, form, known: [...older], until: Date.now() + longest, paper }
    keepSent(userId, this.sent)
    return true
  }
  /** `answer` is missing if it was lost. */
  accept(answer?: DreamJob) {
    if (answer?.jobId) older.add(answer.jobId)
    else this.isPaid = true
    if (this.screen) this.isGivenUp = false
    this.keep(answer && { answer: answer.toJson() })
    const { form } = this.sent
    // Found there again, it would be sent again.
    if (form && form === description().read().typed) description().forgetWithParts()
  }
  /** Without a screen and a draft, the picture goes to the album. */
  give(screen?: JobScreen, draft?: string) {
    this.screen = screen
    if (screen) this.isGivenUp = false
    this.keep({ draft })
  }
  /** The picture with this job id was requested otherwise. */
  exclude(jobId: string | undefined) {
    if (jobId && !this.answer) this.keep({ known: [...this.sent.known, jobId] })
  }
  /** Stores the job on the phone. */
  private keep(changes?: Partial<SentRequest>) {
    const { screen, isPaid } = this
    const sent = { ...this.sent, ...changes }
    this.sent = { ...sent, isShown: sent.isShown || (!!screen && (isPaid || !!sent.answer)) }
    changeSent(this.userId, this.sent)
  }
  forget() {
    forgetSent(this.userId, this.sent)
  }

  /**
   * Looks for the finished picture. The data is 'lost' if the request has never arrived, so that nothing was paid for, and
   * empty if there will be no picture for another reason. Returns nothing at all if that is open: an event, or a later search,
   * will tell. `onPaid` is called once it is certain that the picture is being drawn.
   */
  async find(onPaid: () => void): Promise<ApiResult<DreamJobResult | 'lost' | undefined> | undefined> {
    if (this.result) return { data: this.result }
    if (!this.sent.until) return { data: 'lost' }
    this.brokenAt ??= steadyTime()
    const search = {}
    this.search = search
    const { jobId, sent, brokenAt } = this
    const isOver = () => this.search !== search || this.jobId !== jobId
    const look = async () => {
      if (isOver()) return { error: sessionOver }
      return mapData(fetchTempAlbumPage(1), ({ list }) => list.map((image) => ({ id: image.jobId, image })))
    }
    // What is known may grow while this searches.
    const isResult = ({ id = '', image }: { id?: string; image: DreamImage }, request: JsonMap) =>
      jobId ? id === jobId : !this.sent.known.includes(id) && fits(request, image)
    const paid = paidDrawing(longestDrawing)
    let isLost = false
    const readPaper = async () => {
      const reply = await paid.readPaper()
      isLost = reply.data === sent.paper
      if (!reply.error && reply.data < (sent.paper ?? 0) && !isOver()) onPaid()
      return reply
    }
    // An accepted picture that does not turn up is still being drawn.
    const reply = await (jobId
      ? findResult({ look, isResult }, { ...sent, known: [], until: Date.now() + readsBehind })
      : findResult(
          { look, isResult, drawing: { ...paid, readPaper } },
          { ...sent, until: Date.now() + brokenAt - steadyTime() + paid.longest },
        ))
    if (isOver()) return
    if (reply.error) return reply
    if (reply.data) return { data: DreamJobResult.fromJson(reply.data.image.toJson()) }
    const isOpen = jobId && Date.now() < sent.until + longestDelay
    return isOpen ? undefined : { data: isLost ? 'lost' : undefined }
  }
}
