import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import type { CharacterRecord } from '../../records/character'
import { isReviewForbidden, type WorldBookRecord } from '../../records/worldBook'
import { PopularityBadge } from './PopularityBadge'
import styles from './tiles.module.css'

interface StatusBadgeProps {
  creation: CharacterRecord | WorldBookRecord
  /** Tells the author that a world, or a chapter of it, was refused. */
  showsRefusal?: boolean
}

/** Where the review of a public creation stands, if that is of interest. */
function reviewOf({ creation, showsRefusal }: StatusBadgeProps): { label: TextKey; isBad?: boolean } | undefined {
  const { verifyState, visible } = creation
  if (visible === 'PRIVATE') return
  if (verifyState === 'UNCHECKED') return { label: 'unchecked_title' }
  if (verifyState === 'APPEAL') return { label: 'appealing_title' }
  const isRefused = verifyState === 'REFUSE' || ('chapterVerifyState' in creation && creation.chapterVerifyState === 'REFUSE')
  if (showsRefusal && isRefused) return { label: 'chapter_status_rejected', isBad: true }
  if (verifyState === 'FORBIDDEN') return { label: 'forbiddent_content_label', isBad: true }
}

/** What a screen reader calls a tile, with what its corner and cover say. */
export function spokenName(creation: StatusBadgeProps['creation'], showsRefusal?: boolean) {
  const review = reviewOf({ creation, showsRefusal })
  const names = [!isReviewForbidden(creation) && creation.displayName, review && translate(review.label)]
  return names.filter(Boolean).join(', ')
}

/** The corner of a tile shows the state of the creation's review, if that matters, and otherwise how popular it is. */
export const StatusBadge = observer(function StatusBadge(props: StatusBadgeProps) {
  const review = reviewOf(props)
  if (!review) return <PopularityBadge creation={props.creation} />
  return <span className={`${styles.review} ${review.isBad ? styles.bad : ''}`}>{translate(review.label)}</span>
})
