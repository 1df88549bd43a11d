import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import { translate } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { DialogChoice } from '../../records/enums'
import { PressFade } from '../controls/PressFade'
import { DialogFrame, type DialogFrameProps } from './DialogFrame'
import styles from './DialogFrame.module.css'
import { PillButton } from './PillButton'

export interface ConfirmDialogOptions extends Omit<DialogFrameProps, 'children'> {
  /** The dialog has this one button, which confirms. */
  singleButtonLabel?: string
  cancelLabel?: string
  confirmLabel?: string
  onConfirm?: () => void
  onCancel?: () => void
  /** If false, the confirm button does not close the dialog. The caller has to. */
  closeOnTap?: boolean
  /** Off: neither a tap beside the dialog nor the way back closes it. */
  dismissible?: boolean
}

interface BarProps extends ConfirmDialogOptions {
  press: (choice: DialogChoice) => void
}

const HairlineButtonBar = observer(function HairlineButtonBar({ singleButtonLabel, cancelLabel, confirmLabel, press }: BarProps) {
  return (
    <div className={styles.hairlineBar}>
      {!singleButtonLabel && (
        <PressFade className={`${styles.textButton} ${styles.cancel}`} onPressed={() => press('cancel')}>
          <span className={styles.label}>{cancelLabel ?? translate('cancel')}</span>
        </PressFade>
      )}
      <PressFade className={styles.textButton} onPressed={() => press('confirm')}>
        <span className={styles.label}>{singleButtonLabel ?? confirmLabel ?? translate('confirm')}</span>
      </PressFade>
    </div>
  )
})

const PillButtonBar = observer(function PillButtonBar({ singleButtonLabel, cancelLabel, confirmLabel, press }: BarProps) {
  return (
    <div className={styles.pillBar}>
      {!singleButtonLabel && <PillButton quiet label={cancelLabel ?? translate('cancel')} onPressed={() => press('cancel')} />}
      <PillButton label={singleButtonLabel ?? confirmLabel ?? translate('confirm')} onPressed={() => press('confirm')} />
    </div>
  )
})

interface ConfirmDialogViewProps extends ConfirmDialogOptions {
  Bar: ComponentType<BarProps>
}
function ConfirmDialogView({ Bar, ...options }: ConfirmDialogViewProps) {
  const route = useRoute()
  const { closeOnTap = true, onConfirm, onCancel } = options
  const press = (choice: DialogChoice) => {
    if (route.phase === 'closing') return
    if (closeOnTap || choice === 'cancel') route.close(choice)
    if (choice === 'confirm') onConfirm?.()
    else onCancel?.()
  }
  return (
    <DialogFrame titlePadding="0 0 8px" {...options}>
      <Bar {...options} press={press} />
    </DialogFrame>
  )
}
const show = ({ dismissible, ...view }: ConfirmDialogViewProps) =>
  nav.openDialog<DialogChoice>(() => <ConfirmDialogView {...view} />, { dismissible })

/** Resolves with the button that closed the dialog, or with nothing when it was closed in another way. */
export const showConfirmDialog = (options: ConfirmDialogOptions) => show({ Bar: HairlineButtonBar, ...options })

/** The same with filled buttons. */
export const showPillConfirmDialog = (options: ConfirmDialogOptions) => show({ Bar: PillButtonBar, width: 327, ...options })
