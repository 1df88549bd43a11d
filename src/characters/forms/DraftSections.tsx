import type { EditFormController } from '../../images/forms/EditFormController'
import type { CharacterDraft } from './CharacterDraft'
import { FoldableCard, PersonaCard } from './PersonaCards'
import { MoreSettingsCard, PermissionRows, ResponseFormatCard, RightsCard } from './SettingCards'
import { TagCard } from './TagCard'
import type { writingHelps } from './WritingHelp'

interface DraftForm extends EditFormController {
  readonly draft: CharacterDraft
  readonly help: ReturnType<typeof writingHelps>
}

/** The fields of the form, which depend on the kind of character. */
export function DraftSections({ form }: { form: DraftForm }) {
  const { draft, help } = form
  if (draft.kind === 'sandbox') {
    return (
      <>
        <PersonaCard draft={draft} />
        <ResponseFormatCard draft={draft} />
        <TagCard draft={draft} />
        <PermissionRows draft={draft} isSection />
        <RightsCard form={form} draft={draft} />
      </>
    )
  }
  return (
    <>
      {draft.kind === 'v1' ? (
        <PersonaCard draft={draft} help={help.persona} />
      ) : (
        <>
          <FoldableCard draft={draft} help={help.design} title="character_v2_core_design_title" tip="character_v2_core_design_tip" />
          <FoldableCard draft={draft} help={help.scene} title="character_v2_create_dialogue_and_scene" />
        </>
      )}
      <TagCard draft={draft} />
      <RightsCard form={form} draft={draft} />
      <MoreSettingsCard draft={draft} />
    </>
  )
}
