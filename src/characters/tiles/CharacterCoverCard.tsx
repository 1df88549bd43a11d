import { observer } from 'mobx-react-lite'
import type { CharacterRecord } from '../../records/character'
import { isReviewForbidden } from '../../records/worldBook'
import { PressFade } from '../../ui/controls/PressFade'
import { ForbiddenCover } from '../../ui/images/ForbiddenCover'
import { NetworkImageView } from '../../ui/images/NetworkImageView'
import { PopularityBadge } from './PopularityBadge'
import styles from './tiles.module.css'

interface CharacterCoverCardProps {
  character: CharacterRecord
  onTap: (character: CharacterRecord) => void
  /** Without them the card is as wide as its cell and keeps its shape. */
  width?: number
  height?: number
}

/** A character with the beginning of its story. */
export const CharacterCoverCard = observer(function CharacterCoverCard({ character, onTap, width, height }: CharacterCoverCardProps) {
  const { displayName, image, backStory } = character
  const isForbidden = isReviewForbidden(character)
  return (
    <PressFade
      holdsButtons
      className={`${styles.card} ${styles.cover}`}
      style={{ width, height }}
      label={displayName}
      onPressed={() => onTap(character)}
    >
      {isForbidden ? <ForbiddenCover /> : <NetworkImageView url={image} alignment="top" />}
      {!isForbidden && (
        <>
          <span className={styles.top}>
            <PopularityBadge creation={character} />
          </span>
          <span className={styles.story}>
            <span className={styles.name}>{displayName}</span>
            {backStory && <span className={styles.backStory}>{backStory}</span>}
          </span>
        </>
      )}
    </PressFade>
  )
})
