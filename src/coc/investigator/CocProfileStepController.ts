import { translate } from '../../i18n/translate'
import { isNotBlank, tryParseInt } from '../../kit/text'
import type { PersonGender } from '../../records/enums'
import { chooseAndUploadPhoto } from '../../ui/pictures/photoInput'
import { CocCreationStepController } from './CocCreationStepController'

/** Who the investigator is. */
export class CocProfileStepController extends CocCreationStepController {
  override get unfinished() {
    const { avatar, name, gender, age } = this.card
    const given = { avatar: isNotBlank(avatar), name: isNotBlank(name), gender: !!gender, age: age !== undefined }
    const parts = ['avatar', 'name', 'gender', 'age'] as const
    return parts.filter((part) => !given[part]).map((part) => translate(`player_card_coc_creation_step_profile_${part}`))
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
