import { computedStruct } from 'mobx'
import { fetchCharacter } from '../../creations/api'
import { EditFormController } from '../../images/forms/EditFormController'
import { type JsonMap, writeJson } from '../../kit/json'
import { type CharacterRecord, responseFormatTexts } from '../../records/character'
import { CharacterUpdateRequest } from '../../records/characterRequests'
import { yesOrNo } from '../../records/record'
import { visibleFieldsOf } from '../../records/responseFormat'
import { hideQuestsWith } from '../hideQuestsWith'
import { CharacterDraft } from './CharacterDraft'
import { characterCategories } from './categories'
import type { DraftKind } from './draftTexts'
import { saveCharacterChanges } from './saving'
import { writingHelps } from './WritingHelp'

export class CharacterEditController extends EditFormController {
  readonly draft: CharacterDraft
  readonly help: ReturnType<typeof writingHelps>

  constructor(
    kind: DraftKind,
    readonly character: CharacterRecord,
  ) {
    super()
    this.draft = new CharacterDraft(kind)
    this.help = writingHelps(this, this.draft, () => character.aiDescription || character.imageDescription || '')
    this.show()
  }
  override onInit() {
    super.onInit()
    const { character, draft } = this
    this.keepEntered(`character ${character.id}`, { form: this, ...draft.parts })
    void this.followRecord(
      () => character,
      this.show,
      () => fetchCharacter(character.id),
      draft.titles,
    )
    void characterCategories.load()
  }
  private show = () => {
    const { character, draft } = this
    draft.read(character)
    this.showImage(character.image, character.nsfw)
    this.privacy = character.visible === 'PUBLIC' && !this.isHeldPrivate ? 'PUBLIC' : 'PRIVATE'
  }

  /** The reviewers have decided this, whatever the picture shows. */
  override get isHeldPrivate() {
    const { verifyState } = this.character
    return verifyState === 'REFUSE' || verifyState === 'APPEAL'
  }
  @computedStruct get unfinished() {
    return this.draft.unfinished
  }
  /** The picture of a character stays as it is. */
  protected override get hasNewImage() {
    return false
  }

  override publish() {
    return this.publishNewest(async (isPublic) => {
      const { character } = this
      const isHidden = !isPublic && character.visible === 'PUBLIC'
      if (!isHidden || (await hideQuestsWith(character))) await saveCharacterChanges(this.request(isPublic), this)
    })
  }
  /** Contains only what the user has changed. */
  private request(isPublic: boolean): JsonMap {
    const { character, draft } = this
    const changes = Object.entries(sentOf(draft)).filter(([key]) => {
      const fields = fieldsOf[key] ?? [key, `${key}.value`]
      return fields.some((field) => this.isEntered(field))
    })
    return { id: character.id, visible: yesOrNo(isPublic), ...Object.fromEntries(changes), ...this.format }
  }
  /** An unchanged format is sent as it was received, including what the form cannot show. */
  private get format() {
    const { character, draft } = this
    const { responseFormat } = draft
    if (responseFormat !== character.responseFormat) return responseFormat && responseFormatTexts(responseFormat)
    const { responseSchema, visibleFieldText } = character
    if (!responseFormat || !responseSchema) return undefined
    return { responseSchema, visibleField: visibleFieldText ?? writeJson(visibleFieldsOf(responseFormat)) }
  }
}

// The back end replaces all labels at once.
const labels = ['mainCategory', 'tags']
/** What the form holds under other names than it is sent. */
const fieldsOf: Readonly<Record<string, readonly string[]>> = {
  accessScope: ['dreamAccessScope'],
  categoryLabels: labels,
  dialogueStyle: ['examples'],
  labelNames: labels,
  speechId: ['voice'],
}
function sentOf(draft: CharacterDraft): JsonMap {
  const { aiName, dialogueStyle = '[]', responseFormat: _format, ...content } = draft.content
  const { visible: _visible, ...sent } = CharacterUpdateRequest.of({
    ...content,
    dialogueStyle,
    aiName: draft.texts.aiName.isFixed ? undefined : aiName,
    labelNames: [...draft.tags],
    speechId: draft.voice?.id,
  }).toJson()
  return sent
}
