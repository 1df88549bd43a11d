import { isMap } from '../kit/json'
import { CategoryLabel, CharacterRecord } from './character'
import { CharacterSex, EntityKind } from './enums'
import { anyText, integer, lenient, listOf, nested, oneOf, record, text, whenSet, yesNo } from './record'
import { UserRecord } from './user'
import { WorldBookRecord } from './worldBook'

/** A character, or a world book, as lists show it. */
export class CharacterListItem extends record({
  roleId: anyText,
  aiName: text,
  image: text,
  type: lenient(oneOf(EntityKind)),
  heat: integer,
  introduction: text,
  isCollect: yesNo,
  categoryLabels: whenSet(listOf(nested(() => CategoryLabel))),
  creator: whenSet(nested(() => UserRecord)),
}) {
  /** Some lists hold full characters, which alone have an id. */
  override read(json: unknown) {
    if (isMap(json) && 'id' in json) this.fromCharacter(CharacterRecord.fromJson(json))
    else super.read(json)
  }
  /** Fills this item, rather than making a new one, so that a view that shows it is updated. */
  fromCharacter({ id, aiName, image, categoryLabels, creator, heat, isCollect, backStory, isSandbox }: CharacterRecord): this {
    const type: EntityKind = isSandbox ? 'SANDBOX' : 'NORMAL'
    return Object.assign(this, { roleId: id, aiName, image, categoryLabels, creator, heat, isCollect, introduction: backStory, type })
  }
  fromWorldBook({ id, name, image, labels, mode, creator, heat, introduction, isCollect }: WorldBookRecord): this {
    const type: EntityKind = mode === 'COC' ? 'COC' : 'DND'
    return Object.assign(this, { roleId: id, aiName: name, image, categoryLabels: labels, type, creator, heat, introduction, isCollect })
  }
  fromCreation(creation: CharacterRecord | WorldBookRecord): this {
    return creation instanceof CharacterRecord ? this.fromCharacter(creation) : this.fromWorldBook(creation)
  }
  /** An item represents a character or world, and is updated with it. */
  override isCopyOf(other: object) {
    if (other instanceof CharacterListItem) return other.roleId === this.roleId
    const kind = this.type === 'COC' || this.type === 'DND' ? WorldBookRecord : CharacterRecord
    return !!this.type && other instanceof kind && other.id === this.roleId
  }
  override takeNewer(newer: CharacterListItem | CharacterRecord | WorldBookRecord) {
    const { type } = this
    const { isWhole } = newer
    super.takeNewer(newer instanceof CharacterListItem ? newer : Object.assign(new CharacterListItem().fromCreation(newer), { isWhole }))
    this.type = type
  }
}

export class CharacterListItemWithCreator extends record({ creatorId: whenSet(text) }, CharacterListItem) {
  override read(json: unknown) {
    super.read(json)
    if (isMap(json) && json.creatorId != null) this.creatorId = text.read(json.creatorId, 'creatorId')
  }
}

/** The user's own attributes for DND play. A card without an id is new. */
export class UserCharacterCard extends record({
  charisma: integer,
  constitution: integer,
  createTime: text,
  deleted: yesNo,
  dexterity: integer,
  id: text,
  inUse: text,
  intelligence: integer,
  name: text,
  /** Names joined by ",". */
  skills: text,
  strength: integer,
  updateTime: text,
  userId: text,
  version: integer,
  wisdom: integer,
}) {}

export class CharacterCategory extends record({
  createTime: text,
  deleted: yesNo,
  id: text,
  name: text,
  updateTime: text,
  version: integer,
  image: text,
}) {}

// What the AI writes for a new character

export class CharacterCoreDesign extends record({
  name: text,
  gender: oneOf(CharacterSex),
  race: text,
  age: integer,
  personalityKeywords: listOf(text),
  backgroundStory: text,
  coreDrive: text,
  speakingStyle: text,
  appearance: text,
}) {}

export class CharacterScenePart extends record({
  userRelationship: text,
  currentScene: text,
  openingLine: text,
  publicIntroduction: text,
}) {}

export class CharacterBackStory extends record({
  backStory: text,
  characterDevelopment: text,
  characterName: text,
  openingSpeech: text,
}) {}
