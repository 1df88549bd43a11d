import { serverLanguageName } from '../../i18n/language'
import { isNotBlank } from '../../kit/text'
import { CharacterCategory } from '../../records/characterParts'
import { apiGet } from '../../service/api/ApiService'
import { listOfRecords } from '../../service/api/envelope'
import { loginExpired } from '../../service/api/result'

export type CategorySource = 'AI_ROLE' | 'WORLD_BOOK'

const attempts = 3
const pause = 5000

const fetchCategoryList = (type: CategorySource) => apiGet('/v1/category/list', listOfRecords(CharacterCategory), { type })

/** Returns an empty list if the back end cannot be reached. */
async function loadCategories(source: CategorySource): Promise<CharacterCategory[]> {
  for (let attempt = 1; ; attempt++) {
    const { error, data } = await fetchCategoryList(source)
    if (data) return data.filter(({ id }) => isNotBlank(id))
    if (error.code === loginExpired || attempt === attempts) return []
    await new Promise((done) => setTimeout(done, pause))
  }
}

interface Asked {
  language: string
  /** The running request. Everybody who asks meanwhile shares it. */
  running?: Promise<readonly CharacterCategory[]>
  categories: readonly CharacterCategory[]
}
const asked = new Map<CategorySource, Asked>()

/** The categories of characters or of world books, loaded once for all screens. `force` asks the back end again. */
export async function fetchCategoriesCached(source: CategorySource, { force = false } = {}): Promise<readonly CharacterCategory[]> {
  const language = serverLanguageName()
  const known = asked.get(source)
  const current = known?.language === language ? known : undefined
  if (current && !force && current.categories.length) return current.categories
  if (current?.running) return current.running
  const entry: Asked = { language, categories: current?.categories ?? [] }
  asked.set(source, entry)
  entry.running = loadCategories(source).finally(() => {
    entry.running = undefined
  })
  const categories = await entry.running
  if (categories.length) entry.categories = categories
  return categories
}
