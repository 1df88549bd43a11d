import { flushSync } from 'react-dom'
import { type CellKey, CellLayout, type Grid } from './cellLayout'
import { scrollerOf, topWithin } from './scroller'

/** Cells this far outside the visible part exist already. */
const margin = 300
/** And stay until they are this far away: a guessed height must not take away a cell that is wanted again at once. */
const keptMargin = 450
const restAfter = 150
const endSlop = 2

export interface WindowOptions {
  /** At its end, the list stays there while it grows or the keyboard opens. */
  followsEnd?: boolean
  /** Keeps the first visible cell in place even at the very top, where older messages are added. */
  holdsAtTop?: boolean
  /** Height of a cell before any was measured. */
  estimate?: number
  /** Runs the step in which a list at its end follows a cell that has grown. */
  onGrowth?: (follow: () => void) => void
}
export interface Jump {
  index: number
  fromBottom?: boolean
  /** Distance from the edge that the cell is put to. */
  offset?: number
}
interface Place {
  key: CellKey
  index: number
  top: number
}
interface MountedCell {
  element: HTMLElement
  key: CellKey
  index: number
  top?: number
  column?: number
}

/**
 * Keeps only the cells near the screen, places them, and keeps what the user looks at where it is.
 * React draws the cells that are asked for; their places are written here, so that a growing row renders nothing else.
 */
export class CellWindow {
  readonly layout: CellLayout
  private box?: HTMLElement
  private scroller?: HTMLElement
  private cells: MountedCell[] = []
  private shown: readonly number[] = []
  private first = 0
  private end = 0
  private viewHeight = 0
  /** Where the list begins within the scrolled content. */
  private start = 0
  private scrollTop = 0
  private visibleCells: Place[] = []
  private atEnd: boolean
  /** Cells came near the screen while the list moves. Reading anything now would cost a layout of its own. */
  private isPassing = false
  /** Heights were read that no cell has been moved for. */
  private hasNews = false
  /** Other cells were given. Those that stay may have changed with them, and are measured in the same step. */
  private isChanged = false
  private jump?: Jump
  private afterJump: (() => void)[] = []
  /**
   * By how much the cells lie beside their places while the list moves. Those that come in above are seldom as high as
   * guessed; moving the scroll position for each of them would lay out all cells again, and end a fling on some phones.
   */
  private shift = 0
  private touched = false
  private restTimer?: ReturnType<typeof setTimeout>
  private scrolledAt = 0
  /** What the browser rounded off the last move. */
  private rounding = 0
  private readonly sizes: ResizeObserver

  constructor(
    private readonly render: () => void,
    private readonly options: WindowOptions = {},
  ) {
    this.layout = new CellLayout(undefined, options.estimate)
    this.atEnd = !!options.followsEnd
    this.sizes = new ResizeObserver((entries) => {
      const news = entries.filter((entry) => this.isNews(entry))
      if (!news.length) return
      const settle = () => flushSync(() => this.settle(true))
      const isGrowth = this.atEnd && news.every(({ target }) => target !== this.scroller)
      if (isGrowth && options.onGrowth) options.onGrowth(settle)
      else settle()
    })
  }

  /** Returns the end of the watching; the list may be attached again and remembers its place. */
  attach(box: HTMLElement) {
    const scroller = scrollerOf(box)
    this.box = box
    this.scroller = scroller
    this.scrollTop = scroller.scrollTop
    const listening = new AbortController()
    const listen = (type: string, run: () => void) => scroller.addEventListener(type, run, { passive: true, signal: listening.signal })
    const setTouched = (touched: boolean) => () => {
      this.touched = touched
    }
    listen('scroll', () => this.onScroll())
    listen('touchstart', setTouched(true))
    listen('touchend', setTouched(false))
    listen('touchcancel', setTouched(false))
    this.sizes.observe(scroller)
    return () => {
      listening.abort()
      clearTimeout(this.restTimer)
      this.restTimer = undefined
      this.sizes.disconnect()
      this.cells = []
    }
  }
  private isNews({ target, borderBoxSize }: ResizeObserverEntry) {
    if (target === this.scroller) return target.clientHeight !== this.viewHeight
    const cell = this.cells.find(({ element }) => element === target)
    return !!cell && target.isConnected && this.layout.isNewHeight(cell.index, borderBoxSize[0]?.blockSize ?? 0)
  }

