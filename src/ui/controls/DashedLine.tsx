import { type Color, cssColor } from '../theme/palette'

interface DashedLineProps {
  color: Color
  axis?: 'horizontal' | 'vertical'
  className?: string
}

/** As long as its parent makes it. */
export function DashedLine({ color, axis = 'horizontal', className }: DashedLineProps) {
  const isRow = axis === 'horizontal'
  const direction = isRow ? 'right' : 'bottom'
  const dashes = `${cssColor(color)} 0 4px, transparent 0 8px`
  const size = isRow ? { width: '100%', height: 1 } : { width: 1, height: '100%' }
  return (
    <span
      className={className}
      style={{ display: 'block', ...size, background: `repeating-linear-gradient(to ${direction}, ${dashes})` }}
    />
  )
}
