import { observer } from 'mobx-react-lite'
import { popularityText } from '../../i18n/counts'
import { AssetImage } from '../../ui/controls/AssetImage'
import styles from './tiles.module.css'

export type Counted = Parameters<typeof popularityText>[0]

interface PopularityBadgeProps {
  creation: Counted
  /** Not over a picture, where a coloured flame would be lost. */
  isColored?: boolean
}
export const PopularityBadge = observer(function PopularityBadge({ creation, isColored }: PopularityBadgeProps) {
  return (
    <span className={styles.popularity}>
      <AssetImage name={`assets/images/profile/profile_${isColored ? 'heat' : 'popularity'}_count.png`} size={14} />
      {popularityText(creation)}
    </span>
  )
})
