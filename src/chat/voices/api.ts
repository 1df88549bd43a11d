import { VoiceRecord } from '../../records/character'
import { apiGet } from '../../service/api/ApiService'
import { pageOf } from '../../service/api/envelope'

export const fetchVoicePage = (pageNum: number, sex?: 'FEMALE' | 'MALE') =>
  apiGet('/v1/voice/page', pageOf(VoiceRecord), { pageNum: String(pageNum), pageSize: '10', sex })
