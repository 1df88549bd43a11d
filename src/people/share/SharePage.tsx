import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { type TextKey, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { readPicture } from '../../phone/pictures'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { assetAddress } from '../../ui/theme/assetAddress'
import { drawPoster, posterSize } from './poster'
import { ShareController } from './ShareController'
import styles from './SharePage.module.css'

export { ShareController }

async function imageFrom(source: string) {
  const image = new Image()
  image.src = source
  await image.decode()
  return image
}

/** The creation's picture, and whether there is nothing more to wait for. */
function usePosterPicture(address: string) {
  const [loaded, setLoaded] = useState<{ picture?: HTMLImageElement; logo?: HTMLImageElement; done: boolean }>({ done: false })
  useEffect(() => {
    let isShown = true
    const logo = imageFrom(assetAddress('assets/images/main/app_logo.png')).catch(() => undefined)
    const load = async () => {
      const picture = address ? await readPicture(address, imageFrom).catch(() => undefined) : undefined
      const loadedLogo = await logo
      if (isShown) setLoaded({ picture, logo: loadedLogo, done: true })
    }
    void load()
    return () => {
      isShown = false
    }
  }, [address])
  return loaded
}

const Poster = observer(function Poster({ share }: { share: ShareController }) {
  const { info, shareId } = share
  const canvas = useRef<HTMLCanvasElement>(null)
  const { picture, logo, done } = usePosterPicture(info.imageUrl)
  const link = shareId && share.link
  useEffect(() => {
    const { current } = canvas
    if (!current) return
    const texts = { author: info.author, name: info.name, summary: info.summary }
    drawPoster(current, { ...texts, picture, logo, link, product: translate('Nuvra'), slogan: translate('share_description') })
    if (!done || !link) return
    share.posterBytes = () =>
      new Promise((resolve, reject) =>
        current.toBlob((bytes) => (bytes ? resolve(bytes) : reject(new Error('No room for the poster'))), 'image/png'),
      )
  }, [share, info, picture, logo, done, link])
  return <canvas ref={canvas} className={styles.poster} {...posterSize} role="img" aria-label={info.name} />
})

interface OptionProps {
  icon: AssetName
  label: TextKey
  onPressed: () => void
}
const Option = observer(function Option({ icon, label, onPressed }: OptionProps) {
  return (
    <PressFade className={styles.option} onPressed={onPressed}>
      <span className={styles.icon}>
        <AssetImage name={icon} size={24} />
      </span>
      {translate(label)}
    </PressFade>
  )
})

/** A poster of a creation with the code of its link, and the ways to pass it on. */
export default observer(function SharePage() {
  const share = useController(ShareController)
  return (
    <div className={styles.page}>
      <div className={styles.stage}>
        <Poster share={share} />
      </div>
      <p className={styles.limit}>—— {translate('share_limit_notice')} ——</p>
      <div className={styles.panel}>
        <header className={styles.header}>
          <IconButton icon="assets/images/icons/icon_close.png" size={20} label={translate('close')} onPressed={() => nav.back()} />
          <h1>{translate('share_title')}</h1>
        </header>
        <div className={styles.options}>
          {share.hasWeChat && (
            <Option icon="assets/images/share/we_chat_share_icon.png" label="share_to_wechat_friends" onPressed={share.sendToWeChat} />
          )}
          <Option icon="assets/images/common/download.png" label="download_image_title" onPressed={share.savePoster} />
          <Option icon="assets/images/icons/icon_link.png" label="copy_link_title" onPressed={share.copyLink} />
          <Option icon="assets/images/icons/icon_share.png" label="share_title" onPressed={share.openSheet} />
        </div>
      </div>
    </div>
  )
})
