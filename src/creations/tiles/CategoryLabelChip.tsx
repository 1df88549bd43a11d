import type { CategoryLabel } from '../../records/character'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './tiles.module.css'

interface CategoryLabelChipProps {
  label: CategoryLabel
  onTap: (label: CategoryLabel) => void
}

export const CategoryLabelChip = ({ label, onTap }: CategoryLabelChipProps) => (
  <PressFade className={styles.chip} fingerSized onPressed={() => onTap(label)}>
    <span>{label.name}</span>
  </PressFade>
)
