import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { isNative } from '../../phone/platform'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { ScanCodeController } from './ScanCodeController'
import styles from './ScanCodePage.module.css'

export { ScanCodeController }

const Trouble = observer(function Trouble({ scan }: { scan: ScanCodeController }) {
  const isRefused = scan.camera === 'refused'
  return (
    <div className={styles.trouble} role="alert">
      <p>{translate(isRefused ? 'scan_code_camera_refused' : 'scan_code_camera_missing')}</p>
      {isRefused && (
        <AppButton
          width={200}
          label={translate(isNative ? 'authority_go_setting' : 'try_again')}
          onPressed={() => void scan.openSettings()}
        />
      )}
    </div>
  )
})

export default observer(function ScanCodePage() {
  const scan = useController(ScanCodeController)
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => (video.current ? scan.showIn(video.current) : undefined), [scan])
  const album = (
    <PressFade className={styles.album} fingerSized onPressed={() => void scan.pickPhoto()}>
      {translate('photo_source_gallery')}
    </PressFade>
  )
  const hasTrouble = scan.camera === 'refused' || scan.camera === 'missing'
  return (
    <PageFrame transparentTopBar spokenTitle={translate('profile_scan_code')} pageColor="black" trailing={album}>
      <video ref={video} className={`${styles.view} ${scan.camera === 'on' ? styles.on : ''}`} playsInline muted />
      <p className={styles.tip}>{translate('scan_qr_code_tip')}</p>
      {hasTrouble ? (
        <Trouble scan={scan} />
      ) : (
        <div className={styles.finder} aria-hidden="true">
          <span className={styles.beam} />
        </div>
      )}
    </PageFrame>
  )
})
