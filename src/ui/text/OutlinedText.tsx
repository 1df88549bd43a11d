import type { CSSProperties } from 'react'
import { type Color, cssColor } from '../theme/palette'
import styles from './OutlinedText.module.css'
import { type TextLook, themedTextStyle } from './ThemedText'

interface OutlinedTextProps extends TextLook {
  children: string
  strokeColor: Color
  /** Half of it shows around the letters. */
  strokeWidth?: number
  align?: 'start' | 'center' | 'end'
}

/** For titles drawn over pictures. */
export function OutlinedText({ children, strokeColor, strokeWidth = 1.5, align, ...look }: OutlinedTextProps) {
  const style = { ...themedTextStyle(look), textAlign: align, '--stroke': `${strokeWidth}px ${cssColor(strokeColor)}` } as CSSProperties
  return (
    <span className={styles.outlined} style={style} data-text={children}>
      {children}
    </span>
  )
}
