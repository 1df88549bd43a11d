import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { PopularityBadge } from '../../creations/tiles/PopularityBadge'
import tile from '../../creations/tiles/tiles.module.css'
import { translate } from '../../i18n/translate'
import { CharacterRecord } from '../../records/character'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { plate } from '../../ui/theme/decorations'
import type { Creation } from '../grids/creationKinds'
import { CocSign, isCoc, Labels, labelsOf, shapeOf } from './CreationCard'
import styles from './cards.module.css'

interface CollectableTileProps<C extends Creation> {
  creation: C
  onTap: (creation: C) => void
  onFavorite: (creation: C) => void
}
const background = plate('assets/images/profile/profile_entity_cell_bg.png')
const sign = <AssetImage name="assets/images/profile/profile_entry_name_sign.png" />

/**
 * Another person's character or world, which can be added to the favourites without opening it. It does not say that a
 * creation was disabled: only its author learns that.
 */
export const CollectableTile = observer(function CollectableTile<C extends Creation>(props: CollectableTileProps<C>) {
  const { creation, onTap, onFavorite } = props
  const name = creation instanceof CharacterRecord ? creation.aiName : creation.name
  const isFavorite = !!creation.isCollect
  return (
    <PressFade
      holdsButtons
      className={`${tile.card} ${shapeOf(creation)} ${styles.collectable}`}
      style={background}
      label={name}
      onPressed={() => onTap(creation)}
    >
      <span className={styles.cover}>
        <NetworkImageView url={creation.image} alignment="top" />
        <span className={tile.top}>
          <PopularityBadge creation={creation} />
        </span>
        <span className={tile.texts}>
          {isCoc(creation) && <CocSign />}
          <Labels names={labelsOf(creation)} />
        </span>
      </span>
      <span className={styles.title}>
        {sign}
        <span className={styles.titleText}>{name}</span>
        {sign}
      </span>
      <span className={styles.corner}>
        <IconButton
          icon={isFavorite ? 'assets/images/profile/profile_collected_icon.png' : 'assets/images/profile/profile_uncollected_icon.png'}
          size={20}
          label={translate(isFavorite ? 'remove_from_favorites' : 'add_to_favorites')}
          onPressed={() => onFavorite(creation)}
        />
      </span>
    </PressFade>
  )
}) as <C extends Creation>(props: CollectableTileProps<C>) => ReactNode
