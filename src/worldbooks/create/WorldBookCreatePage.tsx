import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { WorldBookTagPicker } from '../../creations/tags/WorldBookTagPicker'
import { type TextKey, translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { AiCreateButton } from '../../ui/forms/AiCreateButton'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import { FormLineInput } from '../../ui/forms/FormLineInput'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { StepPages } from '../../ui/panels/StepPages'
import { type CreateStep, longestTexts, type TextStep, WorldBookCreateController } from './WorldBookCreateController'
import styles from './WorldBookCreatePage.module.css'

export { untilSettled as untilReady } from '../../session/creations'
export { WorldBookCreateController }

interface CreateProps {
  create: WorldBookCreateController
}
const titles: Record<TextStep, TextKey> = {
  content: 'world_book_create_content_title',
  name: 'world_book_create_name_title',
  introduction: 'world_book_create_abstract_title',
}
const hints: Record<TextStep, TextKey> = {
  content: 'world_book_create_content_hint_text',
  name: 'world_book_create_name_hint_text',
  introduction: 'world_book_create_abstract_hint_text',
}

const StepIndicator = observer(function StepIndicator({ create }: CreateProps) {
  const { place, steps } = create
  return (
    <ol className={styles.indicator}>
      {steps.map((step, index) => (
        <li
          key={step}
          className={index <= place ? styles.reached : ''}
          aria-label={`${index + 1}/${steps.length}`}
          aria-current={index === place ? 'step' : undefined}
        />
      ))}
    </ol>
  )
})

const TagsStep = observer(function TagsStep({ create }: CreateProps) {
  const { mode, edited, tags } = create
  return (
    <div className={styles.tags}>
      {!(edited && mode === 'DND') && <h2 className={styles.title}>{translate('world_book_create_tag_title')}</h2>}
      {mode === 'COC' && <p className={styles.subtitle}>{translate('world_book_create_subtitle')}</p>}
      <WorldBookTagPicker tags={tags} onRetry={create.loadLabels} />
    </div>
  )
})

const TextStepPage = observer(function TextStepPage({ create, step }: CreateProps & { step: TextStep }) {
  const { texts, mode } = create
  const change = (text: string) => {
    texts[step] = text
  }
  const maxLength = longestTexts[step]
  const isLine = step === 'name'
  return (
    <div className={styles.text}>
      <div className={styles.head}>
        <h2 className={styles.title}>{translate(titles[step])}</h2>
        {mode === 'DND' && <AiCreateButton isBusy={create.isWriting(step)} onPressed={() => void create.suggest(step)} />}
      </div>
      {mode === 'COC' ? (
        <FormLineInput
          value={texts[step]}
          onChanged={change}
          hint={translate('world_book_coc_create_name_hint_text')}
          maxLength={maxLength}
          actionKey="done"
        />
      ) : (
        <CountedTextInput
          className={isLine ? '' : styles.area}
          value={texts[step]}
          onChanged={change}
          hint={translate(hints[step])}
          maxLength={maxLength}
          height={isLine ? 44 : '100%'}
          oneLine={isLine}
          showDelete={isLine}
        />
      )}
    </div>
  )
})

const BottomBar = observer(function BottomBar({ create }: CreateProps) {
  const { edited, place, canContinue } = create
  const goOn = () => {
    dismissKeyboard()
    create.goOn()
  }
  return (
    <div className={styles.bar}>
      {!edited && place > 0 && (
        <>
          <IconButton
            className={styles.back}
            icon="assets/images/icons/icon_arrow_left.png"
            label={translate('back')}
            onPressed={create.goBack}
          />
          <AppButton
            className={styles.draft}
            label={translate('world_book_create_save_draft')}
            backgroundColor="field"
            onPressed={create.saveDraft}
          />
        </>
      )}
      <AppButton className={styles.main} label={translate(edited ? 'complete' : 'next_step')} disabled={!canContinue} onPressed={goOn} />
    </div>
  )
})

function titleOf({ mode, edited }: WorldBookCreateController): TextKey {
  if (mode === 'COC') return 'world_book_coc_mode_label'
  if (edited) return edited === 'tags' ? 'world_book_edit_tag_title' : 'world_book_edit_abstract_title'
  return 'world_book_create_title'
}

export default observer(function WorldBookCreatePage() {
  const create = useController(WorldBookCreateController)
  const { edited, steps, place, mode } = create
  useBack(() => {
    if (!create.isUnsaved) return false
    void create.leave()
    return true
  })
  const pageOf = (step: CreateStep): ReactNode =>
    step === 'tags' ? <TagsStep create={create} /> : <TextStepPage create={create} step={step} />
  return (
    <PageFrame title={translate(titleOf(create))} leading={edited ? 'back' : 'close'}>
      <div className={styles.page}>
        {!edited && mode === 'DND' && <StepIndicator create={create} />}
        <StepPages index={edited ? 0 : place} pages={(edited ? [edited] : steps).map(pageOf)} duration={mode === 'COC' ? 350 : 300} />
        <BottomBar create={create} />
      </div>
    </PageFrame>
  )
})
