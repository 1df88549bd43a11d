import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../i18n/translate'
import type { AssetName } from '../ui/assetNames'
import { AppButton } from '../ui/controls/AppButton'
import { AssetImage } from '../ui/controls/AssetImage'
import styles from './ItemDialog.module.css'

/** Sheets that do not expire; sheets that do, with today's free ones still to be claimed; and the same after claiming them. */
type PhotoPaperItem = 'ePhotoPaper' | 'tPhotoPaper' | 'tPhotoPaperSuccess'

interface Paper {
  image: AssetName
  title: TextKey
  normal: TextKey
  bold: TextKey
}
const eternal: Paper = {
  image: 'assets/images/photo_paper/photo_paper_eternal_props_icon.png',
  title: 'eternal_photo_paper_title',
  normal: 'eternal_photo_paper_desc_normal_part',
  bold: 'eternal_photo_paper_desc_bold_part',
}
const temporary: Paper = {
  image: 'assets/images/photo_paper/photo_paper_temporary_props_icon.png',
  title: 'temporary_photo_paper_title',
  normal: 'temporary_photo_paper_desc_normal_part',
  bold: 'temporary_photo_paper_desc_bold_part',
}

interface ItemDialogProps {
  /** The opener changes it after a claim. */
  kind: PhotoPaperItem
  onAction: (kind: PhotoPaperItem) => void
}

/** What one kind of photo paper is good for, and today's free sheets. */
export const ItemDialog = observer(function ItemDialog({ kind, onAction }: ItemDialogProps) {
  const paper = kind === 'ePhotoPaper' ? eternal : temporary
  const isTaken = kind === 'tPhotoPaperSuccess'
  return (
    <div className={styles.card}>
      <div className={styles.band}>
        <AssetImage name={paper.image} size={140} />
      </div>
      <h2 className={styles.title}>{translate(paper.title)}</h2>
      <div className={styles.description}>
        <h3>{translate('props_item_description_title')}</h3>
        <p>
          {translate(paper.normal)}
          <strong>{translate(paper.bold)}</strong>
        </p>
      </div>
      {kind !== 'ePhotoPaper' && (
        <AppButton className={`${styles.action} ${isTaken ? styles.taken : ''}`} onPressed={() => onAction(kind)}>
          {translate(isTaken ? 'photo_paper_received_today' : 'photo_paper_receive_title')}
        </AppButton>
      )}
    </div>
  )
})
