import { CharacterListItem } from '../../records/characterParts'
import { apiGet } from '../../service/api/ApiService'
import { listOfRecords } from '../../service/api/envelope'
import { feedPath, feedQuery } from './ahead'

/** New creations for the home feed, none of those that it holds already. */
export const fetchRecommendHome = (excludeIds: readonly string[], limit?: number) =>
  apiGet(feedPath, listOfRecords(CharacterListItem), feedQuery(excludeIds, limit))
