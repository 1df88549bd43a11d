import { observer } from 'mobx-react-lite'
import { translate, translateWithArgs } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { hapticTap } from '../../phone/haptics'
import type { CocChapter } from '../../records/cocChapter'
import type { ChapterProgress } from '../../records/enums'
import { PressFade } from '../../ui/controls/PressFade'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { ChapterListState } from '../../worldbooks/chapters/ChapterListState'
import { ChapterScrollView } from '../../worldbooks/chapters/ChapterScrollView'
import { chapterProgressOf, chapterStatusLabel } from '../../worldbooks/chapters/progress'
import type { PlayChapterListArgs } from '../openers'
import { InkText } from '../panel/InkText'
import { PlayPanelPage } from '../panel/PlayPanelPage'
import styles from './PlayChapterListPage.module.css'

export { ChapterListState }

const looks: Record<ChapterProgress, string | undefined> = {
  COMPLETED: styles.completed,
  IN_PROGRESS: styles.inProgress,
  UNLOCKED: styles.unlocked,
  LOCKED: styles.locked,
}
const titleOf = ({ sort, name }: CocChapter) => translateWithArgs('world_book_chapter_sort_by', sort + 1) + translate('colon') + name

interface ChapterProps {
  chapter: CocChapter
  onChosen: PlayChapterListArgs['onChapterChosen']
  isLast: boolean
}
const Chapter = observer(function Chapter({ chapter, onChosen, isLast }: ChapterProps) {
  const progress = chapterProgressOf(chapter)
  const look = `${styles.status} ${progress ? looks[progress] : styles.inProgress}`
  const choose = () => {
    void hapticTap('light')
    onChosen(chapter)
  }
  return (
    <article className={`${styles.chapter} ${isLast ? styles.last : ''}`}>
      <InkText>{titleOf(chapter)}</InkText>
      {progress === 'IN_PROGRESS' && (
        <p className={styles.objective}>
          <strong>{translate('world_book_chapter_objective_prefix')}</strong> {chapter.objective}
        </p>
      )}
      {progress === 'UNLOCKED' ? (
        <PressFade className={look} fingerSized onPressed={choose}>
          {chapterStatusLabel(progress)}
        </PressFade>
      ) : (
        <span className={look}>{chapterStatusLabel(progress)}</span>
      )}
    </article>
  )
})

/** How far the player has come, and what is open to them. */
export default observer(function PlayChapterListPage({ arguments: { onChapterChosen } }: { arguments: PlayChapterListArgs }) {
  const list = useController(ChapterListState)
  return (
    <PlayPanelPage title={translate('world_book_chapter_list_title')}>
      <div className={styles.page}>
        <ChapterScrollView list={list} className={styles.list} loadingView={<LoadingIndicator color="#562a00" />}>
          {(chapter) => (
            <Chapter chapter={chapter} onChosen={onChapterChosen} isLast={!list.hasLater && chapter === list.chapters.at(-1)} />
          )}
        </ChapterScrollView>
      </div>
    </PlayPanelPage>
  )
})
