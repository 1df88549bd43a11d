import { type Color, cssColor } from '../theme/palette'
import styles from './TabIndicator.module.css'

interface TabIndicatorProps {
  /** With its round ends. */
  width?: number
  thickness?: number
  color?: Color
}

/** The short line under a chosen tab; the tab is positioned. */
export const TabIndicator = ({ width = 12, thickness = 2, color = 'accent' }: TabIndicatorProps) => (
  <span className={styles.line} style={{ width, height: thickness, background: cssColor(color) }} />
)
