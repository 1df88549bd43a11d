import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useBack, useController, useRoute } from '../../kit/NavigatorView'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { ChapterCard } from './ChapterCard'
import { ChapterManagementController } from './ChapterManagementController'
import styles from './ChapterManagementPage.module.css'

export { ChapterManagementController }

interface ListProps {
  list: ChapterManagementController
}

const RejectedChip = observer(function RejectedChip({ list }: ListProps) {
  const { showRejected, toggleShowRejected } = list
  return (
    <PressFade className={styles.chip} fingerSized aria-pressed={showRejected} onPressed={toggleShowRejected}>
      <AssetImage name="assets/images/world_book/capter_delete.png" size={16} />
      {translate('show_reject_chapters_enable')}
      {showRejected && <AssetImage name="assets/images/icons/icon_check_circle.png" size={14} tint="white" />}
    </PressFade>
  )
})

const AddButton = ({ list }: ListProps) => (
  <PressFade className={styles.add} onPressed={() => void list.add()}>
    <AssetImage name="assets/images/common/add.png" size={20} tint="accentText" />
    {translate('world_book_chapter_add')}
  </PressFade>
)

export default observer(function ChapterManagementPage() {
  const list = useController(ChapterManagementController)
  const { close } = useRoute()
  useBack(() => {
    close(list.chapterCount)
    return true
  })
  return (
    <PageFrame title={translate('world_book_create_chapter_title')}>
      <PagedListView
        list={list}
        controller={list.scroll}
        header={list.hasRefused && <RejectedChip list={list} />}
        onAdd={() => void list.add()}
        addLabel={translate('world_book_chapter_add')}
      >
        <div className={styles.list}>
          <ItemList items={list.chapters} keyOf={({ id }) => id} gap={12}>
            {(chapter) => (
              <ChapterCard chapter={chapter} onEdit={() => void list.edit(chapter)} onCreateMap={() => list.createMap(chapter)} />
            )}
          </ItemList>
          <AddButton list={list} />
        </div>
      </PagedListView>
    </PageFrame>
  )
})
