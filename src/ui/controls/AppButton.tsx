import { type Color, cssColor } from '../theme/palette'
import styles from './AppButton.module.css'
import { PressFade } from './PressFade'

interface AppButtonProps {
  label: string
  onPressed?: () => void
  /** Without it the button is as wide as its parent allows. */
  width?: number | string
  height?: number
  backgroundColor?: Color
  labelColor?: Color
  labelWeight?: number
  disabled?: boolean
  className?: string
}

/** The app's filled text button, a pill. */
export function AppButton(props: AppButtonProps) {
  const {
    label,
    onPressed,
    width = '100%',
    height = 44,
    backgroundColor = 'accent',
    labelColor = '#ffffff',
    labelWeight = 400,
    disabled,
    className = '',
  } = props
  const look = {
    width,
    height,
    borderRadius: height / 2,
    background: disabled ? undefined : cssColor(backgroundColor),
    color: cssColor(labelColor),
    fontWeight: labelWeight,
  }
  return (
    <PressFade
      className={`${styles.button} ${className}`}
      style={look}
      fingerSized={height < 44}
      disabled={disabled}
      onPressed={onPressed ?? (() => {})}
    >
      <span className={styles.label}>{label}</span>
    </PressFade>
  )
}
