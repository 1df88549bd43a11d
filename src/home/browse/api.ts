import { CharacterListItem } from '../../records/characterParts'
import { apiGet } from '../../service/api/ApiService'
import { listOfRecords } from '../../service/api/envelope'

/** New creations for the home feed, none of those that it holds already. */
export const fetchRecommendHome = (excludeIds: readonly string[], limit: number) =>
  apiGet('/v1/recommend/home', listOfRecords(CharacterListItem), { excludeIds, limit: String(limit) })
