import { computedStruct } from 'mobx'
import type { DialogueExamplePair } from '../../chat/openers'
import { isJapaneseLocale, type TextKey, translate } from '../../i18n/translate'
import { CategoryLabel, type CharacterRecord, VoiceRecord } from '../../records/character'
import type { CharacterUpdateRequest } from '../../records/characterRequests'
import { type CharacterMode, type CharacterSex, CopyrightKind, type DreamAccessScope } from '../../records/enums'
import { enteredFormat, type ResponseFormatField } from '../../records/responseFormat'
import type { FieldTitles } from '../../session/FormController'
import { entered, enteredAs, partOf } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import type { DraftCard, DraftText } from './DraftText'
import { dialogueStyleText, readDialogueStyle } from './dialogueStyle'
import { type DraftKind, type DraftTexts, draftTexts, type TextName } from './draftTexts'

export const mostTags = 10

/** A character as its author writes it, without its picture. */
export class CharacterDraft {
  readonly texts: DraftTexts
  @entered accessor gender: CharacterSex | undefined
  @enteredAs(partOf(CategoryLabel, 'categoryId', 'name', 'type')) accessor mainCategory: CategoryLabel | undefined
  @entered accessor tags: readonly string[] = []
  @entered accessor examples: readonly DialogueExamplePair[] = []
  @enteredAs(partOf(VoiceRecord, 'id', 'name')) accessor voice: VoiceRecord | undefined
  @entered accessor chatEditable = true
  @entered accessor dreamAccessScope: DreamAccessScope = 'EVERYONE'
  @entered accessor copyright: CopyrightKind | undefined
  /** Only sandbox characters have a reply format. */
  @enteredAs(enteredFormat) accessor responseFormat: ResponseFormatField | undefined

  /** The form edits an existing character. Its gender cannot be changed, nor its name, except in a sandbox. */
  isExisting = false

  constructor(readonly kind: DraftKind) {
    this.texts = draftTexts(kind)
  }
  get mode(): CharacterMode {
    return this.kind === 'sandbox' ? 'SANDBOX' : 'NORMAL'
  }
  get asksCopyright() {
    return !isJapaneseLocale()
  }

  /** The titles of what keeps the character from being published, in the order of the form. */
  @computedStruct get unfinished(): string[] {
    const titles: TextKey[] = this.allTexts.filter((text) => !text.isFinished).map(({ look }) => look.title)
    if (!this.gender) titles.splice(this.texts.aiName.isFinished ? 0 : 1, 0, 'gender_title')
    if (!this.mainCategory) titles.push(this.categoryTitle)
    if (!this.copyright && this.asksCopyright) titles.push('copyright_notice_title')
    return titles.map(translate)
  }
  get categoryTitle(): TextKey {
    return `creation_character_module_category_and_tag_${this.kind === 'sandbox' ? 'sandbox' : 'character'}_category_title`
  }
  textsOn(card: DraftCard): TextName[] {
    return (Object.keys(this.texts) as TextName[]).filter((name) => this.texts[name]?.card === card)
  }
  /** All that its author enters. */
  get parts() {
    return { '': this, ...this.texts }
  }
  /** The titles of all that is written, by the names that the fields have in `parts`. */
  get titles(): FieldTitles {
    const texts = Object.entries(this.texts).map(([name, { look }]) => [`${name}.value`, look.title])
    return { ...Object.fromEntries(texts), examples: 'custom_character_dialogue_style_title', responseFormat: 'response_format_edit_title' }
  }
  private get allTexts(): DraftText[] {
    return Object.values(this.texts)
  }
  get hasContent() {
    const { mainCategory, tags, examples, responseFormat, kind, gender } = this
    const isBegun = this.allTexts.some(({ trimmed }) => trimmed)
    return isBegun || !!mainCategory || tags.length > 0 || examples.length > 0 || !!responseFormat || (kind === 'sandbox' && !!gender)
  }

  /** Commas are removed, because the tags of a new character are sent as one text, separated by commas. */
  addTag(typed: string) {
    const tag = typed.trim()
    if (tag.includes(',')) return showToast(translate('tag_comma_notice'))
    if (!tag || this.tags.includes(tag)) return
    if (this.tags.length < mostTags) this.tags = [...this.tags, tag]
    else showToast(`${translate('tag_limit_notice_prefix')}${mostTags}${translate('tag_limit_notice_suffix')}`)
  }
  removeTag(tag: string) {
    this.tags = this.tags.filter((other) => other !== tag)
  }

  read(character: CharacterRecord) {
    this.isExisting = true
    this.texts.aiName.isFixed = this.kind !== 'sandbox'
    for (const [name, text] of Object.entries(this.texts)) text.accepted = text.value = String(character[name as TextName] ?? '')
    this.gender = character.sex
    this.mainCategory = character.mainCategory
    this.tags = [...new Set(character.tagLabels.flatMap(({ name }) => name || []))]
    this.examples = readDialogueStyle(character.dialogueStyle)
    this.voice = character.voice
    this.chatEditable = !!character.chatEditable
    this.dreamAccessScope = character.accessScope
    this.copyright = CopyrightKind.find((kind) => kind === character.copyright)
    this.responseFormat = character.responseFormat
  }

  /** The part that requests for new and existing characters have in common. */
  get content() {
    const { mainCategory, examples, chatEditable, copyright, dreamAccessScope, responseFormat } = this
    const texts = Object.entries(this.texts).map(([name, { trimmed }]) => [name, name === 'age' ? Number(trimmed) : trimmed])
    return {
      ...(Object.fromEntries(texts) as Partial<Pick<CharacterUpdateRequest, TextName>>),
      mainCategory,
      dialogueStyle: examples.length ? dialogueStyleText(examples) : undefined,
      chatEditable,
      copyright,
      accessScope: dreamAccessScope,
      responseFormat,
    }
  }
}
