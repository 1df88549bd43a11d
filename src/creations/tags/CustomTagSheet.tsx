import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { useEnteredText } from '../../session/useEnteredText'
import { PressFade } from '../../ui/controls/PressFade'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import { SheetFrame } from '../../ui/overlays/SheetFrame'
import styles from './CustomTagSheet.module.css'

interface CustomTagSheetProps {
  maxLength: number
  close: (name?: string) => void
}

const CustomTagSheet = observer(function CustomTagSheet({ maxLength, close }: CustomTagSheetProps) {
  const tag = useEnteredText('own tag')
  const name = tag.text
  const confirm = (typed: string) => typed.trim() && close(typed.trim())
  const confirmButton = (
    <PressFade className={styles.confirm} fingerSized disabled={!name.trim()} onPressed={() => confirm(name)}>
      {translate('YES')}
    </PressFade>
  )
  return (
    <SheetFrame title={translate('world_book_create_add_tag_title')} close={close} trailing={confirmButton}>
      <CountedTextInput
        value={name}
        onChanged={(text) => {
          tag.text = text
        }}
        // The text contains the number 20, but the limit depends on the language and on what is tagged.
        hint={translate('world_book_create_add_tag_hint_text').replace('20', String(maxLength))}
        maxLength={maxLength}
        height={44}
        oneLine
        showDelete
        autoFocus
        actionKey="done"
        onAction={confirm}
      />
    </SheetFrame>
  )
})

/** Asks for a tag of the user's own. Resolves with nothing when none was confirmed. */
export const showAddCustomTagSheet = (maxLength: number): Promise<string | undefined> =>
  nav.openSheet<string>(({ close }) => <CustomTagSheet maxLength={maxLength} close={close} />, { barrier: 0.3 })
