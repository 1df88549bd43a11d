import { apiPut } from '../app/api/ApiService'
import { noData } from '../app/api/envelope'
import type { ApiResult } from '../app/api/result'
import { deleteWorldBook } from '../creation/api'
import { OwnCreationMenu } from '../discovery/reports/ownCreations'
import { translate } from '../i18n/translate'
import type { VisibilityLevel } from '../records/enums'
import type { WorldBookRecord } from '../records/worldBook'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { openWorldBookEditor } from './openers'

// What authors do with their worlds in grids. A world without an id exists nowhere, so nothing is asked of the back end.

/** True once the back end has taken it; the user is told either way. */
async function change(request: Promise<ApiResult<undefined>>): Promise<boolean> {
  const { error } = await whileLoading(request)
  showToast(error ? error.message || translate('unknown_error') : translate('success'))
  return !error
}
export const removeWorldBook = ({ id }: WorldBookRecord) => change(deleteWorldBook(id))
export const changeWorldBookVisibility = ({ id }: WorldBookRecord, level: VisibilityLevel) =>
  change(apiPut(id ? '/v1/world/update' : undefined, noData, { id, visible: level === 'PRIVATE' ? 'NO' : 'YES' }))

/** `guard` before an own world is opened, `show` for the menu behind its card. */
export const { guard: guardOwnWorldBook, show: showOwnWorldBookMenu } = new OwnCreationMenu<WorldBookRecord>({
  edit: openWorldBookEditor,
  changeVisibility: changeWorldBookVisibility,
  remove: removeWorldBook,
  removalTitle: 'profile_world_book_delete_title',
  removalContent: 'profile_world_book_delete_content',
})
