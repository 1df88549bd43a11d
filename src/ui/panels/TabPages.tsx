import { observer } from 'mobx-react-lite'
import { Activity, type ReactNode, type TouchEvent, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { smoothly } from '../../kit/motion'
import { followSwipeStart, losesPlace } from './losesPlace'
import type { TabController } from './TabController'
import styles from './TabPages.module.css'

interface KeptPageProps {
  shown: boolean
  children: ReactNode
}
/** Renders the page when it is first shown, and keeps it. While hidden, it does no work. */
export function KeptPage({ shown, children }: KeptPageProps) {
  const [wasShown, setWasShown] = useState(shown)
  if (shown && !wasShown) setWasShown(true)
  return wasShown && <Activity mode={shown ? 'visible' : 'hidden'}>{children}</Activity>
}

interface TabPagesProps {
  controller: TabController
  /** One for each tab. */
  pages: readonly ReactNode[]
  className?: string
}

/** One page for each tab, turned by swiping. At the first and last page, a swipe turns the tabs around these instead. */
export const TabPages = observer(function TabPages({ controller, pages, className = '' }: TabPagesProps) {
  const track = useRef<HTMLDivElement>(null)
  const [shown, setShown] = useState<readonly number[]>([controller.index])
  const place = useRef(controller.index)
  const isTouched = useRef(false)

  useLayoutEffect(
    () =>
      controller.attach((index, animated) => {
        const { current } = track
        if (!current) return
        const left = index * current.clientWidth
        const slides = animated && smoothly() === 'smooth' && Math.abs(left - current.scrollLeft) <= current.clientWidth
        if (!animated) setShown([index])
        // A page that appears without a slide must be rendered before.
        else if (!slides) flushSync(() => setShown((before) => [...before, index]))
        if (!slides) place.current = index
        // With scroll snapping on, Chromium before 131 ends the slide as soon as a page is rendered during it.
        current.style.scrollSnapType = slides ? 'none' : ''
        current.scrollTo({ left, behavior: slides ? 'smooth' : 'instant' })
        // The same versions add what is left of a slide that this interrupts.
        if (losesPlace && !slides)
          requestAnimationFrame(() => controller.index === index && current.scrollTo({ left, behavior: 'instant' }))
      }),
    [controller],
  )
  // The controller may have turned to a page that did not exist yet.
  useLayoutEffect(() => {
    const { current } = track
    if (pages.length && current && !controller.isTurning) current.scrollLeft = controller.index * current.clientWidth
  }, [controller, pages.length])
  useLayoutEffect(() => {
    if (losesPlace && track.current && !controller.isTurning) track.current.scrollLeft = place.current * track.current.clientWidth
  }, [controller, shown])
  // The neighbouring pages are rendered before a swipe can show them, and nothing is hidden until it has ended.
  useLayoutEffect(() => {
    if (!losesPlace || !track.current) return
    return followSwipeStart(track.current, () => {
      const { index } = controller
      if (!controller.isTurning) flushSync(() => setShown([index - 1, index, index + 1]))
    })
  }, [controller])
  // Anywhere, because the finger may have come down before the pages could be touched, as they were still opening.
  useEffect(() => {
    const listening = new AbortController()
    const look = ({ touches }: globalThis.TouchEvent) => {
      isTouched.current = touches.length > 0
    }
    for (const type of ['touchstart', 'touchend', 'touchcancel'] as const)
      document.addEventListener(type, look, { capture: true, passive: true, signal: listening.signal })
    return () => listening.abort()
  }, [])
  const follow = () => {
    const { current } = track
    if (!current?.clientWidth) return
    const position = current.scrollLeft / current.clientWidth
    const onScreen = [...new Set([Math.floor(position + 0.01), Math.ceil(position - 0.01)])]
    place.current = onScreen.length > 1 ? position : Math.round(position)
    const isMissing = !onScreen.every((index) => shown.includes(index))
    const mayHide = !losesPlace || (onScreen.length === 1 && !isTouched.current)
    if (isMissing || (mayHide && onScreen.length !== shown.length)) setShown(onScreen)
    controller.follow(position)
    if (!controller.isTurning) current.style.scrollSnapType = ''
  }
  // Ends the slide at once when a finger touches it, or it would stop between two pages.
  const arrive = ({ currentTarget }: TouchEvent<HTMLElement>) => {
    if (controller.isTurning) currentTarget.scrollTo({ left: controller.index * currentTarget.clientWidth, behavior: 'instant' })
  }
  return (
    <div ref={track} className={`${styles.track} ${className}`} onScroll={follow} onTouchStart={arrive}>
      {pages.map((page, index) => (
        <div
          key={index}
          className={styles.page}
          role="tabpanel"
          aria-labelledby={controller.idOf(index)}
          inert={index !== controller.index}
        >
          <KeptPage shown={shown.includes(index)}>{page}</KeptPage>
        </div>
      ))}
    </div>
  )
})
