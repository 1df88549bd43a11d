import { CharacterListItem } from '../records/characterParts'
import { Banner } from '../records/discovery'
import { apiGet, apiPath } from '../service/api/ApiService'
import { listOfRecords, optionalRecordOf } from '../service/api/envelope'

export const fetchBannerList = () => apiGet('/v1/banner/list', listOfRecords(Banner))

/** Returns what was shared. Only `roleId` and `type` are set. */
export const fetchShareTarget = (shareId: string) => apiGet(apiPath`/v1/share/${shareId}`, optionalRecordOf(CharacterListItem))
