import { timeOf } from '../../i18n/dates'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { hasSameLetters } from '../../kit/text'
import { openWorldBookChat } from '../../play/openers'
import type { RulesetMode } from '../../records/enums'
import type { DreamImage } from '../../records/imageJobs'
import { isDraft, type WorldBookRecord } from '../../records/worldBook'
import { isHalfSent, untilSettled } from '../../session/creations'
import { forgetEntered } from '../../session/FormChanges'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { openWorldBookDetail, openWorldBookEditor, type WorldBookCreateArgs } from '../../worldbooks/openers'
import { deleteWorldBook, fetchWorldBook, fetchWorldBookDrafts } from '../api'
import { showCreateModeSheet } from './CreationModeSheet'
import { latestWrittenWorldBook, newWorldBook, type WrittenWorldBook } from './writtenWorldBooks'

// The draft of a new world is stored on this phone during its first steps, and then by the back end. Only the newest draft
// counts: its author can continue it, or begin a new world, which replaces it.

const openForm = (mode: RulesetMode, args: WorldBookCreateArgs) =>
  nav.openRoute(mode === 'COC' ? '/coc-world-book-create' : '/world-book-create', args)
const goOnWriting = ({ mode, work }: WrittenWorldBook, album?: DreamImage) => openForm(mode, { work, album })

async function beginWorldBook(args: Pick<WorldBookCreateArgs, 'album' | 'dropFormer'> = {}) {
  const mode = await showCreateModeSheet(['COC', 'DND'])
  if (mode) return openForm(mode, { work: newWorldBook(mode).work, ...args })
}

/** A picture of the album becomes the cover of a new world, or of the one that is being written. */
export async function startWorldBookFromAlbum(album: DreamImage) {
  await untilSettled()
  const written = latestWrittenWorldBook()
  if (!written) return beginWorldBook({ album })
  const answer = await showConfirmDialog({
    title: translate('Creation_center_album_to_world_book_draft_title'),
    content: translate('Creation_center_album_to_world_book_draft_content'),
    cancelLabel: translate('Creation_center_album_to_world_book_draft_create'),
    confirmLabel: translate('Creation_center_album_to_world_book_draft_edit'),
  })
  if (answer === 'confirm') return goOnWriting(written, album)
  if (answer === 'cancel') return beginWorldBook({ album, dropFormer: () => forgetEntered(written.work) })
}

async function goOnEditing(worldBook: WorldBookRecord, fromCenter: boolean) {
  const saved = await openWorldBookEditor(worldBook)
  if (!saved || isDraft(saved)) return
  return fromCenter ? openWorldBookChat(saved, { replace: true }) : openWorldBookDetail(saved, { isShowChatButton: true })
}

/** What its author has written, and whom they have chosen. All else may be told otherwise on each read, even the picture's address. */
function workIn(worldBook: WorldBookRecord) {
  const { name, introduction, openingSetting, exploreState, fileName, cocChapterCount, storyChapters = [], aiRole = [], dm } = worldBook
  const chapters = storyChapters.flatMap(({ title, content }) => [title, content])
  const chosen = [dm?.id, ...aiRole.map(({ id }) => id).sort()]
  return [name, introduction, openingSetting, exploreState, fileName, cocChapterCount, ...chapters, ...chosen].join()
}
/** Returns a function that deletes the draft, unless another device has gone on with it or published it by then. */
function dropperOf({ id }: WorldBookRecord) {
  const seen = fetchWorldBook(id)
  return async () => {
    const { data: before } = await seen
    const { data: now } = await fetchWorldBook(id)
    if (before && now && isDraft(now) && hasSameLetters(workIn(before), workIn(now))) await deleteWorldBook(id)
  }
}

/** The entry to a new world book. A world that was published from here is played at once from the creation center, and shown elsewhere. */
export async function openWorldBookCreate({ fromCenter = false } = {}) {
  await untilSettled()
  const { error, data } = await whileLoading(fetchWorldBookDrafts())
  if (error) return showToast(error.message)
  const [edited] = data.list
  const written = latestWrittenWorldBook()
  const draft =
    written && (isHalfSent(written.work) || written.begunAt >= timeOf(edited?.updateTime))
      ? { goOn: () => goOnWriting(written), dropper: () => () => forgetEntered(written.work) }
      : edited && { goOn: () => goOnEditing(edited, fromCenter), dropper: () => dropperOf(edited) }
  if (!draft) return beginWorldBook()
  const answer = await showConfirmDialog({
    content: translate('world_book_has_draft_notice'),
    cancelLabel: translate('world_book_create_restart'),
    confirmLabel: translate('world_book_has_draft_notice_confirm'),
  })
  if (answer === 'confirm') return draft.goOn()
  if (answer === 'cancel') return beginWorldBook({ dropFormer: draft.dropper() })
}
