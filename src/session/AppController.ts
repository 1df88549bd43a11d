import { Controller } from '../kit/controller'
import { type BusEvents, type BusEventType, subscribeAppEvent } from '../service/events'
import { socketService } from './SocketService'
import type { SocketEventIn, SocketReplies } from './socketEvents'
import { UnsentTexts } from './UnsentTexts'

/** A page's controller that follows the app's notices and the back end's live replies while it is open. */
export abstract class AppController extends Controller {
  onEvent<T extends BusEventType>(type: T, handle: (payload: BusEvents[T]) => void) {
    return this.own(subscribeAppEvent(type, handle))
  }
  onReply<E extends SocketEventIn>(event: E, handle: (data: SocketReplies[E]) => void) {
    return this.own(
      socketService.replies.listen((reply) => {
        if (reply.event === event) handle(reply.data as SocketReplies[E])
      }),
    )
  }
  /**
   * What the user types here is there again when the session or the app has ended under it. Once they have left the
   * page it is gone. `place` tells the page from others of its kind, as by the id of what is edited.
   */
  protected keepTyped(place: string, read: () => string, restore: (typed: string) => void) {
    const texts = new UnsentTexts(place)
    const { typed } = texts.read()
    const before = read()
    if (typed) restore(typed)
    this.react(read, (text) => texts.keepTyped(text === before ? '' : text))
    this.own(() => texts.keepTyped(''))
  }
}
