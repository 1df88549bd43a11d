import { serverLanguageName } from '../../i18n/language'
import { CharacterRecord } from '../../records/character'
import type { ContentSource, ReportReason } from '../../records/enums'
import { WorldBookRecord } from '../../records/worldBook'
import { apiGet, apiPath, apiPost } from '../../service/api/ApiService'
import { noData, optionalRecordOf } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import { listOf, sendOnce } from '../../service/api/sendOnce'

/** What is reported or appealed: a character of either mode, or a world book of either mode. */
export type ReportTargetKind = Exclude<ContentSource, 'OTHER'>

export const sendReport = (reportType: ReportReason, roleId: string | undefined, roleType: ReportTargetKind) =>
  apiPost('/v1/report', noData, { reportType, roleId, roleType })

export const sendAppeal = (content: string, roleId: string | undefined, source: ReportTargetKind) =>
  sendOnce({
    kind: 'appeal',
    says: { roleId, content },
    send: () => apiPost('/v1/appeal', noData, { content, roleId: roleId ?? '', source, language: serverLanguageName() }),
    look: (): Promise<ApiResult<readonly (CharacterRecord | WorldBookRecord)[]>> =>
      source === 'AI_ROLE'
        ? listOf(apiGet(apiPath`/v1/ai/role/${roleId}`, optionalRecordOf(CharacterRecord)))
        : listOf(apiGet(apiPath`/v1/world/${roleId}`, optionalRecordOf(WorldBookRecord))),
    isResult: ({ verifyState }) => verifyState === 'APPEAL',
  })
