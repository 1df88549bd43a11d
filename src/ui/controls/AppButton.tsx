import type { CSSProperties } from 'react'
import { type Color, cssColor } from '../theme/palette'
import styles from './AppButton.module.css'
import { PressFade, type PressFadeProps } from './PressFade'

interface AppButtonProps extends Omit<PressFadeProps, 'style'> {
  /** Without it the button is as wide as its parent allows. */
  width?: number | string
  height?: number
  backgroundColor?: Color
}

/** The app's filled button, with its label or, in place of that, children. */
export function AppButton({ width, height, backgroundColor, className = '', ...button }: AppButtonProps) {
  const { label, children = <span className={styles.label}>{label}</span> } = button
  const look = { width, height, '--ground': backgroundColor && cssColor(backgroundColor) } as CSSProperties
  return (
    <PressFade fingerSized {...button} className={`${styles.button} ${className}`} style={look}>
      {children}
    </PressFade>
  )
}
