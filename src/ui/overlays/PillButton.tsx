import { useLayoutEffect, useRef } from 'react'
import { AppButton } from '../controls/AppButton'
import styles from './PillButton.module.css'

const largest = 16
const smallest = 12

interface PillButtonProps {
  label: string
  /** For the answer that changes nothing. */
  quiet?: boolean
  disabled?: boolean
  onPressed: () => void
}

/** A filled button that shares a row with others; a long label is drawn smaller until it fits. */
export function PillButton({ label, quiet, disabled, onPressed }: PillButtonProps) {
  const text = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    const element = text.current
    if (!element) return
    for (let size = largest; size >= smallest; size--) {
      element.style.fontSize = `${size}px`
      if (element.scrollHeight <= element.clientHeight && element.scrollWidth <= element.clientWidth) break
    }
  })
  return (
    <AppButton className={`${styles.pill} ${quiet ? styles.quiet : ''}`} disabled={disabled} onPressed={onPressed}>
      <span ref={text} className={styles.label}>
        {label}
      </span>
    </AppButton>
  )
}
