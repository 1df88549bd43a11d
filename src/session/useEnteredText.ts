import { useController } from '../kit/NavigatorView'
import { partOfWorkBelow } from './FormChanges'
import { FormController } from './FormController'
import { entered } from './formFields'

class EnteredText extends FormController {
  @entered accessor text: string

  constructor(
    private readonly part: string,
    given: string,
  ) {
    super()
    this.text = given
  }
  override onInit() {
    this.keepEntered(partOfWorkBelow(this.part))
  }
}

/** The text that is typed in a sheet with a single field. `part` names the part of the form below that it is for. */
export const useEnteredText = (part: string, given = '') => useController(EnteredText, () => new EnteredText(part, given))
