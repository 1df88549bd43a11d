import { observer } from 'mobx-react-lite'
import { translate, translateWithArgs } from '../../i18n/translate'
import type { CocChapter } from '../../records/cocChapter'
import type { ChapterProgress } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { ChapterScrollView } from '../chapters/ChapterScrollView'
import { chapterProgressOf, chapterStatusLabel } from '../chapters/progress'
import styles from './ChapterPanel.module.css'
import type { WorldBookDetailController } from './WorldBookDetailController'

interface PanelProps {
  detail: WorldBookDetailController
}
const looks: Record<ChapterProgress, string | undefined> = {
  COMPLETED: styles.completed,
  IN_PROGRESS: styles.current,
  UNLOCKED: styles.available,
  LOCKED: styles.locked,
}

function Chapter({ chapter, onPlay }: { chapter: CocChapter; onPlay: (chapter: CocChapter) => void }) {
  const { name, objective, sort } = chapter
  const progress = chapterProgressOf(chapter)
  const isCurrent = progress === 'IN_PROGRESS'
  const status = chapterStatusLabel(progress)
  return (
    <div className={`${styles.chapter} ${progress ? looks[progress] : ''}`}>
      <h3 className={styles.place}>
        {translateWithArgs('world_book_chapter_sort_by', sort + 1)} {isCurrent && name}
      </h3>
      <p className={styles.name}>{isCurrent ? `${translate('world_book_chapter_objective_prefix')} ${objective}` : name}</p>
      {progress === 'UNLOCKED' ? (
        <PressFade className={styles.status} fingerSized onPressed={() => onPlay(chapter)}>
          {status}
        </PressFade>
      ) : (
        status && <span className={styles.status}>{status}</span>
      )}
    </div>
  )
}

const Header = observer(function Header({ detail }: PanelProps) {
  const { chapters, areChaptersShown } = detail
  const title = <span className={styles.title}>{translate('world_book_chapter_list_title')}</span>
  if (chapters.status === 'STATUS_EMPTY') {
    return (
      <div className={styles.header}>
        {title}
        <span className={styles.count}>{translate('profile_empty_list_title')}</span>
      </div>
    )
  }
  return (
    <PressFade className={styles.header} aria-expanded={areChaptersShown} onPressed={detail.toggleChapters}>
      {title}
      <span className={styles.count}>{chapters.count > 0 && translateWithArgs('world_book_chapter_update_to', chapters.count)}</span>
      {chapters.status === 'STATUS_LOADING' ? (
        <LoadingIndicator size={12} strokeWidth={1} />
      ) : (
        <AssetImage
          className={`${styles.arrow} ${areChaptersShown ? styles.turned : ''}`}
          name="assets/images/world_book/chapter_list_fold.png"
          size={12}
        />
      )}
    </PressFade>
  )
})

/** The chapters of a COC world, folded away until the player wants them. */
export const ChapterPanel = observer(function ChapterPanel({ detail }: PanelProps) {
  const { chapters, areChaptersShown, wereChaptersShown } = detail
  return (
    <section className={styles.panel}>
      <Header detail={detail} />
      <div className={`${styles.fold} ${areChaptersShown ? styles.unfolded : ''}`} inert={!areChaptersShown}>
        <div className={styles.room}>
          {wereChaptersShown && (
            <ChapterScrollView list={chapters} className={styles.list}>
              {(chapter) => <Chapter chapter={chapter} onPlay={detail.playChapter} />}
            </ChapterScrollView>
          )}
        </div>
      </div>
    </section>
  )
})
