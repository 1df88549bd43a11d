import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './AlbumTiles.module.css'

// Tiles that stand among the user's pictures and fill their cells.

export const AlbumAddTile = observer(function AlbumAddTile({ onPressed }: { onPressed: () => void }) {
  return (
    <PressFade className={`${styles.tile} ${styles.add}`} label={translate('add')} onPressed={onPressed}>
      <AssetImage name="assets/images/common/add.png" size={32} />
    </PressFade>
  )
})

/** Holds the place of a picture that is still being drawn. */
export const AlbumGeneratingTile = observer(function AlbumGeneratingTile() {
  return (
    <div className={styles.tile}>
      <AssetAnimation name="assets/lottie/ai_generating.json" size={64} />
      <span className={styles.generating}>{translate('creation_center_album_generating')}</span>
    </div>
  )
})
