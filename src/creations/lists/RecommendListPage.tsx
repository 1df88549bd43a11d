import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { NewestPopularSort } from '../../records/enums'
import { newestPopularSortLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { OptionMenuButton } from '../../ui/overlays/OptionMenuButton'
import { CreationListPage, type CreationListPageProps } from './CreationListPage'
import type { RecommendListController } from './RecommendListController'

interface RecommendListPageProps<T> extends Omit<CreationListPageProps<T>, 'title' | 'trailing'> {
  list: RecommendListController<T>
}
const sorts = Object.keys(NewestPopularSort) as NewestPopularSort[]

/** All that the service recommends, the newest or the most popular first. */
export const RecommendListPage = observer(function RecommendListPage<T>({ list, ...page }: RecommendListPageProps<T>) {
  const sort = (
    <OptionMenuButton
      options={sorts}
      describe={newestPopularSortLabel}
      value={list.sort}
      onSelected={list.setSort}
      label={newestPopularSortLabel(list.sort)}
      trigger={<AssetImage name="assets/images/character/dream_filter.png" size={24} />}
    />
  )
  return <CreationListPage {...page} list={list} title={translate('recommend_title')} trailing={sort} />
}) as <T>(props: RecommendListPageProps<T>) => ReactNode
