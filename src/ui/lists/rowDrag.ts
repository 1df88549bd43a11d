import { animate } from '../../kit/motion'
import { scrollerOf } from './scroller'

const edge = 48
const scrollStep = 6
const middle = ({ top, height }: Row) => top + height / 2

interface Row {
  view: HTMLElement
  top: number
  height: number
}

/**
 * A row that is being dragged through its list. The other rows make room for it by styles alone; nothing is rendered until
 * it is let go.
 */
export class RowDrag {
  /** The row's place if it were let go now. */
  to: number
  private readonly rows: readonly Row[]
  private readonly scroller: HTMLElement
  private offset = 0
  private frame = 0

  constructor(
    private readonly list: HTMLElement,
    private readonly from: number,
  ) {
    this.to = from
    this.scroller = scrollerOf(list)
    this.rows = ([...list.children] as HTMLElement[]).map((view) => ({ view, top: view.offsetTop, height: view.offsetHeight }))
    list.toggleAttribute('data-dragging', true)
    this.rows[from]?.view.toggleAttribute('data-dragged', true)
    this.frame = requestAnimationFrame(this.scrollAtEdge)
  }
  move(distance: number) {
    const row = this.rows[this.from]
    const [first, last] = [this.rows[0], this.rows.at(-1)]
    if (!row || !first || !last) return
    this.offset += distance
    const top = Math.min(last.top + last.height - row.height, Math.max(first.top, row.top + this.offset))
    const isPassed = (other: Row, place: number) => (place < this.from ? top < middle(other) : top + row.height > middle(other))
    const passed = this.rows.filter((other, place) => place !== this.from && isPassed(other, place))
    this.to = this.from + passed.filter(({ top }) => top > row.top).length - passed.filter(({ top }) => top < row.top).length
    row.view.style.transform = `translateY(${top - row.top}px)`
    for (const other of this.rows) {
      if (other === row) continue
      const shift = passed.includes(other) ? Math.sign(row.top - other.top) * row.height : 0
      other.view.style.transform = shift ? `translateY(${shift}px)` : ''
    }
  }
  private scrollAtEdge = () => {
    this.frame = requestAnimationFrame(this.scrollAtEdge)
    const row = this.rows[this.from]?.view.getBoundingClientRect()
    const shown = this.scroller.getBoundingClientRect()
    if (!row || !this.offset) return
    const step = this.offset > 0 ? (row.bottom > shown.bottom - edge ? scrollStep : 0) : row.top < shown.top + edge ? -scrollStep : 0
    const before = this.scroller.scrollTop
    this.scroller.scrollTop += step
    if (this.scroller.scrollTop !== before) this.move(this.scroller.scrollTop - before)
  }
  /** Removes all of these styles again. */
  end() {
    cancelAnimationFrame(this.frame)
    this.list.toggleAttribute('data-dragging', false)
    for (const { view } of this.rows) {
      view.toggleAttribute('data-dragged', false)
      view.style.transform = ''
    }
  }
}

/** Lets the rows glide from where they are seen to where `change` puts them. */
export function glideRows(list: HTMLElement, change: () => void) {
  const placeOf = (view: Element) => view.getBoundingClientRect().top
  const before = new Map([...list.children].map((view) => [view, placeOf(view)]))
  change()
  for (const view of list.children) {
    const distance = (before.get(view) ?? placeOf(view)) - placeOf(view)
    if (distance) animate(view, [{ transform: `translateY(${distance}px)` }, { transform: 'none' }], { duration: 200, easing: 'ease-out' })
  }
}
