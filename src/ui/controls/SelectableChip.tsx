import { type Color, cssColor, faded } from '../theme/palette'
import { PressFade } from './PressFade'
import styles from './SelectableChip.module.css'

interface SelectableChipProps {
  selected: boolean
  label: string
  onTap: () => void
  /** Without it a selected chip has no fill. */
  selectedColor?: Color
  unselectedTextColor?: Color
  unselectedColor?: Color
  /** In CSS notation. */
  padding?: string
  /** For a screen reader, where the chips stand in a group of that kind; otherwise each is a button that stays pressed. */
  role?: 'radio' | 'checkbox'
  className?: string
}

export function SelectableChip(props: SelectableChipProps) {
  const { selected, label, onTap, selectedColor = 'transparent', role, className = '' } = props
  const { unselectedTextColor = faded('text', 0.6), unselectedColor = '#292a2d', padding } = props
  const look = {
    padding,
    color: cssColor(selected ? 'text' : unselectedTextColor),
    background: cssColor(selected ? selectedColor : unselectedColor),
  }
  const state = role ? { role, 'aria-checked': selected } : { 'aria-pressed': selected }
  return (
    <PressFade className={`${styles.chip} ${className}`} style={look} {...state} pressedOpacity={1} onPressed={onTap}>
      <span className={selected ? styles.selected : ''} data-label={label}>
        {label}
      </span>
    </PressFade>
  )
}
