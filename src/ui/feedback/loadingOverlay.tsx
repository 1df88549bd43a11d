import { observable, observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { nav, type OpenRoute } from '../../kit/navigator'
import { inSession } from '../../service/api/ApiService'
import { LoadingIndicator } from '../lists/LoadingIndicator'
import styles from './loadingOverlay.module.css'

interface Wait {
  page: OpenRoute | undefined
  /** What was open when it began. A question that opens later belongs to the work, which waits for the answer. */
  covered: readonly OpenRoute[]
}
class LoadingState {
  @observableRef accessor waits: readonly Wait[] = []
  @observable accessor styled = false
  /** The wait on the page on top. A wait on another page blocks nothing here. */
  get current() {
    const { top } = nav
    const shown = pageOnTop()
    return this.waits.findLast(({ page, covered }) => page === shown && (!top || covered.includes(top)))
  }
}
/** Dialogs and sheets do not count, because they may close as soon as their button is pressed. */
const pageOnTop = () => nav.openRoutes.findLast(({ look }) => look.kind === 'page')
const loading = new LoadingState()

export const isLoadingShown = () => !!loading.current
nav.isBlocked = isLoadingShown
/**
 * Blocks the page on top with a spinner until the work is done. The overlay also ends when that page closes. If the session
 * ends meanwhile, the promise never settles, so that nothing that depends on the result runs.
 */
export function whileLoading<T>(work: Promise<T>): Promise<T> {
  const wait: Wait = { page: pageOnTop(), covered: nav.openRoutes }
  loading.waits = [...loading.waits, wait]
  const end = () => {
    loading.waits = loading.waits.filter((other) => other !== wait)
  }
  return inSession(work.finally(end))
}
/** Gives the overlay the app's look. Before that, it is a plain spinner. */
export function configureLoadingOverlay() {
  loading.styled = true
}

const swallow = (event: Event) => {
  event.preventDefault()
  event.stopPropagation()
}

/** Mounted once, above every page. */
export const LoadingOverlayHost = observer(function LoadingOverlayHost() {
  const { styled } = loading
  const shown = isLoadingShown()
  useEffect(() => {
    if (!shown) return
    addEventListener('keydown', swallow, true)
    return () => removeEventListener('keydown', swallow, true)
  }, [shown])
  return (
    <div className={styles.host} role="status" aria-busy={shown}>
      {shown && (
        <div className={styles.barrier}>
          <div className={`${styles.box} ${styled ? styles.styled : ''}`}>
            <LoadingIndicator size={45} strokeWidth={3} color="currentColor" />
          </div>
        </div>
      )}
    </div>
  )
})
