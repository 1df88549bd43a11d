import { observable, observableShallow } from 'mobx'
import { Controller, type Turn } from '../../kit/controller'
import { isAbout } from '../../records/record'
import type { PageData } from '../../service/api/envelope'
import { type ApiResult, unknownError } from '../../service/api/result'
import { type Addition, type HeldRecord, holdRecords, type RecordHolder } from '../../service/heldRecords'
import { showToast } from '../feedback/toast'

export type PageStatus = 'STATUS_CONTENT' | 'STATUS_LOADING' | 'STATUS_EMPTY' | 'STATUS_ERROR'

/** Changes that come together are asked for once. */
const refreshDelay = 350

/** Neighbouring pages, by their numbers. */
type PageRange = readonly [first: number, last: number]
interface Pages<T> extends Omit<PageData<T>, 'list'> {
  lists: readonly (readonly T[])[]
}

/**
 * A list that the back end delivers in numbered pages. Page 1 replaces the items, later pages are added to them.
 * Its records follow what becomes of them elsewhere. A list that changes with it says so in `belongs` and `rereadAfter`.
 */
export abstract class PagedListController<T> extends Controller implements RecordHolder {
  @observableShallow accessor items: T[] = []
  @observable accessor status: PageStatus = 'STATUS_LOADING'
  @observable accessor totalCount = 0
  /** The last page reported a next one. */
  @observable accessor hasMore = false
  /** The first load was asked for. */
  loaded = false
  private running?: { isAnew: boolean; end: Promise<void> }
  private renewal?: Turn
  /** Where each page ends in the list. That stays the same when items come or go before it. */
  private ends: readonly number[] = []
  /** Items that may have changed since they came. */
  private old: ReadonlySet<T> = new Set()
  /** Items near the screen. */
  private near: readonly T[] = []
  private stopRefresh = () => {}

  constructor() {
    super()
    holdRecords(this, this)
  }

  protected abstract fetchPage(pageNumber: number): Promise<ApiResult<PageData<T>>>
  /** False, for instance while an id is missing, empties the list without a request. */
  protected canLoad() {
    return true
  }
  /** What an item is known by; one without it is never taken for another. */
  protected idOf(item: T): unknown {
    return (item as { id?: unknown }).id
  }
  private indexOf(item: T | undefined) {
    const id = item && this.idOf(item)
    return this.items.findIndex((other) => other === item || (id !== undefined && this.idOf(other) === id))
  }
  /** An item that moved down while the list was loading comes again in a later page. */
  private withoutRepeats(items: readonly T[]): T[] {
    const known = new Map<unknown, T>()
    for (const item of items) known.set(this.idOf(item) ?? Symbol(), item)
    return [...known.values()]
  }

  /** The last page among the items. */
  get pageNumber() {
    return Math.max(1, this.ends.length)
  }
  /** The page that this place in the list belongs to; behind all pages, the next one. */
  private pageAt(index: number) {
    const place = this.ends.findIndex((end) => index < end)
    return (place < 0 ? this.ends.length : place) + 1
  }

  /** What a tab calls each time it is shown. */
  async loadOnce() {
    if (!this.loaded) await this.refreshFirstPage()
  }

  /** Asks anew even while another load runs, whose page is then dropped: the filter may have changed since. */
  refreshFirstPage = () => this.run()
  /**
   * For what was changed elsewhere. Nothing moves away under the user, and it costs the same in a list of any length:
   * what is near the screen is asked for again at once, the rest when it comes near. Out of sight all of it waits.
   */
  reread = async () => {
    if (this.loaded) await (this.canLoad() ? this.whenSeen(this.refreshPages) : this.refreshFirstPage())
  }
  refreshSoon = () => {
    this.stopRefresh()
    this.stopRefresh = this.after(refreshDelay, this.reread)
  }
  private refreshPages = () => {
    if (this.running?.isAnew || !this.items.length) return this.refreshFirstPage()
    this.old = new Set(this.items)
    return this.renew(this.oldPages ?? [1, 1])
  }
  /** The view tells which items are near the screen. */
  see = (items: readonly unknown[]) => {
    this.near = items as readonly T[]
    if (!this.isRenewing) void this.renew(this.oldPages)
  }

  /** For another question, such as a new filter: what answered the old one goes at once. */
  startOver = () => {
    this.items = []
    return this.refreshFirstPage()
  }

  /** After a next page that is still on its way comes the one behind it. */
  loadNextPage = async (): Promise<void> => {
    const { running } = this
    if (!this.hasMore) return
    // Once items have left the list, what comes next stands on an earlier page.
    if (!running) return this.run([this.pageAt(this.items.length), this.ends.length + 1])
    await running.end
    return this.loadNextPage()
  }

  // What becomes of its records elsewhere

  readonly rereadAfter: readonly Addition[] = []
  readonly rereadUnseenAfter: readonly Addition[] = []
  held() {
    return this.items
  }
  /** Whether a changed record belongs into the list; nothing where that cannot be told, or the change has no say in it. */
  protected belongs(_record: HeldRecord): boolean | undefined {
    return undefined
  }
  changed(record: HeldRecord) {
    const isHere = this.items.some((item) => isAbout(item, record))
    const belongs = this.belongs(record)
    if (isHere && belongs === false) this.gone(record)
    // A load that is under way may bring back what was there before, and what left may have been counted further down.
    else if (isHere ? this.running || this.isRenewing : belongs || (belongs === false && this.hasMore)) void this.reread()
  }
  gone(record: HeldRecord) {
    for (const item of this.items.filter((one) => isAbout(one, record))) this.removeItem(item)
  }

