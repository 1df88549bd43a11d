import { observer } from 'mobx-react-lite'
import { PopularityBadge } from '../../creations/tiles/PopularityBadge'
import { translate } from '../../i18n/translate'
import { shownPart } from '../../kit/text'
import type { WorldBookRecord } from '../../records/worldBook'
import { isReviewForbidden } from '../../records/worldBook'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { Avatar } from '../../ui/pictures/Avatar'
import { ForbiddenCover } from '../../ui/pictures/ForbiddenCover'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import styles from './WorldBookCard.module.css'

interface WorldBookCardProps {
  worldBook: WorldBookRecord
  onTap: (worldBook: WorldBookRecord) => void
  /** Without them the card is as wide as its cell and keeps its shape. */
  width?: number | string
  height?: number | string
}

const shownCharacters = 5

const CocMark = observer(function CocMark() {
  return (
    <span className={styles.mark}>
      <AssetImage name="assets/images/world_book/coc_world_book_card_logo.png" size={20} />
      {translate('coc_world_book_sign_label')}
    </span>
  )
})

const Texts = observer(function Texts({ worldBook }: Pick<WorldBookCardProps, 'worldBook'>) {
  const { displayName, aiRole = [], introduction } = worldBook
  return (
    <span className={styles.texts}>
      <span className={styles.name}>{displayName}</span>
      <PopularityBadge creation={worldBook} />
      {aiRole.length > 0 && (
        <span className={styles.characters}>
          {aiRole.slice(0, shownCharacters).map(({ avatar }, place) => (
            <Avatar key={place} url={avatar} size={20} />
          ))}
        </span>
      )}
      {introduction && <span className={styles.introduction}>{shownPart(introduction)}</span>}
    </span>
  )
})

/** A world book as lists show it. */
export const WorldBookCard = observer(function WorldBookCard({ worldBook, onTap, width, height }: WorldBookCardProps) {
  const isForbidden = isReviewForbidden(worldBook)
  return (
    <PressFade
      holdsButtons
      className={styles.card}
      style={{ width, height }}
      label={worldBook.displayName}
      onPressed={() => onTap(worldBook)}
    >
      {!isForbidden && <NetworkImageView url={worldBook.image} alignment="top" />}
      {isForbidden && <ForbiddenCover />}
      {worldBook.mode === 'COC' && <CocMark />}
      {!isForbidden && <Texts worldBook={worldBook} />}
    </PressFade>
  )
})
