import type { ReactNode } from 'react'
import type { AssetName } from '../assetNames'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { type Color, cssColor } from '../theme/palette'
import styles from './FormTile.module.css'
import { TitledField } from './TitledField'

export interface FormTileProps {
  label: string
  onTap?: () => void
  value?: string
  labelColor?: Color
  icon?: AssetName
}

/** A tile that opens something: a label, its value and an arrow. */
export const FormTile = ({ label, onTap, value, labelColor = 'textStrong', icon }: FormTileProps) => (
  <PressFade className={styles.tile} onPressed={onTap}>
    <span className={styles.label} style={{ color: cssColor(labelColor) }}>
      {label}
    </span>
    {icon && <AssetImage name={icon} size={16} />}
    {value && <span className={styles.value}>{value}</span>}
    <AssetImage name="assets/images/common/small_arrow_right.png" size={12} />
  </PressFade>
)

interface TitledFormTileProps extends Pick<FormTileProps, 'label' | 'onTap' | 'value'> {
  title?: string
  gap?: ReactNode
}
export function TitledFormTile({ title, gap, ...tile }: TitledFormTileProps) {
  if (!title) return <FormTile {...tile} />
  return (
    <TitledField title={title} required gap={gap}>
      <FormTile {...tile} />
    </TitledField>
  )
}
