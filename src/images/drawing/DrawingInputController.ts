import { computedStruct, observable, runInAction } from 'mobx'
import { translate } from '../../i18n/translate'
import type { CharacterSex, SeedReferenceLevel } from '../../records/enums'
import { PaintStyle } from '../../records/imageJobs'
import { nested } from '../../records/record'
import { partOfWorkBelow } from '../../session/FormChanges'
import { FormController } from '../../session/FormController'
import { entered, enteredAs } from '../../session/formFields'
import { sessionService } from '../../session/SessionService'
import { showToast } from '../../ui/feedback/toast'
import { pickPhoto, showPhotoProblem, uploadPhotoFile } from '../../ui/pictures/photoInput'
import { countCharacters } from '../../ui/text/characters'
import { photoPaperBalance } from '../../wallet/balance'
import { noteOlderPictures } from '../jobs/ImageJob'
import type { DrawingArgs, DrawingResult } from '../openers'
import { normalizeCommaList, paintStyles } from '../styles/paintStyles'
import { describeCharacterAppearance, fetchWorldBookDescription } from './api'
import { albumPicture } from './drawingRequest'
import { TextRewriter } from './TextRewriter'

export const longestPrompt = 800
export const longestBuiltInPrompt = 500

/** What the picture is for. This decides which request gives ideas for it. */
export type DrawingPurpose = 'album' | 'character' | 'cover'
type Prompt = 'description' | 'userPrompt' | 'userNegativePrompt'

function preferredGender(): CharacterSex {
  const gender = sessionService.currentUser?.preferredGender
  return !sessionService.currentUser || gender === 'FEMALE' ? 'female' : gender === 'MALE' ? 'male' : 'other'
}
const withComma = (prompt: string) => (prompt ? `${prompt},` : '').trim()

/** The user describes a picture. Nothing is drawn here: whoever opened the screen gets the description. */
export class DrawingInputController extends FormController {
  @entered accessor basicMode = true
  @entered accessor description = ''
  @entered accessor userPrompt = ''
  @entered accessor userNegativePrompt = ''
  /** The prompts that the style adds. The negative one is not shown to the user. */
  @entered accessor builtInPrompt = ''
  @entered private accessor builtInNegativePrompt = ''
  @enteredAs(nested(() => PaintStyle)) accessor selectedStyle: PaintStyle | undefined
  @observable accessor stylesLoading = true
  readonly rewriter = new TextRewriter<Prompt>(this)
  @entered accessor seedImageUrl: string
  @observable accessor seedUploading = false
  @entered accessor referenceLevel: SeedReferenceLevel = 'MEDIUM'
  private readonly gender: CharacterSex

  constructor(
    private readonly purpose: DrawingPurpose,
    private readonly args: DrawingArgs = {},
  ) {
    super()
    this.gender = purpose === 'album' ? preferredGender() : (args.gender ?? 'female')
    this.seedImageUrl = args.seedImage ?? ''
    if (args.advancedMode) {
      this.basicMode = false
      this.builtInPrompt = normalizeCommaList(args.builtInPrompt)
      this.userPrompt = args.userPrompt ?? ''
      this.builtInNegativePrompt = normalizeCommaList(args.builtInNegativePrompt)
      this.userNegativePrompt = args.userNegativePrompt ?? ''
    } else this.description = args.imageDescription ?? ''
  }
  override onInit() {
    this.keepEntered(this.purpose === 'album' ? albumPicture : partOfWorkBelow('drawing'))
    this.restoreStyle()
  }
  override onReady() {
    void sessionService.refreshCurrentUser()
    void this.loadStyles()
    // The page that has it drawn asks for it at once.
    if (this.purpose === 'album') void noteOlderPictures()
  }
  loadStyles = async () => {
    this.stylesLoading = true
    await paintStyles.load()
    runInAction(() => {
      this.restoreStyle()
      this.stylesLoading = false
    })
  }
  private restoreStyle() {
    const style = paintStyles.all.find(({ id }) => id === this.args.paintStyleId)
    if (!style || this.selectedStyle) return
    // Prompts that were passed in already include the style, and the user may have changed them.
    if (this.args.advancedMode || this.builtInPrompt) this.selectedStyle = style
    else this.selectStyle(style)
  }
  selectStyle = (style: PaintStyle) => {
    if (style === this.selectedStyle) return
    this.selectedStyle = style
    this.builtInPrompt = normalizeCommaList(style.prompt)
    this.builtInNegativePrompt = normalizeCommaList(style.negativePrompt)
  }

