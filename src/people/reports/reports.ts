import { translate } from '../../i18n/translate'
import { ReportReason } from '../../records/enums'
import { reportReasonLabel } from '../../records/labels'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
import { type ReportTargetKind, sendReport } from './api'

export async function submitReport(reason: ReportReason, roleId: string | undefined, kind: ReportTargetKind) {
  const reply = await whileLoading(sendReport(reason, roleId, kind))
  showToast(reply.error ? reply.error.message : translate('success'))
}

/** Asks what is wrong with a character or world book, and reports it to the moderators. */
export async function showReportReasonSheet(roleId: string | undefined, kind: ReportTargetKind) {
  const reason = await showOptionSheet(ReportReason, reportReasonLabel)
  if (reason) await submitReport(reason, roleId, kind)
}
