import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { DashedBorderBox } from '../../ui/controls/DashedBorderBox'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './OwnTag.module.css'

/** A chosen tag; a tap takes it away. */
export const OwnTag = ({ name, onRemove }: { name: string | undefined; onRemove: () => void }) => (
  <PressFade className={`${styles.chip} ${styles.chosen}`} label={`${translate('delete')}: ${name}`} onPressed={onRemove}>
    <span className={styles.name}>{name}</span>
    <AssetImage name="assets/images/icons/icon_close.png" size={16} />
  </PressFade>
)

/** Says which tag is still to be chosen. */
export const WantedTag = ({ label }: { label: string }) => (
  <DashedBorderBox className={styles.chip} color="accent">
    {label}
  </DashedBorderBox>
)

export const AddTagButton = ({ label, onPressed }: { label: string; onPressed: () => void }) => (
  <PressFade className={styles.add} onPressed={onPressed}>
    <DashedBorderBox className={styles.chip} color="accent">
      <AssetImage name="assets/images/common/add.png" size={16} tint="white" />
      {label}
    </DashedBorderBox>
  </PressFade>
)
