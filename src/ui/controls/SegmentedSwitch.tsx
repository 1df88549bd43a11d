import type { CSSProperties } from 'react'
import { chooseByArrows } from './arrowKeys'
import { PressFade } from './PressFade'
import styles from './SegmentedSwitch.module.css'

interface SegmentedSwitchProps {
  labels: readonly string[]
  selected: number
  onSelected: (index: number) => void
  className?: string
}

/** A few equal segments under a thumb that slides to the chosen one. */
export function SegmentedSwitch({ labels, selected, onSelected, className = '' }: SegmentedSwitchProps) {
  const place = { '--count': labels.length, '--index': selected } as CSSProperties
  return (
    <div className={`${styles.track} ${className}`} style={place} role="tablist" onKeyDown={chooseByArrows}>
      <span className={styles.thumb} />
      {labels.map((text, index) => (
        <PressFade
          key={text}
          className={`${styles.segment} ${index === selected ? styles.selected : ''}`}
          role="tab"
          aria-selected={index === selected}
          tabIndex={index === selected ? 0 : -1}
          onPressed={() => onSelected(index)}
        >
          {text}
        </PressFade>
      ))}
    </div>
  )
}
