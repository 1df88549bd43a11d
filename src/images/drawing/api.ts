import { serverLanguageName } from '../../i18n/language'
import { isMap } from '../../kit/json'
import { CharacterSex } from '../../records/enums'
import { apiGet, apiPost } from '../../service/api/ApiService'
import { textData } from '../../service/api/envelope'

/** How a character could look, as the back end imagines it. */
export const describeCharacterAppearance = (gender: CharacterSex) =>
  apiGet('/v1/ai/role/describe', (data) => (isMap(data) ? textData(data.image_description) : undefined), {
    aiSex: CharacterSex[gender],
    language: serverLanguageName(),
  })
/** What a world book's cover could show. */
export const fetchWorldBookDescription = (worldBookId: string) => apiGet('/v1/world/describe', textData, { worldBookId })

/** Translates a text into the language that the image generator understands. */
export function translateText(text: string) {
  const form = new FormData()
  form.set('text', text)
  return apiPost('/v1/translate', textData, form)
}
