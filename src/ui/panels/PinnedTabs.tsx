import { observer } from 'mobx-react-lite'
import { type ReactNode, type UIEvent, useLayoutEffect, useRef } from 'react'
import { scrollerOf, topWithin } from '../lists/scroller'
import { losesPlace } from './losesPlace'
import styles from './PinnedTabs.module.css'
import type { TabController } from './TabController'
import { TabPages } from './TabPages'

interface PinnedTabsProps {
  controller: TabController
  /** Scrolls up with the page and then stays. */
  bar: ReactNode
  /** As high as their content; the page scrolls them. */
  pages: readonly ReactNode[]
  /** Where the bar stays, measured from the top of the scrolling part. */
  top?: number
}

/**
 * All tabs share one page that scrolls, but each tab has its own scroll position: once the bar is pinned, a tab comes back
 * where it was left. During a swipe the page keeps the old tab's position, and the other tabs are shifted to where they will
 * stand afterwards.
 */
class SharedScroll {
  private current = 0
  private isMoving = false
  private readonly places = new Map<number, number>()

  constructor(
    private readonly root: HTMLElement,
    private readonly scroller: HTMLElement,
    private readonly top: number,
  ) {}

  private pagesOf = (track: HTMLElement) => [...track.children] as HTMLElement[]
  private placeOf(index: number) {
    const { scrollTop } = this.scroller
    const pinnedFrom = topWithin(this.scroller, this.root) - this.top
    return scrollTop < pinnedFrom - 1 ? scrollTop : Math.max(pinnedFrom, this.places.get(index) ?? 0)
  }
  show(track: HTMLElement, index: number) {
    const scrollTop = this.placeOf(index)
    for (const [place, page] of this.pagesOf(track).entries()) {
      page.style.top = ''
      page.toggleAttribute('data-current', place === index)
    }
    if (index !== this.current) {
      if (losesPlace) track.scrollLeft = index * track.clientWidth
      this.scroller.scrollTop = scrollTop
    }
    this.current = index
    this.isMoving = false
  }
  follow(track: HTMLElement) {
    if (!this.isMoving) this.begin(track)
    const position = track.scrollLeft / track.clientWidth
    if (Math.abs(position - Math.round(position)) < 0.01) this.show(track, Math.round(position))
  }
  private begin(track: HTMLElement) {
    this.isMoving = true
    this.places.set(this.current, this.scroller.scrollTop)
    for (const [index, page] of this.pagesOf(track).entries()) {
      if (index !== this.current) page.style.top = `${this.scroller.scrollTop - this.placeOf(index)}px`
    }
  }
}

/** Tabs below the head of a page that scrolls as one: the head goes away, the bar stays, and the tabs are swiped. */
export const PinnedTabs = observer(function PinnedTabs({ controller, bar, pages, top = 0 }: PinnedTabsProps) {
  const root = useRef<HTMLDivElement>(null)
  const scroll = useRef<SharedScroll>(undefined)
  useLayoutEffect(() => {
    const { current } = root
    const track = current?.lastElementChild as HTMLElement | undefined
    if (!current || !track) return
    const scroller = scrollerOf(current)
    scroll.current ??= new SharedScroll(current, scroller, top)
    scroll.current.show(track, controller.index)
    // Makes even a short tab high enough that the head can be scrolled away.
    const fit = () => {
      const barHeight = (current.firstElementChild as HTMLElement).offsetHeight
      current.style.setProperty('--room', `${scroller.clientHeight - barHeight - top}px`)
    }
    fit()
    const sizes = new ResizeObserver(fit)
    sizes.observe(scroller)
    return () => sizes.disconnect()
  }, [controller, top])

  const follow = ({ target }: UIEvent) => {
    const track = root.current?.lastElementChild
    if (track && target === track) scroll.current?.follow(track as HTMLElement)
  }
  return (
    <div ref={root} className={styles.tabs} onScrollCapture={follow}>
      <div className={styles.bar} style={{ top }}>
        {bar}
      </div>
      <TabPages className={styles.pages} controller={controller} pages={pages} />
    </div>
  )
})
