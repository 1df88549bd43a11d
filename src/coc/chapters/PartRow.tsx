import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './parts.module.css'

interface PartRowProps {
  title: string
  /** What the author has called it. */
  detail?: string
  /** Set apart beside the title. */
  mark?: string
  isUnfinished?: boolean
  onPressed: () => void
}

/** A place or a clue in the list of its chapter. */
export const PartRow = ({ title, detail, mark, isUnfinished, onPressed }: PartRowProps) => (
  <PressFade className={styles.part} onPressed={onPressed}>
    <span className={styles.partTexts}>
      <span className={styles.partTitle}>
        {title}
        {mark && <span className={styles.mark}>{mark}</span>}
      </span>
      {detail && <span className={styles.detail}>{detail}</span>}
    </span>
    <span className={isUnfinished ? styles.unfinished : styles.edit}>{translate(isUnfinished ? 'chapter_part_unfinished' : 'edit')}</span>
    <AssetImage name="assets/images/common/small_arrow_right.png" size={12} />
  </PressFade>
)
