import { observer } from 'mobx-react-lite'
import { useId } from 'react'
import { translate } from '../../i18n/translate'
import { PersonGender } from '../../records/enums'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { PressFade } from '../../ui/controls/PressFade'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import type { UserInfoImproveController } from './UserInfoImproveController'
import styles from './UserInfoImprovePage.module.css'

const looks = {
  MALE: { icon: 'assets/images/login/icon_user_gender_male.png', label: 'user_gender_male' },
  FEMALE: { icon: 'assets/images/login/icon_user_gender_female.png', label: 'user_gender_female' },
  OTHER: { icon: 'assets/images/login/icon_user_gender_other.png', label: 'user_gender_other' },
} as const satisfies Record<PersonGender, { icon: AssetName; label: string }>

export const PersonStep = observer(function PersonStep({ controller }: { controller: UserInfoImproveController }) {
  const genderTitle = useId()
  return (
    <>
      <h1 className={styles.question}>{translate('user_improve_nick_name_tips')}</h1>
      <CountedTextInput
        className={styles.nickname}
        value={controller.nickname}
        onChanged={(text) => (controller.nickname = text)}
        hint={translate('user_improve_nick_name_hint_text')}
        maxLength={20}
        height={50}
        oneLine
        showDelete
      />
      <h2 id={genderTitle} className={styles.question}>
        {translate('user_improve_gender_tips')}
      </h2>
      <div className={styles.genders} role="radiogroup" aria-labelledby={genderTitle} onKeyDown={chooseByArrows}>
        {PersonGender.map((gender) => (
          <PressFade
            key={gender}
            className={styles.gender}
            role="radio"
            aria-checked={gender === controller.gender}
            onPressed={() => (controller.gender = gender)}
          >
            <span className={styles.circle}>
              <AssetImage name={looks[gender].icon} size={36} />
            </span>
            {translate(looks[gender].label)}
          </PressFade>
        ))}
      </div>
    </>
  )
})
