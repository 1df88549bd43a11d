import { action } from 'mobx'
import { translate } from '../../i18n/translate'
import { isMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { CharacterSex, ImageSourceChoice } from '../../records/enums'
import { DreamImage, DreamJob, DreamJobResult } from '../../records/imageJobs'
import { imageSourceChoiceLabel } from '../../records/labels'
import { nested, readerOf } from '../../records/record'
import { refusals } from '../../service/api/refusals'
import { type DataKind, entered, enteredAs } from '../../session/formFields'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
import { saveJobResultToAlbum } from '../albums/saveToAlbum'
import { drawingRequest } from '../drawing/drawingRequest'
import { ImageJobController } from '../jobs/ImageJobController'
import { tellJobError } from '../jobs/ImageJobManager'
import type { DrawingArgs, DrawingResult } from '../openers'
import { EditFormController } from './EditFormController'

/** A picture of the album, or one that this form has had drawn. */
export type ChosenImage = DreamImage | DreamJobResult
const chosenImage: DataKind<ChosenImage> = {
  read: (data) => readerOf<ChosenImage>(isMap(data) && data.isKept ? DreamImage : DreamJobResult)(data),
  write: (image) => ({ ...image.toJson(), isKept: image instanceof DreamImage }),
}

/** The common part of forms whose picture is drawn for them or taken from the album: those of characters, covers and chapters. */
export abstract class ImageCreationFormController extends EditFormController {
  readonly job: ImageJobController
  @enteredAs(chosenImage) private accessor image: ChosenImage | undefined
  /** The description of the latest picture. The drawing page opens with it. */
  @entered accessor drawing: DrawingResult = {}
  /** The prompts of the chosen picture, if it was drawn for this form. */
  @enteredAs(nested(() => DreamJob)) accessor drawnJob: DreamJob | undefined

  constructor(event: 'ai_call' | 'world_book_make' | 'world_book_coc_make') {
    super()
    this.job = new ImageJobController(this, {
      event,
      onResult: (result, answer) => {
        this.drawnJob = answer
        this.chooseImage(result)
      },
      onError: tellJobError,
      onTimeout: () => showToast(translate('world_book_generate_image_timeout')),
    })
  }
  /** Also takes up a picture that was unfinished when the app ended. */
  protected override keepEntered(...given: Parameters<EditFormController['keepEntered']>) {
    super.keepEntered(...given)
    this.job.resume(this.draftId)
  }
  /** What the picture is drawn for: a character's gender, or the world book, which is required. */
  protected abstract get drawnFor(): Pick<DrawingArgs, 'gender' | 'worldBookId'>

  // While a new picture is being drawn, the form has none. The old one comes back if that fails.

  override get chosenImageUrl() {
    return this.job.wait ? undefined : super.chosenImageUrl
  }
  protected override get picture() {
    const { image } = this
    return image ? { url: image.imageUrl, isNsfw: !!image.nsfw } : super.picture
  }
  /** Not set if the form shows the picture that the work already has. */
  get chosenImage() {
    return this.job.wait ? undefined : this.image
  }
  /** Removes the chosen picture and the old one, because the work cannot have them. */
  @action protected dropImage() {
    this.image = undefined
    this.showImage(undefined)
  }
  @action chooseImage(image: ChosenImage) {
    this.image = image
    const { imageDescription, paintStyleId } = image
    if (!this.drawing.paintStyleId) this.drawing = { imageDescription, paintStyleId }
  }
  get imageDescription() {
    return this.chosenImage?.imageDescription || this.drawing.imageDescription || ''
  }
  get paintStyleId() {
    return this.chosenImage?.paintStyleId || this.drawing.paintStyleId || ''
  }

  chooseImageSource = async () => {
    const source = await showOptionSheet(ImageSourceChoice, imageSourceChoiceLabel)
    // After typing, the panel covers the place where the picture or its progress will appear.
    if (source) this.panel.snapToMiddle()
    if (source === 'generation') await this.openDrawing()
    if (source === 'album') await this.openAlbum()
  }
  private async openAlbum() {
    const image = await nav.openRoute('/album-select')
    if (image) this.takeInstead(image)
  }
  /** The user has chosen this picture. One that is still being drawn for the form goes to the album. */
  protected takeInstead(image: ChosenImage) {
    this.job.leaveToBackground()
    this.chooseImage(image)
  }
  private async openDrawing() {
    const route = this.job.event === 'ai_call' ? '/custom-soulmate-appearance-drawing' : '/custom-story-cover-drawing'
    const result = await nav.openRoute(route, { ...this.drawing, ...this.drawnFor })
    if (result && !this.closed) this.draw(result)
  }
  private draw(result: DrawingResult) {
    const { advancedMode, paintStyleId, userPrompt = '', seedImage, referenceLevel } = result
    const imageDescription = advancedMode ? userPrompt : result.imageDescription
    if (!paintStyleId || !(advancedMode || imageDescription)) {
      this.drawing = { ...this.drawing, advancedMode, seedImage, referenceLevel }
      return
    }
    this.drawing = { ...result, imageDescription }
    const { gender, worldBookId } = this.drawnFor
    if (this.job.event === 'ai_call') this.job.request({ aiSex: gender ? CharacterSex[gender] : null, ...drawingRequest(result) })
    else if (worldBookId) this.job.request({ worldBookId, ...drawingRequest(result) })
  }

  /** Pictures from the album are already saved. */
  get canSaveToAlbum() {
    return this.chosenImage instanceof DreamJobResult
  }
  protected override get hasNewImage() {
    return !!this.chosenImage
  }
  saveToAlbum = async () => {
    const { chosenImage } = this
    if (!(chosenImage instanceof DreamJobResult)) return
    const { error, data } = await whileLoading(saveJobResultToAlbum(chosenImage))
    if (error) {
      if (error.code !== refusals.full) showToast(error.message)
      return
    }
    // The form keeps showing the same file, and the avatar that was cut from it.
    if (this.image === chosenImage) this.image = data.copy({ imageUrl: chosenImage.imageUrl })
    showToast(translate('save_success'))
  }
}
