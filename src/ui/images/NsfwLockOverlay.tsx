import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import { PressFade } from '../controls/PressFade'
import styles from './NsfwLockOverlay.module.css'
import { ShrinkAwayBox, type ShrinkAwayBoxProps, type ShrinkAwayHandle } from './ShrinkAwayBox'

export interface NsfwLockOverlayProps extends Pick<ShrinkAwayBoxProps, 'url' | 'alignment'> {
  /** Off: nothing lies over the picture. */
  locked: boolean
  /** 10 in album cards, 35 in dream cells and character cards. */
  blurSigma: number
  /** The user asked to see the picture; the cover begins to clear. */
  onUnlock?: () => void
  onRevealed: () => void
}

const Lock = () => (
  <svg className={styles.lock} viewBox="0 0 20 20" aria-hidden="true">
    <path d="M6 9V6.5a4 4 0 0 1 8 0V9" />
    <rect x="3.5" y="9" width="13" height="8.5" rx="2.5" />
    <circle cx="10" cy="13.2" r="1.3" />
  </svg>
)

/** Lies over a picture that may not be for everyone, until the user asks to see it. Its parent is the picture's box. */
export const NsfwLockOverlay = observer(function NsfwLockOverlay(props: NsfwLockOverlayProps) {
  const { locked, onUnlock, onRevealed, ...cover } = props
  const box = useRef<ShrinkAwayHandle>(null)
  if (!locked) return null
  const unlock = () => {
    box.current?.startShrinkAway()
    onUnlock?.()
  }
  return (
    <div className={styles.overlay}>
      <ShrinkAwayBox ref={box} {...cover} onEnd={onRevealed}>
        <div className={styles.notice}>
          <Lock />
          <span className={styles.title}>{translate('nsfw_alert_title_small')}</span>
          <PressFade className={styles.unlock} fingerSized onPressed={unlock}>
            {translate('nsfw_unlock_small')}
          </PressFade>
        </div>
      </ShrinkAwayBox>
    </div>
  )
})
