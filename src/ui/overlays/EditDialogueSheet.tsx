import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { textByLocale, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { AppButton } from '../controls/AppButton'
import { TitledTextArea } from '../forms/titledInputs'
import { useDiscardQuestion } from './discardQuestion'
import styles from './EditDialogueSheet.module.css'
import { SheetFrame } from './SheetFrame'

interface EditDialogueSheetProps {
  text: string
  close: (text?: string) => void
}

const EditDialogueSheet = observer(function EditDialogueSheet({ text: before, close }: EditDialogueSheetProps) {
  const [text, setText] = useState(before)
  useDiscardQuestion(() => text !== before, close)
  const longText = textByLocale(200, { zh: 150, ja: 150 })
  return (
    <SheetFrame title={translate('edit_dialogue_title')} close={close}>
      <TitledTextArea
        className={styles.input}
        value={text}
        onChanged={setText}
        label={translate('edit_dialogue_title')}
        baseHeight={138}
        initiallyExpanded={before.length > longText}
        showCounter={false}
        autoFocus
      />
      <AppButton label={translate('confirm')} disabled={!text} onPressed={() => close(text)} />
    </SheetFrame>
  )
})

/** The user rewrites a dialogue's text. Resolves with the new text, or with nothing when it was not confirmed. */
export const showEditDialogueSheet = (text: string): Promise<string | undefined> =>
  nav.openSheet<string>(({ close }) => <EditDialogueSheet text={text} close={close} />, { barrier: 0.68 })
