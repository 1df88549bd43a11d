import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { PagedListView } from '../../ui/lists/PagedListView'
import type { KeywordSearchController } from './KeywordSearchController'
import styles from './SearchResults.module.css'

interface SearchResultsProps<T> {
  list: KeywordSearchController<T>
  loadingView?: ReactNode
  /** Draws what was found. */
  children: ReactNode
}

/** What one search has found. */
export const SearchResults = observer(function SearchResults<T>({ list, loadingView, children }: SearchResultsProps<T>) {
  return (
    <PagedListView className={styles.results} list={list} enableHeader={false} backgroundColor="transparent" loadingView={loadingView}>
      {children}
    </PagedListView>
  )
}) as <T>(props: SearchResultsProps<T>) => ReactNode
