import { type CSSProperties, createElement, type ReactNode } from 'react'
import { type Color, cssColor } from '../theme/palette'
import styles from './ThemedText.module.css'

export interface TextLook {
  size?: number
  /** The size shrinks on a screen narrower than the design's, and never grows. */
  capped?: boolean
  color?: Color
  weight?: number
  /** A multiple of the font size. */
  lineHeight?: number
  /** The display family and weight of the language. */
  display?: boolean
}

/** Options that are not given are inherited from the surrounding text. */
export const themedTextStyle = ({ size = 14, capped, color = 'text', weight = 400, lineHeight, display }: TextLook): CSSProperties => ({
  fontSize: capped ? `calc(${size} * var(--cap))` : size,
  fontFamily: display ? 'var(--font-display)' : 'var(--font-body)',
  fontWeight: display ? 'var(--display-weight)' : weight,
  color: cssColor(color),
  lineHeight,
})

interface ThemedTextProps extends TextLook {
  children: ReactNode
  align?: 'start' | 'center' | 'end'
  as?: 'span' | 'p' | 'div' | 'label' | 'h1' | 'h2' | 'h3'
  className?: string
}

export function ThemedText({ children, align, as = 'span', className = '', ...look }: ThemedTextProps) {
  const style = { ...themedTextStyle(look), textAlign: align }
  return createElement(as, { className: `${styles.text} ${className}`, style }, children)
}
