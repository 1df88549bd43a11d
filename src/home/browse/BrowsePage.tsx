import { observer } from 'mobx-react-lite'
import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { smoothly } from '../../kit/motion'
import { useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { announce } from '../../ui/feedback/announcements'
import { losesPlace } from '../../ui/panels/losesPlace'
import { pictureOf } from '../../ui/pictures/pictureCache'
import { BrowseActions } from './BrowseActions'
import { BrowseBackdrop } from './BrowseBackdrop'
import { BrowseCardPlaceholder, BrowseCardView } from './BrowseCardView'
import { BrowseController } from './BrowseController'
import styles from './BrowsePage.module.css'
import { FeedMotion } from './FeedMotion'

/** The pages turn by the browser's own scrolling, which goes on while scripts are busy. */
function usePager(feed: BrowseController, motion: FeedMotion) {
  const track = useRef<HTMLDivElement>(null)
  const follow = () => {
    const { current } = track
    if (!current?.clientWidth) return
    const position = current.scrollLeft / current.clientWidth
    feed.movedTo(position)
    motion.moveTo(position)
  }
  const jump = (index: number) => {
    const { current } = track
    if (!current) return
    current.scrollLeft = index * current.clientWidth
    motion.moveTo(index)
  }
  useLayoutEffect(() => {
    const { current } = track
    if (!current) return
    // Only if needed: reading the width would force a layout of the whole first screen before it is complete.
    if (feed.index) jump(feed.index)
    // Keeps the page when the screen is turned or resized. Also completes a turn that was interrupted when the user left the screen.
    const sizes = new ResizeObserver(() => {
      jump(feed.heading)
      feed.movedTo(feed.heading)
    })
    sizes.observe(current)
    const mouse = matchMedia('(pointer: fine)').matches ? followMouse(current, feed) : undefined
    current.addEventListener('scroll', follow, { passive: true })
    return () => {
      sizes.disconnect()
      current.removeEventListener('scroll', follow)
      void mouse?.then((unfollow) => unfollow())
    }
  }, [feed, motion])
  useLayoutEffect(() => {
    // The feed also turns when creations are added or removed. Their pages are rendered by now.
    if (feed.heading !== Math.round(motion.position)) jump(feed.heading)
    else if (losesPlace && motion.position) jump(motion.position)
  }, [feed, motion, feed.items.length])

  return track
}

const turnTo = (track: HTMLElement, { items }: BrowseController, index: number) =>
  track.scrollTo({ left: Math.min(items.length - 1, Math.max(0, index)) * track.clientWidth, behavior: smoothly() })

/** The browser scrolls for a finger. For a mouse, this does the same. */
async function followMouse(track: HTMLElement, feed: BrowseController) {
  const { followDrag } = await import('../../ui/panels/followDrag')
  return followDrag(track, {
    axis: 'x',
    start: () => {
      track.style.scrollSnapType = 'none'
    },
    move: (distance) => {
      track.scrollLeft -= distance
    },
    end: (speed) => {
      const position = track.scrollLeft / track.clientWidth
      const next = Math.abs(speed) > 300 ? feed.index - Math.sign(speed) : Math.round(position)
      const end = () => {
        track.style.scrollSnapType = ''
      }
      track.addEventListener('scrollend', end, { once: true })
      turnTo(track, feed, next)
    },
  })
}

const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 }
const ownArrows = 'input, textarea, [role="tablist"], [role="radiogroup"]'

/** For people who cannot swipe: buttons that appear when the keyboard or a screen reader reaches them, and the arrow keys. */
const Turns = observer(function Turns({ feed, track }: { feed: BrowseController; track: RefObject<HTMLElement | null> }) {
  const turn = useEffectEvent((step: number) => {
    const item = feed.items[feed.index + step]
    if (!track.current || !item) return
    turnTo(track.current, feed, feed.index + step)
    announce(item.aiName ?? '')
  })
  useEffect(() => {
    const layer = track.current?.closest<HTMLElement>('[data-route]')
    const turnByKey = ({ key, target }: KeyboardEvent) => {
      if (steps[key] && !(target as Element).closest(ownArrows)) turn(steps[key])
    }
    layer?.addEventListener('keydown', turnByKey)
    return () => layer?.removeEventListener('keydown', turnByKey)
  }, [track])
  return (
    <>
      <PressFade className={styles.turn} disabled={!feed.index} onPressed={() => turn(-1)}>
        {translate('browse_previous')}
      </PressFade>
      <PressFade className={styles.turn} disabled={feed.index + 1 >= feed.items.length} onPressed={() => turn(1)}>
        {translate('browse_next')}
      </PressFade>
    </>
  )
})

/** In place of the cards while there are none. */
const EmptyFeed = observer(function EmptyFeed({ feed }: { feed: BrowseController }) {
  if (!feed.failure) return <BrowseCardPlaceholder />
  return (
    <div className={styles.failed}>
      <AssetImage name="assets/images/common/common_empty_icon.png" size={120} />
      <p>{feed.failure.message}</p>
      <AppButton label={translate('try_again')} width={160} onPressed={() => feed.loadMore()} />
    </div>
  )
})

/** The home page: creations to swipe through, one at a time. */
export const BrowsePage = observer(function BrowsePage() {
  const feed = useController(BrowseController)
  const [motion] = useState(() => new FeedMotion())
  const track = usePager(feed, motion)
  const { items, cards } = feed
  const retryPicture = () => {
    const image = feed.currentItem?.image
    if (image && pictureOf(image).status === 'failed') void pictureOf(image).load()
  }
  return (
    <main className={styles.page}>
      {cards.map((card, slot) => (
        <BrowseBackdrop key={slot} card={card} motion={motion} />
      ))}
      <BottomShade feed={feed} />
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the picture's own button lies below and serves keyboards */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: same */}
      <div ref={track} className={styles.track} onClick={retryPicture} onPointerDown={feed.resume}>
        {items.map((_, place) => (
          <span key={place} className={styles.stop} />
        ))}
        {cards.map((card, slot) => (
          <BrowseCardView key={slot} feed={feed} card={card} motion={motion} />
        ))}
      </div>
      {items.length ? <BrowseActions feed={feed} /> : <EmptyFeed feed={feed} />}
      <Turns feed={feed} track={track} />
    </main>
  )
})

/** The picture begins to darken this far above the texts, so that their first line is readable on a bright picture too. */
const shadeAhead = 0.12

/** Darkens the picture behind the texts, as far up as they reach. */
const BottomShade = observer(function BottomShade({ feed }: { feed: BrowseController }) {
  return <div className={styles.bottomShade} style={{ transform: `scaleY(${Math.min(1, feed.currentCard.reach + shadeAhead)})` }} />
})
