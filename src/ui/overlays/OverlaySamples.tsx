import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { GroupMenuAction, MessageOperation, ReportReason, SexFilter } from '../../records/enums'
import { groupMenuActionLabel, reportReasonLabel, serverChannelDescription, serverChannelLabel, sexFilterLabel } from '../../records/labels'
import { AppButton } from '../controls/AppButton'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { showToast } from '../feedback/toast'
import { Sample } from '../kitPage/Sample'
import { showConfirmDialog, showPillConfirmDialog } from './confirmDialog'
import { DownloadProgressDialog } from './DownloadProgressDialog'
import { showEditDialogueSheet } from './EditDialogueSheet'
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
const report = async (answer: Answer) => showToast(`Answer: ${await answer}`)

async function openDownload() {
  const name = 'download'
  const download = observable({ progress: 0, cancel: () => clearInterval(timer) })
  const timer = setInterval(() => {
    download.progress = Math.min(1, download.progress + 0.07)
  }, 200)
  await nav.openDialog(() => <DownloadProgressDialog version="1.2.3" download={download} name={name} />, { name, dismissible: false })
  return 'cancelled'
}

const dialogs: Record<string, () => Answer> = {
  'Two buttons': () =>
    showConfirmDialog({ title: translate('profile_dream_delete_title'), content: translate('profile_dream_delete_content') }),
  'One button': () =>
    showConfirmDialog({
      content: translate('forbiddent_content_notice_content'),
      singleButtonLabel: translate('forbiddent_content_notice_confirm'),
    }),
  'Must be answered': () => showConfirmDialog({ content: translate('retract_notice_content'), dismissible: false }),
  'Long text': () =>
    showConfirmDialog({ title: translate('tips_title'), content: `${translate('user_character_card_subtitle')}\n`.repeat(40) }),
  'Filled buttons': () =>
    showPillConfirmDialog({ content: translate('retract_notice_content'), confirmLabel: translate('user_character_card_save') }),
  'Before publishing': showPublicCreationStatement,
  Download: openDownload,
}
const sheets: Record<string, () => Answer> = {
  Actions: () => showOptionSheet(ReportReason, reportReasonLabel, { title: translate('tips_title') }),
  'Actions with icons': () => showOptionSheet(['copy', 'edit'] as const, messageOperationOption),
  Options: () =>
    showSelectConfirmSheet(SexFilter, sexFilterLabel, { selected: 'female', title: translate('profile_edit_user_gender_title') }),
  'Options with details': () =>
    showSelectConfirmSheet(['channel0', 'channel1'] as const, (channel) => ({
      label: serverChannelLabel(channel),
      detail: serverChannelDescription(channel),
    })),
  'Edit a dialogue': async () => {
    let saved: string | undefined
    const save = async (text: string) => {
      saved = text
      return true
    }
    await showEditDialogueSheet({ text: translate('forbiddent_content_notice_content'), save })
    return saved
  },
}

const Openers = ({ openers }: { openers: typeof dialogs }) =>
  Object.entries(openers).map(([name, open]) => (
    <AppButton key={name} label={name} width="auto" height={36} onPressed={() => report(open())} />
  ))

const operations = MessageOperation.filter((operation) => operation !== 'retry')

function Message({ text, mine }: { text: string; mine?: boolean }) {
  const bubble = useRef<HTMLElement>(null)
  const open = async () => {
    if (!bubble.current) return
    const isAvailable = (operation: MessageOperation) => operation !== 'edit'
    showToast(await openMessageOperationsMenu(bubble.current, operations, messageOperationOption, { isAvailable }))
  }
  return (
    <PressFade ref={bubble} className={`${styles.message} ${mine ? styles.mine : ''}`} onPressed={open}>
      {text}
    </PressFade>
  )
}

const questionMark = <AssetImage name="assets/images/common/question_notice.png" size={16} />

/** Everything that opens over a page. */
export default observer(function OverlaySamples() {
  const [filter, setFilter] = useState<SexFilter>('all')
  return (
    <>
      <Sample title="Dialogs" row>
        <Openers openers={dialogs} />
      </Sample>
      <Sample title="Sheets" row>
        <Openers openers={sheets} />
      </Sample>
      <Sample title="Menus: a filter, actions, at the finger" row>
        <OptionMenuButton options={SexFilter} describe={sexFilterLabel} value={filter} onSelected={setFilter} />
        <OptionMenuButton options={GroupMenuAction} describe={groupMenuActionLabel} trigger="Groups" onSelected={showToast} />
        <PressFade
          className={styles.message}
          onPressed={({ clientX: left, clientY: top }) =>
            report(showAppPopupMenu(['pinChat', 'delete'] as const, conversationMenuOption, { left, top }))
          }
        >
          A conversation
        </PressFade>
      </Sample>
      <Sample title="Tips and hints" row>
        <TipIcon label="Tip" text={translate('character_chat_editable_description')} />
        <HintMarkIcon label="Hint with an arrow" mark={questionMark}>
          <AnchoredPopover>
            <p className={styles.hint}>{translate('user_character_card_subtitle')}</p>
          </AnchoredPopover>
        </HintMarkIcon>
        <HintMarkIcon label="Hint above" mark={questionMark} side="up">
          <p className={styles.hint}>{translate('user_character_card_subtitle')}</p>
        </HintMarkIcon>
      </Sample>
      <Sample title="Message operations">
        <Message text="A message of the character" />
        <Message text="Mine" mine />
      </Sample>
    </>
  )
})
