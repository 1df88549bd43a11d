import useEmblaCarousel, { type UseEmblaCarouselType } from 'embla-carousel-react'
import { observable } from 'mobx'
import { type ReactNode, useEffect, useMemo } from 'react'
import { followSight, wantsLessMotion } from '../../kit/motion'
import { announce } from '../feedback/announcements'
import styles from './PagedCarousel.module.css'

/** Turns the pages of a carousel and knows which one is shown. */
export class CarouselController {
  @observable accessor index: number
  /** Set by the view. */
  turn?: { next(): void; previous(): void; to(index: number): void }
  constructor(initialIndex = 0) {
    this.index = initialIndex
  }
  nextPage = () => this.turn?.next()
  previousPage = () => this.turn?.previous()
  turnTo = (index: number) => this.turn?.to(index)
}

interface PagedCarouselProps {
  itemCount: number
  itemBuilder: (index: number) => ReactNode
  controller: CarouselController
  /** Milliseconds that a page stays before the next one comes by itself; none leaves it to the user. */
  autoplay?: number
  /** After the last page comes the first. */
  wraps?: boolean
  label?: string
  className?: string
}

type Carousel = NonNullable<UseEmblaCarouselType[1]>

const speed = 22
const tooLittleToSee = 0.3
const leastInView = 0.05

/** Ends the motion early: its last, invisible part would take as many frames as all of the visible one. */
function endMotion(carousel: Carousel) {
  const { target, location, dragHandler, scrollBody } = carousel.internalEngine()
  if (!dragHandler.pointerDown() && Math.abs(target.get() - location.get()) < tooLittleToSee) scrollBody.useDuration(0)
}

/** Hides pages that are out of sight from screen readers and the Tab key. */
function hideOthers(carousel: Carousel) {
  const seen = carousel.slidesInView()
  for (const [index, page] of carousel.slideNodes().entries()) page.toggleAttribute('inert', seen.length > 0 && !seen.includes(index))
}
const announcePage = (carousel: Carousel) =>
  announce(carousel.slideNodes()[carousel.selectedScrollSnap()]?.querySelector('h1, h2')?.textContent ?? '')

/** Pages side by side, turned by a swipe. */
export function PagedCarousel(props: PagedCarouselProps) {
  const { itemCount, itemBuilder, controller, autoplay, wraps = true, label, className = '' } = props
  // The options must stay the same object, or the carousel is set up again in the middle of a turn. So its start index is
  // changed in place, for when the view comes back.
  const options = useMemo(
    () => ({ loop: wraps, startIndex: controller.index, duration: wantsLessMotion() ? 0 : speed, inViewThreshold: leastInView }),
    [controller, wraps],
  )
  const [view, carousel] = useEmblaCarousel(options)

  useEffect(() => {
    if (!carousel) return
    controller.turn = { next: () => carousel.scrollNext(), previous: () => carousel.scrollPrev(), to: (index) => carousel.scrollTo(index) }
    const follow = () => {
      options.startIndex = carousel.selectedScrollSnap()
      controller.index = options.startIndex
      announcePage(carousel)
    }
    hideOthers(carousel)
    carousel.on('select', follow).on('scroll', endMotion).on('slidesInView', hideOthers)
    return () => {
      carousel.off('select', follow).off('scroll', endMotion).off('slidesInView', hideOthers)
    }
  }, [carousel, controller, options])

  useEffect(() => {
    if (!carousel || !autoplay || itemCount < 2 || wantsLessMotion()) return
    let timer: ReturnType<typeof setInterval>
    let isInSight = false
    // Does not turn while the user has reached the page by keyboard.
    const turn = () => carousel.rootNode().querySelector(':focus-visible') || carousel.scrollNext()
    const stop = () => clearInterval(timer)
    const start = () => {
      stop()
      if (isInSight && !document.hidden) timer = setInterval(turn, autoplay)
    }
    const endSight = followSight(carousel.rootNode(), (isSeen) => {
      isInSight = isSeen
      start()
    })
    carousel.on('pointerDown', stop).on('pointerUp', start)
    document.addEventListener('visibilitychange', start)
    return () => {
      stop()
      endSight()
      document.removeEventListener('visibilitychange', start)
      carousel.off('pointerDown', stop).off('pointerUp', start)
    }
  }, [carousel, autoplay, itemCount])

  return (
    <section ref={view} className={`${styles.view} ${className}`} aria-roledescription="carousel" aria-label={label}>
      <div className={styles.track}>
        {Array.from({ length: itemCount }, (_, index) => (
          <div key={index} className={styles.page}>
            {itemBuilder(index)}
          </div>
        ))}
      </div>
    </section>
  )
}
