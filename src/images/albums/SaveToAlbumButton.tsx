import { observer } from 'mobx-react-lite'
import { textByLocale, translate } from '../../i18n/translate'
import { PressFade } from '../../ui/controls/PressFade'
import { TipIcon } from '../../ui/overlays/TipIcon'
import { coverDecoration } from '../../ui/theme/decorations'
import styles from './SaveToAlbumButton.module.css'

interface SaveToAlbumButtonProps {
  onPressed: () => void
  className?: string
}
/** For a picture that was just drawn. */
export const SaveToAlbumButton = observer(function SaveToAlbumButton({ onPressed, className = '' }: SaveToAlbumButtonProps) {
  const { name, width } = textByLocale<{ name: 'long' | 'normal'; width: number }>(
    { name: 'long', width: 160 },
    { zh: { name: 'normal', width: 126 } },
  )
  return (
    <div className={`${styles.save} ${className}`}>
      <PressFade
        className={styles.button}
        style={{ ...coverDecoration(`assets/images/creation_center/save_to_album_${name}.png`), width }}
        fingerSized
        onPressed={onPressed}
      >
        {translate('creation_center_save_to_album')}
      </PressFade>
      <TipIcon text={translate('creation_center_save_to_album_description')} />
    </div>
  )
})
