import { observer } from 'mobx-react-lite'
import { translate, translateWithArgs } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import type { CocChapter } from '../../records/cocChapter'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { AssetImage } from '../../ui/controls/AssetImage'
import { DashedBorderBox } from '../../ui/controls/DashedBorderBox'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { openImagePreview } from '../../ui/pictures/ImagePreviewScreen'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { isMapInWork } from '../chapterMaps'
import styles from './ChapterCard.module.css'

interface ChapterCardProps {
  chapter: CocChapter
  onEdit: () => void
  onCreateMap: () => void
}
const title = () => translate('world_book_coc_chapter_map_title')

const EmptyMap = ({ onCreateMap }: Pick<ChapterCardProps, 'onCreateMap'>) => (
  <>
    <PressFade onPressed={onCreateMap} label={`${title()}: ${translate('world_book_coc_chapter_map_create_label')}`}>
      <DashedBorderBox className={styles.tile}>
        <AssetImage name="assets/images/common/add.png" size={20} />
        {translate('world_book_coc_chapter_map_create_label')}
      </DashedBorderBox>
    </PressFade>
    <PressFade className={styles.mapAction} fingerSized onPressed={() => void nav.openRoute('/coc-chapter-map-instruction')}>
      {title()}
      <AssetImage name="assets/images/common/question_notice.png" size={12} />
    </PressFade>
  </>
)

/** The chapter's places in one picture. */
const LocationView = observer(function LocationView({ chapter, onCreateMap }: Omit<ChapterCardProps, 'onEdit'>) {
  const { mapImage } = chapter
  if (isMapInWork(chapter))
    return (
      <div className={`${styles.tile} ${styles.drawing}`} role="status">
        <AssetAnimation name="assets/lottie/ai_generating.json" size={64} />
        {translate('world_book_coc_chapter_map_imprinting')}
      </div>
    )
  if (!isNotBlank(mapImage)) return <EmptyMap onCreateMap={onCreateMap} />
  return (
    <>
      <NetworkImageView
        className={styles.map}
        url={mapImage}
        width={121}
        height={121}
        label={title()}
        sharedTag={mapImage}
        onTap={() => openImagePreview({ images: [mapImage], sharedElementTags: [mapImage] })}
      />
      <PressFade className={styles.mapAction} fingerSized onPressed={onCreateMap}>
        <AssetImage name="assets/images/common/switch_icon.png" size={12} />
        {translate('world_book_coc_chapter_map_change')}
      </PressFade>
    </>
  )
})

/** The state of the review, unless the chapter has passed it. */
function ReviewTag({ state }: { state: string }) {
  if (state === 'UNCHECKED') return <span className={styles.tag}>{translate('chapter_status_pending')}</span>
  if (state === 'REFUSE') return <span className={`${styles.tag} ${styles.refused}`}>{translate('chapter_status_rejected')}</span>
}

/** A chapter as its author sees it. */
export const ChapterCard = observer(function ChapterCard({ chapter, onEdit, onCreateMap }: ChapterCardProps) {
  const { name, sort, objective, verifyState } = chapter
  return (
    <article className={styles.card}>
      <ReviewTag state={verifyState} />
      <header className={styles.header}>
        <div className={styles.texts}>
          <h2 className={styles.title}>
            {translateWithArgs('world_book_chapter_name_placeholder', sort + 1)} - {name}
          </h2>
          <p className={styles.objective}>{objective}</p>
        </div>
        <IconButton icon="assets/images/world_book/capter_edit.png" label={`${translate('edit')}: ${name}`} onPressed={onEdit} />
      </header>
      <LocationView chapter={chapter} onCreateMap={onCreateMap} />
    </article>
  )
})
