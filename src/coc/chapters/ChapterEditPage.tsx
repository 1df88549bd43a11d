import { observer } from 'mobx-react-lite'
import { translate, translateWithArgs } from '../../i18n/translate'
import { CreationFormPage } from '../../images/forms/CreationFormPage'
import { useController } from '../../kit/NavigatorView'
import { chapterSceneSortTitle } from '../../records/labels'
import { PageFrame } from '../../ui/controls/PageFrame'
import { sectionTitle } from '../../ui/forms/FormCard'
import { TitledField } from '../../ui/forms/TitledField'
import { TitledLineInput, TitledTextArea } from '../../ui/forms/titledInputs'
import { EditableItemList } from '../../ui/lists/EditableItemList'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { ChapterEditController, type ChapterText, chapterTextTitles } from './ChapterEditController'
import { PartRow } from './PartRow'
import { mostScenes, nameLength } from './parts'
import styles from './parts.module.css'
import { askToDeleteScene } from './questions'

export { untilSettled as untilReady } from '../../session/creations'
export { ChapterEditController }

const pageTitle = () => translate('world_book_chapter_base_info_title')

interface FormProps {
  form: ChapterEditController
}

const Name = observer(function Name({ form: { texts } }: FormProps) {
  return (
    <TitledLineInput
      title={translate(chapterTextTitles.name)}
      titleStyle={sectionTitle}
      value={texts.name}
      hint={translate('world_book_chapter_name_input_hint_text')}
      maxLength={nameLength()}
      onChanged={(text) => {
        texts.name = text
      }}
    />
  )
})

const longTexts = {
  plot: { hint: 'world_book_chapter_bg_setting_input_hint_text', maxLength: 300 },
  objective: { hint: 'world_book_chapter_task_input_hint_text', maxLength: 200 },
  openingSetting: { hint: 'world_book_chapter_open_setting_input_hint_text', maxLength: 200 },
} as const

const LongText = observer(function LongText({ form: { texts }, text }: FormProps & { text: Exclude<ChapterText, 'name'> }) {
  const { hint, maxLength } = longTexts[text]
  return (
    <TitledTextArea
      title={translate(chapterTextTitles[text])}
      titleStyle={sectionTitle}
      value={texts[text]}
      hint={translate(hint)}
      maxLength={maxLength}
      baseHeight={100}
      autoGrow
      showExpandButton={false}
      onChanged={(value) => {
        texts[text] = value
      }}
    />
  )
})

const Scenes = observer(function Scenes({ form }: FormProps) {
  const { scenes } = form.draft
  return (
    <TitledField
      title={translateWithArgs('world_book_chapter_scene_edit_title', scenes.length, mostScenes)}
      titleStyle={sectionTitle}
      required
      gap={<p className={styles.tip}>{translate('world_book_chapter_scene_edit_tips')}</p>}
    >
      <EditableItemList
        items={scenes}
        itemBuilder={(index, { name }) => (
          <PartRow title={chapterSceneSortTitle(index)} detail={name} onPressed={() => void form.editScene(index)} />
        )}
        maxCount={mostScenes}
        addButtonLabel={translate('world_book_chapter_scene_add_title')}
        onAddItem={form.addScene}
        confirmDelete={askToDeleteScene}
        onRemoved={form.deleteScene}
      />
    </TitledField>
  )
})

const Form = observer(function Form({ form }: FormProps) {
  return (
    <CreationFormPage
      form={form}
      title={pageTitle()}
      imageTitle={translate('world_book_chapter_bg_image')}
      imageTip={translate('world_book_chapter_bg_image_tips')}
      imageLabel={translate('world_book_chapter_bg_image_create')}
      changeLabel={translate('world_book_bg_image_change')}
      buttonLabel={translate('next_step')}
    >
      <Name form={form} />
      <LongText form={form} text="plot" />
      <LongText form={form} text="objective" />
      <LongText form={form} text="openingSetting" />
      <Scenes form={form} />
    </CreationFormPage>
  )
})

export default observer(function ChapterEditPage() {
  const form = useController(ChapterEditController)
  if (form.status === 'STATUS_CONTENT') return <Form form={form} />
  return (
    <PageFrame title={pageTitle()}>
      <PageStatusView status={form.status} onRetry={() => void form.load()}>
        {null}
      </PageStatusView>
    </PageFrame>
  )
})
