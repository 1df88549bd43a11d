import { observable, when } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef } from 'react'
import { animate } from '../../kit/motion'
import { nav } from '../../kit/navigator'
import { hideStartScreen } from '../../phone/screen'
import { AssetImage } from '../../ui/controls/AssetImage'
import styles from './StartLogoOverlay.module.css'

/** Once a run, from the first frame on. */
class StartLogo {
  @observable accessor shown = true
}
export const startLogo = new StartLogo()

const logoTime = 2400
const fadeTime = 400
const fadeOut: Keyframe[] = [{ opacity: 1 }, { opacity: 0 }]

/** Covers the first screen while it is built and loads its data. */
export const StartLogoOverlay = observer(function StartLogoOverlay() {
  const { shown } = startLogo
  const overlay = useRef<HTMLDivElement>(null)
  const background = useRef<HTMLDivElement>(null)
  const logo = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (!shown) return
    // The phone's own start screen is removed once the same logo is drawn below it.
    const pictures = Array.from(overlay.current?.querySelectorAll('img') ?? [], (picture) => picture.decode())
    Promise.allSettled(pictures)
      .then(hideStartScreen)
      .catch(() => {})
    // index.html has already shown the logo, so it does not fade in, and its time counts from then.
    const stay = animate(logo.current, [{ opacity: 1 }, { opacity: 1 }], { duration: logoTime, delay: -performance.now() })
    stay?.finished.then(async () => {
      // On a slow phone the first screen may not be there yet.
      await when(() => !!nav.top)
      animate(background.current, fadeOut, { duration: fadeTime / 2, fill: 'forwards' })
      await animate(overlay.current, fadeOut, { duration: fadeTime, fill: 'forwards' })?.finished
      startLogo.shown = false
    })
  }, [shown])
  if (!shown) return null
  return (
    <div ref={overlay} className={styles.overlay} data-start-logo aria-hidden>
      <div ref={background} className={styles.background}>
        <AssetImage name="assets/images/launch/launch_logo_view_bg.png" fit="cover" />
      </div>
      <div ref={logo} className={styles.logo}>
        <AssetImage name="assets/images/main/app_logo_icon.png" />
      </div>
    </div>
  )
})
