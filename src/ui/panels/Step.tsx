import { type HTMLAttributes, useLayoutEffect, useRef } from 'react'
import styles from './Step.module.css'

interface StepProps extends HTMLAttributes<HTMLDivElement> {
  current: boolean
}

/** One of several steps. When its turn comes it takes the focus from the step before, which cannot be used any more. */
export function Step({ current, className = '', ...rest }: StepProps) {
  const box = useRef<HTMLDivElement>(null)
  const wasCurrent = useRef(current)
  useLayoutEffect(() => {
    const comes = current && !wasCurrent.current
    wasCurrent.current = current
    if (!comes || !box.current) return
    box.current.ariaLabel = box.current.querySelector('h1, h2')?.textContent ?? null
    box.current.focus({ preventScroll: true })
  }, [current])
  // biome-ignore lint/a11y/useSemanticElements: not every step is a form
  return <div {...rest} ref={box} className={`${styles.step} ${className}`} role="group" tabIndex={-1} inert={!current} />
}
