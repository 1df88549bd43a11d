import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import type { EditFormController } from '../../images/forms/EditFormController'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './forms.module.css'

interface FormAvatarProps {
  form: EditFormController
  /** The picture. If not given, a placeholder is shown. */
  children?: ReactNode
  label?: string
  onPressed?: () => void
}

/** The character's round picture. One that may not be for everyone is shown only after a tap. */
export const FormAvatar = observer(function FormAvatar({ form, children, label, onPressed }: FormAvatarProps) {
  const { imageCovered, reveal } = form
  return (
    <PressFade
      holdsButtons={!imageCovered && !onPressed}
      className={`${styles.avatar} ${imageCovered ? styles.covered : ''}`}
      label={imageCovered ? translate('nsfw_unlock') : label}
      onPressed={imageCovered ? reveal : onPressed}
    >
      {children || <AssetImage name="assets/images/common/default_avatar.png" size={72} />}
    </PressFade>
  )
})
