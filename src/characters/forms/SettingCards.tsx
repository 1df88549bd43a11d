import { observer } from 'mobx-react-lite'
import { openDialogueStyleEditor } from '../../chat/openers'
import { translate } from '../../i18n/translate'
import type { EditFormController } from '../../images/forms/EditFormController'
import { PrivacyGroup } from '../../images/forms/PrivacyGroup'
import { nav } from '../../kit/navigator'
import { hapticTap } from '../../phone/haptics'
import { CopyrightKind, DreamAccessScope } from '../../records/enums'
import { copyrightKindLabel, dreamAccessScopeLabel } from '../../records/labels'
import { copyResponseFormatField, defaultResponseFormat } from '../../records/responseFormat'
import { SwitchControl } from '../../ui/controls/SelectableControl'
import { EnumRadioGroup } from '../../ui/forms/EnumRadioGroup'
import { FormCard, sectionTitle } from '../../ui/forms/FormCard'
import { SettingRow } from '../../ui/forms/SettingRow'
import { TipRow } from '../../ui/forms/TipRow'
import { TitledField } from '../../ui/forms/TitledField'
import { showSelectConfirmSheet } from '../../ui/overlays/optionSheet'
import type { CharacterDraft } from './CharacterDraft'
import { withoutBlankRounds } from './dialogueStyle'
import styles from './forms.module.css'

interface DraftProps {
  draft: CharacterDraft
}

const EditableRow = observer(function EditableRow({ draft }: DraftProps) {
  const title = translate('character_chat_editable_title')
  return (
    <SettingRow title={title} tip={translate('character_chat_editable_description')}>
      <SwitchControl
        width={40}
        selected={draft.chatEditable}
        label={title}
        onChanged={(isEditable) => {
          void hapticTap('light')
          draft.chatEditable = isEditable
        }}
      />
    </SettingRow>
  )
})

const DreamScopeRow = observer(function DreamScopeRow({ draft }: DraftProps) {
  const title = translate('creation_character_module_more_setting_make_dream_title')
  const choose = async () => {
    const scope = await showSelectConfirmSheet(DreamAccessScope, dreamAccessScopeLabel, { title, selected: draft.dreamAccessScope })
    if (scope) draft.dreamAccessScope = scope
  }
  return (
    <SettingRow title={title} tip={translate('make_dream_access_scope_tips')} onPressed={() => void choose()}>
      {dreamAccessScopeLabel(draft.dreamAccessScope)}
    </SettingRow>
  )
})

const ExamplesRow = observer(function ExamplesRow({ draft }: DraftProps) {
  const write = async () => {
    const examples = await openDialogueStyleEditor(draft.examples)
    if (examples) draft.examples = withoutBlankRounds(examples)
  }
  return (
    <TitledField title={translate('custom_character_dialogue_style_title')}>
      <SettingRow title={translate('custom_character_dialogue_style_description')} onPressed={() => void write()}>
        {translate(draft.examples.length ? 'custom_character_inputed' : 'add')}
      </SettingRow>
    </TitledField>
  )
})

const VoiceRow = observer(function VoiceRow({ draft }: DraftProps) {
  const choose = async () => {
    const voice = await nav.openRoute('/custom-character-voice', { sex: draft.gender, voice: draft.voice })
    if (voice) draft.voice = voice
  }
  return (
    <SettingRow title={translate('choose_voice')} onPressed={() => void choose()}>
      {draft.voice?.name ?? translate('add')}
    </SettingRow>
  )
})

export const PermissionRows = observer(function PermissionRows({ draft, isSection }: DraftProps & { isSection?: boolean }) {
  return (
    <TitledField
      title={translate('creation_character_module_more_setting_permissions_title')}
      titleStyle={isSection ? sectionTitle : undefined}
    >
      <div className={styles.rows}>
        <EditableRow draft={draft} />
        <DreamScopeRow draft={draft} />
      </div>
    </TitledField>
  )
})

export const MoreSettingsCard = observer(function MoreSettingsCard({ draft }: DraftProps) {
  return (
    <FormCard title={translate('creation_character_module_more_setting_title')}>
      <ExamplesRow draft={draft} />
      <VoiceRow draft={draft} />
      <PermissionRows draft={draft} />
    </FormCard>
  )
})

export const ResponseFormatCard = observer(function ResponseFormatCard({ draft }: DraftProps) {
  const edit = async () => {
    const { responseFormat } = draft
    const field = responseFormat && !responseFormat.isBlank ? copyResponseFormatField(responseFormat) : defaultResponseFormat()
    const edited = await nav.openRoute('/format_output', { isSubField: false, field })
    if (edited) draft.responseFormat = edited
  }
  return (
    <TitledField
      title={translate('advanced_settings_title')}
      titleStyle={sectionTitle}
      titleTrailing={<span className={styles.badge}>{translate('recommend_title')}</span>}
    >
      <SettingRow
        title={translate('response_format_edit_title')}
        tip={translate('response_format_edit_intro')}
        highlights={translate('response_format_edit_intro_bold_part').split(',')}
        onPressed={() => void edit()}
      >
        {translate('edit')}
      </SettingRow>
    </TitledField>
  )
})

export const RightsCard = observer(function RightsCard({ form, draft }: DraftProps & { form: EditFormController }) {
  return (
    <FormCard title={translate('creation_character_module_right_and_privacy_title')}>
      {draft.asksCopyright && (
        <TitledField title={translate('copyright_notice_title')} required>
          <EnumRadioGroup
            value={draft.copyright}
            options={CopyrightKind}
            labelOf={copyrightKindLabel}
            onChanged={(kind) => {
              draft.copyright = kind
            }}
          />
        </TitledField>
      )}
      <TitledField
        title={translate('privacy_level_title')}
        required
        gap={<TipRow className={styles.tip} text={translate('creation_public_notice')} />}
      >
        <PrivacyGroup form={form} />
        {form.privacyNote && <p className={styles.note}>{form.privacyNote}</p>}
      </TitledField>
    </FormCard>
  )
})
