import { deleteWorldBook } from '../creations/api'
import { OwnCreationMenu } from '../creations/own/ownCreations'
import type { VisibilityLevel } from '../records/enums'
import type { WorldBookRecord } from '../records/worldBook'
import { apiPut } from '../service/api/ApiService'
import { noData } from '../service/api/envelope'
import { reportedChange } from '../ui/feedback/reportedChange'
import { openWorldBookEditor } from './openers'

// What authors do with their worlds in grids. A world without an id exists nowhere, so nothing is asked of the back end.

export const removeWorldBook = ({ id }: WorldBookRecord) => reportedChange(deleteWorldBook(id))
export const changeWorldBookVisibility = ({ id }: WorldBookRecord, level: VisibilityLevel) =>
  reportedChange(apiPut(id ? '/v1/world/update' : undefined, noData, { id, visible: level === 'PRIVATE' ? 'NO' : 'YES' }))

/** `guard` before an own world is opened, `show` for the menu behind its card. */
export const { guard: guardOwnWorldBook, show: showOwnWorldBookMenu } = new OwnCreationMenu<WorldBookRecord>({
  edit: openWorldBookEditor,
  changeVisibility: changeWorldBookVisibility,
  remove: removeWorldBook,
  removalTitle: 'profile_world_book_delete_title',
  removalContent: 'profile_world_book_delete_content',
})
