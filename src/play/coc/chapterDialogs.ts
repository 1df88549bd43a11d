import { translate } from '../../i18n/translate'
import type { CocChapter } from '../../records/cocChapter'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

/** Tells the player that they have completed a chapter. True if they want to go on, to the next one or out of the story. */
export async function tellCompletion(next: CocChapter | undefined): Promise<boolean> {
  const kind = next ? 'chapter' : 'all_chapter'
  const answer = await showConfirmDialog({
    title: translate(`world_book_coc_${kind}_completed_notice_title`),
    content: translate(`world_book_coc_${kind}_completed_notice_content`),
    confirmLabel: translate(
      next ? 'world_book_coc_chapter_completed_notice_to_next' : 'world_book_coc_all_chapter_completed_notice_continue',
    ),
    cancelLabel: next && translate('world_book_coc_chapter_completed_notice_continue'),
    dismissible: false,
  })
  return answer === 'confirm'
}

export async function confirmReset(): Promise<boolean> {
  const answer = await showConfirmDialog({
    title: translate('world_book_chat_chapter_restart_title'),
    content: translate('world_book_chat_chapter_restart_detail'),
    confirmLabel: translate('reset'),
  })
  return answer === 'confirm'
}
