import { translate } from '../i18n/translate'
import { isMap, type JsonMap, writeJson } from '../kit/json'
import { longestName, shownPart } from '../kit/text'
import { CharacterFormVersion, CharacterSex, DreamAccessScope, enumByValue, ReviewState, VisibilityLevel } from './enums'
import {
  anyText,
  filled,
  integer,
  jsonText,
  keyed,
  lenient,
  listOf,
  local,
  longInteger,
  nested,
  oneOf,
  readOnly,
  record,
  text,
  yesNo,
} from './record'
import { buildResponseSchema, type ResponseFormatField, responseFormatFromSchema, VisibleField, visibleFieldsOf } from './responseFormat'
import { UserRecord } from './user'

export class VoiceRecord extends record({
  auditionUrl: text,
  description: text,
  id: text,
  language: text,
  name: text,
  sex: text,
  voiceId: text,
  voiceModelId: text,
  tags: filled(listOf(anyText), []),
}) {}

export class CategoryLabel extends record({
  createTime: text,
  deleted: yesNo,
  categoryId: text,
  id: text,
  language: text,
  name: text,
  type: text,
  updateTime: text,
  version: integer,
  worldBookId: text,
  intro: text,
}) {
  override read(json: unknown) {
    super.read(isMap(json) && json.categoryId == null ? { ...json, categoryId: json.id } : json)
  }
  override toJson(): JsonMap {
    return { ...super.toJson(), categoryId: this.categoryId ?? this.id ?? null }
  }
  /** What requests tell of a label. */
  toRequestMap(): Partial<Record<'categoryId' | 'name' | 'type', string>> {
    const { categoryId, name, type } = this
    return { categoryId, name, type }
  }
  /** Labels are compared by their ids as well, because names depend on the language in which they were read. */
  isSameLabel(other: CategoryLabel) {
    return this.equals(other) || (!!this.categoryId && this.categoryId === other.categoryId && this.type === other.type)
  }
  equals(other: unknown) {
    return other instanceof CategoryLabel && this.name === other.name && this.type === other.type && this.categoryId === other.categoryId
  }
}

export class CharacterRecord extends record({
  aiDescription: text,
  chatPrompt: text,
  aiName: text,
  aiSex: text,
  avatar: text,
  image: text,
  backgroundImage: text,
  imageDescription: text,
  conversationCount: integer,
  heat: integer,
  createTime: text,
  deleted: yesNo,
  id: text,
  userId: readOnly(text),
  backStory: text,
  language: text,
  updateTime: text,
  verifyState: oneOf(ReviewState),
  version: integer,
  openingSpeech: text,
  dialogueStyle: text,
  creator: nested(() => UserRecord),
  voice: nested(() => VoiceRecord),
  visible: oneOf(VisibilityLevel),
  categoryLabels: listOf(nested(() => CategoryLabel)),
  nsfw: yesNo,
  chatEditable: yesNo,
  memoryOn: yesNo,
  copyright: text,
  aiRoleType: text,
  isCollect: yesNo,
  groupId: longInteger,
  paintStyleId: longInteger,
  seed: longInteger,
  advanceMode: text,
  prompt: text,
  negativePrompt: text,
  accessScope: filled(lenient(oneOf(DreamAccessScope)), 'EVERYONE'),
  visibleFields: readOnly(keyed('visibleField', jsonText(listOf(nested(() => VisibleField))))),
  responseFormat: keyed('responseSchema', readOnly(local<ResponseFormatField>())),
  /** The format as text, exactly as received. It may hold more than the form can show. */
  responseSchema: readOnly(text),
  visibleFieldText: readOnly(keyed('visibleField', lenient(text))),
  age: integer,
  race: text,
  personality: text,
  lore: text,
  motivation: text,
  appearance: text,
  speech: text,
  relation: text,
  scenario: text,
  formVersion: keyed('ver', filled(oneOf(CharacterFormVersion), 'V1')),
}) {
  override read(json: unknown) {
    super.read(json)
    if (isMap(json) && json.responseSchema != null)
      this.responseFormat = responseFormatFromSchema(text.read(json.responseSchema, 'responseSchema') ?? '', this.visibleFields)
  }
  override toJson(): JsonMap {
    const { responseFormat, tagLabels } = this
    const json = { ...super.toJson(), labelNames: tagLabels.map((label) => label.toJson()) }
    return responseFormat ? { ...json, ...responseFormatTexts(responseFormat) } : json
  }

  get mainCategory() {
    return this.categoryLabels?.find((label) => label.type === 'MAIN_TYPE')
  }
  get tagLabels() {
    const { mainCategory } = this
    return this.categoryLabels?.filter((label) => label !== mainCategory) ?? []
  }
  get sex(): CharacterSex {
    return enumByValue(CharacterSex, this.aiSex) ?? 'other'
  }
  get displayName() {
    return this.verifyState === 'FORBIDDEN' ? translate('forbiddent_content') : shownPart(this.aiName, longestName)
  }
  get isMemoryOn() {
    return !!this.memoryOn
  }
  get isSandbox() {
    return this.aiRoleType === 'SANDBOX'
  }

  override takeNewer(newer: CharacterRecord) {
    const { imageDescription } = this
    super.takeNewer(newer)
    this.imageDescription = imageDescription
  }
  equals(other: unknown) {
    return other instanceof CharacterRecord && this.id !== undefined && this.id === other.id
  }
}

/** For pages that can be opened with no more than a character's id. */
export const characterOf = (argument: CharacterRecord | string | undefined) =>
  argument instanceof CharacterRecord ? argument : CharacterRecord.of({ id: argument })

/** A reply format as characters and their save requests carry it. */
export const responseFormatTexts = (format: ResponseFormatField) => ({
  responseSchema: writeJson(buildResponseSchema(format), 2),
  visibleField: writeJson(visibleFieldsOf(format), 2),
})
