import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { nav } from '../../kit/navigator'
import { LoadingIndicator } from '../lists/LoadingIndicator'
import styles from './loadingOverlay.module.css'

class LoadingState {
  @observable accessor shown = false
  @observable accessor text: string | undefined
  @observable accessor styled = false
}
const loading = new LoadingState()

/** Blocks the app with a spinner, and a text under it when given, until `hideLoading`. */
export function showLoading(text?: string) {
  loading.text = text
  loading.shown = true
}
export function hideLoading() {
  loading.shown = false
}
export const isLoadingShown = () => loading.shown
nav.isBlocked = isLoadingShown
/** For what the user waits for: the overlay is gone again before the result is looked at. */
export function whileLoading<T>(work: Promise<T>): Promise<T> {
  showLoading()
  return work.finally(hideLoading)
}
/** Gives the overlay the app's look; before that it is a bare spinner. */
export function configureLoadingOverlay() {
  loading.styled = true
}

const swallow = (event: Event) => {
  event.preventDefault()
  event.stopPropagation()
}

/** Mounted once, above every page. */
export const LoadingOverlayHost = observer(function LoadingOverlayHost() {
  const { shown, text, styled } = loading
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
            {text && <span className={styles.text}>{text}</span>}
          </div>
        </div>
      )}
    </div>
  )
})
