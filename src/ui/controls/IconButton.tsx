import type { AssetName } from '../assetNames'
import { LoadingIndicator } from '../lists/LoadingIndicator'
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
  /** The icon turns and presses are ignored. Unlike a disabled button, it keeps the focus. */
  isBusy?: boolean
}

export function IconButton({ icon, size = 24, tint, isBusy, className = '', ...button }: IconButtonProps) {
  const busy = isBusy && { 'aria-busy': true, onPressed: () => {} }
  return (
    <PressFade fingerSized {...button} {...busy} className={`${styles.button} ${className}`}>
      {isBusy ? <LoadingIndicator size={Number(size)} /> : <AssetImage name={icon} size={size} tint={tint} />}
    </PressFade>
  )
}
