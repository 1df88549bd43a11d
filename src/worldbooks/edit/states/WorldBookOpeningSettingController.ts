import { nav } from '../../../kit/navigator'
import { partOfWorkBelow } from '../../../session/FormChanges'
import { FormController } from '../../../session/FormController'
import { entered } from '../../../session/formFields'

/** Edits how the adventures in a world begin. The editor that opened the page gets the text when it is saved. */
export class WorldBookOpeningSettingController extends FormController {
  @entered accessor text: string

  constructor(text = '') {
    super()
    this.text = text
  }
  override onInit() {
    this.keepEntered(partOfWorkBelow('opening setting'))
  }
  save = () => nav.closeRoute(this.text)
}
