import { reaction, runInAction } from 'mobx'
import { currentLocale } from '../i18n/translate'
import type { Controller } from '../kit/controller'
import { Signal } from '../kit/signal'
import { CharacterRecord } from '../records/character'
import { DreamImage } from '../records/imageJobs'
import { eachRecord, type Written } from '../records/record'
import { UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { postAppEvent, subscribeAppEvent } from './events'

// The same character, world or user is on show in many places, often in copies. What becomes of it reaches all of them here.

/** Notices of something that only the back end can put in its place. */
const additions = [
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
export type Addition = (typeof additions)[number]

export interface HeldRecord extends Written {
  id?: string
}
/** A page, list, feed or chat that shows records. */
export interface RecordHolder {
  /** The records, with all that lies in them. They take over by themselves what a newer copy tells. */
  held?(): unknown
  /** Reads them again without a sign of it: in another language, and after the notices named. Out of sight it waits. */
  readonly reread?: () => unknown
  readonly rereadAfter?: readonly Addition[]
  /** Only what was done elsewhere: whoever sees the list may take back there what they did there. */
  readonly rereadUnseenAfter?: readonly Addition[]
  /** For whoever gains or loses something by a change, or by what is new. */
  changed?(newer: HeldRecord): unknown
  /** It was deleted. */
  gone?(record: HeldRecord): unknown
}

const news = new Signal<(holder: RecordHolder, controller: Controller) => unknown>()
/** Said once, by whoever shows records; it ends with their controller. */
export const holdRecords = (controller: Controller, holder: RecordHolder) => controller.own(news.listen((tell) => tell(holder, controller)))

type Change = (held: HeldRecord) => unknown
function changeCopies(record: HeldRecord, change: Change = (held) => held !== record && held.takeNewer(record)) {
  if (record.id) news.emit((holder) => eachRecord(holder.held?.(), (held) => held.isCopyOf(record) && change(held)))
}
/** One that was just read: whoever shows it shows what it tells. */
export const tellRead = (record: HeldRecord) => runInAction(() => changeCopies(record))
/** For what has no notice of its own. */
export const tellChanged = (record: HeldRecord, change?: Change) =>
  runInAction(() => {
    changeCopies(record, change)
    if (record.id) news.emit((holder) => holder.changed?.(record))
  })
export const tellGone = (record: HeldRecord) => runInAction(() => record.id && news.emit((holder) => holder.gone?.(record)))

/** For whoever has changed a character or world. */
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
// None means that there is none any more.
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
      // Who has blocked the user still does.
      if (held instanceof UserRecord && held.blockState !== 'BLOCKED') held.blockState = blockState
    }),
  )
subscribeAppEvent('deleteGroups', ({ groupIds }) =>
  news.emit((holder) =>
    eachRecord(holder.held?.(), (held) => {
      if ((held instanceof CharacterRecord || held instanceof WorldBookRecord) && groupIds.includes(String(held.groupId))) held.groupId = 0
    }),
  ),
)
const reread = ({ reread: read }: RecordHolder, controller: Controller) => read && controller.whenSeen(read)
for (const type of additions)
  subscribeAppEvent(type, () =>
    news.emit((holder, controller) => {
      const isConcerned = holder.rereadAfter?.includes(type) || (!controller.isSeen && holder.rereadUnseenAfter?.includes(type))
      if (isConcerned) reread(holder, controller)
    }),
  )
reaction(currentLocale, (_, previous) => previous && news.emit(reread))
