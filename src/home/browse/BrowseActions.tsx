import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { shareItem } from '../../people/share/shareInfo'
import { IconButton } from '../../ui/controls/IconButton'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import type { BrowseController } from './BrowseController'
import styles from './BrowsePage.module.css'

/** Buttons to add the creation on screen to the favourites, and to share it. */
export const BrowseActions = observer(function BrowseActions({ feed }: { feed: BrowseController }) {
  const { isFavorite } = feed
  return (
    <div className={styles.actions}>
      {feed.isMarkingCurrent ? (
        <span className={styles.action}>
          <LoadingIndicator size={16} />
        </span>
      ) : (
        <IconButton
          className={styles.action}
          icon="assets/images/icons/icon_star_filled.png"
          size={20}
          tint={isFavorite ? 'highlight' : 'white'}
          label={translate(isFavorite ? 'remove_from_favorites' : 'add_to_favorites')}
          onPressed={() => feed.toggleFavorite(feed.currentItem)}
        />
      )}
      <IconButton
        className={styles.action}
        icon="assets/images/icons/icon_share_filled.png"
        size={20}
        label={translate('share_title')}
        onPressed={() => feed.currentItem && shareItem(feed.currentItem)}
      />
    </div>
  )
})
