import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { CategoryLabel, CharacterRecord } from '../../records/character'
import type { CharacterCategory } from '../../records/characterParts'
import { isReviewForbidden } from '../../records/worldBook'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { ForbiddenCover } from '../../ui/pictures/ForbiddenCover'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { StatusBadge, spokenName } from './StatusBadge'
import styles from './tiles.module.css'

interface CharacterTileProps {
  character: CharacterRecord
  onTap: (character: CharacterRecord) => void
  /** The category of the list. The tile does not repeat it. */
  category?: CharacterCategory
}

const shownLabels = 3
const standsFor = (label: CategoryLabel, { id, name }: CharacterCategory) =>
  (!!id && label.categoryId === id) || (!!name && label.name === name)

export function labelsOnTile({ categoryLabels = [] }: Pick<CharacterRecord, 'categoryLabels'>, category?: CharacterCategory) {
  const others = category ? categoryLabels.filter((label) => !standsFor(label, category)) : categoryLabels
  return others.flatMap(({ name }) => name || []).slice(0, shownLabels)
}

/** A character in a dense grid. */
export const CharacterTile = observer(function CharacterTile({ character, onTap, category }: CharacterTileProps) {
  const { displayName, image } = character
  const labels = labelsOnTile(character, category)
  const isForbidden = isReviewForbidden(character)
  return (
    <PressFade holdsButtons className={`${styles.card} ${styles.tile}`} label={spokenName(character)} onPressed={() => onTap(character)}>
      {isForbidden ? <ForbiddenCover /> : <NetworkImageView url={image} alignment="top" />}
      {!isForbidden && (
        <>
          <span className={styles.top}>
            <StatusBadge creation={character} />
          </span>
          <span className={styles.texts}>
            <span className={styles.nameRow}>
              <span className={styles.name}>{displayName}</span>
              {character.visible === 'PRIVATE' && (
                <AssetImage
                  name="assets/images/profile/profile_character_private_logo.png"
                  size={16}
                  label={translate('profile_private')}
                />
              )}
            </span>
            {labels.length > 0 && (
              <span className={styles.labels}>
                {labels.map((label, place) => (
                  <span key={place} className={styles.label}>
                    {label}
                  </span>
                ))}
              </span>
            )}
          </span>
        </>
      )}
    </PressFade>
  )
})
