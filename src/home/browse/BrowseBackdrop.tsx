import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import type { BrowseCardController } from './BrowseCardController'
import styles from './BrowsePage.module.css'
import type { FeedMotion } from './FeedMotion'

interface BrowseBackdropProps {
  card: BrowseCardController
  motion: FeedMotion
}

/** The picture of one card, a little wider than the screen, so that it can lag behind the swipe. */
export const BrowseBackdrop = observer(function BrowseBackdrop({ card, motion }: BrowseBackdropProps) {
  const { item } = card.shown.picture
  useLayoutEffect(() => motion.paint(card), [card.index])
  return (
    <div ref={motion.place(card, 'picture')} className={styles.backdrop}>
      {item && <NetworkImageView url={item.image} sharedTag={item.image} className={styles.picture} placeholderView={<span />} />}
    </div>
  )
})
