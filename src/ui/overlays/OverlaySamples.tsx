import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { ReportReason } from '../../records/enums'
import { AppButton } from '../controls/AppButton'
import { showToast } from '../feedback/toast'
import { showConfirmDialog, showPillConfirmDialog } from './confirmDialog'
import styles from './OverlaySamples.module.css'
import { showOptionSheet, showSelectConfirmSheet } from './optionSheet'

const answer = async (asked: Promise<string | undefined>) => showToast(`${(await asked) ?? 'nothing'}`)

const samples: Record<string, () => Promise<string | undefined>> = {
  confirm: () => showConfirmDialog({ title: translate('profile_dream_delete_title'), content: translate('profile_dream_delete_content') }),
  single: () =>
    showConfirmDialog({
      content: translate('forbiddent_content_notice_content'),
      singleButtonLabel: translate('forbiddent_content_notice_confirm'),
    }),
  pills: () => showPillConfirmDialog({ title: translate('tips_title'), content: translate('retract_notice_content') }),
  actions: () => showOptionSheet(ReportReason, (reason) => reason, { title: 'Title' }),
  icons: () =>
    showOptionSheet(['copy'], () => ({ label: translate('chat_message_copy'), icon: 'assets/images/chat/chat_message_copy.png' })),
  select: () => showSelectConfirmSheet(['a', 'b', 'c'], (o) => o, { selected: 'b', title: translate('select_language_title') }),
  details: () => showSelectConfirmSheet(['a', 'b', 'c'], (o) => ({ label: o, detail: translate('forbiddent_content_notice_content') })),
}

/** One button for each thing that opens over a page. */
export default observer(function OverlaySamples() {
  return (
    <div className={styles.samples}>
      {Object.entries(samples).map(([name, open]) => (
        <AppButton key={name} label={name} width="auto" onPressed={() => answer(open())} />
      ))}
    </div>
  )
})
