import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { translate } from '../../i18n/translate'
import { smoothly } from '../../kit/motion'
import { useBack, useController, useRoute } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { unfoldTime } from '../../ui/controls/useSmoothHeight'
import { FormColumn } from '../../ui/forms/FormColumn'
import { FormTextInput } from '../../ui/forms/FormTextInput'
import { TipRow } from '../../ui/forms/TipRow'
import { TitledField } from '../../ui/forms/TitledField'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { TipIcon } from '../../ui/overlays/TipIcon'
import { PhotoPaperBalance, PhotoPaperCost } from '../../wallet/PhotoPaper'
import { ModeSwitch, PromptField } from '../drawing/PromptField'
import { DreamInputController, longestBuiltInPrompt, longestDescription } from './DreamInputController'
import styles from './DreamInputPage.module.css'
import { StyleRetry } from './StyleRetry'
import { TagSectionView } from './TagSectionView'

export { DreamInputController }

interface DreamProps {
  dream: DreamInputController
}

const Description = observer(function Description({ dream }: DreamProps) {
  return (
    <TitledField title={translate('make_dream_scene_description_title')} required>
      <FormTextInput
        value={dream.sceneDescription}
        hint={translate('make_dream_hint_text')}
        maxLength={longestDescription}
        autoGrow
        onChanged={(text) => {
          dream.sceneDescription = text
        }}
      />
    </TitledField>
  )
})

const Prompts = observer(function Prompts({ dream }: DreamProps) {
  const shared = { texts: dream, rewriter: dream.rewriter, hint: translate('make_dream_hint_text'), maxLength: longestDescription }
  return (
    <>
      <TitledField
        title={translate('dream_built_in_prompt_title')}
        titleTrailing={<TipIcon text={translate('dream_photo_paper_notice')} />}
        gap={<TipRow className={styles.tip} text={translate('editable_title')} />}
      >
        <FormTextInput
          value={dream.builtInPrompt}
          hint={translate('make_dream_hint_text')}
          maxLength={longestBuiltInPrompt}
          baseHeight={80}
          autoGrow
          onChanged={(text) => {
            dream.builtInPrompt = text
          }}
        />
      </TitledField>
      <PromptField
        {...shared}
        name="positivePrompt"
        title={translate('make_dream_positive_prompt_title') + translate('make_dream_positive_prompt_subtitle')}
      />
      <PromptField
        {...shared}
        name="negativePrompt"
        title={translate('make_dream_negative_prompt_title') + translate('make_dream_negative_prompt_subtitle')}
        required={false}
      />
    </>
  )
})

const Sections = observer(function Sections({ dream }: DreamProps) {
  const { sections, openSection, toggleSection } = dream
  const box = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!openSection) return
    // Scrolls to a section that unfolds below the edge of the screen.
    const view = box.current?.children[sections.indexOf(openSection)]
    const timer = setTimeout(() => view?.scrollIntoView({ behavior: smoothly(), block: 'nearest' }), unfoldTime)
    return () => clearTimeout(timer)
  }, [openSection, sections])
  return (
    <div ref={box} className={styles.sections}>
      {sections.map((section) => (
        <TagSectionView key={section.kind} section={section} isOpen={section === openSection} onToggle={toggleSection} />
      ))}
    </div>
  )
})

const askToLeave = () =>
  showConfirmDialog({
    title: translate('inputed_notice_title'),
    content: translate('inputed_notice_subtitle'),
    confirmLabel: translate('inputed_notice_comfirm'),
  })

/** Where the user says what happens in a dream. */
export default observer(function DreamInputPage() {
  const dream = useController(DreamInputController)
  const { close } = useRoute()
  useBack(() => {
    if (!dream.hasChanges) return false
    void askToLeave().then((answer) => answer === 'confirm' && close())
    return true
  })
  const bar = (
    <>
      <AppButton label={translate('make_dream_submit')} disabled={!dream.canSend} onPressed={dream.send} />
      <div className={styles.cost}>
        {dream.style && <PhotoPaperCost sheets={dream.cost} />}
        {dream.hasNoStyle && <StyleRetry onRetry={dream.loadStyle} />}
      </div>
    </>
  )
  return (
    <PageFrame title={translate('make_dream_title')} trailing={<PhotoPaperBalance />}>
      <FormColumn bar={bar}>
        {dream.basicMode ? <Description dream={dream} /> : <Prompts dream={dream} />}
        <ModeSwitch isBasic={dream.basicMode} onPressed={dream.toggleMode} />
        <Sections dream={dream} />
      </FormColumn>
    </PageFrame>
  )
})
