import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import { AppButton } from '../controls/AppButton'
import styles from './NsfwLockOverlay.module.css'
import { ShrinkAwayBox, type ShrinkAwayBoxProps, type ShrinkAwayHandle } from './ShrinkAwayBox'

interface NsfwLockOverlayProps extends Pick<ShrinkAwayBoxProps, 'url' | 'alignment'> {
  /** If false, the picture is not covered. */
  locked: boolean
  /** 10 in album cards, 35 in dream cells and character cards. */
  blurSigma: number
  /** The user asked to see the picture; the cover begins to clear. */
  onUnlock?: () => void
  onRevealed: () => void
}

/** Lies over a picture that may not be for everyone, until the user asks to see it. Its parent is the picture's box. */
export const NsfwLockOverlay = ({ locked, ...lock }: NsfwLockOverlayProps) => (locked ? <Lock {...lock} /> : null)

const Lock = observer(function Lock({ onUnlock, onRevealed, ...cover }: Omit<NsfwLockOverlayProps, 'locked'>) {
  const box = useRef<ShrinkAwayHandle>(null)
  const unlock = () => {
    box.current?.startShrinkAway()
    onUnlock?.()
  }
  return (
    <ShrinkAwayBox ref={box} {...cover} onEnd={onRevealed}>
      <div className={styles.notice}>
        <span className={styles.lock} aria-hidden>
          🔒
        </span>
        {translate('nsfw_alert_title_small')}
        <AppButton className={styles.unlock} onPressed={unlock}>
          {translate('nsfw_unlock_small')}
        </AppButton>
      </div>
    </ShrinkAwayBox>
  )
})
