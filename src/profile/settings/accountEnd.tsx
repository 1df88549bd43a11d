import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { sessionService } from '../../session/SessionService'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { TitledLineInput } from '../../ui/forms/titledInputs'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { HighlightedText } from '../../ui/text/HighlightedText'
import styles from './accountEnd.module.css'
import { askForDeletion } from './lostDeletion'

export const confirmLogout = () =>
  showConfirmDialog({
    title: translate('logout_confirm_title'),
    content: translate('logout_notice'),
    confirmLabel: translate('profile_logout'),
    onConfirm: () => sessionService.logOut(),
  })

class TypedName {
  @observable accessor text = ''
}
const paragraphs = [
  'account_cancel_dialog_content',
  'account_cancel_prompt_1',
  'account_cancel_prompt_2',
  'account_cancel_prompt_3',
] as const

const DeletionNotice = observer(function DeletionNotice({ name }: { name: TypedName }) {
  return (
    <div className={styles.notice}>
      {paragraphs.map((key) => (
        <p key={key}>
          <HighlightedText text={translate(key)} keywords={translate(`${key}_bold_part`).split(',')} color="textStrong" weight={600} />
        </p>
      ))}
      <TitledLineInput
        title={translate('account_cancel_input_tip')}
        titleStyle={{ size: 13, weight: 400, lineHeight: 18 / 13, color: 'textSecondary' }}
        required={false}
        hint={translate('account_cancel_input_hint')}
        value={name.text}
        onChanged={(text) => {
          name.text = text
        }}
      />
    </div>
  )
})

/** The back end checks the name. Until it is right, the dialog stays open with what was typed. */
async function deleteAccount({ text }: TypedName) {
  if (!isNotBlank(text)) return
  const { nickname } = sessionService.currentUser ?? {}
  // Keyboards put a space behind a word that they suggest.
  const name = nickname?.trim() === text.trim() ? nickname : text
  const { error } = await whileLoading(askForDeletion(name))
  if (error) return showToast(error.message)
  sessionService.logOut(true)
  showToast(translate('success'))
}
/** The account is deleted after a week, unless its owner comes back. */
export function askToDeleteAccount() {
  const name = new TypedName()
  return showConfirmDialog({
    title: translate('account_cancel_dialog_title'),
    content: <DeletionNotice name={name} />,
    padding: '20px 24px',
    confirmLabel: translate('confirm_deletion_title'),
    closeOnTap: false,
    onConfirm: () => void deleteAccount(name),
  })
}
