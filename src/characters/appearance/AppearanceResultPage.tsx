import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { DreamJobResult } from '../../records/imageJobs'
import { AppButton } from '../../ui/controls/AppButton'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { NsfwNotice } from '../../ui/pictures/NsfwNotice'
import { ShrinkAwayBox, type ShrinkAwayHandle } from '../../ui/pictures/ShrinkAwayBox'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import styles from './AppearanceResultPage.module.css'

/** A picture drawn for a character that is still to be made. */
export default observer(function AppearanceResultPage({ arguments: result }: { arguments: DreamJobResult }) {
  const url = result.imageUrl
  const [isLocked, setLocked] = useState(!!result.nsfw)
  const [isCovered, setCovered] = useState(isLocked)
  const cover = useRef<ShrinkAwayHandle>(null)
  const { close } = useRoute()
  const unlock = () => {
    setLocked(false)
    cover.current?.startShrinkAway()
  }
  const download = url && !isLocked && (
    <IconButton icon="assets/images/common/download.png" label={translate('download')} onPressed={() => void saveImageToGallery(url)} />
  )
  return (
    <PageFrame transparentTopBar spokenTitle={translate('picture')} trailing={download}>
      <div className={styles.picture}>
        <NetworkImageView url={url} />
        {isCovered && (
          <ShrinkAwayBox ref={cover} url={url} blurSigma={35} onEnd={() => setCovered(false)}>
            <NsfwNotice className={styles.notice} />
          </ShrinkAwayBox>
        )}
      </div>
      <div className={styles.buttons}>
        {isLocked ? (
          <AppButton label={translate('nsfw_unlock')} onPressed={unlock} />
        ) : (
          <AppButton
            label={translate('custom_character_appearance_confirm')}
            onPressed={() => void nav.openRoute('/custom-character-info', { album: result })}
          />
        )}
        <PressFade className={styles.again} onPressed={() => close()}>
          {translate('custom_character_appearance_recreate')}
        </PressFade>
      </div>
    </PageFrame>
  )
})
