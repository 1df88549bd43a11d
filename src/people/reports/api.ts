import { serverLanguageName } from '../../i18n/language'
import type { ContentSource, ReportReason } from '../../records/enums'
import { apiPost } from '../../service/api/ApiService'
import { noData } from '../../service/api/envelope'

/** What is reported or appealed: a character of either mode, or a world book of either mode. */
export type ReportTargetKind = Exclude<ContentSource, 'OTHER'>

export const sendReport = (reportType: ReportReason, roleId: string | undefined, roleType: ReportTargetKind) =>
  apiPost('/v1/report', noData, { reportType, roleId, roleType })

export const sendAppeal = (content: string, roleId: string | undefined, source: ReportTargetKind) =>
  apiPost('/v1/appeal', noData, { content, roleId: roleId ?? '', source, language: serverLanguageName() })
