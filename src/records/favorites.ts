import { isMap, type JsonMap } from '../kit/json'
import { CharacterRecord } from './character'
import { integer, local, nested, record, text, yesNo } from './record'
import { UserRecord } from './user'
import { WorldBookRecord } from './worldBook'

/** An entry about a character or a world book; `source` says which. Entries about anything else have neither. */
class ContentEntry extends record({
  createTime: text,
  deleted: yesNo,
  id: text,
  roleId: text,
  /** "AI_ROLE" or "WORLD_BOOK". */
  source: text,
  updateTime: text,
  character: local<CharacterRecord>(),
  worldBook: local<WorldBookRecord>(),
}) {
  override read(json: unknown) {
    super.read(json)
    if (!isMap(json)) return
    if (this.source === 'AI_ROLE') this.character = CharacterRecord.fromJson(json.accessoryMap)
    if (this.source === 'WORLD_BOOK') this.worldBook = WorldBookRecord.fromJson(json.accessoryMap)
  }
}

export class FavoriteItem extends record({ aiRoleType: text, version: integer }, ContentEntry) {
  override toJson(): JsonMap {
    return { ...super.toJson(), accessoryMap: (this.character ?? this.worldBook)?.toJson() ?? null }
  }
}

export class FeedItem extends record({ roleUserId: text, user: nested(() => UserRecord) }, ContentEntry) {}
