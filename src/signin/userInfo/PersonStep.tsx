import { observer } from 'mobx-react-lite'
import { useId } from 'react'
import { translate } from '../../i18n/translate'
import { personGenderLabel } from '../../records/labels'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import { GenderTiles } from '../../ui/forms/GenderTiles'
import type { UserInfoImproveController } from './UserInfoImproveController'
import styles from './UserInfoImprovePage.module.css'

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
      <GenderTiles
        value={controller.gender}
        labelOf={personGenderLabel}
        onChanged={(gender) => (controller.gender = gender)}
        labelledBy={genderTitle}
      />
    </>
  )
})
