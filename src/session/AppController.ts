import { Controller } from '../kit/controller'
import { type BusEvents, type BusEventType, subscribeAppEvent } from '../service/events'
import { socketService } from './SocketService'
import type { SocketEventIn, SocketReplies } from './socketEvents'

/** A controller that can listen to the app's events and to what the back end sends live, for as long as it is open. */
export abstract class AppController extends Controller {
  onEvent<T extends BusEventType>(type: T, handle: (payload: BusEvents[T]) => void) {
    return this.own(subscribeAppEvent(type, handle))
  }
  onReply<E extends SocketEventIn>(event: E, handle: (data: SocketReplies[E]) => void) {
    return this.own(socketService.replies.listen(event, handle))
  }
}
