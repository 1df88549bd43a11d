import { Sample } from '../kitPage/Sample'
import { cssColor, currentPalette, type PaletteColor } from './palette'
import styles from './ThemeSamples.module.css'

const colors = Object.keys(currentPalette.colors) as PaletteColor[]

export default function ThemeSamples() {
  return (
    <>
      <Sample title="Colours">
        <div className={styles.colors}>
          {colors.map((name) => (
            <span key={name} className={styles.color}>
              <span className={styles.swatch} style={{ background: cssColor(name) }} />
              {name}
            </span>
          ))}
        </div>
      </Sample>
      <Sample title="Sizes">
        {Object.entries(currentPalette.fontSizes).map(([name, size]) => (
          <span key={name} style={{ fontSize: size }}>
            {name} {size}
          </span>
        ))}
      </Sample>
    </>
  )
}
