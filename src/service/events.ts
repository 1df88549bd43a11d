import { Signals } from '../kit/signal'
import type { CharacterRecord } from '../records/character'
import type { CocChapter } from '../records/cocChapter'
import type { DreamImage } from '../records/imageJobs'
import type { UserRecord } from '../records/user'

/**
 * The events that parts of the app post when they have changed something, with what each one carries. Open screens listen
 * and update themselves.
 */
export interface BusEvents {
  addCocChapter: { cocChapter: CocChapter }
  /** The user has published a dream. */
  addDream: undefined
  /** The user has made a character, or appealed for a refused one. */
  addEntity: undefined
  albumHasBeAdded: { album: DreamImage }
  albumHasBeDeleted: { albumIds: string[] }
  albumJobStateChanged: undefined
  albumReachedMaxLimit: undefined
  blockOperations: { userInfo: UserRecord }
  chatBGChanged: { character: CharacterRecord }
  deleteGroups: { groupIds: string[] }
  /** With those who were in sight when the user asked for it, if they may have gone elsewhere since. */
  followOperations: { seen: ReadonlySet<object> } | undefined
  invitationCodeParsed: undefined
  isWorldBookFileProcesseResult: { worldBookId: string; result: boolean }
  /** Changes whose replies were lost have been carried out by now, or never will be. */
  lostChangesSettled: undefined
  messageToolBarNeedDismiss: undefined
  refreshAlbumList: undefined
  socketIOConnectError: undefined
  socketIOConnected: undefined
  socketIOConnecting: undefined
  unblockOperations: { userInfo: UserRecord }
  voiceDownloadCompleted: { voiceIdentifier: string }
  worldBookConversationListNeedRefresh: undefined
}
export type BusEventType = keyof BusEvents

const bus = new Signals<BusEvents>()

/** Listeners are called in a later step, in the order of posting. */
export function postAppEvent<T extends BusEventType>(
  type: T,
  ...[payload]: undefined extends BusEvents[T] ? [payload?: BusEvents[T]] : [payload: BusEvents[T]]
) {
  queueMicrotask(() => bus.emit(type, payload as BusEvents[T]))
}
export const subscribeAppEvent = <T extends BusEventType>(type: T, handler: (payload: BusEvents[T]) => void) => bus.listen(type, handler)
