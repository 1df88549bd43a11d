import { UserRelation } from '../../records/user'
import { apiGet } from '../../service/api/ApiService'
import { pageOf } from '../../service/api/envelope'

export const fetchBlockPage = (pageNum: number, pageSize = 10) =>
  apiGet('/v1/block/page', pageOf(UserRelation), { pageNum: String(pageNum), pageSize: String(pageSize) })
