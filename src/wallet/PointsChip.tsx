import { observer } from 'mobx-react-lite'
import { sessionService } from '../session/SessionService'
import type { AssetName } from '../ui/assetNames'
import { AssetImage } from '../ui/controls/AssetImage'
import styles from './PointsChip.module.css'

/** The points that the user has now. */
export const PointsChip = observer(function PointsChip({ icon }: { icon: AssetName }) {
  return (
    <span className={styles.chip}>
      <AssetImage name={icon} size={16} />
      {sessionService.currentUser?.balance ?? 0}
    </span>
  )
})
