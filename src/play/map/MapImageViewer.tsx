import { translate } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { AiMarkText } from '../../ui/pictures/AiMark'
import { PreviewPicture } from '../../ui/pictures/PreviewPicture'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import styles from './MapImageViewer.module.css'

/** Shows the map on the full screen. Two fingers or a double tap enlarge it, and a tap closes it. */
function MapImageViewer({ image }: { image: string }) {
  const route = useRoute()
  const leave = () => route.close()
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the way back closes it for keyboard and screen reader
    // biome-ignore lint/a11y/useKeyWithClickEvents: same
    <div className={styles.page} onClick={({ target, currentTarget }) => target === currentTarget && leave()}>
      <div className={styles.frame}>
        <PreviewPicture
          image={image}
          sourceKind="network"
          axis="horizontal"
          coverScale
          aiGenerated={false}
          isCurrent
          onTap={leave}
          onDrag={() => {}}
          onDragAway={leave}
          onTurn={() => {}}
        />
        <PressFade className={styles.download} label={translate('download')} fingerSized onPressed={() => void saveImageToGallery(image)}>
          <AssetImage name="assets/images/play/world_book_coc_play_map_view_download_circle.png" size={24} />
        </PressFade>
        <AiMarkText className={styles.mark} />
      </div>
    </div>
  )
}

export function openMapImage(image: string | undefined) {
  if (isNotBlank(image)) void nav.openPage(() => <MapImageViewer image={image} />, { transition: 'fade', opaque: false })
}
