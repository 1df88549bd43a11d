import { observer } from 'mobx-react-lite'
import { localizedEntryText } from '../../i18n/language'
import type { PaintStyle } from '../../records/imageJobs'
import { PressFade } from '../../ui/controls/PressFade'
import { CheckControl } from '../../ui/controls/SelectableControl'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import styles from './PaintStyleTile.module.css'

interface PaintStyleTileProps {
  style: PaintStyle
  /** In CSS notation. */
  size: string
  selected: boolean
  onChosen: (style: PaintStyle) => void
}

/** One of several styles to choose from. */
export const PaintStyleTile = observer(function PaintStyleTile({ style, size, selected, onChosen }: PaintStyleTileProps) {
  return (
    <PressFade
      className={styles.tile}
      style={{ width: size }}
      role="radio"
      aria-checked={selected}
      onPressed={() => selected || onChosen(style)}
    >
      <span className={`${styles.picture} ${selected ? styles.selected : ''}`}>
        <NetworkImageView url={style.avatar} />
        {selected && (
          <span className={styles.mark}>
            <CheckControl selected />
          </span>
        )}
      </span>
      <span className={styles.name}>{localizedEntryText(style.nameList)}</span>
    </PressFade>
  )
})
