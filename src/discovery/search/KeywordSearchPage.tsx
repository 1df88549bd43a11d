import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { translate } from '../../i18n/translate'
import { PageFrame } from '../../ui/controls/PageFrame'
import { SearchBox } from '../../ui/forms/SearchBox'
import type { KeywordSearchController } from './KeywordSearchController'
import styles from './SearchPage.module.css'

interface KeywordSearchPageProps<T> {
  list: KeywordSearchController<T>
  /** Its results. */
  children: ReactNode
}

/** A search among creations of one kind. */
export const KeywordSearchPage = observer(function KeywordSearchPage<T>({ list, children }: KeywordSearchPageProps<T>) {
  const [text, setText] = useState(list.keyword)
  const search = (typed: string) => typed.trim() && void list.searchKeyword(typed.trim(), { force: true })
  const box = (
    <SearchBox
      className={styles.box}
      value={text}
      hint={translate('search')}
      autoFocus
      submitsOnLeave={false}
      onChanged={setText}
      onSubmitted={search}
    />
  )
  return (
    <PageFrame titleView={box} centerTitle={false} titleSpacing={0} trailing={<span />}>
      {children}
    </PageFrame>
  )
}) as <T>(props: KeywordSearchPageProps<T>) => ReactNode
