import type { CSSProperties } from 'react'
import type { StatusBarKind } from '../../records/enums'
import { plate } from '../../ui/theme/decorations'
import styles from './StatusTrack.module.css'

const looks = {
  HP: { width: 172, track: 'assets/images/play/world_book_coc_hp_track.png', value: 'assets/images/play/world_book_coc_hp_value.png' },
  MP: { width: 148, track: 'assets/images/play/world_book_coc_mp_track.png', value: 'assets/images/play/world_book_coc_mp_value.png' },
  SAN: { width: 124, track: 'assets/images/play/world_book_coc_san_track.png', value: 'assets/images/play/world_book_coc_san_value.png' },
} as const

interface StatusTrackProps {
  kind: StatusBarKind
  current: number
  /** Below 1 means unknown, and the bar is shown full. */
  maximum: number
}
/** A bar for an investigator's health, magic or sanity. */
export function StatusTrack({ kind, current, maximum }: StatusTrackProps) {
  const { width, track, value } = looks[kind]
  const share = maximum === 0 ? 1 : Math.min(1, Math.max(0, current / maximum))
  return (
    <div className={styles.track} style={{ ...plate(track), width: `calc(${width} * var(--u))` }}>
      <div className={styles.value} style={{ ...plate(value), '--missing': `${(1 - share) * 100}%` } as CSSProperties} />
      <span className={styles.name}>{kind}</span>
      <span className={styles.number}>{maximum < 1 ? '-/-' : `${current}/${maximum}`}</span>
    </div>
  )
}
