import type { ReactNode } from 'react'
import { PressFade, type PressFadeProps } from './PressFade'

interface IconLabelButtonProps extends Omit<PressFadeProps, 'label' | 'children'> {
  label: ReactNode
  icon?: ReactNode
}
const row = { display: 'flex', gap: 4, alignItems: 'center', justifyContent: 'center' }

export function IconLabelButton({ label, icon, style, ...button }: IconLabelButtonProps) {
  return (
    <PressFade pressedOpacity={0.4} {...button} style={{ ...row, ...style }}>
      {icon}
      {label}
    </PressFade>
  )
}
