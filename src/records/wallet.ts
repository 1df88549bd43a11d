import { isMap } from '../kit/json'
import { CharacterRecord } from './character'
import { contentSource } from './chat'
import { BillKind, GoodsVisibility } from './enums'
import { integer, known, local, mustBeMap, nested, oneOf, record, required, text, yesNo } from './record'
import { UserRecord } from './user'
import { WorldBookRecord } from './worldBook'

export class CoinGoods extends record({
  /** The price. */
  amount: integer,
  createTime: text,
  deleted: yesNo,
  id: text,
  productName: text,
  showState: required(known(oneOf(GoodsVisibility), 'MemoryGoodsShowState not found for value: ')),
  timeLimit: integer,
  updateTime: text,
  version: integer,
  coinType: text,
  /** How many units the pack holds. */
  count: integer,
}) {
  override read(json: unknown) {
    super.read(mustBeMap(json, 'CoinGoods'))
  }
}

/** One entry of the user's bill. */
export class BillRecord extends record({
  aiRole: nested(() => CharacterRecord),
  worldBook: nested(() => WorldBookRecord),
  amount: integer,
  createTime: text,
  deleted: yesNo,
  id: text,
  roleId: text,
  type: required(known(oneOf(BillKind), 'BillTypes 类型解析失败: ', ' ')),
  updateTime: text,
  userId: text,
  version: integer,
  roleSource: contentSource,
  /** What the entry is about, where it is no pack of photo paper. */
  accessory: local<CharacterRecord | WorldBookRecord | UserRecord>(),
  photoPaperGoods: local<CoinGoods>(),
}) {
  override read(json: unknown) {
    super.read(json)
    if (!isMap(json) || json.accessoryMap == null) return
    const { accessoryMap } = json
    if (this.roleSource === 'AI_ROLE') this.accessory = CharacterRecord.fromJson(accessoryMap)
    else if (this.roleSource === 'WORLD_BOOK') this.accessory = WorldBookRecord.fromJson(accessoryMap)
    else if (this.type === 'photoPaper') this.photoPaperGoods = CoinGoods.fromJson(accessoryMap)
    else if (this.type === 'invitation_increase') this.accessory = UserRecord.fromJson(accessoryMap)
  }
}
