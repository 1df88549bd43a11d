import { apiGet } from '../../app/api/ApiService'
import { listOfRecords } from '../../app/api/envelope'
import { CharacterRecord } from '../../records/character'

const characters = listOfRecords(CharacterRecord)

/** Characters picked by the back end, none of them among the excluded ones. */
export const fetchRandomCharacters = (excludeIds: readonly string[], limit = 10) =>
  apiGet('/v1/ai/role/random', characters, { excludeIds, limit: String(limit) })
