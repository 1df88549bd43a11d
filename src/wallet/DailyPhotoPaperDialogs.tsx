import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate, translateForCount } from '../i18n/translate'
import { nav } from '../kit/navigator'
import { sessionService } from '../session/SessionService'
import { AssetImage } from '../ui/controls/AssetImage'
import { IconButton } from '../ui/controls/IconButton'
import { PressFade } from '../ui/controls/PressFade'
import { OutlinedText } from '../ui/text/OutlinedText'
import styles from './DailyPhotoPaperDialogs.module.css'

/** How many sheets one claim gives. */
export const dailyPhotoQuotaOf = () => sessionService.currentUser?.dailyPhotoQuota ?? 3

interface GiftProps {
  title: string
  /** Near the lower edge of the picture. */
  count?: string
  button: string
  onPressed: () => void
  description: string
  children?: ReactNode
}
function Gift({ title, count, button, onPressed, description, children }: GiftProps) {
  return (
    <div className={styles.gift}>
      <header className={styles.header}>
        <AssetImage name="assets/images/photo_paper/photo_paper_receive_logo.png" width="100%" height="100%" />
        <h2 className={styles.title}>
          <OutlinedText size={22} lineHeight={1.1} display strokeColor="accentDeep" strokeWidth={5} align="center">
            {title}
          </OutlinedText>
        </h2>
        {count && (
          <div className={styles.count}>
            <OutlinedText size={20} weight={700} strokeColor="accentDeep" strokeWidth={4} align="center">
              {count}
            </OutlinedText>
          </div>
        )}
      </header>
      <PressFade className={styles.button} onPressed={onPressed}>
        <AssetImage name="assets/images/photo_paper/photo_paper_receive_btn_bg.png" width="100%" height="100%" />
        <span>{button}</span>
      </PressFade>
      <p className={styles.chip}>{description}</p>
      {children}
    </div>
  )
}

const DailyPhotoPaperDialog = observer(function DailyPhotoPaperDialog({ close }: { close: (claims?: boolean) => void }) {
  return (
    <Gift
      title={translate('photo_paper_receive_dialog_title')}
      count={translateForCount('photo_paper_receive_count_title', dailyPhotoQuotaOf())}
      button={translate('photo_paper_receive_title')}
      onPressed={() => close(true)}
      description={translate('temporary_photo_paper_description')}
    >
      <IconButton
        className={styles.close}
        icon="assets/images/photo_paper/photo_paper_receive_close_icon.png"
        size={32}
        label={translate('close')}
        onPressed={() => close()}
      />
    </Gift>
  )
})

const DailyPhotoPaperClaimedDialog = observer(function DailyPhotoPaperClaimedDialog({ close }: { close: () => void }) {
  const count = dailyPhotoQuotaOf()
  const title = `${translate('photo_paper_receive_success_prefix')}${count}${translateForCount('photo_paper_receive_success_suffix', count)}`
  return (
    <Gift
      title={title}
      button={translate('photo_paper_receive_success_confirm')}
      onPressed={close}
      description={translate('photo_paper_receive_success_description')}
    />
  )
})

const options = { barrier: 0.8, dismissible: false }

/** Can only be closed by its buttons, not by a tap beside it. */
export async function showDailyPhotoPaperDialog(claim: () => unknown) {
  if (await nav.openDialog<boolean>(({ close }) => <DailyPhotoPaperDialog close={close} />, options)) claim()
}
export const showDailyPhotoPaperClaimedDialog = () =>
  nav.openDialog(({ close }) => <DailyPhotoPaperClaimedDialog close={() => close()} />, options)
