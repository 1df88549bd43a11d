import { observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { OnlyHeard } from '../text/OnlyHeard'

const staysFor = 5000

class Announcements {
  @observableRef accessor lines: readonly { id: number; text: string }[] = []
}
const announcements = new Announcements()
let told = 0

/** Lets a screen reader say what has just appeared, once it has finished its sentence. */
export function announce(text: string) {
  if (!text) return
  const line = { id: ++told, text }
  announcements.lines = [...announcements.lines, line]
  setTimeout(() => {
    announcements.lines = announcements.lines.filter((other) => other !== line)
  }, staysFor)
}

/** Rendered inside the toasts' live region, which screen readers read out. */
export const AnnouncedLines = observer(function AnnouncedLines() {
  // A text that moves to another element is read out again.
  return announcements.lines.map(({ id, text }) => <OnlyHeard key={id}>{text}</OnlyHeard>)
})
