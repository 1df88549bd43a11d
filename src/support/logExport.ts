import { translate } from '../i18n/translate'
import { shareTextFile } from '../phone/files'
import { logFilePath } from '../service/log'
import { showConfirmDialog } from '../ui/overlays/confirmDialog'

/** Opens the share sheet for today's log. Does nothing if there is none. */
export async function exportLogFile() {
  const path = logFilePath()
  if (!path) return
  const answer = await showConfirmDialog({ content: translate('export_log_notice_content') })
  if (answer === 'confirm') await shareTextFile(path, translate('export_log_share_title')).catch(() => {})
}
