import type { CSSProperties, ReactNode } from 'react'
import { Step } from './Step'
import styles from './StepPages.module.css'
import { KeptPage } from './TabPages'

interface StepPagesProps {
  index: number
  pages: readonly ReactNode[]
  /** Milliseconds that a step takes. */
  duration?: number
}

/** The pages of a form that is filled in step by step: buttons lead from one to the next, no swipe does. */
export const StepPages = ({ index, pages, duration = 300 }: StepPagesProps) => (
  <div className={styles.frame}>
    <div className={styles.track} style={{ '--index': index, transitionDuration: `${duration}ms` } as CSSProperties}>
      {pages.map((page, place) => (
        <Step key={place} className={styles.page} current={place === index}>
          <KeptPage shown={Math.abs(place - index) < 2}>{page}</KeptPage>
        </Step>
      ))}
    </div>
  </div>
)
