import type { ReactNode } from 'react'
import { type Color, cssColor } from '../theme/palette'
import { PressFade, type PressFadeProps } from './PressFade'

interface IconLabelButtonProps extends Omit<PressFadeProps, 'label' | 'children'> {
  label: ReactNode
  icon?: ReactNode
  /** Where the icon stands beside the label. */
  side?: 'left' | 'right' | 'top' | 'bottom'
  gap?: number
  /** In CSS notation. */
  padding?: string
  color?: Color
  radius?: number
}
const directions = { left: 'row', right: 'row-reverse', top: 'column', bottom: 'column-reverse' } as const

export function IconLabelButton(props: IconLabelButtonProps) {
  const { label, icon, side = 'left', gap = 4, padding, color, radius, style, ...button } = props
  const look = { padding, gap, background: color && cssColor(color), borderRadius: radius, flexDirection: directions[side], ...style }
  return (
    <PressFade pressedOpacity={0.4} {...button} style={{ display: 'flex', alignItems: 'center', justifyContent: 'center', ...look }}>
      {icon}
      {label}
    </PressFade>
  )
}
