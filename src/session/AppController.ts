import { Controller } from '../kit/controller'
import { type BusEvents, type BusEventType, subscribeAppEvent } from '../service/events'
import { type HeldRecord, holdRecords } from '../service/heldRecords'
import { FormChanges, type Work } from './FormChanges'
import { socketService } from './SocketService'
import type { SocketEventIn, SocketReplies } from './socketEvents'

/** A page's controller that follows the app's notices and the back end's live replies while it is open. */
export abstract class AppController extends Controller {
  onEvent<T extends BusEventType>(type: T, handle: (payload: BusEvents[T]) => void) {
    return this.own(subscribeAppEvent(type, handle))
  }
  onReply<E extends SocketEventIn>(event: E, handle: (data: SocketReplies[E]) => void) {
    return this.own(socketService.replies.listen(event, handle))
  }

  private changes?: FormChanges
  /**
   * Makes this a form: what the user enters in its marked fields outlives the session and the app. Called when
   * everything stands as the page shows it at first.
   */
  protected keepEntered(work: Work, parts: Readonly<Record<string, object>> = { '': this }) {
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
  /** The same whenever something else in the app changes the record. */
  protected followRecord(record: () => HeldRecord, show: () => void) {
    holdRecords(this, { held: record, changed: (newer) => record().isCopyOf(newer) && this.takeNewest(show) })
  }
}
