import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { AssetImage } from '../../ui/controls/AssetImage'
import styles from './StartLogoOverlay.module.css'

/** Once a run, from the first frame on. */
class StartLogo {
  @observable accessor shown = true
}
export const startLogo = new StartLogo()

const logoTime = 2400
const fadeTime = 400

/** Lies over the first screen, which is built and loads what it needs beneath it. */
export const StartLogoOverlay = observer(function StartLogoOverlay() {
  const { shown } = startLogo
  const overlay = useRef<HTMLDivElement>(null)
  const background = useRef<HTMLDivElement>(null)
  const logo = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!shown) return
    const appear = [{ opacity: 0 }, { opacity: 1, offset: 1 / 6 }, { opacity: 1 }]
    logo.current?.animate(appear, { duration: logoTime, easing: 'cubic-bezier(0.42, 0, 0.58, 1)' })
    const leave = { delay: logoTime, fill: 'forwards' } as const
    background.current?.animate([{ opacity: 1 }, { opacity: 0 }], { ...leave, duration: fadeTime / 2 })
    const fade = overlay.current?.animate([{ opacity: 1 }, { opacity: 0 }], { ...leave, duration: fadeTime })
    if (fade) fade.onfinish = () => (startLogo.shown = false)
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
