import { type ReactNode, useState } from 'react'
import type { AssetName } from '../assetNames'
import type { Color } from '../theme/palette'
import { AssetImage } from './AssetImage'
import { PressFade } from './PressFade'
import styles from './SelectableControl.module.css'

interface SelectableControlProps {
  selected: boolean
  enabled?: boolean
  /** Called when the user toggles the control. Without it, the control only shows a state. */
  onChanged?: (selected: boolean) => void
  /** What a screen reader says. */
  label?: string
  className?: string
}

interface ToggleProps extends SelectableControlProps {
  role: 'radio' | 'checkbox' | 'switch'
  draw: (selected: boolean) => ReactNode
}
/** Shows the new state at once, before its owner has answered. When the owner renders again, the owner's value is shown. */
function Toggle(props: ToggleProps) {
  const { selected, enabled = true, onChanged, label, role, draw, className = '' } = props
  const [toggled, setToggled] = useState<ToggleProps>()
  const shown = toggled === props ? !selected : selected
  if (!onChanged) return draw(shown)
  const toggle = () => {
    setToggled(toggled === props ? undefined : props)
    onChanged(!shown)
  }
  return (
    <PressFade
      className={`${styles.control} ${className}`}
      role={role}
      aria-checked={shown}
      label={label}
      fingerSized
      disabled={!enabled}
      onPressed={toggle}
    >
      {draw(shown)}
    </PressFade>
  )
}

interface MarkControlProps extends SelectableControlProps {
  size?: number
  /** The colour of the empty circle. */
  outlineColor?: Color
}
const emptyMark: AssetName = 'assets/images/icons/icon_circle_outlined.png'

const drawMark =
  (mark: AssetName, { size = 16, enabled = true, outlineColor = 'outline' }: MarkControlProps) =>
  (selected: boolean) => {
    const tint = selected ? 'accentPale' : outlineColor
    return <AssetImage name={selected ? mark : emptyMark} size={size} tint={enabled || !selected ? tint : 'grey'} />
  }

export const RadioControl = (props: MarkControlProps) => (
  <Toggle {...props} role="radio" draw={drawMark('assets/images/icons/icon_radio_button_checked.png', props)} />
)
export const CheckControl = (props: MarkControlProps) => (
  <Toggle {...props} role="checkbox" draw={drawMark('assets/images/icons/icon_check_circle.png', props)} />
)

interface SwitchControlProps extends SelectableControlProps {
  width?: number
}
export function SwitchControl({ width = 48, ...props }: SwitchControlProps) {
  const { enabled = true } = props
  const draw = (on: boolean) => (
    <span className={styles.switchBox} style={{ width }}>
      <span className={`${styles.track} ${on ? styles.on : ''} ${enabled ? '' : styles.disabled}`} />
    </span>
  )
  return <Toggle {...props} role="switch" draw={draw} />
}
