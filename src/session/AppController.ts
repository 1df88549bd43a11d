import { Controller } from '../kit/controller'
import type { ApiResult } from '../service/api/result'
import { type BusEvents, type BusEventType, subscribeAppEvent } from '../service/events'
import { type HeldRecord, holdRecords, tellRead } from '../service/heldRecords'
import { FormChanges, type Work } from './FormChanges'
import { socketService } from './SocketService'
import type { SocketEventIn, SocketReplies } from './socketEvents'

type ReadRecord = () => Promise<ApiResult<HeldRecord | undefined>>

/** A page's controller that follows the app's notices and the back end's live replies while it is open. */
export abstract class AppController extends Controller {
  onEvent<T extends BusEventType>(type: T, handle: (payload: BusEvents[T]) => void) {
    return this.own(subscribeAppEvent(type, handle))
  }
  onReply<E extends SocketEventIn>(event: E, handle: (data: SocketReplies[E]) => void) {
    return this.own(socketService.replies.listen(event, handle))
  }

  private changes?: FormChanges
  private read?: ReadRecord
  /**
   * Makes this a form: what the user enters in its marked fields outlives the session and the app. Called when
   * everything stands as the page shows it at first.
   */
  protected keepEntered(work: Work, parts?: Readonly<Record<string, object>>) {
    this.changes = new FormChanges(this, work, parts)
  }
  /** Names what is written in this form: see `Draft`. */
  get draftId() {
    return this.changes?.draft.id
  }
  protected get hasEntered() {
    return !!this.changes && !this.changes.isEmpty
  }
  protected isEntered(field: string) {
    return !!this.changes?.has(field)
  }
  /**
   * What is entered by now stays when the page closes, until `forgetEntered`: the user has saved it as a draft, or another
   * page sends it.
   */
  protected keepWhenLeft(isKept = true) {
    this.changes?.keepWhenLeft(isKept)
  }
  /** The back end has all of it, whether or not the page is still open. */
  protected forgetEntered() {
    this.changes?.forget()
  }
  /** `show` fills the whole form from a newer record. What the user has changed stays as it is. */
  protected takeNewest(show: () => void) {
    if (this.changes) this.changes.takeNewest(show)
    else show()
  }
  /**
   * For a form of something that is there already: `show` fills the whole form from the record, whenever anything changes
   * it, and soon with the newest, which `read` brings. What the user has changed stays as it is.
   */
  protected followRecord(record: () => HeldRecord | undefined, show: () => void, read: ReadRecord) {
    this.read = read
    holdRecords(this, { held: record })
    this.react(
      // A record notifies as a whole, whatever is read of it.
      () => [record()?.id],
      () => this.takeNewest(show),
    )
    return this.readNewest()
  }
  /** Again before the form is saved: another device may have changed the record meanwhile. */
  protected readNewest = async () => {
    const turn = this.latest('newest')
    const reply = await this.read?.()
    if (turn.current && reply?.data) tellRead(reply.data)
    return reply
  }
}
