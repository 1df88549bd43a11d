import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { MemoryBank } from '../../records/chat'
import { memoryScrollStateLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { MemoryManagementController } from './MemoryManagementController'
import styles from './MemoryManagementPage.module.css'
import { dateLine, pictureOf, subjectOf } from './scrollTexts'

export { MemoryManagementController }

const MemoryScrollTile = observer(function MemoryScrollTile({ scroll, onPressed }: { scroll: MemoryBank; onPressed: () => void }) {
  return (
    <PressFade className={styles.tile} onPressed={onPressed} data-state={scroll.memoryBankState}>
      <NetworkImageView
        className={styles.picture}
        url={pictureOf(scroll)}
        width={48}
        height={48}
        placeholder="assets/images/common/default_avatar.png"
      />
      <span className={styles.texts}>
        <span className={styles.title}>{subjectOf(scroll)?.name}</span>
        <span className={styles.state}>{memoryScrollStateLabel(scroll.memoryBankState)}</span>
        <span className={styles.date}>{dateLine(scroll)}</span>
      </span>
      <AssetImage name="assets/images/common/small_arrow_right.png" size={16} />
    </PressFade>
  )
})

export default observer(function MemoryManagementPage() {
  const list = useController(MemoryManagementController)
  return (
    <PageFrame title={translate('memory_management_title')}>
      <PagedListView list={list}>
        <div className={styles.list}>
          <ItemList items={list.items} gap={12} keyOf={(scroll, index) => scroll.id ?? index}>
            {(scroll) => <MemoryScrollTile scroll={scroll} onPressed={() => void list.openScroll(scroll)} />}
          </ItemList>
        </div>
      </PagedListView>
    </PageFrame>
  )
})
