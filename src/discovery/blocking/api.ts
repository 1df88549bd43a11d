import { apiGet } from '../../app/api/ApiService'
import { pageOf } from '../../app/api/envelope'
import { UserRelation } from '../../records/user'

export const fetchBlockPage = (pageNum: number, pageSize = 10) =>
  apiGet('/v1/block/page', pageOf(UserRelation), { pageNum: String(pageNum), pageSize: String(pageSize) })
