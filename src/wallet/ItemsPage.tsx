import { observer } from 'mobx-react-lite'
import { translate } from '../i18n/translate'
import { useController } from '../kit/NavigatorView'
import { nav } from '../kit/navigator'
import { sessionService } from '../session/SessionService'
import type { AssetName } from '../ui/assetNames'
import { AssetImage } from '../ui/controls/AssetImage'
import { IconButton } from '../ui/controls/IconButton'
import { PageFrame } from '../ui/controls/PageFrame'
import { PressFade } from '../ui/controls/PressFade'
import { ItemsController } from './ItemsController'
import styles from './ItemsPage.module.css'
import { PointsChip } from './PointsChip'

export { ItemsController }

interface TileProps {
  title: string
  icon: AssetName
  count: number | undefined
  onPressed: () => void
}
const ItemTile = ({ title, icon, count = 0, onPressed }: TileProps) => (
  <PressFade className={styles.tile} onPressed={onPressed}>
    <span className={styles.count}>x{count}</span>
    <AssetImage name={icon} size={64} />
    <span className={styles.name}>{title}</span>
  </PressFade>
)

/** The way to the history of the points. */
const PointsRow = observer(function PointsRow() {
  return (
    <PressFade className={styles.points} onPressed={() => nav.openRoute('/points_system_supply_invoice')}>
      <span className={styles.pointsTitle}>{translate('points_balance_title')}</span>
      <PointsChip icon="assets/images/profile/profile_points_balance_icon.png" />
      <AssetImage name="assets/images/common/small_arrow_right.png" size={12} tint="text" />
    </PressFade>
  )
})

export default observer(function ItemsPage() {
  const items = useController(ItemsController)
  const paper = sessionService.currentUser?.photoPaper
  return (
    <PageFrame
      title={translate('profile_my_tools_title')}
      trailing={
        <IconButton
          icon="assets/images/profile/props_about_icon.png"
          label={translate('paper_props_title')}
          onPressed={() => nav.openRoute('/profile_props_about')}
        />
      }
    >
      <div className={styles.page}>
        <div className={styles.tiles}>
          <ItemTile
            title={translate('eternal_photo_paper_title')}
            icon="assets/images/photo_paper/photo_paper_eternal_props_icon.png"
            count={paper?.permanentCount}
            onPressed={() => void items.openEternalPaper()}
          />
          <ItemTile
            title={translate('temporary_photo_paper_title')}
            icon="assets/images/photo_paper/photo_paper_temporary_props_icon.png"
            count={paper?.limitedCount}
            onPressed={() => void items.openTemporaryPaper()}
          />
        </div>
        <PointsRow />
      </div>
    </PageFrame>
  )
})
