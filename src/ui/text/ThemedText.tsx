import { type CSSProperties, createElement, type ReactNode } from 'react'
import { cssFont, type FontFamilyName } from '../theme/fonts'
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
  letterSpacing?: number
  fontFamily?: FontFamilyName
  /** The display family and weight of the language, whatever else is given. */
  display?: boolean
  italic?: boolean
  shadow?: string
  decoration?: 'underline' | 'line-through'
  decorationColor?: Color
  decorationThickness?: number
}

/** Options that are not given are inherited from the surrounding text. */
export function themedTextStyle(look: TextLook): CSSProperties {
  const { size = 14, display, fontFamily, decoration, decorationColor, decorationThickness } = look
  return {
    fontSize: look.capped ? `calc(${size} * var(--cap))` : size,
    fontFamily: display ? 'var(--font-display)' : fontFamily ? cssFont(fontFamily) : 'var(--font-body)',
    fontWeight: display ? 'var(--display-weight)' : (look.weight ?? 400),
    color: cssColor(look.color ?? 'text'),
    lineHeight: look.lineHeight,
    letterSpacing: look.letterSpacing,
    fontStyle: look.italic ? 'italic' : undefined,
    textShadow: look.shadow,
    ...(decoration && {
      textDecorationLine: decoration,
      textDecorationColor: decorationColor && cssColor(decorationColor),
      textDecorationThickness: decorationThickness,
    }),
  }
}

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
