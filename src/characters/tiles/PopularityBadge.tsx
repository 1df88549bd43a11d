import { observer } from 'mobx-react-lite'
import { popularityText } from '../../i18n/counts'
import type { CharacterRecord } from '../../records/character'
import { AssetImage } from '../../ui/controls/AssetImage'
import styles from './tiles.module.css'

export const PopularityBadge = observer(function PopularityBadge({ character }: { character: CharacterRecord }) {
  return (
    <span className={styles.popularity}>
      <AssetImage name="assets/images/profile/profile_popularity_count.png" size={14} />
      {popularityText(character)}
    </span>
  )
})
