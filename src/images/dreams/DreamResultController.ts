import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import { refusals } from '../../service/api/refusals'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import { saveCharacterDreamToAlbum } from '../albums/saveToAlbum'
import type { DreamResultArgs } from '../openers'

/** A picture of a character that was just drawn. It can be saved, published or drawn again. */
export class DreamResultController extends Controller {
  /** It may not be for everyone, and the user has not asked to see it. */
  @observable accessor isLocked: boolean
  /** Stays true for a moment longer, while the cover fades. */
  @observable accessor isCovered: boolean

  constructor(readonly args: DreamResultArgs) {
    super()
    this.isLocked = !!args.result.nsfw
    this.isCovered = this.isLocked
  }
  download = () => saveImageToGallery(this.args.result.imageUrl ?? '')
  saveToAlbum = async () => {
    const { character, result } = this.args
    if (!result.imageUrl) return
    const { error } = await whileLoading(saveCharacterDreamToAlbum(character, result))
    if (!error) {
      showToast(translate('save_success'))
      nav.closeRoutesUntil(({ name }) => name === '/dream-start')
    } else if (error.code !== refusals.full) showToast(error.message)
  }
  /** Opens the page where the picture gets a title and is published. */
  goOn = () => {
    const { character, result, promptText } = this.args
    if (result.imageUrl) void nav.openRoute('/dream-info', { character, jobResult: result, promptText })
  }
}
