import { reaction, runInAction } from 'mobx'
import { currentLocale } from '../i18n/translate'
import type { Controller } from '../kit/controller'
import { nav } from '../kit/navigator'
import { Signal } from '../kit/signal'
import { CharacterRecord } from '../records/character'
import { DreamImage } from '../records/imageJobs'
import { eachRecord, type Written } from '../records/record'
import { UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { postAppEvent, subscribeAppEvent } from './events'

// The same character, world or user is often shown in several places, each with its own copy of the record. A change made in
// one place is passed on to all copies here.

/** After these events, lists must be read again: only the back end knows what is in them now, and where. */
const rereadEvents = [
  'addDream',
  'addEntity',
  'blockOperations',
  'chatBGChanged',
  'deleteGroups',
  'followOperations',
  'refreshAlbumList',
  'unblockOperations',
  'worldBookConversationListNeedRefresh',
] as const
export type RereadEvent = (typeof rereadEvents)[number]

export interface HeldRecord extends Written {
  id?: string
}
/** A page, list, feed or chat that shows records. */
export interface RecordHolder {
  /** The records on show. They are searched at any depth, and copies of a changed record among them are updated. */
  held?(): unknown
  /** Loads the records again without showing that it loads: after a change of the language, and after the events in `rereadAfter`. */
  readonly reread?: () => unknown
  readonly rereadAfter?: readonly RereadEvent[]
  /** Like `rereadAfter`, but not while the user sees the list: an entry stays there, so that they can undo what they just did. */
  readonly rereadUnseenAfter?: readonly RereadEvent[]
  /** Called when a record has changed or is new, for lists to which it may now belong, or no longer. */
  changed?(newer: HeldRecord): unknown
  /** Called when a record was deleted. */
  gone?(record: HeldRecord): unknown
}

const news = new Signal<(holder: RecordHolder, controller: Controller) => unknown>()
/** Every controller that shows records calls this once. It ends with the controller. */
export const holdRecords = (controller: Controller, holder: RecordHolder) => controller.own(news.listen((tell) => tell(holder, controller)))

type Change = (held: HeldRecord) => unknown
function eachHeld(visit: (held: Written) => unknown) {
  // A page shows the record that it was opened with. The list that it came from may have loaded another copy since.
  for (const { args } of nav.openRoutes) eachRecord([args, ...Object.values(args ?? {})], visit)
  news.emit((holder) => eachRecord(holder.held?.(), visit))
}
function changeCopies(record: HeldRecord, change: Change = (held) => held !== record && held.takeNewer(record)) {
  if (record.id) eachHeld((held) => held.isCopyOf(record) && change(held))
}
/** For a record that was just read from the back end: updates all copies on show. */
export const tellRead = (record: HeldRecord) => runInAction(() => changeCopies(record))
/** For a record that was changed: updates all copies, and lists to which it may now belong or no longer. */
export const tellChanged = (record: HeldRecord, change?: Change) =>
  runInAction(() => {
    changeCopies(record, change)
    if (record.id) news.emit((holder) => holder.changed?.(record))
  })
export const tellGone = (record: HeldRecord) => runInAction(() => record.id && news.emit((holder) => holder.gone?.(record)))

/** Call it after changing a character or a world. */
export const postChange = (creation: CharacterRecord | WorldBookRecord) =>
  creation instanceof CharacterRecord
    ? postAppEvent('characterInfoChanged', { character: creation })
    : postAppEvent('worldBookUpdated', { worldBook: creation })

subscribeAppEvent('characterInfoChanged', ({ character }) => tellChanged(character))
subscribeAppEvent('worldBookUpdated', ({ worldBook }) => tellChanged(worldBook))
subscribeAppEvent('worldBookCreated', ({ worldBook }) => tellChanged(worldBook))
subscribeAppEvent('userInfoChanged', ({ userInfo }) => tellChanged(userInfo))
subscribeAppEvent('addCocChapter', ({ cocChapter }) => tellChanged(cocChapter))
subscribeAppEvent('cocChapterChanged', ({ cocChapter }) => tellChanged(cocChapter))
subscribeAppEvent('albumHasBeAdded', ({ album }) => tellChanged(album))
subscribeAppEvent('albumHasBeDeleted', ({ albumIds }) => albumIds.forEach((id) => void tellGone(DreamImage.of({ id }))))
subscribeAppEvent('memoryBank', ({ memoryBank }) => tellChanged(memoryBank))
// Set directly, because an empty background picture means that it was removed, and `takeNewer` would not empty the field.
subscribeAppEvent('chatBGChanged', ({ character }) =>
  changeCopies(character, (held) => {
    if (held instanceof CharacterRecord) held.backgroundImage = character.backgroundImage
  }),
)
for (const [type, blockState] of [
  ['blockOperations', 'BLOCK'],
  ['unblockOperations', 'NORMAL'],
] as const)
  subscribeAppEvent(type, ({ userInfo }) =>
    tellChanged(userInfo.copy({ blockState }), (held) => {
      // `BLOCKED` means that this person has blocked the user, which does not change when the user blocks or unblocks them.
      if (held instanceof UserRecord && held.blockState !== 'BLOCKED') held.blockState = blockState
    }),
  )
subscribeAppEvent('deleteGroups', ({ groupIds }) =>
  eachHeld((held) => {
    if ((held instanceof CharacterRecord || held instanceof WorldBookRecord) && groupIds.includes(String(held.groupId))) held.groupId = 0
  }),
)
const reread = ({ reread: read }: RecordHolder, controller: Controller) => read && controller.whenSeen(read)
for (const type of rereadEvents)
  subscribeAppEvent(type, () =>
    news.emit((holder, controller) => {
      const isConcerned = holder.rereadAfter?.includes(type) || (!controller.isSeen && holder.rereadUnseenAfter?.includes(type))
      if (isConcerned) reread(holder, controller)
    }),
  )
reaction(currentLocale, (_, previous) => previous && news.emit(reread))
