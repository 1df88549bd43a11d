import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { mayHaveArrived } from '../../service/api/result'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { forgetOpening, rememberOpening } from '../../worldbooks/chapters/movingOn'
import { resetChapter } from '../api'
import type { CocPlayController } from './CocPlayController'

// What happens at the end of a chapter: the player is told that it is completed, or plays it again.

export async function announceCompletion(play: CocPlayController) {
  const { chapters } = play
  const loaded = Promise.resolve(chapters.completion).then(chapters.load)
  if (!(await whileLoading(loaded)) || !chapters.completion) return
  chapters.completion = undefined
  const { next } = chapters
  const kind = next?.id ? 'chapter' : 'all_chapter'
  const answer = await showConfirmDialog({
    title: translate(`world_book_coc_${kind}_completed_notice_title`),
    content: translate(`world_book_coc_${kind}_completed_notice_content`),
    confirmLabel: translate(
      next?.id ? 'world_book_coc_chapter_completed_notice_to_next' : 'world_book_coc_all_chapter_completed_notice_continue',
    ),
    cancelLabel: next?.id ? translate('world_book_coc_chapter_completed_notice_continue') : undefined,
    dismissible: false,
  })
  if (answer !== 'confirm') return
  // Closes the journal and other pages over the story, because they belong to the completed chapter.
  nav.closeRoutesUntil(({ args }) => args === play.args)
  if (next?.id) await chapters.moveOnTo(next)
  else play.leave()
}

export async function askToResetChapter(play: CocPlayController) {
  const { chapters, partnerId = '' } = play
  // The chapter was loaded before its first message existed, and may still have the id of an earlier one.
  if (play.awaitingReply || !(await whileLoading(chapters.load()))) return
  const { current, isNew } = chapters
  const { startMsgId: id } = current ?? {}
  const playerCardId = play.playerCard?.id
  const { conversationId } = play
  if (!current || isNew || !id || id === '0' || !playerCardId || !conversationId) return
  const answer = await showConfirmDialog({
    title: translate('world_book_chat_chapter_restart_title'),
    content: translate('world_book_chat_chapter_restart_detail'),
    confirmLabel: translate('reset'),
  })
  if (answer !== 'confirm') return
  rememberOpening(partnerId, current.id, id)
  const error = await play.change(() => resetChapter({ id, conversationId, playerCardId }, partnerId))
  if (error && !mayHaveArrived(error)) forgetOpening(partnerId)
  if (error) return showToast(error.message)
  void play.background.forgetChoice()
  play.beginAnew({ isEmpty: false })
  chapters.isNew = true
  // The record still has the old first message, and may say that the chapter is completed.
  await chapters.load()
}
