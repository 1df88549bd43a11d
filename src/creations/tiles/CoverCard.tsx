import { shownPart } from '../../kit/text'
import { PressFade } from '../../ui/controls/PressFade'
import { ForbiddenCover } from '../../ui/pictures/ForbiddenCover'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { type Counted, PopularityBadge } from './PopularityBadge'
import styles from './tiles.module.css'

export interface CoverCardProps {
  name: string | undefined
  image: string | undefined
  /** What it is about. */
  text: string | undefined
  popularity: Counted
  isForbidden?: boolean
  onTap: () => void
  /** Without them the card is as wide as its cell and keeps its shape. */
  width?: number
  height?: number
}

/** A creation's cover, with the beginning of its story. */
export function CoverCard({ name, image, text, popularity, isForbidden, onTap, width, height }: CoverCardProps) {
  return (
    <PressFade holdsButtons className={`${styles.card} ${styles.cover}`} style={{ width, height }} label={name} onPressed={onTap}>
      {isForbidden ? <ForbiddenCover /> : <NetworkImageView url={image} alignment="top" />}
      {!isForbidden && (
        <>
          <span className={styles.top}>
            <PopularityBadge creation={popularity} />
          </span>
          <span className={styles.story}>
            <span className={styles.name}>{name}</span>
            {text && <span className={styles.backStory}>{shownPart(text)}</span>}
          </span>
        </>
      )}
    </PressFade>
  )
}
