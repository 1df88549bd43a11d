import { observer } from 'mobx-react-lite'
import { type ReactNode, type UIEventHandler, useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { followPull, topEdge } from '../../kit/pullGesture'
import { PressFade } from '../controls/PressFade'
import { LoadingIndicator } from './LoadingIndicator'
import styles from './RefreshableList.module.css'
import type { ScrollController } from './ScrollController'
import { topWithin } from './scroller'

type Load = () => unknown

export interface RefreshableListProps {
  children: ReactNode
  /** Lets the user pull down the list to refresh it. The ring is shown until the promise settles. */
  onRefresh?: Load
  enableHeader?: boolean
  /** Runs near the end of the list. */
  onLoad?: Load
  /** Off once there is no further page. */
  enableFooter?: boolean
  /** How far the list must be pulled. */
  triggerOffset?: number
  controller?: ScrollController
  onScroll?: UIEventHandler<HTMLDivElement>
  className?: string
}

const loadBeforeEnd = 70
const signColor = '#5d47f3'
/** Beyond the trigger the list follows the finger less and less. */
const pulledBy = (distance: number, trigger: number) => Math.min(distance, trigger + (distance - trigger) * 0.25)

/** Pulling down, and the sign of it above the list. */
function useRefresh(scroller: React.RefObject<HTMLDivElement | null>, onRefresh: Load | undefined, trigger: number) {
  const content = useRef<HTMLDivElement>(null)
  const [isRefreshing, setRefreshing] = useState(false)
  const latest = useRef({ onRefresh, isRefreshing })
  latest.current = { onRefresh, isRefreshing }

  const show = useCallback(
    (distance: number, follows = false) => {
      const { current } = content
      if (!current) return
      current.toggleAttribute('data-follows', follows)
      current.style.transform = distance ? `translateY(${distance}px)` : ''
      current.style.setProperty('--pulled', `${Math.min(1, distance / trigger)}`)
    },
    [trigger],
  )
  const refresh = useCallback(async () => {
    const { onRefresh: run, isRefreshing: runs } = latest.current
    if (!run || runs) return
    setRefreshing(true)
    show(trigger)
    try {
      await run()
    } finally {
      setRefreshing(false)
      show(0)
    }
  }, [show, trigger])

  useLayoutEffect(() => {
    if (!scroller.current) return
    let distance = 0
    return followPull(scroller.current, topEdge, {
      isEnabled: () => !!latest.current.onRefresh && !latest.current.isRefreshing,
      move: (by) => {
        distance = pulledBy(by, trigger)
        show(distance, true)
      },
      release: () => {
        if (distance >= trigger) void refresh()
        else show(0)
      },
    })
  }, [scroller, refresh, show, trigger])
  return { content, isRefreshing, refresh }
}

/**
 * Loads the next page when the user comes near the end. If a load brought nothing, the next one waits until the user comes
 * back to the end or pulls on.
 */
function useLoadMore(scroller: React.RefObject<HTMLDivElement | null>, onLoad: Load | undefined) {
  const [state, setState] = useState<'idle' | 'loading' | 'stalled'>('idle')
  const isLoading = useRef(false)
  const footer = useRef<HTMLDivElement>(null)
  /** Where the list ends. `scrollHeight` is larger while a short list is pulled down. */
  const endWithin = (view: HTMLElement) => (footer.current ? topWithin(view, footer.current) + footer.current.offsetHeight : 0)
  const load = async () => {
    const { current } = scroller
    if (!onLoad || !current || isLoading.current) return
    const end = endWithin(current)
    isLoading.current = true
    setState('loading')
    try {
      await onLoad()
    } finally {
      isLoading.current = false
      requestAnimationFrame(() => setState(endWithin(current) > end ? 'idle' : 'stalled'))
    }
  }
  const loadNearEnd = () => {
    const { current } = scroller
    if (!onLoad || !current?.clientHeight) return
    const isNear = endWithin(current) - current.scrollTop - current.clientHeight <= loadBeforeEnd
    if (isNear && state === 'idle') void load()
    if (!isNear && state === 'stalled') setState('idle')
  }
  useEffect(loadNearEnd)
  // The list gets its real height only after its cells were drawn, which renders nothing here.
  const lookAgain = useEffectEvent(loadNearEnd)
  const loadsMore = !!onLoad
  useEffect(() => {
    setState('idle')
    if (!loadsMore || !footer.current) return
    const sight = new IntersectionObserver(() => lookAgain(), { root: scroller.current, rootMargin: `${loadBeforeEnd}px` })
    sight.observe(footer.current)
    return () => sight.disconnect()
  }, [scroller, loadsMore])
  return { footer, state, load, loadNearEnd }
}

/** The scrolling part of a page: pulled down it refreshes, near its end it loads more. */
export const RefreshableList = observer(function RefreshableList(props: RefreshableListProps) {
  const { children, enableHeader = true, enableFooter = true, triggerOffset = 75, controller, onScroll, className = '' } = props
  const onRefresh = enableHeader ? props.onRefresh : undefined
  const onLoad = enableFooter ? props.onLoad : undefined
  const scroller = useRef<HTMLDivElement>(null)
  const { content, isRefreshing, refresh } = useRefresh(scroller, onRefresh, triggerOffset)
  const { footer, state, load, loadNearEnd } = useLoadMore(scroller, isRefreshing ? undefined : onLoad)

  useLayoutEffect(() => {
    if (!controller || !scroller.current) return
    controller.element = scroller.current
    controller.pull = () => void refresh()
  }, [controller, refresh])

  return (
    <div
      ref={scroller}
      className={`${styles.scroller} ${className}`}
      aria-busy={isRefreshing}
      onScroll={(event) => {
        loadNearEnd()
        onScroll?.(event)
      }}
    >
      <div ref={content} className={styles.content}>
        {onRefresh && (
          <>
            <div className={styles.header}>
              <LoadingIndicator size={24} color={signColor} still={!isRefreshing} />
            </div>
            <PressFade className={styles.refresh} onPressed={() => void refresh()}>
              {translate('refresh')}
            </PressFade>
          </>
        )}
        {children}
        {onLoad && (
          <div ref={footer} className={styles.footer}>
            {state === 'loading' && <LoadingIndicator size={24} color={signColor} />}
            {state === 'stalled' && (
              <PressFade className={styles.more} fingerSized onPressed={() => void load()}>
                {translate('see_more')}
              </PressFade>
            )}
          </div>
        )}
      </div>
    </div>
  )
})
