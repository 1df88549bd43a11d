import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { AiCreateButton } from '../../ui/forms/AiCreateButton'
import { FormCard, sectionTitle } from '../../ui/forms/FormCard'
import { FormColumn } from '../../ui/forms/FormColumn'
import { FormTextInput } from '../../ui/forms/FormTextInput'
import { TitledField } from '../../ui/forms/TitledField'
import { UnfinishedNote } from '../../ui/forms/UnfinishedNote'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { PhotoPaperBalance, PhotoPaperCost } from '../../wallet/PhotoPaper'
import { StylePicker } from '../styles/StylePicker'
import { DrawingInputController, longestBuiltInPrompt, longestPrompt } from './DrawingInputController'
import { ModeSwitch, PromptField } from './PromptField'
import { SeedImageSection } from './SeedImageSection'

export { DrawingInputController }

interface DrawingProps {
  drawing: DrawingInputController
}

const BasicForm = observer(function BasicForm({ drawing }: DrawingProps) {
  const ai = drawing.canDescribe && (
    <AiCreateButton isBusy={drawing.rewriter.busy === 'description'} onPressed={() => void drawing.describe()} />
  )
  return (
    <TitledField title={translate('drawing_image_description_title')} titleStyle={sectionTitle} required titleTrailing={ai}>
      <FormTextInput
        value={drawing.description}
        hint={translate('drawing_positive_custom_hint_text')}
        maxLength={longestPrompt}
        autoGrow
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
const Prompt = observer(function Prompt({ drawing, prompt, hint }: PromptProps) {
  return (
    <PromptField
      title={translate('drawing_image_description_title')}
      texts={drawing}
      name={prompt}
      rewriter={drawing.rewriter}
      hint={hint}
      maxLength={longestPrompt}
    />
  )
})

const AdvancedForm = observer(function AdvancedForm({ drawing }: DrawingProps) {
  return (
    <>
      <FormCard required title={translate('drawing_positive_prompt_title')}>
        <TitledField title={translate('drawing_built_in_prompt_title')} required>
          <FormTextInput
            value={drawing.builtInPrompt}
            hint={translate('drawing_built_in_prompt_hint_text')}
            maxLength={longestBuiltInPrompt}
            baseHeight={80}
            autoGrow
            showCounter={false}
            onChanged={(text) => {
              drawing.builtInPrompt = text
            }}
          />
        </TitledField>
        <Prompt drawing={drawing} prompt="userPrompt" hint={translate('drawing_positive_custom_hint_text')} />
      </FormCard>
      <FormCard required title={translate('drawing_negative_prompt_title')}>
        <Prompt drawing={drawing} prompt="userNegativePrompt" hint={translate('drawing_negative_custom_hint_text')} />
      </FormCard>
    </>
  )
})

/** The page where the user describes what to draw, and how. */
export default observer(function DrawingPage() {
  const drawing = useController(DrawingInputController)
  const { close } = useRoute()
  useDiscardQuestion(() => drawing.hasChanges, close)
  const create = () => {
    const result = drawing.create()
    if (result) close(result)
  }
  const bar = (
    <>
      <AppButton label={translate('custom_character_appearance_create')} disabled={!drawing.canCreate} onPressed={create} />
      {drawing.selectedStyle ? (
        <PhotoPaperCost sheets={drawing.cost}>{drawing.seedImageUrl && translate('add_seed_image_cost_suppl')}</PhotoPaperCost>
      ) : (
        <UnfinishedNote form={drawing} />
      )}
    </>
  )
  return (
    <PageFrame title={translate('create_keepsakes_title')} trailing={<PhotoPaperBalance />}>
      <FormColumn bar={bar}>
        <StylePicker
          isLoading={drawing.stylesLoading}
          onRetry={drawing.loadStyles}
          selected={drawing.selectedStyle}
          onChosen={drawing.selectStyle}
        />
        {drawing.basicMode ? <BasicForm drawing={drawing} /> : <AdvancedForm drawing={drawing} />}
        <ModeSwitch isBasic={drawing.basicMode} onPressed={drawing.toggleMode} />
        <SeedImageSection drawing={drawing} />
      </FormColumn>
    </PageFrame>
  )
})
