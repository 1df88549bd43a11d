import { type Color, cssColor } from '../theme/palette'

interface DashedLineProps {
  color: Color
  strokeWidth?: number
  dashLength?: number
  gapLength?: number
  axis?: 'horizontal' | 'vertical'
  className?: string
}

/** As long as its parent makes it. */
export function DashedLine({ color, strokeWidth = 1, dashLength = 4, gapLength = 4, axis = 'horizontal', className }: DashedLineProps) {
  const isRow = axis === 'horizontal'
  const direction = isRow ? 'right' : 'bottom'
  const dashes = `${cssColor(color)} 0 ${dashLength}px, transparent 0 ${dashLength + gapLength}px`
  const size = isRow ? { width: '100%', height: strokeWidth } : { width: strokeWidth, height: '100%' }
  return (
    <span
      className={className}
      style={{ display: 'block', ...size, background: `repeating-linear-gradient(to ${direction}, ${dashes})` }}
    />
  )
}
