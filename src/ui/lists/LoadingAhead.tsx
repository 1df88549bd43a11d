import styles from './LoadingAhead.module.css'
import { LoadingIndicator } from './LoadingIndicator'

/** Shown over the top of a list while it loads earlier items. */
export const LoadingAhead = () => (
  <div className={styles.sign}>
    <LoadingIndicator size={22} />
  </div>
)
