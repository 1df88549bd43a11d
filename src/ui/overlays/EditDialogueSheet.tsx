import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { textByLocale, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { AppButton } from '../controls/AppButton'
import { TitledTextArea } from '../forms/titledInputs'
import { useDiscardQuestion } from './discardQuestion'
import styles from './EditDialogueSheet.module.css'
import { SheetFrame } from './SheetFrame'

interface DialogueEdit {
  text: string
  /** The text that was typed last time and not saved. */
  typed?: string
  onTyped?: (text: string) => void
  /** False when it failed: the sheet stays open, with the text. */
  save: (text: string) => Promise<boolean>
}

const EditDialogueSheet = observer(function EditDialogueSheet({
  text: before,
  typed,
  onTyped,
  save,
  close,
}: DialogueEdit & { close: () => void }) {
  const [text, setText] = useState(typed || before)
  const change = (changed: string) => {
    setText(changed)
    onTyped?.(changed)
  }
  useDiscardQuestion(() => text !== before, close)
  const longText = textByLocale(200, { zh: 150, ja: 150 })
  return (
    <SheetFrame title={translate('edit_dialogue_title')} close={close}>
      <TitledTextArea
        className={styles.input}
        value={text}
        onChanged={change}
        label={translate('edit_dialogue_title')}
        baseHeight={138}
        initiallyExpanded={before.length > longText}
        showCounter={false}
        autoFocus
      />
      <AppButton label={translate('confirm')} disabled={!text} onPressed={async () => (await save(text)) && close()} />
    </SheetFrame>
  )
})

/** The user rewrites a dialogue's text. */
export const showEditDialogueSheet = (edit: DialogueEdit) =>
  nav.openSheet(({ close }) => <EditDialogueSheet {...edit} close={close} />, { barrier: 0.68 })
