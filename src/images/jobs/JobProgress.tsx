import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { translate } from '../../i18n/translate'
import { useBack, useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'
import type { JobWait } from '../../ui/feedback/jobWait'
import { OnlyHeard } from '../../ui/text/OnlyHeard'
import { coverDecoration } from '../../ui/theme/decorations'
import type { ImageJobController } from './ImageJobController'
import styles from './JobProgress.module.css'

interface JobProgressViewProps {
  wait: JobWait
  /** Buttons, placed by their own styles. */
  children?: ReactNode
}

/** Opaque, so that the page below is not visible before the picture has loaded. */
const backdrop = { ...coverDecoration('assets/images/other/transition_dream.png'), backgroundColor: 'var(--page-background)' }

/** Fills the screen while a picture is drawn: how far it is, and something to read. */
export const JobProgressView = observer(function JobProgressView({ wait, children }: JobProgressViewProps) {
  const percent = Math.round(wait.progress * 100)
  return (
    <div className={styles.view} style={backdrop}>
      <OnlyHeard as="h1">{translate('creation_center_album_generating')}</OnlyHeard>
      <div className={styles.progress}>
        <span className={styles.percent}>{percent}%</span>
        <span className={styles.track} role="progressbar" aria-valuenow={percent} aria-label={translate('spoken_loading')}>
          <span className={styles.done} style={{ transform: `scaleX(${wait.progress})` }} />
        </span>
        <p key={wait.tip} className={styles.tip}>
          {wait.tip}
        </p>
      </div>
      {children}
    </div>
  )
})

const completeFor = 1000

interface JobProgressScreenProps {
  job: ImageJobController
  wait: JobWait
  onDrawn?: () => unknown
}
const JobProgressScreen = observer(function JobProgressScreen({ job, wait, onDrawn }: JobProgressScreenProps) {
  const { close } = useRoute()
  const isOver = job.wait !== wait
  useBack(() => true)
  useEffect(() => {
    if (!isOver) return
    if (!wait.isComplete) return close()
    const timer = setTimeout(() => (onDrawn ?? close)(), completeFor)
    return () => clearTimeout(timer)
  }, [isOver, wait, close, onDrawn])
  return (
    <JobProgressView wait={wait}>
      {wait.isSlow && !isOver && (
        <IconButton
          className={styles.close}
          icon="assets/images/icons/icon_close.png"
          size={20}
          label={translate('close')}
          onPressed={() => job.leaveToBackground()}
        />
      )}
    </JobProgressView>
  )
})

/**
 * Covers the screen until the picture is finished, or until the user leaves it to the background, which is offered after a
 * while. `onDrawn` opens the page that follows.
 */
export async function showJobProgress(job: ImageJobController, onDrawn?: () => unknown) {
  const { wait } = job
  if (!wait) return
  const look = { name: 'jobProgress', transition: 'fade', opaque: false } as const
  await nav.openPage(() => <JobProgressScreen job={job} wait={wait} onDrawn={onDrawn} />, look)
}
