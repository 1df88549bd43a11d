import { translate } from '../i18n/translate'
import { CharacterRecord } from '../records/character'
import type { CharacterMode, ContentSource } from '../records/enums'
import { FavoriteItem } from '../records/favorites'
import type { WorldBookRecord } from '../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost } from '../service/api/ApiService'
import { noData, pageOf, recordOf } from '../service/api/envelope'
import { sendShown, tellNewest } from '../service/heldRecords'
import { showToast } from '../ui/feedback/toast'

// A favourite is identified by the id of its character or world, not by its own. Replies contain that record as it is after the change.

type Collectable = CharacterRecord | WorldBookRecord

const changeOf = (ids: readonly string[], isFavorite: boolean) => ({
  change: { of: 'favourites', sets: Object.fromEntries(ids.map((id) => [id, isFavorite])) },
})
const addFavorite = (record: Collectable, id: string) => {
  const kind =
    record instanceof CharacterRecord
      ? { source: 'AI_ROLE', aiRoleType: record.isSandbox ? 'SANDBOX' : 'NORMAL' }
      : { source: 'WORLD_BOOK' }
  return apiPost('/v1/collect', recordOf(FavoriteItem), { roleId: id, ...kind }, changeOf([id], true))
}
const removeFavorite = (roleId: string) =>
  apiDelete(apiPath`/v1/collect/${roleId}`, recordOf(FavoriteItem), undefined, changeOf([roleId], false))
export const removeFavorites = (ids: readonly string[], source: ContentSource) =>
  apiDelete('/v1/collect/batch', noData, { ids: ids.join(','), source }, changeOf(ids, false))
export const fetchFavoritesPage = (source: ContentSource, pageNum: number, aiRoleType?: CharacterMode) =>
  apiGet('/v1/collect/page', pageOf(FavoriteItem), { pageNum: String(pageNum), pageSize: '10', source, aiRoleType })

/** Adds the record to the favourites, or removes it if it is one. The change is shown at once, and undone if the back end refuses it. */
export async function toggleFavorite(record: Collectable) {
  const { id } = record
  if (!id) return
  const wasFavorite = !!record.isCollect
  const reply = await sendShown(record, { isCollect: !wasFavorite }, () => (wasFavorite ? removeFavorite(id) : addFavorite(record, id)))
  if (!reply) return
  if (reply.error) return showToast(reply.error.message)
  showToast(translate(wasFavorite ? 'removed_from_favorites' : 'added_to_favorites'))
  const { character, worldBook = character } = reply.data
  tellNewest(worldBook?.id ? worldBook : record)
}
