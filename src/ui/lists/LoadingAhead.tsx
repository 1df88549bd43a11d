import styles from './LoadingAhead.module.css'
import { LoadingIndicator } from './LoadingIndicator'

/** Over the top of a list that fetches what comes before. */
export const LoadingAhead = () => (
  <div className={styles.sign}>
    <LoadingIndicator size={22} />
  </div>
)
