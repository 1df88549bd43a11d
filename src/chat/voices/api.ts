import { apiGet, apiPost, apiPut } from '../../app/api/ApiService'
import { optionalRecordOf, pageOf } from '../../app/api/envelope'
import { serverLanguageName } from '../../i18n/language'
import { CharacterRecord, VoiceRecord } from '../../records/character'
import type { CharacterCreateRequest, CharacterUpdateRequest } from '../../records/characterRequests'

const voices = pageOf(VoiceRecord)
const character = optionalRecordOf(CharacterRecord)

export const fetchVoicePage = (pageNum: number, sex?: 'FEMALE' | 'MALE') =>
  apiGet('/v1/voice/page', voices, { pageNum: String(pageNum), pageSize: '10', ...(sex && { sex }) })

export const createCharacter = (request: CharacterCreateRequest) =>
  apiPost('/v1/ai/role/complete', character, request.toForm(serverLanguageName()))
export const updateCharacter = (request: CharacterUpdateRequest) => apiPut('/v1/ai/role/update', character, request.toJson())
