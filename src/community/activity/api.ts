import { CharacterListItemWithCreator } from '../../records/characterParts'
import { Activity } from '../../records/discovery'
import { apiGet, apiPath } from '../../service/api/ApiService'
import { listOfRecords, type PageData, recordOf } from '../../service/api/envelope'

const entriesOnPage = 10
const entries = listOfRecords(CharacterListItemWithCreator)
/** The back end does not say whether there is a further page. If this one is full, there may be. */
function entryPage(data: unknown): PageData<CharacterListItemWithCreator> {
  const list = entries(data)
  return { list, hasNextPage: list.length === entriesOnPage }
}

export const fetchActivityTopic = (id: string) => apiGet(apiPath`/v1/activity/topic/${id}`, recordOf(Activity))
export const fetchActivityEntries = (activityId: string, pageNum: number) =>
  apiGet('/v1/activity/list', entryPage, {
    pageNum: String(pageNum),
    pageSize: String(entriesOnPage),
    activityId,
  })
