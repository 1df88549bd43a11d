import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate, translateWithArgs } from '../i18n/translate'
import { AssetImage } from '../ui/controls/AssetImage'
import { photoPaperBalance } from './balance'
import styles from './PhotoPaper.module.css'

/** How much photo paper the signed-in user has. */
export const PhotoPaperBalance = observer(function PhotoPaperBalance() {
  return (
    <span className={styles.balance}>
      <AssetImage name="assets/images/photo_paper/photo_paper_icon.png" size={16} label={translate('image_sheets')} />
      {photoPaperBalance()}
    </span>
  )
})

interface PhotoPaperCostProps {
  sheets: number
  /** What the price depends on. */
  children?: ReactNode
}
/** How many of them a picture takes, below the button that has it drawn. */
export const PhotoPaperCost = observer(function PhotoPaperCost({ sheets, children }: PhotoPaperCostProps) {
  return (
    <p className={styles.note}>
      {translateWithArgs('photo_paper_cost_title', sheets)}
      <AssetImage name="assets/images/photo_paper/photo_paper_icon.png" size={16} />
      {children}
    </p>
  )
})
