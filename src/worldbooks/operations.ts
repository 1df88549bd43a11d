import { apiPut } from '../app/api/ApiService'
import { noData } from '../app/api/envelope'
import type { ApiResult } from '../app/api/result'
import { deleteWorldBook } from '../creation/api'
import { guardForbiddenContent } from '../discovery/reports/forbiddenContent'
import { translate } from '../i18n/translate'
import type { VisibilityLevel } from '../records/enums'
import type { WorldBookRecord } from '../records/worldBook'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { openWorldBookDetail } from './openers'

// What authors do with their worlds in grids. Each change tells how it went, and answers whether the grid is to load anew.

async function change(request: Promise<ApiResult<undefined>>) {
  const { error } = await whileLoading(request)
  showToast(error ? error.message : translate('success'))
  return !error
}

/** A world book without an id exists nowhere, so nothing is asked of the back end. */
export const removeOwnWorldBook = ({ id }: WorldBookRecord) => change(deleteWorldBook(id))

export const setWorldBookVisibility = ({ id }: WorldBookRecord, level: VisibilityLevel) =>
  change(apiPut(id ? '/v1/world/update' : undefined, noData, { id, visible: level === 'PRIVATE' ? 'NO' : 'YES' }))

/** One that the moderators have disabled is removed instead, once its author agrees. True when it is gone. */
export async function openOwnWorldBook(worldBook: WorldBookRecord): Promise<boolean> {
  let isRemoved = false
  const isForbidden = await guardForbiddenContent(worldBook, async () => {
    isRemoved = await removeOwnWorldBook(worldBook)
  })
  if (!isForbidden) void openWorldBookDetail(worldBook, { isShowChatButton: true })
  return isRemoved
}
