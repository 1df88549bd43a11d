import { observable, observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import styles from './notice.module.css'

interface Notice {
  title: string
  content: string
}
const shownFor = 6000
const leaveTime = 250

class NoticeState {
  @observableRef accessor current: Notice | undefined
  @observable accessor leaving = false
  private timer?: ReturnType<typeof setTimeout>

  show(notice: Notice) {
    clearTimeout(this.timer)
    this.current = notice
    this.leaving = false
    this.timer = setTimeout(this.dismiss, shownFor)
  }
  dismiss = () => {
    clearTimeout(this.timer)
    this.leaving = true
    this.timer = setTimeout(() => {
      this.current = undefined
    }, leaveTime)
  }
}
const state = new NoticeState()

/** A card that slides in at the top of the screen, over every page. A tap sends it away earlier. */
export const showNotice = (notice: Notice) => state.show(notice)

/** Part of the toasts' host. */
export const NoticeView = observer(function NoticeView() {
  const { current, leaving } = state
  if (!current) return null
  return (
    <PressFade className={`${styles.card} ${leaving ? styles.leaving : ''}`} onPressed={state.dismiss}>
      <AssetImage name="assets/images/common/notification_speaker.png" size={20} />
      <span className={styles.texts}>
        <span className={styles.title}>{current.title}</span>
        <span className={styles.content}>{current.content}</span>
      </span>
    </PressFade>
  )
})
