import { translate } from '../../i18n/translate'
import { isNotBlank, tryParseInt } from '../../kit/text'
import type { PersonGender } from '../../records/enums'
import { chooseAndUploadPhoto } from '../../ui/pictures/photoInput'
import { CocCreationStepController } from './CocCreationStepController'

/** Who the investigator is. */
export class CocProfileStepController extends CocCreationStepController {
  /** The titles of what is missing, which may have scrolled out of sight. */
  get unfinished(): string[] {
    const { avatar, name, gender, age } = this.card
    const parts = [
      ['avatar', isNotBlank(avatar)],
      ['name', isNotBlank(name)],
      ['gender', !!gender],
      ['age', age !== undefined],
    ] as const
    return parts.flatMap(([part, isThere]) => (isThere ? [] : translate(`player_card_coc_creation_step_profile_${part}`)))
  }
  get isReady() {
    return this.unfinished.length === 0
  }
  setAge = (text: string) => {
    this.card.age = tryParseInt(text)
  }
  selectGender = (gender: PersonGender) => {
    this.card.gender = gender
  }
  /** The old portrait stays until there is a new one. */
  chooseAvatar = async () => {
    const avatar = await chooseAndUploadPhoto()
    if (avatar) this.card.avatar = avatar
  }
}
