import { computedStruct } from 'mobx'
import { EditFormController } from '../../images/forms/EditFormController'
import { writeJson } from '../../kit/json'
import type { CharacterRecord } from '../../records/character'
import { CharacterUpdateRequest } from '../../records/characterRequests'
import { isYes } from '../../records/record'
import type { ResponseFormatField } from '../../records/responseFormat'
import { CharacterDraft } from './CharacterDraft'
import { characterCategories } from './categories'
import type { DraftKind } from './draftTexts'
import { saveCharacterChanges } from './saving'
import { writingHelps } from './WritingHelp'

export class CharacterEditController extends EditFormController {
  readonly draft: CharacterDraft
  readonly help: ReturnType<typeof writingHelps>
  private readonly opened: string
  private readonly hadExamples: boolean
  private readonly openedFormat: ResponseFormatField | undefined

  constructor(
    kind: DraftKind,
    readonly character: CharacterRecord,
  ) {
    super()
    this.draft = new CharacterDraft(kind)
    this.draft.read(character)
    this.help = writingHelps(this, this.draft, () => character.aiDescription || character.imageDescription || '')
    this.showImage(character.image, isYes(character.nsfw))
    this.privacy = isYes(character.visible) && !this.isHeldPrivate ? 'PUBLIC' : 'PRIVATE'
    this.hadExamples = this.draft.examples.length > 0
    this.openedFormat = this.draft.responseFormat
    this.opened = this.written
  }
  override onInit() {
    super.onInit()
    this.keepEntered(`character ${this.character.id}`, this.draft, ['written', 'tags', 'examples', 'replyFields'])
    void characterCategories.load()
  }
  /** Whatever its picture shows, the reviewers have decided. */
  override get isHeldPrivate() {
    const { verifyState } = this.character
    return verifyState === 'REFUSE' || verifyState === 'APPEAL'
  }
  @computedStruct get unfinished() {
    return this.draft.unfinished
  }

  private request(visible: boolean) {
    const { character, draft } = this
    const { aiName, dialogueStyle, responseFormat, ...content } = draft.content
    return CharacterUpdateRequest.of({
      ...content,
      aiName: draft.texts.aiName.isFixed ? undefined : aiName,
      // Examples that were there are taken away by an empty list; without one the back end would keep them.
      dialogueStyle: dialogueStyle ?? (this.hadExamples ? '[]' : undefined),
      responseFormat: responseFormat === this.openedFormat ? undefined : responseFormat,
      id: character.id,
      visible,
      labelNames: [...draft.tags],
      speechId: draft.voice?.id === character.voice?.id ? undefined : draft.voice?.id,
    })
  }
  private get written() {
    return writeJson(this.request(this.privacy === 'PUBLIC').toJson())
  }
  /** Leaving a character as it was loses nothing. */
  override get hasContent() {
    return this.written !== this.opened
  }
  protected override get hasNewImage() {
    return false
  }

  override async publish() {
    const isPublic = await this.chooseVisibility()
    if (isPublic !== undefined) await this.saveOnce(() => saveCharacterChanges(this.request(isPublic), this))
  }
}
