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
  /** No answer came, or it was lost: the back end may draw it all the same. */
  | 'lost'
  /** Lost, and the user has asked for the same again: sent anew should the first request never have arrived. */
  | 'askedAgain'
  | 'drawing'
  | 'saving'

/** In seconds. */
const longestDrawing = 156
/** After that nobody waits for a picture any more. */
const forgottenAfter = 3_600_000

const characterOf = (roleId: unknown) => (roleId && roleId !== '0' && roleId !== 'null' ? roleId : undefined)
/** Prompts may come back rewritten. */
const fits = (request: JsonMap, { roleId, paintStyleId, imageDescription }: DreamImage) =>
  characterOf(request.roleId) === characterOf(roleId) &&
  (request.paintStyleId ?? paintStyleId) === paintStyleId &&
  (request.imageDescription || imageDescription) === (imageDescription || request.imageDescription)

/** A picture that the user has asked for. It is kept with the user's texts until it is shown, in the album, or refused. */
export class ImageJob {
  @observable accessor state: JobState = 'asked'
  /** Who gets the picture. Without one it goes to the album, unless the form that it is for may come back. */
  @observableRef accessor screen: JobScreen | undefined
  /** The id of the work that it is drawn for: its form gets the picture also after the end of the app. */
  @observable accessor draft: string | undefined
  @observableRef accessor answer: DreamJob | undefined
  private isSought = false

  private constructor(
    private readonly userId: string,
    readonly event: ImageJobEvent,
    private sent: SentRequest,
  ) {
    this.draft = sent.draft
  }
  static of(userId: string, event: ImageJobEvent, request: JsonMap) {
    const sent = { id: randomAlphanumeric(8), kind: event, said: [writeJson(request)], known: [], until: 0 }
    return new ImageJob(userId, event, sent)
  }
  /** As an earlier run of the app has left it. */
  static kept(userId: string, sent: SentRequest): ImageJob | undefined {
    const event = imageJobEvents.find((event) => event === sent.kind)
    if (!event) return
    const job = new ImageJob(userId, event, sent)
    job.answer = sent.answer && DreamJob.fromJson(sent.answer)
    job.state = job.answer ? 'drawing' : 'lost'
    return job
  }

  /** False when there is no connection. */
  send(): boolean {
    if (!socketService.sendSocketEvent(this.event, parseJson(this.said) as JsonMap)) return false
    const { longest, paper } = paidDrawing(longestDrawing)
    this.state = 'asked'
    this.forget()
    this.sent = { ...this.sent, draft: this.draft, until: Date.now() + longest, paper }
    keepSent(this.userId, this.sent)
    void this.noteOlderPictures()
    return true
  }
  /** Nothing that was there already is taken for this picture. */
  private async noteOlderPictures() {
    const { data } = await fetchTempAlbumPage(1)
    if (!data || this.answer) return
    this.sent = { ...this.sent, known: data.list.flatMap(({ jobId }) => jobId ?? []) }
    this.keep()
  }
  /** After a change of what outlives the app. */
  keep() {
    const { draft, answer } = this
    this.sent = { ...this.sent, draft, answer: answer?.toJson() }
    changeSent(this.userId, this.sent)
  }
  forget() {
    forgetSent(this.userId, this.sent)
  }

  private get said() {
    return this.sent.said[0] ?? '{}'
  }
  asksFor(event: ImageJobEvent, request: JsonMap) {
    return this.event === event && this.said === writeJson(request)
  }
  get jobId() {
    return this.answer?.jobId
  }
  get isForAlbum() {
    return !this.screen && !this.draft
  }
  get isUnanswered() {
    return !this.answer
  }

  /** What the back end has made of it, as far as that can be seen; nothing also while another search goes on. */
  async find(): Promise<ApiResult<DreamImage | undefined> | undefined> {
    if (this.isSought) return
    this.isSought = true
    const { jobId, sent } = this
    const look = async () => {
      const { error, data } = await pageList(fetchTempAlbumPage(1))
      return error ? { error } : { data: data.map((image) => ({ id: image.jobId, image })) }
    }
    const isIt = ({ image }: { image: DreamImage }, request: JsonMap) => (jobId ? image.jobId === jobId : fits(request, image))
    // Of a picture that is accepted the live connection tells.
    const reply = await findResult({ look, isIt, drawing: paidDrawing(longestDrawing) }, jobId ? { ...sent, until: 0 } : sent)
    this.isSought = false
    return reply.error ? reply : { data: reply.data?.image }
  }
  get isOverdue() {
    return Date.now() > this.sent.until + forgottenAfter
  }
}
