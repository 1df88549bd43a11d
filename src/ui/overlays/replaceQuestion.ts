import { translate } from '../../i18n/translate'
import { showConfirmDialog } from './confirmDialog'

/** Before the AI writes over what the user has typed. */
export const askToReplace = async () =>
  (await showConfirmDialog({
    title: translate('ai_replace_title'),
    content: translate('ai_replace_content'),
    confirmLabel: translate('ai_replace_confirm'),
  })) === 'confirm'
