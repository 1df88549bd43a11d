import { localeOf, readChoice, serverNameOf } from '../../i18n/choice'
import { isMap, type JsonMap, parseJson } from '../../kit/json'
import { readStoredValue } from '../../phone/keyValueStore'
import { readPicture } from '../../phone/pictures'
import { askAhead, headersFor, queryText } from '../../service/api/request'
import { settings } from '../../service/settings'
import { readToken, secretOf } from '../../service/storedToken'

// Runs before the rest of the app has loaded, so it works with plain JSON instead of records.

const batchSize = 10
export const feedPath = '/v1/recommend/home'
export const feedQuery = (excludeIds: readonly string[], limit = batchSize) => ({ excludeIds, limit: String(limit) })

function storedMap(key: string): JsonMap {
  const value = readStoredValue(key)
  const map = typeof value === 'string' ? parseJson(value) : value
  return isMap(map) ? map : {}
}
async function fetchPicture(creation: unknown) {
  if (isMap(creation) && typeof creation.image === 'string' && creation.image) await readPicture(creation.image, async () => {})
}

/** Requests the first creations of the feed, and the first one's picture, if the app will open with the feed. */
export async function askForFeed() {
  const token = readToken()
  const user = storedMap('user_info_key')
  if (!token || !user.id || !user.gender) return
  const last = storedMap('last_chat_character')
  const id = last.roleId ?? last.id
  const line = readStoredValue('socket_IO_channel') === 'channel1' ? settings.lines.channel1 : settings.lines.channel0
  const address = `${line.rest}${feedPath}${queryText(feedQuery(id ? [String(id)] : []))}`
  const secret = await secretOf(token)
  if (!secret) return
  const reply = askAhead(address, headersFor(serverNameOf(localeOf(readChoice())), secret))
  if (id) return fetchPicture(last)
  const body = parseJson(await (await reply).text())
  if (isMap(body) && Array.isArray(body.data)) await fetchPicture(body.data[0])
}
