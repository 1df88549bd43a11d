import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { IconButton } from '../controls/IconButton'
import styles from './DownloadProgressDialog.module.css'

interface DownloadProgressDialogProps {
  version: string
  /** From 0 to 1. */
  download: { readonly progress: number; cancel: () => void }
  /** The name that the dialog was opened under. */
  name: string
}

/** Shows how far the download of a new version has come, and cancels it when the user closes the dialog. */
export const DownloadProgressDialog = observer(function DownloadProgressDialog({ version, download, name }: DownloadProgressDialogProps) {
  const { progress } = download
  const percent = Math.round(progress * 100)
  const cancel = () => {
    nav.closeRoutesNamed(name)
    download.cancel()
  }
  return (
    <div className={styles.panel}>
      <h2 className={styles.title}>{`${translate('loading')}v${version}...`}</h2>
      <span className={styles.percent}>{percent}%</span>
      <div className={styles.track} role="progressbar" aria-valuenow={percent} aria-label={translate('loading')}>
        <div className={styles.bar} style={{ transform: `scaleX(${progress})` }} />
      </div>
      <IconButton
        className={styles.close}
        icon="assets/images/icons/icon_close.png"
        size={20}
        label={translate('close')}
        onPressed={cancel}
      />
    </div>
  )
})
