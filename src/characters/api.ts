import { fetchCharacter } from '../creations/api'
import type { JsonMap } from '../kit/json'
import { CharacterRecord } from '../records/character'
import { type CharacterMode, CharacterSex, NewestPopularSort, VisibilityLevel } from '../records/enums'
import { apiDelete, apiGet, apiPath, apiPut } from '../service/api/ApiService'
import { noData, pageOf, wholeRecordOf } from '../service/api/envelope'
import { canBeRead, removeOnce } from '../service/api/removeOnce'
import { tellSaved } from '../service/heldRecords'

const characters = pageOf(CharacterRecord)
const page = (pageNum: number) => ({ pageNum: String(pageNum), pageSize: '10' })

interface CategoryQuery {
  mode?: CharacterMode
  categoryId?: string
  sex?: CharacterSex
}
export const fetchCategoryCharacters = (pageNum: number, { mode, categoryId, sex }: CategoryQuery) =>
  apiGet('/v1/ai/role/page/category', characters, {
    ...page(pageNum),
    categoryId,
    aiSex: sex && CharacterSex[sex],
    aiRoleType: mode,
  })

export const fetchRecommendedCharacters = (pageNum: number, { mode, sort }: { mode?: CharacterMode; sort?: NewestPopularSort } = {}) =>
  apiGet('/v1/ai/role/recommend', characters, {
    ...page(pageNum),
    sortType: sort && NewestPopularSort[sort],
    aiRoleType: mode,
  })

/** Finds names, stories and labels. */
export const searchCharactersByKeyword = (name: string, pageNum: number, mode?: CharacterMode) =>
  apiGet('/v1/label/keyword', characters, { name, ...page(pageNum), roleType: mode })

export interface CreatorQuery {
  userId?: string
  mode?: CharacterMode
  visible?: VisibilityLevel
  groupId?: string
  sort?: NewestPopularSort
}
/** What one person has made. */
export const fetchCharacterPage = (pageNum: number, { userId, mode, visible, groupId, sort }: CreatorQuery = {}) =>
  apiGet('/v1/ai/role/page', characters, {
    ...page(pageNum),
    visible: visible && VisibilityLevel[visible],
    userId,
    aiRoleType: mode,
    groupId,
    sortType: sort && NewestPopularSort[sort],
  })

/** Changes only the fields that are given. */
export const updateCharacter = (fields: JsonMap) => tellSaved(apiPut('/v1/ai/role/update', wholeRecordOf(CharacterRecord), fields))
export const updateCharacterVisibility = (id: string, level: VisibilityLevel) => updateCharacter({ id, visible: VisibilityLevel[level] })
export const deleteCharacter = (id: string | undefined) =>
  removeOnce(
    () => apiDelete(apiPath`/v1/ai/role/${id}`, noData),
    () => canBeRead(fetchCharacter(id)),
  )
