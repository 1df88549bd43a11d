import { observable, observableRef } from 'mobx'
import type { JsonMap } from '../../kit/json'
import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { type DreamImage, DreamJob, type DreamJobResult } from '../../records/imageJobs'
import { type ApiError, type ApiResult, mapData, readsBehind } from '../../service/api/result'
import { findResult } from '../../service/api/sendOnce'
import { changeSent, forgetSent, keepSent, type SentRequest } from '../../service/api/sentRequests'
import { socketService } from '../../session/SocketService'
import { paidDrawing } from '../../wallet/paidDrawing'
import { fetchTempAlbumPage } from '../albums/api'

export const imageJobEvents = ['dream_make', 'ai_call', 'album_make', 'world_book_make', 'world_book_coc_make'] as const
/**
 * The event that requests a picture. The back end accepts the request with an event of the same name, and sends the result
 * with one that ends in "_callback".
 */
export type ImageJobEvent = (typeof imageJobEvents)[number]
export const isImageJob = ({ kind }: SentRequest) => imageJobEvents.some((event) => event === kind)

/** A screen that waits for a picture. */
export interface JobScreen {
  /** The picture is saved to the album before the screen gets it. */
  readonly isForAlbum: boolean
  /** The back end has accepted the request and draws the picture. */
  accepted(): void
  finish(result: DreamJobResult, answer?: DreamJob): void
  fail(error: ApiError): void
}

type JobState =
  /** The request was sent and not answered yet. */
  | 'asked'
  /** No answer came. It may have been lost, and the back end may be drawing the picture. */
  | 'lost'
  /** The user has requested a lost picture again. It is sent again if the first request never arrived. */
  | 'askedAgain'
  | 'drawing'
  /** The picture is finished and being saved to the album. */
  | 'saving'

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

/** The job ids of pictures that are there or being drawn. None of them is taken for one that is requested later. */
const older = new Set<string>()
/** Called when a screen for pictures opens. A list that is read after a request may already have its picture. */
export async function noteOlderPictures() {
  const { data } = await fetchTempAlbumPage(1)
  for (const { jobId } of data?.list ?? []) if (jobId) older.add(jobId)
}

/** A picture that the user has requested. It is stored on the phone until it is shown, saved to the album, or refused. */
export class ImageJob {
  @observable accessor state: JobState
  /** The screen that gets the picture, if it is still open. */
  @observableRef accessor screen: JobScreen | undefined
  /** The draft for which it is drawn. That draft's form gets the picture, also after a restart of the app. */
  @observable accessor draft: string | undefined
  /** The back end's answer, once it has accepted the request. */
  @observableRef accessor answer: DreamJob | undefined
  /** Before the back end is asked again, after it could not answer. */
  pause?: { readonly length: number }
  private isSought = false

  /** `sent` is the stored job of an earlier run of the app. */
  constructor(
    private readonly userId: string,
    private sent: SentRequest,
  ) {
    this.draft = sent.draft
    this.answer = sent.answer && DreamJob.fromJson(sent.answer)
    this.state = this.answer ? 'drawing' : 'lost'
  }
  static of(userId: string, event: ImageJobEvent, request: JsonMap) {
    return new ImageJob(userId, { id: randomAlphanumeric(8), kind: event, said: writeJson(request), known: [], until: 0 })
  }
  asksFor(event: ImageJobEvent, request: JsonMap) {
    return this.event === event && this.sent.said === writeJson(request)
  }
  get event() {
    return this.sent.kind as ImageJobEvent
  }
  get jobId() {
    return this.answer?.jobId
  }
  get isForAlbum() {
    return !this.screen && !this.draft
  }

  /** False when there is no connection. */
  send(): boolean {
    const { event, userId, sent } = this
    if (!socketService.sendSocketEvent(event, parseJson(sent.said) as JsonMap)) return false
    const { longest, paper } = paidDrawing(longestDrawing)
    this.state = 'asked'
    this.forget()
    this.sent = { ...sent, known: [...older], until: Date.now() + longest, paper }
    keepSent(userId, this.sent)
    return true
  }
  /** Stores the job on the phone. */
  keep() {
    const { draft, answer } = this
    if (answer?.jobId) older.add(answer.jobId)
    this.sent = { ...this.sent, draft, answer: answer?.toJson() }
    changeSent(this.userId, this.sent)
  }
  forget() {
    forgetSent(this.userId, this.sent)
  }

  /**
   * Looks for the finished picture. The data is empty if it is certain that there will never be one. Returns nothing at all
   * if that is still open.
   */
  async find(): Promise<ApiResult<DreamImage | undefined> | undefined> {
    if (this.isSought) return
    this.isSought = true
    const { jobId, sent } = this
    const look = () => mapData(fetchTempAlbumPage(1), ({ list }) => list.map((image) => ({ id: image.jobId, image })))
    const isResult = ({ image }: { image: DreamImage }, request: JsonMap) => (jobId ? image.jobId === jobId : fits(request, image))
    const drawing = jobId ? undefined : paidDrawing(longestDrawing)
    // An accepted picture that does not turn up is still being drawn: the event will tell what becomes of it.
    const reply = await findResult({ look, isResult, drawing }, jobId ? { ...sent, known: [], until: Date.now() + readsBehind } : sent)
    this.isSought = false
    if (reply.error) return reply
    const isOpen = jobId && !reply.data && Date.now() < sent.until + longestDelay
    return isOpen ? undefined : { data: reply.data?.image }
  }
}
