import { CharacterRecord } from '../../records/character'
import { apiGet } from '../../service/api/ApiService'
import { listOfRecords } from '../../service/api/envelope'

const characters = listOfRecords(CharacterRecord)

/** Characters picked by the back end, none of them among the excluded ones. */
export const fetchRandomCharacters = (excludeIds: readonly string[]) =>
  apiGet('/v1/ai/role/random', characters, { excludeIds, limit: '10' })
