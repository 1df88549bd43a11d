import { useController } from '../kit/NavigatorView'
import { AppController } from './AppController'
import { partOfWorkBelow } from './FormChanges'
import { entered } from './formFields'

class EnteredText extends AppController {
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

/** The one text that is written in a sheet. `part` names what it becomes of the form below. */
export const useEnteredText = (part: string, given = '') => useController(EnteredText, () => new EnteredText(part, given))
