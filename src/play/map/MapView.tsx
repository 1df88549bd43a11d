import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { AssetImage } from '../../ui/controls/AssetImage'
import { DashedBorderBox } from '../../ui/controls/DashedBorderBox'
import { PressFade } from '../../ui/controls/PressFade'
import { useLongPress } from '../../ui/controls/useLongPress'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import type { ChapterMapController } from './ChapterMapController'
import { openMapImage } from './MapImageViewer'
import styles from './MapView.module.css'

interface MapViewProps {
  journal: ChapterMapController
}

const Unlock = ({ journal }: MapViewProps) => (
  <PressFade className={styles.unlock} onPressed={() => void journal.unlock()}>
    <DashedBorderBox className={styles.offer} color="#653a0b">
      <AssetImage name="assets/images/common/add.png" size={20} tint="#653a0b" />
      <span className={styles.offerTitle}>{translate('world_book_play_map_unlock_title')}</span>
      <span className={styles.offerDetail}>{translate('world_book_play_map_unlock_desc')}</span>
    </DashedBorderBox>
  </PressFade>
)

const InWork = () => (
  <div className={`${styles.map} ${styles.inWork}`} role="status">
    <AssetAnimation name="assets/lottie/ai_generating.json" size={60} />
    {translate('world_book_coc_chapter_map_imprinting')}
  </div>
)

const Unlocked = observer(function Unlocked({ journal }: MapViewProps) {
  const press = useLongPress(() => void journal.chooseAction())
  const { mapImage } = journal.chapter
  return (
    <div className={styles.map} {...press}>
      <NetworkImageView url={mapImage} label={translate('world_book_coc_chapter_map_title')} fadeIn onTap={openMapImage} />
      <PressFade className={styles.actions} label={translate('play_map_options')} fingerSized onPressed={() => void journal.chooseAction()}>
        <AssetImage name="assets/images/player_card/player_card_coc_creation_review_edit.png" size={16} />
      </PressFade>
    </div>
  )
})

/** The chapter's map, or a button to get it. */
export const MapView = observer(function MapView({ journal }: MapViewProps) {
  const { map } = journal
  if (map === 'none') return null
  return (
    <div className={`${styles.room} ${map === 'locked' ? styles.small : ''}`}>
      {map === 'locked' && <Unlock journal={journal} />}
      {map === 'inWork' && <InWork />}
      {map === 'unlocked' && <Unlocked journal={journal} />}
    </div>
  )
})
