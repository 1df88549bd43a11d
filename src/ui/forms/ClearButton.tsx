import type { MouseEvent } from 'react'
import { translate } from '../../i18n/translate'
import type { AssetName } from '../assetNames'
import { IconButton } from '../controls/IconButton'
import type { Color } from '../theme/palette'
import { textFields } from './keyboard'

interface ClearButtonProps {
  icon?: AssetName
  size?: number
  tint?: Color
  pressedOpacity?: number
  clear: () => void
}

/** Shown beside a text field while there is text in it. */
export function ClearButton({ icon = 'assets/images/common/input_delete.png', size = 20, clear, ...look }: ClearButtonProps) {
  const press = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    // Right away, because an iPhone opens its keyboard only for a focus that comes with the tap.
    currentTarget.parentElement?.querySelector<HTMLElement>(textFields)?.focus()
    clear()
  }
  return <IconButton icon={icon} size={size} label={translate('clear')} onPressed={press} {...look} />
}
