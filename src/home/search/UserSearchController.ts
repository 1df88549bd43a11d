import { KeywordSearchController } from '../../creations/search/KeywordSearchController'
import { UserRecord } from '../../records/user'
import { apiGet } from '../../service/api/ApiService'
import { pageOf } from '../../service/api/envelope'

const fetchUserSearchPage = (nickname: string, pageNum: number) =>
  apiGet('/v1/user/page', pageOf(UserRecord), { nickname, pageNum: String(pageNum), pageSize: '10' })

export class UserSearchController extends KeywordSearchController<UserRecord> {
  protected override fetchPage(pageNumber: number) {
    return fetchUserSearchPage(this.keyword, pageNumber)
  }
  /** Blocked users can still be found. */
  protected override belongs() {
    return undefined
  }
}
