import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { translate } from '../../i18n/translate'
import { animate } from '../../kit/motion'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { companyTime, LaunchController, nameTime } from './LaunchController'
import styles from './LaunchPage.module.css'

export { LaunchController }

const easing = 'cubic-bezier(0.42, 0, 0.58, 1)'
/** Comes and goes in this share of the time each. */
const comeAndGo = (share: number): Keyframe[] => [
  { opacity: 0 },
  { opacity: 1, offset: share },
  { opacity: 1, offset: 1 - share },
  { opacity: 0 },
]

export default observer(function LaunchPage() {
  const company = useRef<HTMLDivElement>(null)
  const name = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const motions = [
      animate(company.current, comeAndGo(0.3 / 1.6), { duration: companyTime, easing }),
      animate(name.current, comeAndGo(0.4 / 2.8), { duration: nameTime, easing, delay: companyTime }),
    ]
    return () => {
      for (const motion of motions) motion?.cancel()
    }
  }, [])
  return (
    <div className={styles.page}>
      <div ref={company} className={styles.picture}>
        <AssetImage name="assets/images/launch/launch_company.png" />
      </div>
      <div ref={name} className={`${styles.picture} ${styles.name}`}>
        <AssetImage name={translate('launch_image_name') as AssetName} label="Nuvra" />
      </div>
    </div>
  )
})
