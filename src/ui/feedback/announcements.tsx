import { observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import styles from './toast.module.css'

const staysFor = 5000

class Announcements {
  @observableRef accessor lines: readonly { text: string }[] = []
}
const announcements = new Announcements()

/** Lets a screen reader say what has just appeared, once it has finished its sentence. */
export function announce(text: string) {
  const line = { text }
  announcements.lines = [...announcements.lines, line]
  setTimeout(() => {
    announcements.lines = announcements.lines.filter((other) => other !== line)
  }, staysFor)
}

/** Stands in the toasts' region, which screen readers listen to. */
export const AnnouncedLines = observer(function AnnouncedLines() {
  return announcements.lines.map((line, index) => (
    <p key={index} className={styles.onlyHeard}>
      {line.text}
    </p>
  ))
})
