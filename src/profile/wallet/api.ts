import { apiGet } from '../../app/api/ApiService'
import { pageOf } from '../../app/api/envelope'
import { BillRecord } from '../../records/wallet'

export const fetchBillPage = (pageNum: number) => apiGet('/v1/bill/page', pageOf(BillRecord), { pageNum: String(pageNum), pageSize: '20' })
