import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { PageFrame } from '../../ui/controls/PageFrame'
import type { PagedListController } from '../../ui/lists/PagedListController'
import { PagedListView } from '../../ui/lists/PagedListView'
import type { PageStatusLook } from '../../ui/lists/PageStatusView'
import { CardPlaceholders, type CardPlaceholdersProps } from './CardPlaceholders'
import styles from './CreationListPage.module.css'

export interface CreationListPageProps<T> extends PageStatusLook {
  title: string
  trailing?: ReactNode
  list: PagedListController<T>
  placeholders: CardPlaceholdersProps
  /** The grid of its items. */
  children: ReactNode
}

/** A page with one grid of public creations. */
export const CreationListPage = observer(function CreationListPage<T>(props: CreationListPageProps<T>) {
  const { title, trailing, list, placeholders, children, ...look } = props
  return (
    <PageFrame title={title} trailing={trailing}>
      <PagedListView {...look} className={styles.list} list={list} loadingView={<CardPlaceholders {...placeholders} />}>
        {children}
      </PagedListView>
    </PageFrame>
  )
}) as <T>(props: CreationListPageProps<T>) => ReactNode
