import { type Color, cssColor } from '../theme/palette'

interface TriangleProps {
  pointsUp?: boolean
  color: Color
  width?: number
  height?: number
  className?: string
}

export const Triangle = ({ pointsUp, color, width = 6, height = 3, className }: TriangleProps) => {
  const corners = pointsUp ? '0 100%, 50% 0, 100% 100%' : '0 0, 50% 100%, 100% 0'
  return (
    <span className={className} style={{ display: 'block', width, height, background: cssColor(color), clipPath: `polygon(${corners})` }} />
  )
}
