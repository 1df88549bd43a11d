import { logFileAddress } from '../../app/log'
import { translate } from '../../i18n/translate'
import { shareTextFile } from '../../phone/shareFile'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

/** Hands today's log to whoever the user chooses. Without one, nothing happens. */
export async function exportLogFile() {
  const log = await logFileAddress()
  if (!log?.address) return
  const answer = await showConfirmDialog({ content: translate('export_log_notice_content') })
  if (answer === 'confirm') await shareTextFile(log.name, translate('export_log_share_title')).catch(() => {})
}
