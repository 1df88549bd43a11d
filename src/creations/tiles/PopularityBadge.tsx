import { observer } from 'mobx-react-lite'
import { popularityText } from '../../i18n/counts'
import { AssetImage } from '../../ui/controls/AssetImage'
import styles from './tiles.module.css'

export type Counted = Parameters<typeof popularityText>[0]

export const PopularityBadge = observer(function PopularityBadge({ creation }: { creation: Counted }) {
  return (
    <span className={styles.popularity}>
      <AssetImage name="assets/images/profile/profile_popularity_count.png" size={14} />
      {popularityText(creation)}
    </span>
  )
})
