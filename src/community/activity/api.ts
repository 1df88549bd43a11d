import { CharacterListItemWithCreator } from '../../records/characterParts'
import { Activity } from '../../records/discovery'
import { apiGet, apiPath } from '../../service/api/ApiService'
import { listOfRecords, recordOf } from '../../service/api/envelope'

export const entriesOnPage = 10

export const fetchActivityTopic = (id: string) => apiGet(apiPath`/v1/activity/topic/${id}`, recordOf(Activity))
export const fetchActivityEntries = (activityId: string, pageNum: number) =>
  apiGet('/v1/activity/list', listOfRecords(CharacterListItemWithCreator), {
    pageNum: String(pageNum),
    pageSize: String(entriesOnPage),
    activityId,
  })
