import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { GroupMenuAction, MessageOperation, ReportReason, SexFilter } from '../../records/enums'
import { groupMenuActionLabel, reportReasonLabel, serverChannelDescription, serverChannelLabel, sexFilterLabel } from '../../records/labels'
import { AppButton } from '../controls/AppButton'
import { PressFade } from '../controls/PressFade'
import { showToast } from '../feedback/toast'
import { showConfirmDialog, showPillConfirmDialog } from './confirmDialog'
import { DownloadProgressDialog } from './DownloadProgressDialog'
import { showEditDialogueSheet } from './EditDialogueSheet'
import { showEditSheet } from './EditSaveSheet'
import { AnchoredPopover, HintMarkIcon } from './HintMarkIcon'
import { conversationMenuOption, messageOperationOption } from './menuOptions'
import { openMessageOperationsMenu } from './messageMenu'
import { OptionMenuButton } from './OptionMenuButton'
import styles from './OverlaySamples.module.css'
import { showOptionSheet, showSelectConfirmSheet } from './optionSheet'
import { showPublicCreationStatement } from './PublicCreationStatement'
import { showAppPopupMenu } from './popupMenu'
import { TipIcon } from './TipIcon'

type Answer = Promise<string | boolean | undefined>
const report = async (answer: Answer) => showToast(`answer: ${await answer}`)

const download = observable({ progress: 0.456, cancel: () => {} })
const openDownload = async () => {
  const name = 'download'
  await nav.openDialog(() => <DownloadProgressDialog version="1.2.3" download={download} name={name} />, { name, dismissible: false })
  return 'cancelled'
}

const samples: Record<string, () => Answer> = {
  'Confirm dialog': () =>
    showConfirmDialog({ title: translate('profile_dream_delete_title'), content: translate('profile_dream_delete_content') }),
  'Only one button': () =>
    showConfirmDialog({
      content: translate('forbiddent_content_notice_content'),
      singleButtonLabel: translate('forbiddent_content_notice_confirm'),
    }),
  'Must be answered': () => showConfirmDialog({ content: translate('retract_notice_content'), dismissible: false }),
  'Long dialog': () =>
    showConfirmDialog({ title: translate('tips_title'), content: `${translate('user_character_card_subtitle')}\n`.repeat(40) }),
  'Filled buttons': () =>
    showPillConfirmDialog({ content: translate('retract_notice_content'), confirmLabel: translate('user_character_card_save') }),
  'Option sheet': () => showOptionSheet(ReportReason, reportReasonLabel, { title: translate('tips_title') }),
  'With icons': () => showOptionSheet(['copy', 'edit'] as const, messageOperationOption),
  'Select and confirm': () =>
    showSelectConfirmSheet(SexFilter, sexFilterLabel, { selected: 'female', title: translate('profile_edit_user_gender_title') }),
  'With details': () =>
    showSelectConfirmSheet(['channel0', 'channel1'] as const, (channel) => ({
      label: serverChannelLabel(channel),
      detail: serverChannelDescription(channel),
    })),
  'Edit a dialogue': () => showEditDialogueSheet(translate('forbiddent_content_notice_content')),
  'Character card': async () => {
    await showEditSheet(async () => true, { saveLabel: translate('user_character_card_save') })
    return 'closed'
  },
  Publish: showPublicCreationStatement,
  Download: openDownload,
}

const operations = MessageOperation.filter((operation) => operation !== 'retry')

function Bubble({ text, side }: { text: string; side: 'start' | 'end' }) {
  const bubble = useRef<HTMLElement>(null)
  const open = () =>
    bubble.current &&
    report(openMessageOperationsMenu(bubble.current, operations, messageOperationOption, (operation) => operation !== 'edit'))
  return (
    <PressFade ref={bubble} className={styles.bubble} style={{ alignSelf: side }} onPressed={open}>
      {text}
    </PressFade>
  )
}

/** Everything that opens over a page. */
export default observer(function OverlaySamples() {
  const [filter, setFilter] = useState<SexFilter>('all')
  return (
    <div className={styles.samples}>
      <div className={styles.row}>
        <OptionMenuButton options={SexFilter} describe={sexFilterLabel} value={filter} onSelected={setFilter} />
        <span className={styles.title}>
          Title <TipIcon label="Tip" text={translate('character_chat_editable_description')} />
        </span>
        <HintMarkIcon label="Hint" mark="?" panelLeft={16}>
          <AnchoredPopover>
            <div className={styles.hint}>{translate('user_character_card_subtitle')}</div>
          </AnchoredPopover>
        </HintMarkIcon>
        <OptionMenuButton options={GroupMenuAction} describe={groupMenuActionLabel} trigger="Menu" onSelected={showToast} />
      </div>
      <div className={styles.row}>
        {Object.entries(samples).map(([name, open]) => (
          <AppButton key={name} label={name} width="auto" height={40} onPressed={() => report(open())} />
        ))}
        <PressFade
          className={styles.bubble}
          onPressed={({ clientX: left, clientY: top }) =>
            report(showAppPopupMenu(['pinChat', 'delete'] as const, conversationMenuOption, { left, top }))
          }
        >
          Menu at the finger
        </PressFade>
      </div>
      <Bubble side="start" text="A message of the character, with its operations" />
      <Bubble side="end" text="Mine" />
    </div>
  )
})
