import type { TextKey } from '../../i18n/translate'
import { translate } from '../../i18n/translate'
import type { CocChapter } from '../../records/cocChapter'
import { ChapterProgress, enumByValue } from '../../records/enums'

const labels: Record<ChapterProgress, TextKey> = {
  COMPLETED: 'world_book_chapter_status_completed',
  IN_PROGRESS: 'world_book_chapter_status_in_progress',
  UNLOCKED: 'world_book_chapter_status_not_started',
  LOCKED: 'world_book_chapter_status_locked',
}
export const chapterProgressOf = ({ progress }: CocChapter) => enumByValue(ChapterProgress, progress)
export const chapterStatusLabel = (progress: ChapterProgress | undefined) => (progress ? translate(labels[progress]) : '')
