import { BillRecord } from '../records/wallet'
import { apiGet } from '../service/api/ApiService'
import { pageOf } from '../service/api/envelope'

export const fetchBillPage = (pageNum: number) => apiGet('/v1/bill/page', pageOf(BillRecord), { pageNum: String(pageNum), pageSize: '20' })
