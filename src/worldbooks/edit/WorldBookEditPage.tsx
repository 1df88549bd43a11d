import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { TagRow } from '../../creations/tags/TagRow'
import { translate, translateForCount } from '../../i18n/translate'
import { CreationFormPage } from '../../images/forms/CreationFormPage'
import { PrivacyGroup } from '../../images/forms/PrivacyGroup'
import { useController } from '../../kit/NavigatorView'
import { StoryCopyright } from '../../records/enums'
import { storyCopyrightLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { AiCreateButton } from '../../ui/forms/AiCreateButton'
import { EnumRadioGroup } from '../../ui/forms/EnumRadioGroup'
import { FormCard, sectionTitle } from '../../ui/forms/FormCard'
import { SettingRow } from '../../ui/forms/SettingRow'
import { TitledField } from '../../ui/forms/TitledField'
import { TitledLineInput, TitledTextArea } from '../../ui/forms/titledInputs'
import { FadingEdgeScrollView } from '../../ui/panels/FadingEdgeScrollView'
import { Characters } from './Characters'
import { StoryFileField } from './StoryFileField'
import { WorldBookEditController } from './WorldBookEditController'
import styles from './WorldBookEditPage.module.css'

export { WorldBookEditController }

interface FormProps {
  form: WorldBookEditController
}
const editOrAdd = (isThere: boolean) => translate(isThere ? 'edit' : 'add')

const Section = ({ title, trailing, tip, children }: { title: string; trailing?: ReactNode; tip?: string; children: ReactNode }) => (
  <TitledField
    title={title}
    titleStyle={sectionTitle}
    required
    titleTrailing={trailing}
    gap={tip ? <p className={styles.tip}>{tip}</p> : undefined}
  >
    {children}
  </TitledField>
)

const Name = observer(function Name({ form: { content, mode, rewriter, writeName } }: FormProps) {
  const title = translate('world_book_create_name_title')
  return (
    <TitledLineInput
      title={title}
      titleStyle={sectionTitle}
      value={content.name}
      hint={title}
      maxLength={64}
      titleTrailing={mode === 'DND' && <AiCreateButton isBusy={rewriter.busy === 'name'} onPressed={() => void writeName()} />}
      onChanged={(text) => {
        content.name = text
      }}
    />
  )
})

const CocIntroduction = observer(function CocIntroduction({ form: { content } }: FormProps) {
  return (
    <TitledTextArea
      title={translate('world_book_public_intro_title')}
      titleStyle={sectionTitle}
      value={content.introduction}
      hint={translate('world_book_public_intro_subtitle')}
      maxLength={460}
      autoGrow
      showExpandButton={false}
      onChanged={(text) => {
        content.introduction = text
      }}
    />
  )
})
/** Written on a page of its own, where the AI helps. */
const DndIntroduction = observer(function DndIntroduction({ form }: FormProps) {
  const { introduction } = form.content
  return (
    <Section title={translate('world_book_edit_abstract_title')}>
      <PressFade className={styles.introduction} label={introduction || translate('add')} onPressed={() => void form.editIntroduction()}>
        <span className={styles.introductionText}>{introduction}</span>
        <AssetImage name="assets/images/world_book/capter_edit.png" size={20} />
      </PressFade>
    </Section>
  )
})

const CocChapters = observer(function CocChapters({ form }: FormProps) {
  const { chapterCount, worldBook } = form
  const title = chapterCount ? translateForCount('world_book_num_of_chapters_written', chapterCount) : translate('world_book_chapter_add')
  return (
    <Section title={translate('world_book_chapter_title')}>
      <SettingRow title={title} onPressed={() => void form.editChapters()}>
        {worldBook.chapterVerifyState === 'REFUSE' && (
          <AssetImage className={styles.refused} name="assets/images/world_book/world_book_error_icon.png" size={16} />
        )}
        {editOrAdd(chapterCount > 0)}
      </SettingRow>
    </Section>
  )
})

const WrittenRow = ({ title, isThere, onPressed }: { title: string; isThere: boolean; onPressed: () => void }) => (
  <TitledField title={title}>
    <SettingRow title={translate(isThere ? 'world_book_value_edited' : 'world_book_value_unedited')} onPressed={onPressed}>
      {editOrAdd(isThere)}
    </SettingRow>
  </TitledField>
)
const DndContent = observer(function DndContent({ form }: FormProps) {
  const { chapterCount, content } = form
  const { states, openingSetting } = content
  return (
    <FormCard title={translate('world_book_create_content_title')} required>
      <WrittenRow title={translate('world_book_chapter_title')} isThere={chapterCount > 0} onPressed={() => void form.editChapters()} />
      <StoryFileField form={form} />
      <TitledField title={translate('world_book_edit_state_edit_title')}>
        <SettingRow title={translate('world_book_edit_state_edit_subtitle')} onPressed={() => void form.editStates()}>
          {states.length > 0 && `${states.length}${translate('count_unit')}`}
        </SettingRow>
      </TitledField>
      <WrittenRow
        title={translate('world_book_edit_opening_setting_title')}
        isThere={!!openingSetting}
        onPressed={() => void form.editOpeningSetting()}
      />
    </FormCard>
  )
})

const Tags = observer(function Tags({ form }: FormProps) {
  const edit = (
    <PressFade className={styles.edit} fingerSized onPressed={() => void form.editTags()}>
      {translate('edit')}
      <AssetImage name="assets/images/common/small_arrow_right.png" size={12} />
    </PressFade>
  )
  return (
    <Section title={translate('world_book_edit_tag_title')} trailing={edit} tip={translate('world_book_story_upload_tags_tips')}>
      <FadingEdgeScrollView>
        <TagRow names={form.content.tags.map(({ name }) => name)} oneLine />
      </FadingEdgeScrollView>
    </Section>
  )
})

const Copyright = observer(function Copyright({ form: { content, asksCopyright } }: FormProps) {
  if (!asksCopyright) return null
  return (
    <Section title={translate('world_book_story_copyright_title')}>
      <EnumRadioGroup
        value={content.copyright}
        options={StoryCopyright}
        labelOf={storyCopyrightLabel}
        onChanged={(copyright) => {
          content.copyright = copyright
        }}
      />
    </Section>
  )
})

const Narrator = observer(function Narrator({ form }: FormProps) {
  const { dm } = form.content
  const isCoc = form.mode === 'COC'
  const prefix = isCoc ? '' : `${dm?.dmDefault ? translate('world_book_default_dm') : 'DM'}: `
  return (
    <Section
      title={translate(isCoc ? 'world_book_select_keeper_title' : 'world_book_story_dm_selecte_title')}
      tip={translate(isCoc ? 'world_book_select_keeper_tip' : 'world_book_story_dm_selecte_tips')}
    >
      <SettingRow
        title={dm ? prefix + (dm.name ?? '') : translate('world_book_story_dm_unselected')}
        onPressed={() => void form.chooseDm()}
      >
        {translate('select')}
      </SettingRow>
    </Section>
  )
})

const Privacy = observer(function Privacy({ form }: FormProps) {
  return (
    <Section title={translate('privacy_level_title')} tip={form.privacyNote}>
      <PrivacyGroup form={form} />
    </Section>
  )
})

const CocSections = ({ form }: FormProps) => (
  <>
    <Name form={form} />
    <CocIntroduction form={form} />
    <CocChapters form={form} />
    <Tags form={form} />
    <Copyright form={form} />
    <Narrator form={form} />
    <Privacy form={form} />
  </>
)
const DndSections = ({ form }: FormProps) => (
  <>
    <Name form={form} />
    <DndIntroduction form={form} />
    <DndContent form={form} />
    <Tags form={form} />
    <Copyright form={form} />
    <Privacy form={form} />
    <Narrator form={form} />
    <Characters form={form} />
  </>
)

export default observer(function WorldBookEditPage() {
  const form = useController(WorldBookEditController)
  return (
    <CreationFormPage
      form={form}
      title={translate(form.isNewCreate ? 'world_book_create_title' : 'world_book_edit_title')}
      imageLabel={translate('world_book_image_create')}
      coverScale
    >
      {form.mode === 'COC' ? <CocSections form={form} /> : <DndSections form={form} />}
    </CreationFormPage>
  )
})
