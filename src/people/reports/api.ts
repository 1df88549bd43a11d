import { serverLanguageName } from '../../i18n/language'
import { isMap } from '../../kit/json'
import type { ContentSource, ReportReason } from '../../records/enums'
import { apiGet, apiPath, apiPost } from '../../service/api/ApiService'
import { noData } from '../../service/api/envelope'
import type { Thing } from '../../service/api/lists'
import { creation } from '../../session/creations'

/** What is reported or appealed: a character of either mode, or a world book of either mode. */
export type ReportTargetKind = Exclude<ContentSource, 'OTHER'>

export const sendReport = (reportType: ReportReason, roleId: string | undefined, roleType: ReportTargetKind) =>
  apiPost('/v1/report', noData, { reportType, roleId, roleType })

interface Appeal {
  content: string
  roleId: string
  source: ReportTargetKind
}
const makeAppeal = creation<Thing, Appeal>({
  kind: 'appeal',
  // An appeal cannot be read, but it changes the state of what it is about.
  look: ({ roleId, source }) => {
    const path = source === 'AI_ROLE' ? apiPath`/v1/ai/role/${roleId}` : apiPath`/v1/world/${roleId}`
    return apiGet(path, (data) => (isMap(data) ? [{ id: String(data.verifyState) }] : []))
  },
  isResult: ({ id: state }) => state === 'APPEAL',
  news: 'success',
})
export const sendAppeal = (appeal: Appeal, draftId?: string) =>
  makeAppeal(appeal, () => apiPost('/v1/appeal', noData, { ...appeal, language: serverLanguageName() }), draftId)
