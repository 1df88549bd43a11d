import { openMapGenerationSheet } from '../../coc/openers'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { MessageImage } from '../../records/chat'
import type { WorldMessageAction } from '../../records/enums'
import { refusals } from '../../service/api/refusals'
import { sessionOver } from '../../service/api/result'
import { sendOnce } from '../../service/api/sendOnce'
import { sessionService } from '../../session/SessionService'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { openImagePreview } from '../../ui/pictures/ImagePreviewScreen'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import { paidDrawing } from '../../wallet/paidDrawing'
import { deleteChatIllustration, fetchIllustrations, requestChatIllustration } from '../api'
import { type CocItem, changePictures, mostIllustrations, picturesInWork } from './CocItem'
import type { CocPlayController } from './CocPlayController'

const limitText = () => translate('worldbook_coc_play_message_operation_generate_image_reach_max_limit_notice')

/** Has an illustration drawn for a passage, once the player has agreed to pay for it. */
export async function illustrate(play: CocPlayController, item: CocItem, text: string): Promise<void> {
  const content = text.trim()
  if (!content) return
  if (item.images.length + item.pendingImages >= mostIllustrations) return showToast(limitText())
  if (!(await openMapGenerationSheet('FROM_PLAY_FOR_MESSAGE'))) return
  const { currentChapter, partnerId: roleId } = play
  const chapterId = currentChapter?.id
  const recordId = item.id
  if (!chapterId || !roleId || !recordId) return showToast(translate('unknown_error'))
  const place = item.images.length + item.pendingImages
  picturesInWork.set(recordId, item.pendingImages + 1)
  play.showItem(item)
  const shown = new Set(item.images.map(({ id }) => id))
  // A read that is behind lacks a picture that was drawn just now, so those on show stay.
  const show = (drawn: readonly MessageImage[]) =>
    changePictures(item.message, (images) => [...images, ...drawn.filter(({ id }) => images.every((image) => image.id !== id))])
  const { error, data } = await sendOnce({
    kind: 'illustration',
    says: { recordId, place, content },
    send: () => requestChatIllustration({ chapterId, roleId, recordId, content }),
    look: async () => {
      const there = await fetchIllustrations(item.message)
      // One of them may come from an earlier request whose reply was lost.
      if (there.data) show(there.data)
      return there
    },
    isResult: ({ id }) => !shown.has(id),
    addsOne: true,
    drawing: paidDrawing(),
  })
  picturesInWork.set(recordId, item.pendingImages - 1)
  if (!error) {
    show([data])
    return void sessionService.refreshCurrentUser()
  }
  if (error === sessionOver) return
  if (error.code === refusals.full) return showToast(limitText())
  if (error.code !== refusals.paperShort) return showToast(translate('unknown_error'))
  showToast(translate('photo_paper_supplement_title'))
  if (!play.closed) await illustrate(play, item, text)
}

async function remove(item: CocItem, { id }: MessageImage) {
  const answer = await showConfirmDialog({
    title: translate('worldbook_coc_play_message_operation_image_deleted_notice_title'),
    content: translate('worldbook_coc_play_message_operation_image_deleted_notice_content'),
    confirmLabel: translate('confrim_delete'),
  })
  if (answer !== 'confirm' || !isNotBlank(id)) return
  const { error } = await whileLoading(deleteChatIllustration(item.message, id))
  if (error) return showToast(error.message)
  changePictures(item.message, (images) => images.filter((image) => image.id !== id))
  showToast(translate('deleted'))
}

export function offeredImageActions({ background }: Pick<CocPlayController, 'background'>, { image }: MessageImage): WorldMessageAction[] {
  return image === background.image ? ['download', 'delete'] : ['setBackground', 'download', 'delete']
}
export function runImageAction(play: CocPlayController, item: CocItem, image: MessageImage, action: WorldMessageAction) {
  const address = image.image ?? ''
  if (action === 'setBackground') void play.background.choose(address)
  else if (action === 'download') void saveImageToGallery(address)
  else if (action === 'delete') void remove(item, image)
}

export const sharedTagOf = (address: string | undefined) => `world_book_coc_play_${address}`
/** All pictures of a story, beginning with the one that was tapped. */
export function previewIllustrations(items: readonly CocItem[], address: string | undefined) {
  if (!isNotBlank(address)) return
  const images = [...new Set(items.flatMap((item) => item.images.flatMap(({ image }) => (isNotBlank(image) ? image : []))))]
  openImagePreview({ images, initialIndex: images.indexOf(address), sharedElementTags: images.map(sharedTagOf) })
}
