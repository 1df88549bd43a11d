import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { apiDelete, apiPath } from '../../service/api/ApiService'
import { noData } from '../../service/api/envelope'
import { mayHaveArrived, repeatIfLost } from '../../service/api/result'
import { sessionService } from '../../session/SessionService'
import { restoreAccount } from '../../signin/api'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { TitledLineInput } from '../../ui/forms/titledInputs'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { HighlightedText } from '../../ui/text/HighlightedText'
import styles from './accountEnd.module.css'

export const confirmLogout = () =>
  showConfirmDialog({
    title: translate('logout_confirm_title'),
    content: translate('logout_notice'),
    confirmLabel: translate('profile_logout'),
    onConfirm: () => sessionService.logOut(),
  })

class TypedName {
  @observable accessor text = ''
  /** The back end may have begun to delete the account, though nobody heard of it. */
  wasLost = false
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
async function deleteAccount(name: TypedName) {
  const { text } = name
  if (!isNotBlank(text)) return
  const { error } = await whileLoading(repeatIfLost(() => apiDelete(apiPath`/v1/account/${text}`, noData)))
  name.wasLost ||= !!error && mayHaveArrived(error)
  if (error) return showToast(error.message)
  sessionService.logOut(true)
  showToast(translate('success'))
}
/** The account is deleted after a week, unless its owner comes back. */
export async function askToDeleteAccount() {
  const name = new TypedName()
  await showConfirmDialog({
    title: translate('account_cancel_dialog_title'),
    content: <DeletionNotice name={name} />,
    padding: '20px 24px',
    confirmLabel: translate('confirm_deletion_title'),
    closeOnTap: false,
    onConfirm: () => void deleteAccount(name),
  })
  // Users who stay must not lose their account a week later.
  const { sessionToken } = sessionService
  if (name.wasLost && sessionToken) await repeatIfLost(() => restoreAccount(sessionToken))
}
