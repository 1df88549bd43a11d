import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import Cropper from 'react-easy-crop'
import { translate } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { type Area, cropAvatar } from '../../phone/pictureTools'
import { AppButton } from '../controls/AppButton'
import { showToast } from '../feedback/toast'
import styles from './PhotoCropper.module.css'
import { useBlobAddress } from './useBlobAddress'

const largestZoom = 5

const PhotoCropper = observer(function PhotoCropper({ photo }: { photo: Blob }) {
  const route = useRoute()
  const source = useBlobAddress(photo)
  const [crop, setCrop] = useState({ x: 0, y: 0 })
  const [zoom, setZoom] = useState(1)
  const [isBusy, setBusy] = useState(false)
  const area = useRef<Area>(undefined)

  /** What stands in the middle of the frame stays there. */
  const zoomTo = (next: number) => {
    setCrop({ x: (crop.x * next) / zoom, y: (crop.y * next) / zoom })
    setZoom(next)
  }
  const complete = async () => {
    const chosen = area.current
    if (!chosen || isBusy) return
    setBusy(true)
    try {
      route.close(await cropAvatar(photo, () => chosen))
    } catch {
      showToast(translate('unknown_error'))
      setBusy(false)
    }
  }
  return (
    <div className={styles.page}>
      <div className={styles.photo}>
        {source && (
          <Cropper
            image={source}
            aspect={1}
            crop={crop}
            zoom={zoom}
            maxZoom={largestZoom}
            onCropChange={setCrop}
            onZoomChange={setZoom}
            onCropComplete={(_, pixels) => {
              area.current = pixels
            }}
          />
        )}
      </div>
      <input
        className={styles.zoom}
        type="range"
        min={1}
        max={largestZoom}
        step={0.05}
        value={zoom}
        aria-label={translate('picture_zoom')}
        onChange={(event) => zoomTo(Number(event.target.value))}
      />
      <div className={styles.buttons}>
        <AppButton label={translate('cancel')} backgroundColor="overlay" onPressed={() => route.close()} />
        <AppButton label={translate('complete')} disabled={isBusy} onPressed={complete} />
      </div>
    </div>
  )
})

export const openPhotoCropper = (photo: Blob) =>
  nav.openPage(() => <PhotoCropper photo={photo} />, { transition: 'up' }) as Promise<Blob | undefined>
