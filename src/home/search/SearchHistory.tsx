import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { SearchController } from './SearchController'
import styles from './SearchHistory.module.css'

async function askToClear(search: SearchController) {
  const answer = await showConfirmDialog({
    title: translate('search_history_clear_notice_title'),
    confirmLabel: translate('true'),
    cancelLabel: translate('false'),
  })
  if (answer === 'confirm') search.clearSearchHistory()
}

const Actions = observer(function Actions({ search }: { search: SearchController }) {
  if (!search.searchHistory.length) return null
  if (!search.historyEditing) {
    return (
      <IconButton
        icon="assets/images/common/search_history_delete.png"
        size={20}
        label={translate('edit')}
        onPressed={() => search.setHistoryEditing(true)}
      />
    )
  }
  return (
    <>
      <PressFade className={styles.clear} fingerSized onPressed={() => void askToClear(search)}>
        {translate('search_history_clear')}
      </PressFade>
      <PressFade className={styles.done} fingerSized onPressed={() => search.setHistoryEditing(false)}>
        {translate('done')}
      </PressFade>
    </>
  )
})

const Entry = observer(function Entry({ search, entry }: { search: SearchController; entry: string }) {
  const text = <span className={styles.text}>{entry}</span>
  if (!search.historyEditing) {
    return (
      <PressFade className={styles.entry} onPressed={() => search.searchHistoryEntry(entry)}>
        {text}
      </PressFade>
    )
  }
  return (
    <span className={styles.entry}>
      {text}
      <IconButton
        icon="assets/images/common/search_history_item_delete.png"
        size={14}
        label={`${translate('delete')} ${entry}`}
        onPressed={() => search.deleteHistoryEntry(entry)}
      />
    </span>
  )
})

/** What the user has looked for. */
export const SearchHistory = observer(function SearchHistory({ search }: { search: SearchController }) {
  return (
    <section className={styles.panel}>
      <header className={styles.header}>
        <h2>{translate('search_history_title')}</h2>
        <Actions search={search} />
      </header>
      <ul className={styles.entries}>
        {search.searchHistory.map((entry) => (
          <li key={entry}>
            <Entry search={search} entry={entry} />
          </li>
        ))}
      </ul>
    </section>
  )
})
