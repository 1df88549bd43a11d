import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import type { BrowseCardController } from './BrowseCardController'
import styles from './BrowsePage.module.css'
import type { FeedMotion } from './FeedMotion'

interface BrowseBackdropProps {
  card: BrowseCardController
  motion: FeedMotion
}

/** The picture of one card. It is a little wider than the screen, so that it can move more slowly than the swipe. */
export const BrowseBackdrop = observer(function BrowseBackdrop({ card, motion }: BrowseBackdropProps) {
  const { item } = card.shown.picture
  // The same function in all renders: with a new one, React would detach the element and attach it again.
  const [place] = useState(() => motion.place(card, 'picture'))
  useLayoutEffect(() => motion.paint(card), [card.index])
  return (
    <div ref={place} className={styles.backdrop}>
      {item && <NetworkImageView url={item.image} sharedTag={item.image} className={styles.picture} placeholderView={<span />} />}
    </div>
  )
})
