import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { ChapterClueType } from '../../records/enums'
import { clueTypeLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { SwitchControl } from '../../ui/controls/SelectableControl'
import { InlineSelect } from '../../ui/forms/InlineSelect'
import { TitledField } from '../../ui/forms/TitledField'
import { TitledTextArea } from '../../ui/forms/titledInputs'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { TipIcon } from '../../ui/overlays/TipIcon'
import { ChapterClueDetailsController } from './ChapterClueDetailsController'
import { PartPage } from './PartPage'
import styles from './parts.module.css'

export { ChapterClueDetailsController }

interface ClueProps {
  clue: ChapterClueDetailsController
}

const Source = observer(function Source({ clue }: ClueProps) {
  return (
    <TitledField
      title={translate('world_book_chapter_clue_source')}
      required
      gap={<p className={styles.tip}>{translate('world_book_chapter_clue_source_tips')}</p>}
    >
      <InlineSelect
        value={clue.source}
        options={clue.sources}
        labelOf={({ label }) => label}
        placeholder={translate('world_book_chapter_clue_source_hint_text')}
        onChanged={(source) => {
          clue.source = source
        }}
      />
    </TitledField>
  )
})
const Type = observer(function Type({ clue }: ClueProps) {
  return (
    <TitledField title={translate('world_book_chapter_clue_type')} required>
      <InlineSelect
        value={clue.type}
        options={ChapterClueType}
        labelOf={clueTypeLabel}
        placeholder={translate('world_book_chapter_clue_type_tips')}
        maxListHeight={270}
        onChanged={(type) => {
          clue.type = type
        }}
      />
    </TitledField>
  )
})
const Condition = observer(function Condition({ clue }: ClueProps) {
  return (
    <TitledTextArea
      title={translate('world_book_chapter_clue_condition_input_title')}
      value={clue.acquisitionMethod}
      hint={translate('world_book_chapter_clue_condition_input_hint_text')}
      maxLength={200}
      baseHeight={100}
      autoGrow
      showExpandButton={false}
      onChanged={(text) => {
        clue.acquisitionMethod = text
      }}
    />
  )
})
const Content = observer(function Content({ clue }: ClueProps) {
  return (
    <TitledTextArea
      title={translate('world_book_chapter_clue_content_input_title')}
      value={clue.content}
      hint={translate('world_book_chapter_clue_content_input_hint_text')}
      maxLength={500}
      baseHeight={134}
      autoGrow
      showExpandButton={false}
      onChanged={(text) => {
        clue.content = text
      }}
    />
  )
})
const KeyClue = observer(function KeyClue({ clue }: ClueProps) {
  const title = translate('world_book_chapter_clue_is_key')
  return (
    <div className={styles.key}>
      {title}
      <TipIcon label={translate('world_book_chapter_about_clue_title')}>
        <span className={styles.hint}>
          <strong>{translate('world_book_chapter_about_clue_title')}</strong>
          <span className={styles.hintRow}>
            <AssetImage name="assets/images/world_book/chapter_clue_intro_icon.png" size={32} />
            {translate('world_book_chapter_about_clue_content')}
          </span>
        </span>
      </TipIcon>
      <SwitchControl width={40} selected={clue.isCoreClue} label={title} onChanged={clue.toggleCore} />
    </div>
  )
})

export default function ChapterClueDetailsPage() {
  const clue = useController(ChapterClueDetailsController)
  const { close } = useRoute()
  useDiscardQuestion(() => clue.hasChanges, close)
  return (
    <PartPage title={clue.title} form={clue} buttonLabel={translate('save')} onDone={clue.save} onDelete={() => void clue.delete()}>
      <Source clue={clue} />
      <Type clue={clue} />
      <Condition clue={clue} />
      <Content clue={clue} />
      <KeyClue clue={clue} />
    </PartPage>
  )
}
