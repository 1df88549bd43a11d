import { apiGet } from '../../app/api/ApiService'
import { pageOf } from '../../app/api/envelope'
import { UserRecord } from '../../records/user'
import { KeywordSearchController } from './KeywordSearchController'

const fetchUserSearchPage = (nickname: string, pageNum: number) =>
  apiGet('/v1/user/page', pageOf(UserRecord), { nickname, pageNum: String(pageNum), pageSize: '10' })

export class UserSearchController extends KeywordSearchController<UserRecord> {
  protected override fetchPage(pageNumber: number) {
    return fetchUserSearchPage(this.keyword, pageNumber)
  }
}
