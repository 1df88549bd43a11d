import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import { useBack, useController, useRoute } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { NsfwNotice } from '../../ui/pictures/NsfwNotice'
import { ShrinkAwayBox, type ShrinkAwayHandle } from '../../ui/pictures/ShrinkAwayBox'
import { SaveToAlbumButton } from '../albums/SaveToAlbumButton'
import { OutlinedButton } from '../OutlinedButton'
import { DreamResultController } from './DreamResultController'
import styles from './DreamResultPage.module.css'

export { DreamResultController }

/** Tells the user that the picture is not lost: it is in the list of unsaved ones. */
const sayWhereItStays = () =>
  showConfirmDialog({
    title: translate('create_dream_exit_confirm_dialog_title'),
    content: translate('create_dream_exit_confirm_dialog_content'),
    singleButtonLabel: translate('create_dream_exit_confirm_dialog_single'),
  })

export default observer(function DreamResultPage() {
  const dream = useController(DreamResultController)
  const { isLocked, isCovered, args } = dream
  const { imageUrl } = args.result
  const { close } = useRoute()
  const cover = useRef<ShrinkAwayHandle>(null)
  useBack(() => {
    void sayWhereItStays().then((answer) => answer === 'confirm' && close())
    return true
  })
  const unlock = () => {
    dream.isLocked = false
    cover.current?.startShrinkAway()
  }
  const save = () => void dream.saveToAlbum()
  const download = !isLocked && (
    <IconButton icon="assets/images/common/download.png" label={translate('download')} onPressed={() => void dream.download()} />
  )
  return (
    <PageFrame transparentTopBar title={translate('make_dream_result_title')} trailing={download}>
      <div className={styles.backdrop}>
        <ShrinkAwayBox url={imageUrl} blurSigma={10} />
      </div>
      <div className={styles.page}>
        <div className={styles.picture}>
          <NetworkImageView url={imageUrl} placeholder="assets/images/common/default_avatar.png" />
          {!isLocked && <SaveToAlbumButton className={styles.save} onPressed={save} />}
        </div>
      </div>
      {isCovered && (
        <div className={styles.cover}>
          <ShrinkAwayBox
            ref={cover}
            url={imageUrl}
            blurSigma={35}
            onEnd={() => {
              dream.isCovered = false
            }}
          >
            <NsfwNotice className={styles.notice}>
              <SaveToAlbumButton onPressed={save} />
            </NsfwNotice>
          </ShrinkAwayBox>
        </div>
      )}
      <div className={styles.buttons}>
        <OutlinedButton label={translate('make_dream_remake')} onPressed={() => close()} />
        {isLocked ? (
          <AppButton label={translate('nsfw_unlock')} onPressed={unlock} />
        ) : (
          <AppButton label={translate('next_step')} onPressed={dream.goOn} />
        )}
      </div>
    </PageFrame>
  )
})
