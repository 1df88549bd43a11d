import { translate } from '../../i18n/translate'
import { isMap, type JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { readStoredValue, writeStoredValue } from '../../phone/keyValueStore'
import { openWorldBookChat } from '../../play/openers'
import type { DreamImage } from '../../records/imageJobs'
import { isDraft, type WorldBookRecord } from '../../records/worldBook'
import { worldBookDraftKey } from '../../service/storedValues'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { openWorldBookDetail, openWorldBookEditor, type WorldBookCreateArgs } from '../../worldbooks/openers'
import { deleteWorldBook, fetchWorldBookDrafts } from '../api'
import { showCreateModeSheet } from './CreationModeSheet'

/** The draft that the creation screens keep on the phone. */
function readWorldBookDraft(): JsonMap | undefined {
  const draft = readStoredValue(worldBookDraftKey)
  return isMap(draft) && Object.keys(draft).length ? draft : undefined
}
const createRoute = (mode: unknown) => (mode === 'COC' ? '/coc-world-book-create' : '/world-book-create')

/** What the new world replaces is dropped once it begins: until then the user may still change their mind. */
async function openNewWorldBook(args: WorldBookCreateArgs, dropFormer?: () => unknown) {
  const mode = await showCreateModeSheet(['COC', 'DND'])
  if (!mode) return
  dropFormer?.()
  return nav.openRoute(createRoute(mode), args)
}

/** Goes on with the phone's draft, or asks for the rules of a new world. */
async function startWorldBookCreation(dropFormer?: () => unknown) {
  const draft = readWorldBookDraft()
  if (draft) {
    dropFormer?.()
    const args = { world_book_create_source: 'RECOVER_FROM_DRAFT', world_book_draft_key: draft } as const
    return nav.openRoute(createRoute(draft.world_book_mode), args)
  }
  return openNewWorldBook({ world_book_create_source: 'CREATE_NEW' }, dropFormer)
}
/** A picture of the album becomes the cover of a new world, or of the one that the phone keeps as a draft. */
export async function startWorldBookFromAlbum(album: DreamImage) {
  const draft = readWorldBookDraft()
  const answer = draft
    ? await showConfirmDialog({
        title: translate('Creation_center_album_to_world_book_draft_title'),
        content: translate('Creation_center_album_to_world_book_draft_content'),
        cancelLabel: translate('Creation_center_album_to_world_book_draft_create'),
        confirmLabel: translate('Creation_center_album_to_world_book_draft_edit'),
      })
    : 'cancel'
  if (answer === 'confirm') {
    const source = 'RECOVER_FROM_DRAFT_AND_ALBUM'
    const args = { world_book_create_source: source, world_book_album_key: album, world_book_draft_key: draft } as const
    return nav.openRoute(createRoute(draft?.world_book_mode), args)
  }
  if (answer !== 'cancel') return
  const args = { world_book_create_source: 'CREATE_FROM_ALBUM', world_book_album_key: album } as const
  return openNewWorldBook(args, () => writeStoredValue(worldBookDraftKey, undefined))
}

async function resumeServerDraft(worldBook: WorldBookRecord, fromCenter: boolean) {
  const published = await openWorldBookEditor(worldBook)
  if (!published || isDraft(published)) return
  return fromCenter ? openWorldBookChat(published, { replace: true }) : openWorldBookDetail(published, { isShowChatButton: true })
}

/** The entry to a new world book. A world that was published from here is played at once from the creation center, and shown elsewhere. */
export async function openWorldBookCreate({ fromCenter = false } = {}) {
  const { error, data } = await whileLoading(fetchWorldBookDrafts())
  if (error) return showToast(error.message)
  const [draft] = data.list
  if (!draft) return startWorldBookCreation()
  const answer = await showConfirmDialog({
    content: translate('world_book_has_draft_notice'),
    cancelLabel: translate('world_book_create_restart'),
    confirmLabel: translate('world_book_has_draft_notice_confirm'),
  })
  if (answer === 'confirm') return resumeServerDraft(draft, fromCenter)
  if (answer !== 'cancel') return
  return startWorldBookCreation(() => deleteWorldBook(draft.id))
}
