import { NewestPopularSort, type RulesetMode } from '../../records/enums'
import { WorldBookRecord } from '../../records/worldBook'
import { apiGet } from '../../service/api/ApiService'
import { pageOf } from '../../service/api/envelope'

const worldBooks = pageOf(WorldBookRecord)
const page = (pageNum: number) => ({ pageNum: String(pageNum), pageSize: '10' })

export const fetchWorldBooksByCategory = (pageNum: number, { categoryId, mode }: { categoryId?: string; mode?: RulesetMode }) =>
  apiGet('/v1/world/page/category', worldBooks, {
    ...page(pageNum),
    categoryId,
    mode,
  })

export const fetchWorldBookRecommend = (pageNum: number, sort?: NewestPopularSort) =>
  apiGet('/v1/world/recommend', worldBooks, { ...page(pageNum), sortType: sort && NewestPopularSort[sort] })

export const searchWorldBooks = (name: string, pageNum: number) => apiGet('/v1/world/keyword', worldBooks, { name, ...page(pageNum) })
