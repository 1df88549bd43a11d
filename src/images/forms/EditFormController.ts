import { action, observable, observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { PrivacyChoice } from '../../records/enums'
import { FormController } from '../../session/FormController'
import { entered } from '../../session/formFields'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import type { ConfirmDialogOptions } from '../../ui/overlays/confirmDialog'
import { showPublicCreationStatement } from '../../ui/overlays/PublicCreationStatement'
import { SnapPanelController, type Stops } from '../../ui/panels/SnapPanelController'
import { scaled, screen } from '../../ui/theme/scale'

const imageTile = { width: 212, height: 304 }
const topBar = 44

/**
 * The positions of the panel, from the top bar down: most of the form is visible, or the picture's tile above it, or most of
 * the picture.
 */
function formStops(): Stops {
  const last = 0.6 * screen.height - topBar
  return [0.15 * screen.height - topBar, Math.min(scaled(imageTile.height) + 24, last), last]
}

interface FormPicture {
  url?: string
  isNsfw?: boolean
}

/** The common part of all pages that create or edit a work with a picture. `FormPageFrame` shows it. */
export abstract class EditFormController extends FormController {
  readonly panel = new SnapPanelController(formStops())
  /** The picture that the work already has. */
  @observableRef private accessor ownPicture: FormPicture = {}
  @observable private accessor revealedUrl: string | undefined
  @entered accessor privacy: PrivacyChoice | undefined
  @observable accessor saving = false

  /** What is missing before the work can be published, by its title on the form. */
  abstract get unfinished(): readonly string[]
  get isFormValid() {
    return !this.unfinished.length
  }
  /** The main button of the bar. */
  abstract publish(): unknown
  /** If true, the bar has another button, which calls `saveDraft`. */
  get offersDraft() {
    return false
  }
  saveDraft(): unknown {
    return undefined
  }
  /** Whether leaving loses something that the user has entered, besides the picture. */
  get hasContent() {
    return this.hasChanges
  }

  override onInit() {
    this.react(formStops, (stops) => this.panel.setStops(stops))
    this.react(
      () => this.isHeldPrivate && this.privacy !== 'PRIVATE',
      (mustChange) => {
        if (mustChange) this.privacy = 'PRIVATE'
      },
      { fireImmediately: true },
    )
  }

  protected get picture() {
    return this.ownPicture
  }
  get chosenImageUrl() {
    return this.picture.url
  }
  /** The picture may not be for everyone. */
  get isImageNsfw() {
    return !!this.picture.isNsfw
  }
  /** Such a picture is covered until the user asks to see it. */
  get imageCovered() {
    return this.isImageNsfw && this.revealedUrl !== this.picture.url
  }
  reveal = () => {
    this.revealedUrl = this.picture.url
  }
  @action showImage(url: string | undefined, isNsfw = false) {
    this.ownPicture = { url, isNsfw }
  }

  /** Whether the work cannot be made public. Once it can, the choice stays private until the user changes it. */
  get isHeldPrivate() {
    return this.isImageNsfw
  }
  /** Explains the choice between public and private. */
  get privacyNote() {
    return this.isHeldPrivate ? translate('privacy_level_sub_title') : ''
  }
  private isAsking = false
  /** Asks whether the work shall be public. Returns nothing if the user cancelled or tapped twice. */
  protected async chooseVisibility(): Promise<boolean | undefined> {
    if (this.isHeldPrivate || this.privacy === 'PRIVATE') return false
    if (this.isAsking) return
    this.isAsking = true
    const isPublic = await showPublicCreationStatement()
    this.isAsking = false
    return isPublic
  }
  /** Publishes a work that is there already. */
  protected async publishNewest(send: (isPublic: boolean) => Promise<void>) {
    const isUnasked = this.privacy === 'PRIVATE'
    const isPublic = await this.chooseVisibility()
    if (isPublic === undefined) return
    await this.saveOnce(async () => {
      const { error } = await this.readToSave()
      if (error) return showToast(error.message)
      await send(isPublic || (isUnasked && !this.isHeldPrivate && this.privacy === 'PUBLIC'))
    })
  }
  /** Sends the form under the loading overlay, once at a time. A failure is told and leaves everything as it is. */
  protected async saveOnce(save: () => Promise<void>) {
    if (this.saving) return
    this.saving = true
    try {
      await whileLoading(save())
    } catch (error) {
      showToast(error instanceof Error ? error.message : String(error))
    } finally {
      this.saving = false
    }
  }

  /** Whether the form has a picture that the work did not have before. */
  protected get hasNewImage() {
    return isNotBlank(this.chosenImageUrl)
  }
  /** Asked before the page closes; without a question it closes at once. */
  questionBeforeLeaving(close: () => void): ConfirmDialogOptions | undefined {
    const hasImage = this.hasNewImage
    if (!hasImage && !this.hasContent) return
    const lost = hasImage ? (this.hasContent ? 'has_content_and_image' : 'has_image') : 'has_content'
    return {
      title: translate('create_exit_confirm_dialog_title'),
      content: translate(`create_exit_confirm_${lost}_content`),
      confirmLabel: translate('create_exit_confirm_dialog_confirm'),
      onConfirm: close,
    }
  }
}
