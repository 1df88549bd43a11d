import { observer } from 'mobx-react-lite'
import { translate } from '../../../i18n/translate'
import { useController } from '../../../kit/NavigatorView'
import type { StoryChapter } from '../../../records/worldBook'
import { AssetImage } from '../../../ui/controls/AssetImage'
import { IconButton } from '../../../ui/controls/IconButton'
import { PageFrame } from '../../../ui/controls/PageFrame'
import { PressFade } from '../../../ui/controls/PressFade'
import { ItemList } from '../../../ui/lists/grids'
import { PagedListView } from '../../../ui/lists/PagedListView'
import { summaryOf, WorldBookChapterIndexController } from './WorldBookChapterIndexController'
import styles from './WorldBookChapterIndexPage.module.css'

export { WorldBookChapterIndexController }

interface ItemProps {
  index: WorldBookChapterIndexController
  chapter: StoryChapter
}
const ChapterItem = observer(function ChapterItem({ index, chapter }: ItemProps) {
  const { isEditing } = index
  const { title = '' } = chapter
  return (
    <div className={`${styles.item} ${isEditing ? styles.editing : ''}`}>
      <span className={styles.remove} inert={!isEditing}>
        <IconButton
          icon="assets/images/world_book/capter_delete.png"
          label={`${translate('delete')}: ${title}`}
          onPressed={() => void index.remove(chapter)}
        />
      </span>
      <div className={styles.texts}>
        <h2 className={styles.title}>{title}</h2>
        <p className={styles.summary}>{summaryOf(chapter)}</p>
      </div>
      <span className={styles.edit} inert={isEditing}>
        <IconButton
          icon="assets/images/world_book/capter_edit.png"
          label={`${translate('edit')}: ${title}`}
          onPressed={() => void index.edit(chapter)}
        />
      </span>
    </div>
  )
})

export default observer(function WorldBookChapterIndexPage() {
  const index = useController(WorldBookChapterIndexController)
  const { isEditing, canAdd, items } = index
  const toggle = (
    <PressFade className={styles.toggle} fingerSized onPressed={index.toggleEditing}>
      {translate(isEditing ? 'complete' : 'edit')}
    </PressFade>
  )
  return (
    <PageFrame title={translate('world_book_chapter_title')} trailing={items.length > 0 && toggle}>
      <PagedListView list={index} onAdd={() => void index.add()} addLabel={translate('world_book_chapter_add')}>
        <ItemList items={items} keyOf={(chapter, place) => chapter.id ?? place}>
          {(chapter) => <ChapterItem index={index} chapter={chapter} />}
        </ItemList>
        {canAdd ? (
          <PressFade className={styles.add} onPressed={() => void index.add()}>
            <AssetImage name="assets/images/common/add.png" size={20} tint="accentText" />
            {translate('world_book_chapter_add')}
          </PressFade>
        ) : (
          <div className={styles.gap} />
        )}
      </PagedListView>
    </PageFrame>
  )
})
