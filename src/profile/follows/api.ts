import type { FollowListType } from '../../records/enums'
import { FollowEntry } from '../../records/user'
import { apiGet } from '../../service/api/ApiService'
import { pageOf } from '../../service/api/envelope'

/** Without a user, the lists of the signed-in one. */
export const fetchFollowPage = (pageNum: number, type: FollowListType, userId?: string) =>
  apiGet('/v1/follow/page', pageOf(FollowEntry), { pageNum: String(pageNum), pageSize: '20', type, userId })
