import { writeJson } from '../kit/json'
import { InvestigatorSheet, type PlayerCard, type PlayerCardItem, PlayerCardItemList, SkillNameList } from '../records/playerCard'
import { apiGet, apiPost, apiPut } from '../service/api/ApiService'
import { type DataReader, listOfRecords, noData, type PageData, pageOf, recordOf } from '../service/api/envelope'

const readSheets = pageOf(InvestigatorSheet)
const readSystemSheets = listOfRecords(InvestigatorSheet)
const playerCards: DataReader<PageData<PlayerCard>> = (data) => {
  const page = readSheets(data)
  return { ...page, list: page.list.map((sheet) => sheet.toCard()) }
}
/** The user's investigators, newest first. */
export const fetchPlayerCardPage = (pageNum: number, pageSize = 10) =>
  apiGet('/v1/player/card/page', playerCards, { pageNum: String(pageNum), pageSize: String(pageSize) })

/** Ready-made investigators for players who have none. */
export const fetchSystemPlayerCards = () =>
  apiGet('/v1/player/card/system/list', (data) => readSystemSheets(data).map((sheet) => sheet.toCard()))

/** `asNew` creates another card. A card without an id is always new. */
export function savePlayerCard(card: PlayerCard, { asNew = !card.id } = {}) {
  const send = asNew ? apiPost : apiPut
  return send('/v1/player/card', noData, InvestigatorSheet.fromCard(card).toJson())
}

/** The back end sometimes sends the list itself, without the object around it. */
const listUnder =
  <T>(key: string, read: DataReader<T>): DataReader<T> =>
  (data) =>
    read(Array.isArray(data) ? { [key]: data } : data)

/** The skills that go with a profession. */
export const generateCocSkills = (career: string) =>
  apiGet('/v1/player/card/generate/skill', listUnder('skillNames', recordOf(SkillNameList)), { inputContent: career })

/** Gives each item an effect and its cost. */
export const generateCocItemEffects = (items: readonly PlayerCardItem[]) =>
  apiGet('/v1/player/card/generate/effect', listUnder('items', recordOf(PlayerCardItemList)), {
    inputContent: writeJson({ items: items.map(({ name, effect }) => ({ name, effect })) }),
  })
