import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { PersonGender } from '../../records/enums'
import { personGenderLabel } from '../../records/labels'
import { changeProfileAvatar } from '../../session/avatar'
import { sessionService } from '../../session/SessionService'
import { saveProfile } from '../../session/saveProfile'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { ValueRow } from '../../ui/forms/ValueRow'
import { showSelectConfirmSheet } from '../../ui/overlays/optionSheet'
import { Avatar } from '../../ui/pictures/Avatar'
import { openImagePreview } from '../../ui/pictures/ImagePreviewScreen'
import { RowCard } from '../settings/RowCard'
import styles from './EditUserInfoPage.module.css'

const genderNames: Partial<Record<string, TextKey>> = { MALE: 'gender_male', FEMALE: 'gender_female' }
const genderName = (gender: string | undefined) => (gender ? translate(genderNames[gender] ?? 'gender_other') : '')

async function chooseGender() {
  const current = PersonGender.find((gender) => gender === sessionService.currentUser?.gender) ?? 'MALE'
  const gender = await showSelectConfirmSheet(PersonGender, personGenderLabel, {
    selected: current,
    title: translate('profile_edit_user_gender_title'),
  })
  if (gender) await saveProfile({ gender })
}

const OwnAvatar = observer(function OwnAvatar() {
  const avatar = sessionService.currentUser?.avatar
  const open = () => (avatar ? openImagePreview({ images: [avatar], aiGenerated: false }) : void changeProfileAvatar())
  return (
    <div className={styles.avatar}>
      <PressFade label={translate('profile_avatar')} onPressed={open}>
        <Avatar url={avatar} size={80} />
      </PressFade>
      <IconButton
        className={styles.camera}
        icon="assets/images/profile/profile_take_photo.png"
        size={20}
        label={translate('profile_avatar_change')}
        pressedOpacity={0.4}
        onPressed={() => void changeProfileAvatar()}
      />
    </div>
  )
})

/** What others see of the user, each part with the way to change it. */
export default observer(function EditUserInfoPage() {
  const { nickname, gender, intro } = sessionService.currentUser ?? {}
  return (
    <PageFrame title={translate('profile_edit_user_info_title')} scrolls>
      <div className={styles.page}>
        <OwnAvatar />
        <RowCard>
          <ValueRow title={translate('nickname_title')} value={nickname} onTap={() => nav.openRoute('/profile_edit_user_name')} />
          <ValueRow title={translate('gender_title')} value={genderName(gender)} onTap={() => void chooseGender()} />
          <ValueRow title={translate('intro_title')} value={intro} onTap={() => nav.openRoute('/profile_edit_user_intro')} />
        </RowCard>
      </div>
    </PageFrame>
  )
})