  override get hasChanges() {
    const { description, userPrompt, userNegativePrompt, args, purpose } = this
    // Texts that a form has passed in are stored by that form. A picture for the album has no form.
    const kept = purpose === 'album' ? [] : [args.imageDescription, args.userPrompt, args.userNegativePrompt]
    return [description, userPrompt, userNegativePrompt].some((text) => text.trim() && !kept.includes(text))
  }
  /** What keeps the picture from being drawn. */
  @computedStruct get unfinished(): string[] {
    const isDescribed = (this.basicMode ? this.description : this.userPrompt).trim() !== ''
    const titles = [
      ...(this.selectedStyle ? [] : (['drawing_select_style_title'] as const)),
      ...(isDescribed ? [] : (['drawing_image_description_title'] as const)),
    ]
    return titles.map(translate)
  }
  get canCreate() {
    const { selectedStyle, basicMode, description, seedUploading } = this
    const fits = (text: string) => countCharacters(text) <= longestPrompt
    if (!selectedStyle || seedUploading) return false
    if (basicMode) return description.trim() !== '' && fits(description)
    const prompt = this.userPrompt.trim()
    return prompt !== '' && fits(prompt) && fits(this.userNegativePrompt.trim())
  }
  /** In sheets of photo paper. */
  get cost() {
    return (this.selectedStyle?.photoPaperCost ?? 0) + (this.seedImageUrl ? 1 : 0)
  }

  toggleMode = () => {
    this.basicMode = !this.basicMode
    if (this.basicMode) this.description = this.userPrompt.trim() || this.description
    else this.userPrompt = this.description.trim() || this.userPrompt
  }
  /** The AI can only suggest a cover for a world that the back end knows. */
  get canDescribe() {
    return this.purpose !== 'cover' || !!this.args.worldBookId
  }
  /** Asks the back end for an idea. */
  describe = () =>
    this.rewriter.replace('description', () =>
      this.args.worldBookId ? fetchWorldBookDescription(this.args.worldBookId) : describeCharacterAppearance(this.gender),
    )

  /** Some styles are drawn by a service that cannot start from another picture. */
  get takesSeedImage() {
    return this.selectedStyle?.platform !== 'CIVITAI'
  }
  pickSeedImage = async () => {
    const { file, error } = await pickPhoto('album')
    if (error) showPhotoProblem(error)
    if (!file) return
    this.seedUploading = true
    const reply = await uploadPhotoFile(file)
    this.seedUploading = false
    if (reply.error) showToast(reply.error.message)
    else this.seedImageUrl = reply.data ?? ''
  }

  /** Returns nothing, and tells the user, if they have too little photo paper. */
  create = (): DrawingResult | undefined => {
    if (photoPaperBalance() < this.cost) return void showToast(translate('photo_paper_supplement_title'))
    if (this.purpose === 'album') this.keepWhenLeft()
    const seed = this.seedImageUrl && this.takesSeedImage && { seedImage: this.seedImageUrl, referenceLevel: this.referenceLevel }
    const prompts = this.basicMode
      ? { imageDescription: this.description.trim() }
      : {
          builtInPrompt: withComma(this.builtInPrompt),
          userPrompt: this.userPrompt.trim(),
          builtInNegativePrompt: withComma(this.builtInNegativePrompt),
          userNegativePrompt: this.userNegativePrompt.trim(),
        }
    return {
      paintStyleId: this.selectedStyle?.id ?? '',
      advancedMode: !this.basicMode,
      ...seed,
      ...prompts,
      ...(this.purpose === 'album' && { gender: this.gender }),
    }
  }
}