  /** Called while rendering. */
  setCells(keys: readonly CellKey[], grid: Grid, kept: number) {
    if (!this.layout.setCells(keys, grid, kept)) return
    this.isChanged = true
    // What is added at the end shows sooner when nothing else is taken away for it.
    this.look(this.wantedTop(), kept < this.end - 1)
  }
  /** Called while rendering: the cells that should exist, in order. */
  indexesToShow() {
    const shown = Array.from({ length: this.end - this.first }, (_, place) => this.first + place)
    // Typing goes on while the field is scrolled out of sight.
    const focused = document.activeElement
    const typing = this.box?.contains(focused) && this.cells.find(({ element }) => element.contains(focused))
    const kept = typing ? this.layout.indexOf(typing.key, typing.index) : -1
    if (kept >= 0 && !shown.includes(kept)) shown.push(kept)
    this.shown = shown.sort((a, b) => a - b)
    return this.shown
  }
  /** Served once the cells given in the same step are there; an index without a cell is ignored. */
  jumpTo(jump: Jump) {
    this.jump = jump
    this.render()
    return new Promise<void>((done) => {
      if (this.scroller?.clientHeight) this.afterJump.push(done)
      else done()
    })
  }
  /** The cells on screen, as first index and end. */
  get visible() {
    return this.cellsWithin(0)
  }

  /** How far the list can be scrolled, whatever moves its cells at the moment. */
  get scrollHeight() {
    return this.start + this.layout.height
  }

  /** After every change of the cells, their heights or the room for them. */
  settle(remeasure = false) {
    const { box, scroller } = this
    const isPassing = this.isPassing && !remeasure && !this.isChanged && this.mayShift
    this.isPassing = false
    if (box && isPassing) {
      this.readCells(box)
      return this.placeCells()
    }
    if (!box || !scroller?.clientHeight) return
    // Read first: a list that becomes shorter makes the browser move it, and a look after a change costs a layout.
    this.readScroll(scroller)
    const filledView = this.fillsView
    this.readCells(box)
    this.measureCells(remeasure || this.isChanged)
    this.isChanged = false
    this.readView(scroller, box)
    this.placeCells()
    // The room around a short list changes with it.
    if (!filledView || !this.fillsView) this.readView(scroller, box)
    this.keepPlace(scroller)
    this.rememberPlace()
    if ((this.jump || this.isBare) && this.look()) return this.render()
    this.jump = undefined
    for (const done of this.afterJump.splice(0)) done()
  }
  private get fillsView() {
    return !this.start && this.layout.height > this.viewHeight
  }
  private readView(scroller: HTMLElement, box: HTMLElement) {
    this.viewHeight = scroller.clientHeight
    this.start = topWithin(scroller, box)
  }
  /** Something on screen has no cell yet, or one without a place. */
  private get isBare() {
    const [first, end] = this.visible
    return first < this.first || end > this.end || this.cells.some(({ top, index }) => top === undefined && index >= first && index < end)
  }
  private readCells(box: HTMLElement) {
    const gone = new Map(this.cells.map((cell) => [cell.element, cell]))
    this.cells = this.shown.flatMap((index, place) => {
      const element = box.children[place] as HTMLElement | undefined
      const key = this.layout.keys[index]
      if (!element || key === undefined) return []
      const known = gone.get(element)
      gone.delete(element)
      if (!known) this.watch(element)
      return { ...known, element, key, index }
    })
    for (const element of gone.keys()) this.sizes.unobserve(element)
  }
  /** Those without a place, or all. */
  private measureCells(all = false) {
    for (const { element, index, top } of this.cells)
      if ((all || top === undefined) && this.layout.measure(index, Number.parseFloat(getComputedStyle(element).height) || 0))
        this.hasNews = true
  }
  private placeCells() {
    if (this.hasNews) this.layout.place()
    this.hasNews = false
    this.shiftCells()
    this.write()
  }
  /** Not at once: a size observer complains about elements that appear while it reports. */
  private watch(element: HTMLElement) {
    requestAnimationFrame(() => {
      if (this.cells.some((cell) => cell.element === element)) this.sizes.observe(element)
    })
  }
  private write() {
    const { box, layout } = this
    if (box) box.style.height = `${layout.height}px`
    for (const cell of this.cells) {
      if (!layout.isMeasured(cell.index)) continue
      const top = layout.topOf(cell.index) + this.shift
      const column = layout.columns[cell.index]
      if (top !== cell.top) cell.element.style.top = `${top}px`
      if (column !== cell.column) cell.element.style.setProperty('--column', `${column}`)
      cell.top = top
      cell.column = column
    }
  }

