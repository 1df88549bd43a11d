import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { translate } from '../../i18n/translate'
import { PageFrame } from '../../ui/controls/PageFrame'
import type { KeywordSearchController } from './KeywordSearchController'
import { TitleSearchBox } from './TitleSearchBox'

interface KeywordSearchPageProps<T> {
  list: KeywordSearchController<T>
  /** Its results. */
  children: ReactNode
}

/** A search among creations of one kind. */
export const KeywordSearchPage = observer(function KeywordSearchPage<T>({ list, children }: KeywordSearchPageProps<T>) {
  const [text, setText] = useState(list.keyword)
  const search = (typed: string) => typed.trim() && void list.searchKeyword(typed.trim(), { force: true })
  const box = <TitleSearchBox value={text} onChanged={setText} onSubmitted={search} />
  return (
    <PageFrame titleView={box} spokenTitle={translate('search')} centerTitle={false} titleSpacing={0} trailing={<span />}>
      {children}
    </PageFrame>
  )
}) as <T>(props: KeywordSearchPageProps<T>) => ReactNode
