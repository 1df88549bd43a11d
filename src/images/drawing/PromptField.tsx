import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { FormTextInput } from '../../ui/forms/FormTextInput'
import { TipRow } from '../../ui/forms/TipRow'
import { TitledField } from '../../ui/forms/TitledField'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import styles from './PromptField.module.css'
import type { TextRewriter } from './TextRewriter'

interface PromptFieldProps<Name extends string> {
  title: string
  /** The object that holds the prompt. `name` is its key there. */
  texts: Record<Name, string>
  name: Name
  rewriter: TextRewriter<Name>
  hint: string
  maxLength: number
  required?: boolean
}

/** A prompt that the user writes, and can have translated for the image generator. */
export const PromptField = observer(function PromptField<Name extends string>(props: PromptFieldProps<Name>) {
  const { title, texts, name, rewriter, hint, maxLength, required = true } = props
  const translation =
    rewriter.busy === name ? (
      <LoadingIndicator size={16} />
    ) : (
      <PressFade className={styles.translate} fingerSized onPressed={() => void rewriter.translate(name)}>
        {translate('drawing_translate_title')}
      </PressFade>
    )
  return (
    <TitledField
      title={title}
      required={required}
      titleTrailing={translation}
      gap={<TipRow className={styles.tip} text={translate('drawing_tip_content')} />}
    >
      <FormTextInput
        value={texts[name]}
        hint={hint}
        maxLength={maxLength}
        baseHeight={120}
        autoGrow
        onChanged={(text) => {
          texts[name] = text
        }}
      />
    </TitledField>
  )
}) as <Name extends string>(props: PromptFieldProps<Name>) => React.ReactNode

/** The label is the mode that it switches to. */
export const ModeSwitch = observer(function ModeSwitch({ isBasic, onPressed }: { isBasic: boolean; onPressed: () => void }) {
  return (
    <PressFade className={styles.mode} fingerSized onPressed={onPressed}>
      <AssetImage name="assets/images/common/paint_style_switch_icon.png" size={16} />
      {translate(isBasic ? 'advanced_mode' : 'basic_mode')}
    </PressFade>
  )
})
