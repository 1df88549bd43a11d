import { translate } from '../../i18n/translate'
import type { ReviewState } from '../../records/enums'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

interface Reviewed {
  verifyState?: ReviewState
}

/** Says that the moderators have disabled a creation. Its only button answers "confirm". */
const showForbiddenContentDialog = () =>
  showConfirmDialog({
    title: translate('forbiddent_content_notice_title'),
    content: translate('forbiddent_content_notice_content'),
    singleButtonLabel: translate('forbiddent_content_notice_confirm'),
    dismissible: false,
  })

/**
 * Before a character, a world book or an album picture is opened or edited. True when it was disabled: the user has been
 * told, `remove` has been called once they agreed, and the caller does nothing else.
 */
export async function guardForbiddenContent<R extends Reviewed>(record: R, remove: (record: R) => unknown): Promise<boolean> {
  if (record.verifyState !== 'FORBIDDEN') return false
  if ((await showForbiddenContentDialog()) === 'confirm') await remove(record)
  return true
}
