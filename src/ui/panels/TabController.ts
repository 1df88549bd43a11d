import { observable } from 'mobx'

/** Called with the last tab, which is missing at the start, and the new one. A swipe that returns to its tab reports that tab again. */
type TabChange = (previous: number | undefined, next: number) => void

let made = 0

/** Which tab is chosen, shared by a tab bar and its pages. */
export class TabController {
  private readonly name = `tab${++made}`
  /** Changes as soon as a swipe is more than halfway to the next tab. */
  @observable accessor index = 0
  @observable accessor length = 0
  /** A tab was tapped and its page is still on the way. */
  isTurning = false
  private settled = 0
  private announced = false
  private turnPages?: (index: number, animated: boolean) => void

  constructor(
    length: number,
    private readonly onChange: TabChange = () => {},
  ) {
    this.length = length
  }

  /** Call it when the page has other tabs. */
  reset(length: number, index = 0) {
    this.length = length
    this.index = this.settled = index
    this.isTurning = false
    this.announced = false
    if (!this.turnPages) return
    this.turnPages(index, false)
    this.announce()
  }
  /** Ties a page to its tab for a screen reader. */
  idOf = (index: number) => `${this.name}-${index}`
  select = (index: number) => {
    if (index === this.index || index < 0 || index >= this.length) return
    this.change(index)
    this.isTurning = !!this.turnPages
    if (this.turnPages) this.turnPages(index, true)
    else this.settled = index
  }

  /** Called by the pages when they are on screen. Returns a function that ends this. */
  attach(turnPages: (index: number, animated: boolean) => void) {
    this.turnPages = turnPages
    turnPages(this.index, false)
    this.announce()
    return () => {
      this.turnPages = undefined
    }
  }
  /** Called by the pages while they move; whole positions are at rest. */
  follow(position: number) {
    const nearest = Math.min(this.length - 1, Math.max(0, Math.round(position)))
    const isAtRest = Math.abs(position - nearest) < 0.01
    if (!this.isTurning && nearest !== this.index) this.change(nearest)
    if (!isAtRest || nearest !== this.index) return
    this.settled = nearest
    this.isTurning = false
  }
  private change(index: number) {
    this.index = index
    this.onChange(this.settled, index)
  }
  private announce() {
    if (this.announced || !this.length) return
    this.announced = true
    this.onChange(undefined, this.index)
  }
}
