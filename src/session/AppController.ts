import { Controller } from '../kit/controller'
import { type BusEvents, type BusEventType, subscribeAppEvent } from '../service/events'
import { socketService } from './SocketService'
import type { SocketEventIn, SocketReplies } from './socketEvents'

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
}
