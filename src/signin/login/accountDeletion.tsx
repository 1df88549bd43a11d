import { observer } from 'mobx-react-lite'
import { textByLocale, translate } from '../../i18n/translate'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import styles from './dialogs.module.css'

/** Every second text is emphasised. */
const Sentence = ({ texts }: { texts: string[] }) => (
  <p className={styles.sentence}>{texts.map((text, index) => (index % 2 ? <strong key={index}>{text}</strong> : text))}</p>
)

const twoDigits = (value: number) => String(value % 100).padStart(2, '0')
function deletionDate(time: number | undefined) {
  if (time === undefined) return ''
  const date = new Date(time)
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits)
  const asian = `${year}年${month}月${day}日`
  return textByLocale(`${year}/${month}/${day}`, { zh: asian, ja: asian })
}

const AccountDeletionNotice = observer(function AccountDeletionNotice({ freezeTime }: { freezeTime?: number }) {
  return (
    <Sentence
      texts={[
        translate('account_status_prefix_title'),
        translate('account_status_title'),
        translate('account_status_suffix_title') + translate('account_deletion_time_prefix'),
        deletionDate(freezeTime),
        translate('account_deletion_time_suffix') + translate('cancel_an_account_prefix_title'),
        translate('cancel_an_account_title'),
        translate('cancel_an_account_suffix_title'),
      ]}
    />
  )
})

/** For an account that is about to be deleted: offers to restore it. */
export function askToRestore(freezeTime: number | undefined, restore: () => void) {
  return showConfirmDialog({
    title: translate('account_in_deleted_title'),
    content: <AccountDeletionNotice freezeTime={freezeTime} />,
    confirmLabel: translate('unregister_and_login_title'),
    onConfirm: restore,
  })
}

const DeletionPrompt = observer(function DeletionPrompt() {
  return (
    <>
      <Sentence texts={[translate('deletion_prompt_1_pre'), translate('deletion_prompt_1'), translate('deletion_prompt_1_suf')]} />
      <Sentence texts={[translate('deletion_prompt_2_pre'), translate('deletion_prompt_2'), translate('deletion_prompt_2_suf')]} />
    </>
  )
})
/** After the user has asked for the deletion. */
export const showDeletionPrompt = () =>
  showConfirmDialog({
    title: translate('deletion_prompt_dialog_title'),
    content: <DeletionPrompt />,
    singleButtonLabel: translate('know_title'),
  })
