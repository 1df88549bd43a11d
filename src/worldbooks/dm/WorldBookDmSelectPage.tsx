import { observer } from 'mobx-react-lite'
import { TagRow } from '../../creations/tags/TagRow'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { WorldBookDm } from '../../records/worldBook'
import { AppButton } from '../../ui/controls/AppButton'
import { BarColumn } from '../../ui/controls/BarColumn'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { RadioControl } from '../../ui/controls/SelectableControl'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { FadingEdgeScrollView } from '../../ui/panels/FadingEdgeScrollView'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { WorldBookDmSelectController } from './WorldBookDmSelectController'
import styles from './WorldBookDmSelectPage.module.css'

export { WorldBookDmSelectController }

interface TileProps {
  choice: WorldBookDmSelectController
  dm: WorldBookDm
}
/** The picture leads to the game master's own page, the rest of the tile chooses them. */
const DmTile = observer(function DmTile({ choice, dm }: TileProps) {
  const isSelected = choice.isSelected(dm)
  const { avatar, name, introduce, labels } = dm
  return (
    <PressFade
      holdsButtons
      role="radio"
      aria-checked={isSelected}
      className={`${styles.tile} ${isSelected ? styles.selected : ''}`}
      label={name}
      onPressed={() => choice.select(dm)}
    >
      <NetworkImageView
        className={styles.picture}
        url={avatar}
        width={72}
        height={102}
        alignment="top"
        label={name}
        onTap={() => void choice.openDm(dm)}
      />
      <div className={styles.texts}>
        <span className={styles.name}>{name}</span>
        <span className={styles.about}>{introduce}</span>
        {labels.length > 0 && (
          <FadingEdgeScrollView>
            <TagRow names={labels} oneLine />
          </FadingEdgeScrollView>
        )}
      </div>
      <RadioControl size={20} selected={isSelected} />
    </PressFade>
  )
})

export default observer(function WorldBookDmSelectPage() {
  const choice = useController(WorldBookDmSelectController)
  const title = choice.mode === 'COC' ? 'world_book_select_keeper_title' : 'world_book_story_dm_selecte_title'
  return (
    <PageFrame title={translate(title)}>
      <BarColumn bar={<AppButton label={translate('complete')} disabled={!choice.selected} onPressed={choice.confirm} />}>
        <PagedListView list={choice}>
          <div role="radiogroup" aria-label={translate(title)}>
            <ItemList items={choice.items} keyOf={(dm, index) => dm.id ?? index}>
              {(dm) => <DmTile choice={choice} dm={dm} />}
            </ItemList>
          </div>
        </PagedListView>
      </BarColumn>
    </PageFrame>
  )
})
