import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate, translateWithArgs } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { AiCreateButton } from '../../ui/forms/AiCreateButton'
import { FormTextInput } from '../../ui/forms/FormTextInput'
import { TipRow } from '../../ui/forms/TipRow'
import { TitledField } from '../../ui/forms/TitledField'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { StylePicker } from '../styles/StylePicker'
import { DrawingInputController, longestBuiltInPrompt, longestPrompt } from './DrawingInputController'
import styles from './DrawingPage.module.css'
import { SeedImageSection } from './SeedImageSection'

export { DrawingInputController }

interface DrawingProps {
  drawing: DrawingInputController
}
const sectionTitle = { size: 16, weight: 600 }

const BasicForm = observer(function BasicForm({ drawing }: DrawingProps) {
  const ai = <AiCreateButton isBusy={drawing.busyPrompt === 'description'} onPressed={() => void drawing.describe()} />
  return (
    <TitledField title={translate('drawing_image_description_title')} titleStyle={sectionTitle} required titleTrailing={ai}>
      <FormTextInput
        value={drawing.description}
        hint={translate('drawing_positive_custom_hint_text')}
        maxLength={longestPrompt}
        autoGrow
        showCounter
        onChanged={(text) => {
          drawing.description = text
        }}
      />
    </TitledField>
  )
})

interface PromptProps extends DrawingProps {
  prompt: 'userPrompt' | 'userNegativePrompt'
  hint: string
}
const PromptField = observer(function PromptField({ drawing, prompt, hint }: PromptProps) {
  const translation =
    drawing.busyPrompt === prompt ? (
      <LoadingIndicator size={16} />
    ) : (
      <PressFade className={styles.translate} fingerSized onPressed={() => void drawing.translatePrompt(prompt)}>
        {translate('drawing_translate_title')}
      </PressFade>
    )
  return (
    <TitledField
      title={translate('drawing_image_description_title')}
      required
      titleTrailing={translation}
      gap={<TipRow className={styles.tip} text={translate('drawing_tip_content')} />}
    >
      <FormTextInput
        value={drawing[prompt]}
        hint={hint}
        maxLength={longestPrompt}
        baseHeight={120}
        autoGrow
        showCounter
        onChanged={(text) => {
          drawing[prompt] = text
        }}
      />
    </TitledField>
  )
})

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <TitledField title={title} titleStyle={sectionTitle} required>
    <div className={styles.box}>{children}</div>
  </TitledField>
)

const AdvancedForm = observer(function AdvancedForm({ drawing }: DrawingProps) {
  return (
    <>
      <Group title={translate('drawing_positive_prompt_title')}>
        <TitledField title={translate('drawing_built_in_prompt_title')} required>
          <FormTextInput
            value={drawing.builtInPrompt}
            hint={translate('drawing_built_in_prompt_hint_text')}
            maxLength={longestBuiltInPrompt}
            baseHeight={80}
            autoGrow
            onChanged={(text) => {
              drawing.builtInPrompt = text
            }}
          />
        </TitledField>
        <PromptField drawing={drawing} prompt="userPrompt" hint={translate('drawing_positive_custom_hint_text')} />
      </Group>
      <Group title={translate('drawing_negative_prompt_title')}>
        <PromptField drawing={drawing} prompt="userNegativePrompt" hint={translate('drawing_negative_custom_hint_text')} />
      </Group>
    </>
  )
})

const Balance = observer(function Balance({ drawing }: DrawingProps) {
  return (
    <span className={styles.balance}>
      <AssetImage name="assets/images/photo_paper/photo_paper_icon.png" size={16} />
      {drawing.photoPaperBalance}
    </span>
  )
})

const Cost = observer(function Cost({ drawing }: DrawingProps) {
  if (!drawing.selectedStyle) return null
  return (
    <p className={styles.cost}>
      {translateWithArgs('photo_paper_cost_title', drawing.cost)}
      <AssetImage name="assets/images/photo_paper/photo_paper_icon.png" size={16} />
      {drawing.seedImageUrl && translate('add_seed_image_cost_suppl')}
    </p>
  )
})

/** Where the user says what is to be drawn, and how. */
export default observer(function DrawingPage() {
  const drawing = useController(DrawingInputController)
  const { close } = useRoute()
  useDiscardQuestion(() => drawing.hasChanges, close)
  const create = () => {
    const result = drawing.create()
    if (result) close(result)
  }
  return (
    <PageFrame title={translate('create_keepsakes_title')} trailing={<Balance drawing={drawing} />}>
      <div className={styles.page}>
        <div className={styles.form}>
          <StylePicker
            isLoading={drawing.stylesLoading}
            onRetry={drawing.loadStyles}
            selected={drawing.selectedStyle}
            onChosen={drawing.selectStyle}
          />
          {drawing.basicMode ? <BasicForm drawing={drawing} /> : <AdvancedForm drawing={drawing} />}
          <PressFade className={styles.mode} fingerSized onPressed={drawing.toggleMode}>
            <AssetImage name="assets/images/common/paint_style_switch_icon.png" size={16} />
            {translate(drawing.basicMode ? 'advanced_mode' : 'basic_mode')}
          </PressFade>
          <SeedImageSection drawing={drawing} />
        </div>
        <div className={styles.bar}>
          <AppButton label={translate('custom_character_appearance_create')} disabled={!drawing.canCreate} onPressed={create} />
          <Cost drawing={drawing} />
        </div>
      </div>
    </PageFrame>
  )
})
