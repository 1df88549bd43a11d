import { type JsonMap, writeJson } from '../../kit/json'
import { DreamImage, DreamJob, DreamJobResult } from '../../records/imageJobs'
import { type ApiResult, connectError } from '../../service/api/result'
import { recover, sendOnce } from '../../service/api/sendOnce'
import { socketService } from '../../session/SocketService'
import { paidDrawing } from '../../wallet/paidDrawing'
import { fetchTempAlbumPage } from '../albums/api'
import type { ImageJobEvent, JobOwner } from './AlbumJobManager'

/** In seconds. */
const longestDrawing = 156

interface Request {
  owner: JobOwner
  content: string
  answer: (reply: ApiResult<DreamJob>) => void
  /** Once it is known what became of the request. */
  settled?: Promise<unknown>
  /** Also when it was accepted so late that nobody waited any more. */
  job?: DreamJob
}
/** Where the pictures go. */
interface Keeper {
  isKnown(jobId: string | undefined): boolean
  /** Whether the job is still drawn, for a screen or for the album. */
  isDrawn(jobId: string | undefined): boolean
  handOver(job: DreamJob, to: JobOwner, isWanted: boolean): void
  finish(result: DreamJobResult, owner: JobOwner): void
}

const characterOf = (roleId: unknown) => (roleId && roleId !== '0' && roleId !== 'null' ? roleId : undefined)
/** Prompts may come back rewritten. */
const fits = (wish: JsonMap, { roleId, paintStyleId, imageDescription }: DreamImage) =>
  characterOf(wish.roleId) === characterOf(roleId) &&
  (wish.paintStyleId ?? paintStyleId) === paintStyleId &&
  (wish.imageDescription || imageDescription) === (imageDescription || wish.imageDescription)

/** Looks again until it is answered; when the connection is gone, the next one begins anew. */
export async function insist(look: () => Promise<boolean>) {
  while (!(await look()) && socketService.isConnected) await new Promise((resolve) => setTimeout(resolve, 5000))
}

/**
 * What screens ask the back end to draw. It answers with an event, which is lost when the connection breaks: the
 * picture is paid for all the same, and is found among those that were never saved.
 */
export class JobRequests {
  /** Oldest first. */
  private unanswered: readonly Request[] = []
  /** Those whose answer was lost, until it is known what became of them. */
  private lost: readonly Request[] = []
  private readonly latest = new WeakMap<JobOwner, Request>()

  constructor(private readonly keeper: Keeper) {}

  /** False when there is no connection. */
  ask(owner: JobOwner, wish: JsonMap): boolean {
    const { promise: answered, resolve: answer } = Promise.withResolvers<ApiResult<DreamJob>>()
    const request: Request = { owner, answer, content: `${owner.event} ${writeJson(wish)}` }
    const paid = paidDrawing(longestDrawing)
    const sending: { isSent?: boolean; before?: ReturnType<typeof fetchTempAlbumPage> } = {}
    const settled = sendOnce<DreamJob, DreamJob | DreamImage, undefined>({
      content: request.content,
      mayRunTwice: true,
      send: () => {
        sending.isSent = socketService.sendSocketEvent(owner.event, wish)
        if (!sending.isSent) return Promise.resolve({ error: connectError })
        this.unanswered = [...this.unanswered, request]
        sending.before = fetchTempAlbumPage(1)
        return answered
      },
      find: async () => {
        const { job } = request
        if (job) return { data: this.keeper.isDrawn(job.jobId) ? [job] : [] }
        const before = (await sending.before)?.data?.list ?? []
        const { error, data } = await fetchTempAlbumPage(1)
        if (error) return { error }
        const isNew = ({ jobId }: DreamImage) => !this.keeper.isKnown(jobId) && !before.some((image) => image.jobId === jobId)
        return { data: data.list.filter((image) => isNew(image) && fits(wish, image)) }
      },
      work: { ...paid, hasBegun: async () => (request.job ? { data: false } : paid.hasBegun()) },
    })
    if (sending.isSent === false) return false
    request.settled = settled
    this.latest.set(owner, request)
    void settled.then(({ error, data }) => {
      // What was sent is answered by an event.
      if (data && !(sending.isSent && data === request.job)) this.take(request, data)
      else if (error && !sending.isSent) owner.fail(error)
    })
    return true
  }
  /** The owner has another picture by now, or no longer waits: one that still comes goes to the album. */
  forget(owner: JobOwner) {
    this.latest.delete(owner)
  }
  /** No answer for too long. It still counts when it comes, or when the same is asked for again. */
  giveUp(owner: JobOwner) {
    this.forget(owner)
    for (const request of this.unanswered) if (request.owner === owner) request.answer({ error: connectError })
  }
  answer(reply: ApiResult<DreamJob>, isIt: (owner: JobOwner) => boolean) {
    const request = this.unanswered.find(({ owner }) => isIt(owner))
    if (!request) return
    this.unanswered = this.unanswered.filter((other) => other !== request)
    request.job = reply.data
    request.answer(reply)
  }
  /** The back end had not answered yet when the connection broke, and does so over the next one. */
  answerLate(job: DreamJob, event: ImageJobEvent): boolean {
    const request = this.lost.find(({ owner }) => owner.event === event)
    if (!request) return false
    this.lost = this.lost.filter((other) => other !== request)
    request.job = job
    this.take(request, job)
    return true
  }
  /** Most of what was asked before a new connection is never answered. */
  onConnected() {
    this.lost = [...this.lost, ...this.unanswered]
    this.unanswered = []
    for (const request of this.lost) void insist(() => this.regain(request))
  }
  private async regain(request: Request) {
    const { owner, content, settled } = request
    request.answer({ error: connectError })
    await settled
    const { error, data: found } = await recover<DreamJob | DreamImage>(content)
    if (error) return false
    this.lost = this.lost.filter((other) => other !== request)
    if (found) this.take(request, found)
    else if (this.latest.get(owner) === request && owner.openRequests > 0) owner.fail(connectError)
    return true
  }
  private take(request: Request, found: DreamJob | DreamImage) {
    const { owner } = request
    const { jobId, prompt, negativePrompt } = found
    if (owner.pendingJobId === jobId) return
    this.keeper.handOver(DreamJob.of({ jobId, prompt, negativePrompt }), owner, this.latest.get(owner) === request)
    if (found instanceof DreamImage) this.keeper.finish(DreamJobResult.fromJson(found.toJson()), owner)
  }
}
