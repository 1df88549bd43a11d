import { observer } from 'mobx-react-lite'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { dreamListSearchTypeLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { GridView } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { OptionMenuButton } from '../../ui/overlays/OptionMenuButton'
import { CharacterDreamListController } from './CharacterDreamListController'
import styles from './CharacterDreamListPage.module.css'
import { DreamTile } from './DreamTile'

export { CharacterDreamListController }

const placeholders = (
  <div className={styles.placeholders}>
    <CardPlaceholders count={6} columns={2} gap="12px" aspectRatio="104 / 166" />
  </div>
)

export default observer(function CharacterDreamListPage() {
  const dreams = useController(CharacterDreamListController)
  const sorts = (
    <OptionMenuButton
      options={['mine', 'popular', 'newest'] as const}
      describe={dreamListSearchTypeLabel}
      value={dreams.sort}
      label={translate('sort')}
      trigger={<AssetImage name="assets/images/character/dream_filter.png" size={24} />}
      onSelected={dreams.setSort}
    />
  )
  return (
    <PageFrame title={translate('dream_list_title')} trailing={sorts}>
      <PagedListView list={dreams} loadingView={placeholders} emptyTitle={translate('profile_dream_empty_des')}>
        <div className={styles.grid}>
          <GridView items={dreams.items} columns={2} gap={12} keyOf={({ id }, index) => id ?? index}>
            {(dream) => <DreamTile dream={dream} onTap={dreams.openDream} />}
          </GridView>
        </div>
      </PagedListView>
    </PageFrame>
  )
})
