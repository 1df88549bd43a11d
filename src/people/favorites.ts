import { translate } from '../i18n/translate'
import { CharacterRecord } from '../records/character'
import type { CharacterMode, ContentSource } from '../records/enums'
import { FavoriteItem } from '../records/favorites'
import type { WorldBookRecord } from '../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost } from '../service/api/ApiService'
import { type DataReader, noData, type PageData, pageOf, recordOf } from '../service/api/envelope'
import { mapData } from '../service/api/result'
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
const recordIn = ({ character, worldBook }: FavoriteItem): Collectable | undefined => character ?? worldBook
const favorites: DataReader<PageData<FavoriteItem>> = (data) => {
  const page = pageOf(FavoriteItem)(data)
  for (const item of page.list) Object.assign(recordIn(item) ?? {}, { isCollect: true })
  return page
}
/** All that the back end lists are favourites. One that is none any more was removed while this was read, or just before. */
export const fetchFavoritesPage = (source: ContentSource, pageNum: number, aiRoleType?: CharacterMode) =>
  mapData(
    apiGet('/v1/collect/page', favorites, { pageNum: String(pageNum), pageSize: '10', source, aiRoleType }),
    ({ list, total, ...page }) => {
      const kept = list.filter((item) => recordIn(item)?.isCollect !== false)
      return { ...page, list: kept, total: total && total - list.length + kept.length }
    },
  )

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
