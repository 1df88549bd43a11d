import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './folders.module.css'

export const NewGroupButton = observer(function NewGroupButton({ onPressed }: { onPressed: () => void }) {
  return (
    <PressFade className={styles.add} onPressed={onPressed}>
      <AssetImage name="assets/images/profile/profile_add_icon.png" size={20} />
      {translate('create_group_title')}
    </PressFade>
  )
})
