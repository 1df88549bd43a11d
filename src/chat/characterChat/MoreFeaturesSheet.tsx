import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { EdgeDragDismissPanel } from '../../ui/panels/EdgeDragDismissPanel'
import { screen } from '../../ui/theme/scale'
import styles from './MoreFeaturesSheet.module.css'

export interface MoreFeature {
  /** Asked again when the language changes. */
  label: () => string
  icon: AssetName
  run: () => unknown
}
interface SheetProps {
  /** Blocks of rows. */
  groups?: readonly (readonly MoreFeature[])[]
  /** Large entries below them. */
  tiles?: readonly MoreFeature[]
  /** How much of the chat stays in sight at the left. */
  beside?: number
}

interface ViewProps extends SheetProps {
  close: (chosen?: MoreFeature) => void
}
const MoreFeaturesSheet = observer(function MoreFeaturesSheet({ groups = [], tiles = [], beside = 64, close }: ViewProps) {
  return (
    <EdgeDragDismissPanel panelWidth={screen.width - beside} onDismiss={() => close()}>
      <div className={styles.panel}>
        {groups.map((group, index) => (
          <div key={index} className={styles.group}>
            {group.map((feature) => (
              <PressFade key={feature.icon} className={styles.row} onPressed={() => close(feature)}>
                <AssetImage name={feature.icon} size={32} />
                <span>{feature.label()}</span>
              </PressFade>
            ))}
          </div>
        ))}
        {tiles.length > 0 && (
          <div className={styles.tiles}>
            {tiles.map((feature) => (
              <PressFade key={feature.icon} className={styles.tile} onPressed={() => close(feature)}>
                <AssetImage name={feature.icon} size={48} />
                <span className={styles.label}>{feature.label()}</span>
              </PressFade>
            ))}
          </div>
        )}
      </div>
    </EdgeDragDismissPanel>
  )
})

/** A panel at the right with everything that can be done with a whole chat. The chosen function runs once the panel is closed. */
export async function showMoreFeaturesSheet(features: SheetProps) {
  const chosen = await nav.openSheet<MoreFeature>(({ close }) => <MoreFeaturesSheet {...features} close={close} />, {
    barrier: 0.6,
    label: translate('chat_options'),
    fromRight: true,
  })
  await chosen?.run()
}