  /** Takes another copy of an item, which was changed elsewhere. False when the list does not hold it. */
  replaceItem(item: T): boolean {
    const index = this.indexOf(item)
    if (index >= 0) this.items[index] = item
    return index >= 0
  }
  /** One that the back end has just put at the front of the list. */
  protected addItem(item: T) {
    if (this.replaceItem(item)) return
    this.items.unshift(item)
    this.totalCount++
    this.status = 'STATUS_CONTENT'
    // A load that is under way may not know it yet.
    if (this.running || this.isRenewing) void this.reread()
  }
  /** After the back end has deleted it. A refresh may have brought another copy of it meanwhile. */
  protected removeItem(item: T) {
    const index = this.indexOf(item)
    if (index < 0) return
    this.items.splice(index, 1)
    this.totalCount--
    // A load that is under way may still bring it back.
    if (this.running || this.isRenewing || !this.items.length) void this.reread()
  }

  /** Begins anew, or adds the next pages. */
  private async run(next?: PageRange) {
    this.loaded = true
    const running = { isAnew: !next, end: this.load(next) }
    this.running = running
    await running.end
    if (this.running === running) this.running = undefined
  }
  private async load(next?: PageRange) {
    const turn = this.latest('page')
    if (!next) this.cancel('renewal')
    if (!this.canLoad()) return this.empty()
    if (!next && !this.items.length) this.status = 'STATUS_LOADING'
    const { old } = this
    const { data, error } = await this.fetchPages(next ?? [1, 1])
    if (!turn.current) return
    // Something was changed after this was asked for.
    if (data && old !== this.old) this.old = new Set([...this.old, ...data.lists.flat()])
    if (error) showToast(error.message)
    else this.take(data, next)
    if (this.items.length) this.status = 'STATUS_CONTENT'
    else this.status = error ? 'STATUS_ERROR' : 'STATUS_EMPTY'
    if (this.status === 'STATUS_ERROR') this.whenOnline(() => turn.current && void this.refreshFirstPage())
  }

  protected get isRenewing() {
    return !!this.renewal?.current
  }
  /** The pages of those items near the screen that may have changed. */
  private get oldPages(): PageRange | undefined {
    const places = this.near.filter((item) => this.old.has(item)).map((item) => this.items.indexOf(item))
    const found = places.filter((place) => place >= 0)
    return found.length ? [this.pageAt(Math.min(...found)), this.pageAt(Math.max(...found))] : undefined
  }
  /** A failure tells nothing: the items are asked for again when the user scrolls. */
  private async renew(pages: PageRange | undefined) {
    const turn = this.latest('renewal')
    this.renewal = turn
    for (let wanted = pages; wanted; wanted = this.oldPages) {
      const { data } = await this.fetchPages(wanted)
      if (!turn.current) return
      if (!data) break
      this.take(data, wanted)
      if (!this.items.length) this.status = 'STATUS_EMPTY'
    }
    this.renewal = undefined
  }

  private async fetchPages([first, last]: PageRange): Promise<ApiResult<Pages<T>>> {
    const lists: T[][] = []
    for (let pageNumber = first; ; pageNumber++) {
      const result = await this.fetchPage(pageNumber).catch((error) => {
        console.error(error)
        return { error: unknownError, data: undefined }
      })
      if (result.error) return result
      lists.push(result.data.list)
      if (pageNumber >= last || !result.data.hasNextPage) return { data: { ...result.data, lists } }
    }
  }
  /** Puts pages in their place, or in place of the whole list. */
  private take({ lists, total = 0, hasNextPage = false }: Pages<T>, place?: PageRange) {
    const [items, ends] = place ? [this.items, this.ends] : [[], []]
    const list = this.withoutRepeats(lists.flat())
    const ids = new Set(list.map((item) => this.idOf(item)))
    ids.delete(undefined)
    const places = items.flatMap((item, index) => (ids.has(this.idOf(item)) ? index : []))
    const others = (from: number, to?: number) => items.slice(from, to).filter((item) => !ids.has(this.idOf(item)))
    const othersBefore = (index: number) => index - places.filter((other) => other < index).length

    const first = place ? place[0] - 1 : 0
    const next = first + lists.length
    const start = ends[first - 1] ?? 0
    const end = ends[next - 1] ?? items.length
    // What stands behind their last item was pushed out of these pages by others.
    const last = place ? this.indexOf(list.at(-1)) : -1
    const rest = last >= start && last < end ? last + 1 : end
    const behind = hasNextPage ? others(rest) : []

    const newEnds = ends.slice(0, first).map(othersBefore)
    for (const { length } of lists) newEnds.push((newEnds.at(-1) ?? 0) + length)
    const newEnd = othersBefore(start) + list.length
    if (behind.length) newEnds.push(...ends.slice(next).map((one) => newEnd + othersBefore(one) - othersBefore(rest)))
    if (!behind.length || next >= ends.length) this.hasMore = hasNextPage
    this.ends = newEnds
    this.totalCount = total
    this.items = [...others(0, start), ...list, ...behind]
    if (!place) this.old = new Set()
  }
  private empty() {
    this.totalCount = 0
    this.ends = []
    this.items = []
    this.status = 'STATUS_EMPTY'
  }
}
