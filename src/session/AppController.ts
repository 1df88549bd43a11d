import { Controller } from '../kit/controller'
import { isMap, parseJson, writeJson } from '../kit/json'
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
    return this.own(socketService.replies.listen(event, handle))
  }
  /**
   * What the user enters here is there again when the session or the app has ended under it; once they have left the
   * page it is gone. Called when everything stands as the page shows it at first: that is what tells it from others.
   */
  protected keepEntered<T extends object>(place: string, form: T, fields: readonly (keyof T & string)[]) {
    const read = () => writeJson(Object.fromEntries(fields.map((field) => [field, form[field]])))
    const texts = new UnsentTexts(place)
    const before = read()
    const kept = readKept(texts.read().typed)
    if (kept?.before === before) Object.assign(form, parseJson(kept.entered))
    this.react(read, (entered) => texts.keepTyped(entered === before ? '' : writeJson({ before, entered })))
    this.own(() => texts.keepTyped(''))
  }
}

function readKept(typed: string) {
  const kept = typed ? parseJson(typed) : undefined
  return isMap(kept) ? { before: String(kept.before), entered: String(kept.entered) } : undefined
}
