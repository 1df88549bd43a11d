import { observer } from 'mobx-react-lite'
import type { AriaAttributes, AriaRole, ReactNode } from 'react'
import { labelsOnTile } from '../../creations/tiles/CharacterTile'
import { StatusBadge, spokenName } from '../../creations/tiles/StatusBadge'
import tile from '../../creations/tiles/tiles.module.css'
import { translate } from '../../i18n/translate'
import { CharacterRecord } from '../../records/character'
import { isReviewForbidden } from '../../records/worldBook'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { useLongPress } from '../../ui/controls/useLongPress'
import { ForbiddenCover } from '../../ui/pictures/ForbiddenCover'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import type { Creation } from '../grids/creationKinds'
import styles from './cards.module.css'

export const CocSign = observer(function CocSign() {
  return <span className={styles.coc}>{translate('coc_world_book_sign_label')}</span>
})
export const Labels = ({ names }: { names: readonly string[] }) =>
  names.length > 0 && (
    <span className={tile.labels}>
      {names.map((name, place) => (
        <span key={place} className={tile.label}>
          {name}
        </span>
      ))}
    </span>
  )
export const labelsOf = (creation: Creation) =>
  labelsOnTile(creation instanceof CharacterRecord ? creation : { categoryLabels: creation.labels })
export const isCoc = (creation: Creation) => 'mode' in creation && creation.mode === 'COC'
export const shapeOf = (creation: Creation) => (creation instanceof CharacterRecord ? styles.character : styles.worldBook)

const Texts = observer(function Texts({ creation }: { creation: Creation }) {
  return (
    <span className={tile.texts}>
      {isCoc(creation) && <CocSign />}
      <span className={tile.nameRow}>
        <span className={`${tile.name} ${styles.name}`}>{creation.displayName}</span>
        {creation.visible === 'PRIVATE' && (
          <AssetImage name="assets/images/profile/profile_character_private_logo.png" size={16} label={translate('profile_private')} />
        )}
      </span>
      <Labels names={labelsOf(creation)} />
    </span>
  )
})

interface CreationCardProps<C extends Creation> extends AriaAttributes {
  creation: C
  onTap?: (creation: C) => void
  /** A finger rests on the card. */
  onHold?: (creation: C) => void
  /** Stands in the upper right corner. */
  corner?: ReactNode
  showsRefusal?: boolean
  role?: AriaRole
}

/** A character or a world in the grids of a profile. */
export const CreationCard = observer(function CreationCard<C extends Creation>(props: CreationCardProps<C>) {
  const { creation, onTap, onHold, corner, showsRefusal, ...spoken } = props
  const hold = useLongPress(() => onHold?.(creation))
  const isForbidden = isReviewForbidden(creation)
  return (
    <div {...(onHold && hold)}>
      <PressFade
        {...spoken}
        holdsButtons
        className={`${tile.card} ${shapeOf(creation)}`}
        label={spokenName(creation, showsRefusal)}
        onPressed={onTap && (() => onTap(creation))}
      >
        {isForbidden ? <ForbiddenCover /> : <NetworkImageView url={creation.image} alignment="top" />}
        <span className={tile.top}>
          <StatusBadge creation={creation} showsRefusal={showsRefusal} />
        </span>
        {!isForbidden && <Texts creation={creation} />}
        {corner && <span className={styles.corner}>{corner}</span>}
      </PressFade>
    </div>
  )
}) as <C extends Creation>(props: CreationCardProps<C>) => ReactNode
