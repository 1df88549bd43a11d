import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'
import { spokenName } from '../../ui/text/spokenNames'
import { BrowseController } from './BrowseController'
import { BrowsePage } from './BrowsePage'
import styles from './BrowsePage.module.css'

export { BrowseController }

/** The feed as a page of its own, which only links open. */
export default function FeedPage() {
  return (
    <>
      <BrowsePage />
      <IconButton
        className={styles.back}
        icon="assets/images/icons/icon_arrow_left.png"
        label={spokenName('back')}
        onPressed={() => nav.back()}
      />
    </>
  )
}
