import { nav } from '../../../kit/navigator'
import { partOfWorkBelow } from '../../../session/FormChanges'
import { FormController } from '../../../session/FormController'
import { entered } from '../../../session/formFields'

/** Edits how the adventures in a world begin. The editor that opened the page gets the text when it is saved. */
export class WorldBookOpeningSettingController extends FormController {
  @entered accessor text: string
  private readonly opened: string

  constructor(text = '') {
    super()
    this.opened = text
    this.text = this.opened
  }
  override onInit() {
    this.keepEntered(partOfWorkBelow('opening setting'))
  }
  get hasChanges() {
    return this.text !== this.opened
  }
  save = () => nav.closeRoute(this.text)
}
