import { observable, observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import type { Controller } from '../../kit/controller'
import { randomAlphanumeric } from '../../kit/text'
import { keepPicture } from '../../phone/pictures'
import { entered } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import { avatarSquareFile, recropCharacterAvatar } from '../../ui/pictures/photoInput'
import { pictureBytes } from '../../ui/pictures/pictureCache'

type Form = Controller & { readonly chosenImageUrl: string | undefined }

/** The avatar of a new character: a square part of the picture in its form, until the user selects another part. */
export class AvatarFile {
  @observableRef private accessor square: Blob | undefined
  /** The picture from which it was cut. */
  @observable private accessor source: string | undefined
  /** The square that the user has selected: where it is stored, and from which picture it is. */
  @entered private accessor ownCut: { address: string; source: string } | undefined
  private readonly form: Form

  constructor(form: Form) {
    this.form = form
    form.react(
      () => form.chosenImageUrl,
      (url) => {
        if (url && url !== this.source) void this.prepare(url)
      },
      { fireImmediately: true },
    )
  }
  get file() {
    return this.source === this.form.chosenImageUrl ? this.square : undefined
  }
  get cut() {
    return this.ownCut?.source === this.form.chosenImageUrl ? this.ownCut?.address : undefined
  }
  private async prepare(url: string) {
    const turn = this.form.latest('avatar')
    this.source = url
    this.square = undefined
    const { ownCut } = this
    const own = ownCut?.source === url ? await pictureBytes(ownCut.address).catch(() => undefined) : undefined
    const square = own ?? (await avatarSquareFile(url))
    if (turn.current) this.square = square
  }
  /**
   * Returns the avatar for the request. If the picture could not be loaded, this tries once more, and returns nothing if it
   * fails again.
   */
  async needed(): Promise<Blob | undefined> {
    const { chosenImageUrl } = this.form
    if (!this.file && chosenImageUrl) await this.prepare(chosenImageUrl)
    return this.file
  }
  recrop = async () => {
    const { source } = this
    try {
      const square = await recropCharacterAvatar(source)
      if (!square || !source || source !== this.source) return
      this.square = square
      const address = `avatar:${randomAlphanumeric(16)}`
      await keepPicture(address, square)
      this.ownCut = { address, source }
    } catch {
      showToast(translate('make_dream_save_failed'))
    }
  }
}
