import { isNotBlank, tryParseInt } from '../../kit/text'
import type { PersonGender } from '../../records/enums'
import { chooseAndUploadPhoto } from '../../ui/pictures/photoInput'
import { CocCreationStepController } from './CocCreationStepController'

/** Who the investigator is. */
export class CocProfileStepController extends CocCreationStepController {
  get isReady() {
    const { avatar, name, gender, age } = this.card
    return isNotBlank(avatar) && isNotBlank(name) && !!gender && age !== undefined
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
