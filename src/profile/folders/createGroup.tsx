import { observer } from 'mobx-react-lite'
import { isChineseLocale, isJapaneseLocale, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import type { CharacterMode, GroupSource } from '../../records/enums'
import type { CreationGroup } from '../../records/folders'
import { untilSettled } from '../../session/creations'
import { useEnteredText } from '../../session/useEnteredText'
import { AppButton } from '../../ui/controls/AppButton'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import { SheetFrame } from '../../ui/overlays/SheetFrame'
import { createGroup } from './api'
import styles from './folders.module.css'
import { GroupIcon } from './GroupRow'

interface NameSheetProps {
  /** The folder to rename, or what a new folder is for. */
  group: CreationGroup | GroupSource
  /** Returns what was made, if anything. False keeps the sheet open, with the name in it. */
  save: (name: string, draftId?: string) => Promise<CreationGroup | boolean>
  close: (made?: CreationGroup) => void
}
const NameSheet = observer(function NameSheet({ group: named, save, close }: NameSheetProps) {
  const group = typeof named === 'string' ? undefined : named
  const entry = useEnteredText(`name of folder ${group ? group.id : `for ${named}`}`, group?.groupName)
  const name = entry.text
  const confirm = async () => {
    const saved = isNotBlank(name) && (await save(name, entry.draftId))
    if (saved) close(saved === true ? undefined : saved)
  }
  return (
    <SheetFrame title={translate(group ? 'rename_title' : 'create_group_title')} close={close}>
      <div className={styles.naming}>
        <GroupIcon group={group} />
        <CountedTextInput
          className={styles.input}
          value={name}
          onChanged={(text) => {
            entry.text = text
          }}
          hint={translate('enter_group_name_title')}
          maxLength={isChineseLocale() || isJapaneseLocale() ? 12 : 20}
          height={44}
          oneLine
          showDelete
          autoFocus
          actionKey="done"
          onAction={() => void confirm()}
        />
      </div>
      <p className={styles.note}>{translate('create_group_sub_title')}</p>
      <AppButton label={translate('confirm')} disabled={!isNotBlank(name)} onPressed={() => void confirm()} />
    </SheetFrame>
  )
})

/** Asks for a folder's name until `save` has taken one, or the user changes their mind. */
export const showGroupNameSheet = (group: NameSheetProps['group'], save: NameSheetProps['save']) =>
  nav.openSheet<CreationGroup>(({ close }) => <NameSheet group={group} save={save} close={close} />, { barrier: 0.46 })

interface NewGroup {
  roleType?: CharacterMode
}
/** Lets the user make a folder. Resolves with it, or with nothing when there is none; the user then knows why. */
export async function showCreateGroupSheet(source: GroupSource, { roleType }: NewGroup = {}): Promise<CreationGroup | undefined> {
  await untilSettled()
  return showGroupNameSheet(source, async (name, draftId) => {
    const { error, data } = await whileLoading(createGroup({ groupName: name, source, roleType }, draftId))
    if (data?.id) return data
    showToast(error ? error.message : translate('create_group_over_limit_toast'))
    return !error
  })
}
