import { computedStruct } from 'mobx'
import { translate } from '../../i18n/translate'
import { AvatarFile } from '../../images/forms/AvatarFile'
import { type ChosenImage, ImageCreationFormController } from '../../images/forms/ImageCreationFormController'
import { CharacterCreateRequest } from '../../records/characterRequests'
import { DreamImage } from '../../records/imageJobs'
import { inSession } from '../../service/api/ApiService'
import { showToast } from '../../ui/feedback/toast'
import type { CharacterCreationArgs } from '../openers'
import { CharacterDraft } from './CharacterDraft'
import { characterCategories } from './categories'
import type { DraftKind } from './draftTexts'
import { saveNewCharacter } from './saving'
import { writingHelps } from './WritingHelp'

export class CharacterCreationController extends ImageCreationFormController {
  readonly draft: CharacterDraft
  readonly help: ReturnType<typeof writingHelps>
  readonly avatar = new AvatarFile(this)
  private isCreated = false

  constructor(
    kind: DraftKind,
    private readonly args: CharacterCreationArgs = {},
  ) {
    super('ai_call')
    this.draft = new CharacterDraft(kind)
    this.help = writingHelps(this, this.draft, () => this.imageDescription)
  }
  override onInit() {
    super.onInit()
    const { album, gender } = this.args
    if (gender) this.draft.gender = gender
    this.keepEntered({ new: `character ${this.draft.kind}` }, { form: this, avatar: this.avatar, ...this.draft.parts })
    if (album) this.takeInstead(album)
    void characterCategories.load()
  }
  protected override get drawnFor() {
    return { gender: this.draft.gender }
  }

  @computedStruct get unfinished(): string[] {
    const { chosenImageUrl, draft, privacy } = this
    return [...(chosenImageUrl ? [] : [translate('picture')]), ...draft.unfinished, ...(privacy ? [] : [translate('privacy_level_title')])]
  }
  override get hasContent() {
    return this.draft.hasContent
  }

  override async publish() {
    const isPublic = this.isCreated ? undefined : await this.chooseVisibility()
    if (isPublic !== undefined) await this.saveOnce(() => this.create(isPublic))
  }
  private async create(visible: boolean) {
    // If this is sent again, the answer still counts.
    if (!visible) this.privacy = 'PRIVATE'
    const { chosenImage, draft, args } = this
    const avatarFile = await inSession(this.avatar.needed())
    if (!chosenImage || !avatarFile) return showToast(translate('make_dream_save_failed'))
    const request = CharacterCreateRequest.of({
      ...draft.content,
      ...this.pictureOf(chosenImage),
      avatarFile,
      avatarCut: this.avatar.cut,
      visible,
      aiSex: draft.gender,
      aiRoleType: draft.mode,
      ver: draft.kind === 'v2' ? 'V2' : 'V1',
      labelNames: draft.tags.join(','),
      speechId: draft.voice?.id,
      imageDescription: this.imageDescription,
    })
    this.isCreated = await saveNewCharacter(request, this, args.complete)
  }
  /** For a picture from the album, its job id is enough. For one that was drawn for this form, everything is sent. */
  private pictureOf(image: ChosenImage) {
    const { jobId, imageUrl, seed, nsfw, seedImageId } = image
    if (image instanceof DreamImage) return { jobId: jobId ?? '' }
    const { prompt, negativePrompt } = this.drawnJob ?? {}
    const paintStyleId = this.paintStyleId || undefined
    return { tmpJobId: jobId, image: imageUrl, paintStyleId, seed, nsfw: !!nsfw, prompt, negativePrompt, seedImageId }
  }
}
