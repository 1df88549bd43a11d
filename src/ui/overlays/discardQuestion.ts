import { translate } from '../../i18n/translate'
import { useBack } from '../../kit/NavigatorView'
import { showConfirmDialog } from './confirmDialog'

export async function askToDiscard(close: () => void) {
  const answer = await showConfirmDialog({
    title: translate('discard_custom_field_changes'),
    content: translate('discard_custom_field_changes_detail'),
    cancelLabel: translate('discard_custom_field_changes_cancel'),
    confirmLabel: translate('discard_custom_field_changes_confirm'),
  })
  if (answer === 'confirm') close()
}

/** A tap beside a sheet, a drag or the way back asks before it throws away what the user has entered. */
export function useDiscardQuestion(hasChanges: () => boolean, close: () => void) {
  useBack(() => {
    if (!hasChanges()) return false
    void askToDiscard(close)
    return true
  })
}
