import { translate } from '../../i18n/translate'
import type { CharacterRecord } from '../../records/character'
import type { ReviewState } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'
import { type ApiResult, mayHaveArrived } from '../../service/api/result'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { readAgain } from '../api'

interface Reviewed {
  verifyState?: ReviewState
}
type Read = () => Promise<ApiResult<Reviewed | undefined>>

/** Says that the moderators have disabled a creation. Its only button answers "confirm". */
const showForbiddenContentDialog = () =>
  showConfirmDialog({
    title: translate('forbiddent_content_notice_title'),
    content: translate('forbiddent_content_notice_content'),
    singleButtonLabel: translate('forbiddent_content_notice_confirm'),
    dismissible: false,
  })

/**
 * Reads it again, because its list may be old. A refusal also means that it is disabled. Returns nothing if the back end
 * could not be asked.
 */
async function isForbiddenNow(read: Read) {
  const { error, data } = await whileLoading(read())
  if (!error || !mayHaveArrived(error)) return !data || data.verifyState === 'FORBIDDEN'
  showToast(error.message)
}

/**
 * Before a character or a world book is opened or edited. True when it was disabled: the user has been told, `remove` has
 * been called once they agreed, and the caller does nothing else.
 */
export const guardForbiddenContent = <R extends CharacterRecord | WorldBookRecord>(record: R, remove: (record: R) => unknown) =>
  guardForbidden(
    record,
    () => remove(record),
    () => readAgain(record),
  )

/** The same for anything that `read` reads again and shows. */
export async function guardForbidden({ verifyState }: Reviewed, remove: () => unknown, read: Read): Promise<boolean> {
  if (verifyState !== 'FORBIDDEN') return false
  const isForbidden = await isForbiddenNow(read)
  // Neither opened nor deleted while that is unknown.
  if (!isForbidden) return isForbidden === undefined
  // It may have been allowed while the notice was open.
  if ((await showForbiddenContentDialog()) === 'confirm' && (await isForbiddenNow(read))) await remove()
  return true
}
