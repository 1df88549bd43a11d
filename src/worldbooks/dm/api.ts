import type { RulesetMode } from '../../records/enums'
import { WorldBookDm } from '../../records/worldBook'
import { apiGet } from '../../service/api/ApiService'
import { pageOf } from '../../service/api/envelope'

const narrators = pageOf(WorldBookDm)
/** Each rule set has its own catalogue. */
export const fetchDmPage = (pageNum: number, mode: RulesetMode) =>
  apiGet('/v1/dm/page', narrators, { pageNum: String(pageNum), pageSize: '10', type: mode })
