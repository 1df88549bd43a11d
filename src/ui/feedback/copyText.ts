import { translate } from '../../i18n/translate'
import { copyToClipboard } from '../../phone/clipboard'
import { showToast } from './toast'

/** Copies a text and says so once the phone has taken it. */
export async function copyTextWithToast(value: unknown) {
  if (typeof value !== 'string' || !value) return
  const copied = await copyToClipboard(value).then(
    () => true,
    () => false,
  )
  showToast(translate(copied ? 'copy_success' : 'unknown_error'))
}
