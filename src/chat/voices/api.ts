import { apiGet } from '../../app/api/ApiService'
import { pageOf } from '../../app/api/envelope'
import { VoiceRecord } from '../../records/character'

export const fetchVoicePage = (pageNum: number, sex?: 'FEMALE' | 'MALE') =>
  apiGet('/v1/voice/page', pageOf(VoiceRecord), { pageNum: String(pageNum), pageSize: '10', ...(sex && { sex }) })
