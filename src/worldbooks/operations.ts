import { deleteWorldBook, fetchWorldBook, updateWorldBookVisibility } from '../creations/api'
import { OwnCreationMenu } from '../creations/own/ownCreations'
import { translate } from '../i18n/translate'
import type { VisibilityLevel } from '../records/enums'
import { hidesCharacter, isRefused, type WorldBookRecord } from '../records/worldBook'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { reportedChange } from '../ui/feedback/reportedChange'
import { showToast } from '../ui/feedback/toast'
import { openWorldBookEditor } from './openers'

// What authors can do with their worlds in lists. Without an id there is nothing to change, and no request is sent.

export const removeWorldBook = ({ id }: WorldBookRecord) => reportedChange(deleteWorldBook(id))
export async function changeWorldBookVisibility({ id }: WorldBookRecord, level: VisibilityLevel): Promise<boolean> {
  // The world is loaded first: the list may not have all the fields that are needed, and its characters may have changed.
  const reason = level === 'PUBLIC' && (await whileLoading(reasonForPrivacy(id)))
  if (reason) {
    showToast(reason)
    return false
  }
  return reportedChange(updateWorldBookVisibility(id, level))
}
/** Why nobody else may see a world, as its editor says too. */
async function reasonForPrivacy(id: string | undefined): Promise<string | undefined> {
  const { error, data } = await fetchWorldBook(id)
  if (error) return error.message
  if (data && (data.nsfw || isRefused(data))) return translate('world_book_prohibited_public_desc')
  return data && hidesCharacter(data, data.aiRole) ? translate('world_book_edit_hidden_character_notice') : undefined
}

/** `guard` before an own world is opened, `show` for the menu behind its card. */
export const { guard: guardOwnWorldBook, show: showOwnWorldBookMenu } = new OwnCreationMenu<WorldBookRecord>({
  edit: openWorldBookEditor,
  changeVisibility: changeWorldBookVisibility,
  remove: removeWorldBook,
  removalTitle: 'profile_world_book_delete_title',
  removalContent: 'profile_world_book_delete_content',
})
