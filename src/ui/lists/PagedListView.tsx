import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import type { PagedListController } from './PagedListController'
import { type PageStatusLook, PageStatusView } from './PageStatusView'
import { RefreshableList, type RefreshableListProps } from './RefreshableList'

interface PagedListViewProps<T> extends PageStatusLook, Omit<RefreshableListProps, 'onLoad' | 'enableFooter' | 'children'> {
  list: PagedListController<T>
  /** Scrolls away with the list and stays while it loads. */
  header?: ReactNode
  children: ReactNode
}

/**
 * A paged list with everything that most pages need: it can be pulled down to refresh, loads more at its end, and says when
 * it is empty or has failed.
 */
export const PagedListView = observer(function PagedListView<T>(props: PagedListViewProps<T>) {
  const {
    list,
    header,
    children,
    onRefresh = list.refreshFirstPage,
    enableHeader,
    triggerOffset,
    controller,
    onScroll,
    className,
    ...look
  } = props
  const scrolling = { enableHeader, triggerOffset, controller, onScroll, className }
  return (
    <RefreshableList
      {...scrolling}
      onRefresh={onRefresh}
      onLoad={list.loadNextPage}
      enableFooter={list.hasMore && list.status === 'STATUS_CONTENT'}
    >
      {header}
      <PageStatusView onRetry={list.refreshFirstPage} {...look} status={list.status} list={list}>
        {children}
      </PageStatusView>
    </RefreshableList>
  )
}) as <T>(props: PagedListViewProps<T>) => ReactNode
