import { type Color, cssColor, faded } from '../theme/palette'

interface ThinDividerProps {
  height?: number
  thickness?: number
  color?: Color
}

export const ThinDivider = ({ height = 0.5, thickness = height, color = faded('white', 0.3) }: ThinDividerProps) => (
  <hr style={{ height: thickness, margin: `${(height - thickness) / 2}px 0`, border: 0, background: cssColor(color) }} />
)
