import { apiGet, apiPath, apiPost } from '../app/api/ApiService'
import { listOfRecords, optionalRecordOf, textData } from '../app/api/envelope'
import { CharacterListItem } from '../records/characterParts'
import { Banner } from '../records/discovery'
import type { EntityKind } from '../records/enums'

const creations = listOfRecords(CharacterListItem)

/** New creations for the home feed, none of those that it holds already. */
export const fetchRecommendHome = (excludeIds: readonly string[], limit: number) =>
  apiGet('/v1/recommend/home', creations, { excludeIds, limit: String(limit) })

export const fetchBannerList = () => apiGet('/v1/banner/list', listOfRecords(Banner))

/** Yields the share's id. */
export const createShare = (roleId: string, type: EntityKind) => apiPost('/v1/share', textData, { roleId, type })

/** A browser folds these away, and the request would go to another path. */
const isFolded = (part: string) => part === '.' || part === '..'
/** Yields what was shared: only its `roleId` and `type` are set. */
export const fetchShareTarget = (shareId: string) =>
  apiGet(isFolded(shareId) ? undefined : apiPath`/v1/share/${shareId}`, optionalRecordOf(CharacterListItem))
