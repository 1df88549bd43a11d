import { reaction, runInAction } from 'mobx'
import { currentLocale } from '../i18n/translate'
import { steadyTime } from '../kit/clock'
import type { Controller } from '../kit/controller'
import { nav } from '../kit/navigator'
import { Signal } from '../kit/signal'
import { CharacterRecord } from '../records/character'
import { DreamImage } from '../records/imageJobs'
import { eachRecord, isAbout, type Written } from '../records/record'
import { UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { type ApiResult, readsBehind, repeatIfLost } from './api/result'
import { subscribeAppEvent } from './events'

// The same character, world or user is often shown in several places, each with its own copy of the record. A change made in
// one place is passed on to all copies here, and to those in replies that are still on their way.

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
  /** Loads the records again without showing that it loads: after a change of the language, after `rereadAll`, and after the events in `rereadAfter`. */
  readonly reread?: () => unknown
  readonly rereadAfter?: readonly RereadEvent[]
  /**
   * Like `rereadAfter`, but not where the user saw the list when they made the change: an entry stays there, so that they can
   * undo what they just did.
   */
  readonly rereadUnseenAfter?: readonly RereadEvent[]
  /** Called when a record has changed or is new, for lists to which it may now belong, or no longer. */
  changed?(newer: HeldRecord): unknown
  /** Called when a record was deleted. */
  gone?(record: HeldRecord): unknown
}

const news = new Signal<(holder: RecordHolder, controller: Controller) => unknown>()
/** Every controller that shows records calls this once. It ends with the controller. */
export const holdRecords = (controller: Controller, holder: RecordHolder) => controller.own(news.listen((tell) => tell(holder, controller)))

type Visit = (held: Written) => unknown
/** What an object holds: the arguments of a page, or a page of a list. */
const withParts = (whole: unknown) => [whole, ...Object.values(whole ?? {})]
const eachHeld = (visit: Visit) =>
  runInAction(() => {
    // A page shows the record that it was opened with. The list that it came from may have loaded another copy since.
    for (const { args } of nav.openRoutes) eachRecord(withParts(args), visit)
    news.emit((holder) => eachRecord(holder.held?.(), visit))
  })

/** Changes that are shown already, while the back end has not confirmed them. Oldest first. */
const unconfirmed = new Set<{ record: HeldRecord; show: Visit; before: Partial<HeldRecord>; sent: Promise<unknown> }>()
/** No reply comes later than this, in milliseconds. */
const longestRequest = 60_000
/** What the phone has changed or deleted lately, oldest first, to repeat it on replies that do not know of it. */
let changes: { repeat: (reply: unknown) => unknown; time: number }[] = []
function keepForReplies(repeat: (reply: unknown) => unknown) {
  const time = steadyTime()
  changes = [...changes.filter((change) => time - change.time < longestRequest), { repeat, time }]
}
const inReply = (change: Visit) => (reply: unknown) => eachRecord(withParts(reply), change)
/**
 * Call it before each request. Its reply may not know what the user has changed meanwhile, nor that of a read what they have
 * changed a moment ago, so the returned function repeats these changes on it.
 */
export function followChanges(isRead: boolean) {
  const start = steadyTime()
  const since = isRead ? start - readsBehind : start
  return (reply: unknown) => {
    if (!isRead) noteChange(start)
    for (const { repeat, time } of changes) if (time > since) repeat(reply)
    for (const { show } of unconfirmed) inReply(show)(reply)
  }
}
function changeHeld(change: Visit) {
  keepForReplies(inReply(change))
  eachHeld(change)
}

/** Who has read since then may not know all that the phone has changed or heard. */
let behindSince = Number.POSITIVE_INFINITY
let catchUp: ReturnType<typeof setTimeout> | undefined
/** Reads may not know yet of what was changed or heard at this time. */
export const mayBeUnknown = (time: number) => time >= behindSince
/**
 * Call it when something was changed or heard, with the earliest time at which that may have happened. Who has read since then
 * reads once more, as soon as reads must know of it.
 */
export function noteChange(since = steadyTime()) {
  behindSince = Math.min(behindSince, since)
  clearTimeout(catchUp)
  catchUp = setTimeout(() => {
    const start = behindSince
    behindSince = Number.POSITIVE_INFINITY
    news.emit((holder, controller) => controller.lastAsked >= start && reread(holder, controller))
  }, readsBehind)
}
/** For tests: time has passed. */
export function forgetRecent() {
  changes = []
  behindSince = Number.POSITIVE_INFINITY
  clearTimeout(catchUp)
}

type Change = (held: HeldRecord) => unknown
const toCopiesOf = (record: HeldRecord, change: Change = (held) => held !== record && held.takeNewer(record)): Visit =>
  record.id ? (held) => held.isCopyOf(record) && change(held) : () => {}
