import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import styles from './NsfwNotice.module.css'

/** Says on a large covered picture why it is covered. */
export const NsfwNotice = observer(function NsfwNotice({ className = '', children }: { className?: string; children?: ReactNode }) {
  return (
    <div className={`${styles.notice} ${className}`}>
      <span className={styles.lock} aria-hidden>
        🔒
      </span>
      <h2 className={styles.title}>{translate('nsfw_alert_title')}</h2>
      <p>{translate('nsfw_alert_detail')}</p>
      {children}
    </div>
  )
})
