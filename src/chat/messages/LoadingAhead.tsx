import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import styles from './LoadingAhead.module.css'

/** Over the top of a list that fetches what was said before. */
export const LoadingAhead = () => (
  <div className={styles.sign}>
    <LoadingIndicator size={22} />
  </div>
)