const tellLists = (record: HeldRecord) => record.id && news.emit((holder) => holder.changed?.(record))
/** For a record that was just read from the back end: updates all copies on show. */
export const tellRead = (record: HeldRecord) => eachHeld(toCopiesOf(record))
/** Also updates lists to which it may belong by now, or no longer. */
export const tellNewest = (record: HeldRecord) =>
  runInAction(() => {
    tellRead(record)
    tellLists(record)
  })
/** For a record as it was saved: updates all copies, and lists to which it may now belong or no longer. */
export const tellChanged = (record: HeldRecord, change?: Change) =>
  runInAction(() => {
    changeHeld(toCopiesOf(record, change))
    tellLists(record)
  })
/** Sets some fields of a record, wherever it is on show. The returned function sets them in other copies. */
function setFields<R extends HeldRecord>(record: R, values: Partial<R>): Visit {
  Object.assign(record, values)
  const set = toCopiesOf(record, (held) => {
    // A list may show less of it.
    for (const [name, value] of Object.entries(values)) if (name in held) Reflect.set(held, name, value)
  })
  changeHeld(set)
  return set
}
/** For a record of which only these fields have changed. Whatever else it says may be old, and is told to nobody. */
export const setShown = <R extends HeldRecord>(record: R, values: Partial<R>) =>
  runInAction(() => {
    setFields(record, values)
    tellLists(record)
  })
/**
 * Shows a change everywhere while it is being sent, and takes it back if it is refused. Whatever else the reply tells of the
 * record was only read. The last change wins: it is sent after the one before it, which then yields nothing. The request may
 * arrive twice.
 */
export async function sendShown<R extends HeldRecord, T>(record: R, changes: Partial<R>, send: () => Promise<ApiResult<T>>) {
  const others = () => [...unconfirmed].filter((other) => other !== own && other.record.isCopyOf(record))
  const { promise: sent, resolve: end } = Promise.withResolvers<void>()
  const before = Object.fromEntries(Object.keys(changes).map((name) => [name, record[name as keyof R]]))
  const own = { record, before, sent, show: setFields(record, changes) }
  const [former] = others().slice(-1)
  unconfirmed.add(own)
  if (former) await former.sent
  const reply = others().length ? undefined : await repeatIfLost(send)
  unconfirmed.delete(own)
  end()
  const [next] = others()
  if (!next) {
    if (reply?.error) setFields(record, own.before as Partial<R>)
    else keepForReplies(inReply(own.show))
    return reply
  }
  if (!reply || reply.error) next.before = own.before
}
export function tellGone(record: HeldRecord) {
  if (!record.id) return
  keepForReplies((reply) => {
    const page = reply as { list?: unknown; total?: number } | undefined
    const list = page?.list ?? reply
    if (!Array.isArray(list)) return
    const others = list.filter((item) => !isAbout(item, record))
    if (page?.total) page.total -= list.length - others.length
    list.splice(0, list.length, ...others)
  })
  runInAction(() => news.emit((holder) => holder.gone?.(record)))
}

/** For a request that changes a record, and yields it as it was saved. */
export async function tellSaved<R extends HeldRecord>(request: Promise<ApiResult<R | undefined>>) {
  const reply = await request
  if (reply.data) tellChanged(reply.data)
  return reply
}

subscribeAppEvent('addCocChapter', ({ cocChapter }) => tellChanged(cocChapter))
subscribeAppEvent('albumHasBeAdded', ({ album }) => tellChanged(album))
subscribeAppEvent('albumHasBeDeleted', ({ albumIds }) => albumIds.forEach((id) => void tellGone(DreamImage.of({ id }))))
// Set directly, because an empty background picture means that it was removed, and `takeNewer` would not empty the field.
subscribeAppEvent('chatBGChanged', ({ character }) => setShown(character, { backgroundImage: character.backgroundImage }))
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
  changeHeld((held) => {
    if ((held instanceof CharacterRecord || held instanceof WorldBookRecord) && groupIds.includes(String(held.groupId))) held.groupId = 0
  }),
)
/** Who shows records to the user at this moment. */
export function whoIsSeen(): ReadonlySet<object> {
  const seen = new Set<object>()
  news.emit((_, controller) => controller.isSeen && seen.add(controller))
  return seen
}
function reread({ reread: read }: RecordHolder, controller: Controller) {
  controller.lastAsked = steadyTime()
  if (read) controller.whenSeen(read)
}
function rereadWhere(isConcerned: (holder: RecordHolder, controller: Controller) => unknown) {
  noteChange()
  news.emit((holder, controller) => isConcerned(holder, controller) && reread(holder, controller))
}
for (const type of rereadEvents)
  subscribeAppEvent(type, (told) => {
    const seen = told && 'seen' in told ? told.seen : whoIsSeen()
    rereadWhere(
      (holder, controller) => holder.rereadAfter?.includes(type) || (!seen.has(controller) && holder.rereadUnseenAfter?.includes(type)),
    )
  })
/** For something new that may appear anywhere. */
export const rereadAll = () => rereadWhere(() => true)
subscribeAppEvent('lostChangesSettled', rereadAll)
reaction(currentLocale, (_, previous) => previous && news.emit(reread))
