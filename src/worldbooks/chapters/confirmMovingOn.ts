import { translate } from '../../i18n/translate'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

/** A chapter that was left cannot be entered again. */
export async function confirmMovingOn(): Promise<boolean> {
  const answer = await showConfirmDialog({
    title: translate('world_book_coc_to_next_chapter_by_user_notice_title'),
    content: translate('world_book_coc_to_next_chapter_by_user_notice_content'),
    confirmLabel: translate('world_book_coc_to_next_chapter_by_user_notice_confirm'),
  })
  return answer === 'confirm'
}
