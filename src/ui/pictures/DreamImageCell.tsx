import { observer } from 'mobx-react-lite'
import type { DreamRecord } from '../../records/imageJobs'
import { CoverableImageView } from './CoverableImageView'
import styles from './cards.module.css'
import { isDreamCovered, rememberUnlockedImageId } from './covers'

interface DreamImageCellProps {
  dream: DreamRecord
  onTap: (dream: DreamRecord) => void
  sharedTag?: string
}

/** A published picture in a character's strip of dreams. */
export const DreamImageCell = observer(function DreamImageCell({ dream, onTap, sharedTag }: DreamImageCellProps) {
  return (
    <div className={`${styles.card} ${styles.dream}`}>
      <CoverableImageView
        url={dream.image}
        alignment="top"
        label={dream.title}
        sharedTag={sharedTag}
        covered={isDreamCovered(dream)}
        onTap={() => onTap(dream)}
        onRevealed={() => rememberUnlockedImageId(dream)}
      />
    </div>
  )
})
