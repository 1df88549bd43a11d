import type { CharacterRecord } from '../../records/character'
import type { CharacterSex } from '../../records/enums'
import { characterSexLabel } from '../../records/labels'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'

const icons: Record<CharacterSex, AssetName> = {
  male: 'assets/images/icons/icon_male.png',
  female: 'assets/images/icons/icon_female.png',
  other: 'assets/images/icons/icon_transgender.png',
}

interface SexIconProps {
  character: CharacterRecord
  size?: number
  className?: string
}
/** Stands after a character's name. */
export const SexIcon = ({ character: { sex }, size = 20, className }: SexIconProps) => (
  <AssetImage className={className} name={icons[sex]} size={size} label={characterSexLabel(sex)} />
)