  /** The scroll position that keeps the promise made to the user: the cell jumped to, the end, or the same cells as before. */
  private wantedTop() {
    const { jump, layout, start, viewHeight } = this
    if (jump && layout.keys[jump.index] !== undefined) {
      const { index, fromBottom, offset = 0 } = jump
      const top = start + layout.topOf(index)
      // Whole pixels: the browser would round, and could leave a sliver of the cell above in sight.
      return Math.max(0, Math.ceil(fromBottom ? top + layout.heightOf(index) + offset - viewHeight : top - offset))
    }
    if (this.options.followsEnd && this.atEnd) return Math.max(0, start + layout.height - viewHeight)
    return this.scrollTop + this.movedBy()
  }
  private movedBy() {
    if (!this.options.holdsAtTop && this.scrollTop <= this.start) return 0
    for (const { key, index, top } of this.visibleCells) {
      const now = this.layout.indexOf(key, index)
      if (now >= 0) return this.layout.topOf(now) - top
    }
    return 0
  }
  /** The user may leave the place that the list shows. */
  private get isFree() {
    return !this.jump && !(this.options.followsEnd && this.atEnd)
  }
  /** Near the ends of the list a shift would leave an empty strip, or cells out of reach. */
  private get hasRoomToShift() {
    const { scrollTop, start, viewHeight } = this
    const room = viewHeight + Math.abs(this.shift)
    return scrollTop > start + room && scrollTop + viewHeight + room < start + this.layout.height
  }
  private get mayShift() {
    return !!this.restTimer && this.isFree && this.hasRoomToShift
  }
  private shiftCells() {
    if (!this.mayShift) return
    this.shift -= this.movedBy()
    this.rememberPlace()
  }
  private keepPlace(scroller: HTMLElement) {
    const wanted = this.wantedTop()
    if (this.isFree) return this.moveBy(wanted - this.scrollTop)
    this.shift = 0
    this.rounding = 0
    this.write()
    this.moveTo(wanted)
    if (this.jump) this.atEnd = this.isAtEnd(scroller)
  }
  private moveTo(top: number) {
    const { scroller } = this
    if (!scroller) return
    scroller.scrollTop = top
    this.scrollTop = scroller.scrollTop
  }
  private moveBy(distance: number) {
    if (!distance) return
    const wanted = this.scrollTop + distance + this.rounding
    this.moveTo(wanted)
    const rest = wanted - this.scrollTop
    this.rounding = Math.abs(rest) < 1 ? rest : 0
  }
  private readonly rest = () => {
    const left = this.scrolledAt + restAfter - performance.now()
    if (this.touched || left > 0) {
      this.restTimer = setTimeout(this.rest, this.touched ? restAfter : left)
      return
    }
    this.restTimer = undefined
    // After a busy moment the list may have been scrolled on already, though the event is still to come.
    if (this.scroller) this.readScroll(this.scroller)
    this.endShift()
    if (this.dropFarCells()) this.render()
  }
  private endShift() {
    const { shift } = this
    if (!shift) return
    this.shift = 0
    this.write()
    this.moveBy(-shift)
  }

  private onScroll() {
    const { scroller, box } = this
    if (!scroller?.clientHeight || !box) return
    this.readScroll(scroller)
    this.scrolledAt = performance.now()
    this.restTimer ??= setTimeout(this.rest, restAfter)
    this.start = topWithin(scroller, box)
    if (!this.hasRoomToShift) this.endShift()
    this.rememberPlace()
    this.measureCells()
    const { isBare } = this
    const isChanged = this.look()
    this.isPassing = !isBare && (isChanged || this.hasNews)
    if (isBare) flushSync(this.render)
    else if (this.isPassing) this.render()
  }
  private readScroll(scroller: HTMLElement) {
    const before = this.scrollTop
    this.scrollTop = scroller.scrollTop
    const isAtEnd = this.isAtEnd(scroller)
    // A list that has grown, or lost room to the keyboard, was not scrolled away from its end.
    if (isAtEnd || this.scrollTop < before) this.atEnd = isAtEnd
  }
  private isAtEnd({ clientHeight }: HTMLElement) {
    return this.scrollTop + clientHeight >= this.scrollHeight - endSlop
  }
  private rememberPlace() {
    const [first, end] = this.visible
    this.visibleCells = this.cells
      .filter(({ index, top }) => top !== undefined && index >= first && index < end)
      .map(({ key, index }) => ({ key, index, top: this.layout.topOf(index) }))
  }
  private cellsWithin(distance: number, scrollTop = this.scrollTop): readonly [first: number, end: number] {
    const top = scrollTop - this.start - this.shift
    return this.viewHeight ? this.layout.cellsBetween(top - distance, top + this.viewHeight + distance) : [0, 0]
  }
  /** Decides which cells should exist; true when that changed. Those far away go with the next ones that come, or once the list rests. */
  private look(scrollTop = this.scrollTop, dropsFar = true) {
    const [first, end] = this.cellsWithin(margin, scrollTop)
    const { length } = this.layout.keys
    if (first >= this.first && end <= this.end && this.end <= length) return false
    const isApart = first > this.end || end < this.first
    if (dropsFar || isApart) this.dropFarCells(scrollTop)
    this.first = Math.min(this.first, first)
    this.end = Math.min(Math.max(this.end, end), length)
    return true
  }
  private dropFarCells(scrollTop?: number) {
    const [first, end] = this.cellsWithin(keptMargin, scrollTop)
    if (first <= this.first && end >= this.end) return false
    this.first = Math.max(this.first, first)
    this.end = Math.min(this.end, end)
    return true
  }
}
