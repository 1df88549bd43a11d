import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { chapterClueSortTitle } from '../../records/labels'
import { EditableItemList } from '../../ui/lists/EditableItemList'
import { ChapterCluesController } from './ChapterCluesController'
import { PartPage } from './PartPage'
import { PartRow } from './PartRow'
import styles from './parts.module.css'
import { askToDeleteClue } from './questions'

export { ChapterCluesController }

const Explanation = () => (
  <section className={styles.explanation}>
    <h2>{translate('world_book_chapter_what_is_clue_title')}</h2>
    <p>{translate('world_book_chapter_what_is_clue_content')}</p>
    <h2>{translate('world_book_chapter_why_setting_clue_title')}</h2>
    <p>{translate('world_book_chapter_why_setting_clue_content')}</p>
  </section>
)

const Clues = observer(function Clues({ chapter }: { chapter: ChapterCluesController }) {
  return (
    <EditableItemList
      items={chapter.draft.clues}
      itemBuilder={(index, clue) => (
        <PartRow
          title={chapterClueSortTitle(index)}
          detail={clue.source?.label}
          mark={clue.isCoreClue ? translate('coc_chapter_key_clue_title') : undefined}
          isUnfinished={!clue.isComplete}
          onPressed={() => void chapter.edit(index)}
        />
      )}
      maxCount={chapter.mostClues}
      addButtonLabel={translate('world_book_chapter_clue_add_title')}
      onAddItem={chapter.add}
      confirmDelete={askToDeleteClue}
      onRemoved={chapter.delete}
    />
  )
})

export default observer(function ChapterCluesPage() {
  const chapter = useController(ChapterCluesController)
  return (
    <PartPage
      title={translate('world_book_chapter_clue_layout')}
      form={chapter}
      buttonLabel={translate('submit')}
      onDone={() => void chapter.submit()}
    >
      <Explanation />
      <div>
        <p className={styles.tip}>{translate('world_book_chapter_clue_edit_tips')}</p>
        <Clues chapter={chapter} />
      </div>
    </PartPage>
  )
})
