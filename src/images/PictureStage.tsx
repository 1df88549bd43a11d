import { CarriedPicture } from '../ui/pictures/CarriedPicture'
import { openImagePreview } from '../ui/pictures/ImagePreviewScreen'
import styles from './PictureStage.module.css'

interface PictureStageProps {
  url: string | undefined
  /** The tag of the tile that opened the page, from which the picture flies in. */
  tag: string | undefined
}
/** The one drawn picture of a page; a tap shows all of it. */
export function PictureStage({ url, tag }: PictureStageProps) {
  const showAll = () => url && openImagePreview({ images: [url], sharedElementTags: [tag || url] })
  return (
    <div className={styles.stage}>
      <CarriedPicture className={styles.picture} url={url} sharedTag={tag || url} alignment="top" aiGenerated onTap={showAll} />
    </div>
  )
}
