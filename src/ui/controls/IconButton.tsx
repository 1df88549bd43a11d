import type { AssetName } from '../assetNames'
import type { Color } from '../theme/palette'
import { AssetImage } from './AssetImage'
import styles from './IconButton.module.css'
import { PressFade, type PressFadeProps } from './PressFade'

interface IconButtonProps extends Omit<PressFadeProps, 'children' | 'label'> {
  icon: AssetName
  /** What a screen reader says. */
  label: string
  size?: number | string
  tint?: Color
}

export function IconButton({ icon, size = 24, tint, className = '', ...button }: IconButtonProps) {
  return (
    <PressFade fingerSized {...button} className={`${styles.button} ${className}`}>
      <AssetImage name={icon} size={size} tint={tint} />
    </PressFade>
  )
}
