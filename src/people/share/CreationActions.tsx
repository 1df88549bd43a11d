import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { IconButton } from '../../ui/controls/IconButton'
import type { PageStatus } from '../../ui/lists/PagedListController'
import styles from './CreationActions.module.css'

interface CreationDetail {
  readonly status: PageStatus
  /** Their author edits where others report. */
  readonly isOwn?: boolean
  edit?(): unknown
  share(): unknown
  report(): unknown
}

/** In the bar of the page about a character or a world, once that is there. */
export const CreationActions = observer(function CreationActions({ detail }: { detail: CreationDetail }) {
  if (detail.status !== 'STATUS_CONTENT') return null
  return (
    <div className={styles.actions}>
      <IconButton icon="assets/images/icons/icon_share_filled.png" label={translate('share_title')} onPressed={() => void detail.share()} />
      {detail.isOwn ? (
        <IconButton
          key="edit"
          icon="assets/images/world_book/capter_edit.png"
          label={translate('edit')}
          onPressed={() => void detail.edit?.()}
        />
      ) : (
        <IconButton
          key="report"
          icon="assets/images/icons/icon_warning.png"
          label={translate('report')}
          onPressed={() => void detail.report()}
        />
      )}
    </div>
  )
})
