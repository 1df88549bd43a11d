import { apiGet } from '../../app/api/ApiService'
import { pageOf } from '../../app/api/envelope'
import type { RulesetMode } from '../../records/enums'
import { WorldBookDm } from '../../records/worldBook'

const narrators = pageOf(WorldBookDm)
/** Each rule set has its own catalogue. */
export const fetchDmPage = (pageNum: number, mode: RulesetMode) =>
  apiGet('/v1/dm/page', narrators, { pageNum: String(pageNum), pageSize: '10', type: mode })
