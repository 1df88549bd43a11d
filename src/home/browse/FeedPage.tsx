import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'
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
        label={translate('back')}
        onPressed={() => nav.back()}
      />
    </>
  )
}
