import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { AnnouncedLines } from './announcements'
import { NoticeView } from './notice'
import styles from './toast.module.css'
import { toasts } from './toastState'

/** Shows a short message for two seconds, in place of the last one. A message that is already on screen is not shown again. */
export const showToast = (text: string | undefined) => toasts.show(text)

/** Mounted once, above every page. */
export const ToastHost = observer(function ToastHost() {
  const { current, count } = toasts
  const shown = !!current
  useEffect(() => {
    if (!shown) return
    const dismiss = () => toasts.dismiss()
    document.addEventListener('pointerdown', dismiss, true)
    return () => document.removeEventListener('pointerdown', dismiss, true)
  }, [shown])
  return (
    <div className={styles.host} role="status" aria-atomic={false}>
      <AnnouncedLines />
      <NoticeView />
      {current && (
        <div key={count} className={`${styles.layer} ${current.leaving ? styles.leaving : ''}`}>
          <div className={styles.box}>{current.text}</div>
        </div>
      )}
    </div>
  )
})
