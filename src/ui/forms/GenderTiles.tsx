import type { PersonGender } from '../../records/enums'
import type { AssetName } from '../assetNames'
import { AssetImage } from '../controls/AssetImage'
import { chooseByArrows } from '../controls/arrowKeys'
import { PressFade } from '../controls/PressFade'
import styles from './GenderTiles.module.css'

const icons: Record<PersonGender, AssetName> = {
  MALE: 'assets/images/login/icon_user_gender_male.png',
  FEMALE: 'assets/images/login/icon_user_gender_female.png',
  OTHER: 'assets/images/login/icon_user_gender_other.png',
}
const genders = Object.keys(icons) as PersonGender[]

interface GenderTilesProps {
  value: PersonGender | undefined
  labelOf: (gender: PersonGender) => string
  onChanged: (gender: PersonGender) => void
  /** The id of the question that they answer. */
  labelledBy: string
  /** Across a tile. */
  size?: number
}

/** The three genders side by side, of which one is chosen. */
export const GenderTiles = ({ value, labelOf, onChanged, labelledBy, size = 84 }: GenderTilesProps) => (
  <div className={styles.tiles} role="radiogroup" aria-labelledby={labelledBy} onKeyDown={chooseByArrows}>
    {genders.map((gender) => (
      <PressFade key={gender} className={styles.tile} role="radio" aria-checked={gender === value} onPressed={() => onChanged(gender)}>
        <span className={styles.circle} style={{ width: size, height: size }}>
          <AssetImage name={icons[gender]} size={Math.round(size * 0.43)} />
        </span>
        {labelOf(gender)}
      </PressFade>
    ))}
  </div>
)
