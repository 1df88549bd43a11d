import { observable, observableRef } from 'mobx'
import type { JsonMap } from '../../kit/json'
import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { type DreamImage, DreamJob, type DreamJobResult } from '../../records/imageJobs'
import type { ApiError, ApiResult } from '../../service/api/result'
import { findResult, pageList } from '../../service/api/sendOnce'
import { changeSent, forgetSent, keepSent, type SentRequest } from '../../service/api/sentRequests'
import { socketService } from '../../session/SocketService'
import { paidDrawing } from '../../wallet/paidDrawing'
import { fetchTempAlbumPage } from '../albums/api'

export const imageJobEvents = ['dream_make', 'ai_call', 'album_make', 'world_book_make', 'world_book_coc_make'] as const
/** What a request for a picture is sent as. Its acceptance has the same name, its result that with "_callback". */
export type ImageJobEvent = (typeof imageJobEvents)[number]
export const isImageJob = ({ kind }: SentRequest) => imageJobEvents.some((event) => event === kind)

/** Waits for a picture of its own. */
export interface JobScreen {
  /** The back end draws it. */
  accepted(): void
  finish(result: DreamJobResult, answer?: DreamJob): void
  fail(error: ApiError): void
}

type JobState =
  /** Sent, and not answered yet. */
  | 'asked'
  /** Without an answer, which may have been lost: the back end may draw it all the same. */
  | 'lost'
  /** The user has asked for a lost one again: it is sent anew should it never have arrived. */
  | 'askedAgain'
  | 'drawing'
  /** Finished, and on its way to the album. */
  | 'saving'

/** In seconds. */
const longestDrawing = 156
/** So much later, one that is not among the finished pictures was never finished. */
const longestDelay = 3_600_000

const characterOf = (roleId: unknown) => (roleId && roleId !== '0' && roleId !== 'null' ? roleId : undefined)
/** Prompts may come back rewritten. */
const fits = (request: JsonMap, { roleId, paintStyleId, imageDescription }: DreamImage) =>
  characterOf(request.roleId) === characterOf(roleId) &&
  (request.paintStyleId ?? paintStyleId) === paintStyleId &&
  (request.imageDescription || imageDescription) === (imageDescription || request.imageDescription)

/** A picture that the user has asked for. It is kept with the user's texts until it is shown, in the album, or refused. */
export class ImageJob {
  @observable accessor state: JobState
  /** Who gets the picture. */
  @observableRef accessor screen: JobScreen | undefined
  /** The id of the work that it is drawn for, whose form gets it also after the end of the app. */
  @observable accessor draft: string | undefined
  /** The back end draws it. */
  @observableRef accessor answer: DreamJob | undefined
  private isSought = false

  /** `sent`: as an earlier run of the app has left it. */
  constructor(
    private readonly userId: string,
    private sent: SentRequest,
  ) {
    this.draft = sent.draft
    this.answer = sent.answer && DreamJob.fromJson(sent.answer)
    this.state = this.answer ? 'drawing' : 'lost'
  }
  static of(userId: string, event: ImageJobEvent, request: JsonMap) {
    return new ImageJob(userId, { id: randomAlphanumeric(8), kind: event, said: [writeJson(request)], known: [], until: 0 })
  }
  asksFor(event: ImageJobEvent, request: JsonMap) {
    return this.event === event && this.sent.said[0] === writeJson(request)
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
    if (!socketService.sendSocketEvent(event, parseJson(sent.said[0] ?? '{}') as JsonMap)) return false
    const { longest, paper } = paidDrawing(longestDrawing)
    this.state = 'asked'
    this.forget()
    this.sent = { ...sent, until: Date.now() + longest, paper }
    keepSent(userId, this.sent)
    void this.noteOlderPictures()
    return true
  }
  /** None of those that were there already is taken for this one. */
  private async noteOlderPictures() {
    const { data } = await fetchTempAlbumPage(1)
    if (data && !this.answer) this.keep({ known: data.list.flatMap(({ jobId }) => jobId ?? []) })
  }
  /** Who it is for and what the back end has answered outlives the app, with these changes. */
  keep(changes: Partial<SentRequest> = {}) {
    const { draft, answer } = this
    this.sent = { ...this.sent, draft, answer: answer?.toJson(), ...changes }
    changeSent(this.userId, this.sent)
  }
  forget() {
    forgetSent(this.userId, this.sent)
  }

  /** The finished picture; none once it is certain that there will never be one. Nothing at all where that is still open. */
  async find(): Promise<ApiResult<DreamImage | undefined> | undefined> {
    if (this.isSought) return
    this.isSought = true
    const { jobId, sent } = this
    const look = async () => {
      const { error, data } = await pageList(fetchTempAlbumPage(1))
      return error ? { error } : { data: data.map((image) => ({ id: image.jobId, image })) }
    }
    const isIt = ({ image }: { image: DreamImage }, request: JsonMap) => (jobId ? image.jobId === jobId : fits(request, image))
    // What becomes of one that is being drawn the live connection tells.
    const reply = await findResult({ look, isIt, drawing: paidDrawing(longestDrawing) }, jobId ? { ...sent, until: 0 } : sent)
    this.isSought = false
    if (reply.error) return reply
    const isOpen = jobId && !reply.data && Date.now() < sent.until + longestDelay
    return isOpen ? undefined : { data: reply.data?.image }
  }
}
