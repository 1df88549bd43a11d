import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import { tapRegion } from '../../ui/forms/keyboard'
import { spokenName } from '../../ui/text/spokenNames'
import styles from './CustomTagSheet.module.css'

interface CustomTagSheetProps {
  maxLength: number
  close: (name?: string) => void
}

const CustomTagSheet = observer(function CustomTagSheet({ maxLength, close }: CustomTagSheetProps) {
  const [name, setName] = useState('')
  const confirm = (typed: string) => typed.trim() && close(typed.trim())
  return (
    <div className={styles.sheet} {...tapRegion}>
      <div className={styles.header}>
        <IconButton icon="assets/images/icons/icon_close.png" label={spokenName('close')} onPressed={() => close()} />
        <h2 className={styles.title}>{translate('world_book_create_add_tag_title')}</h2>
        <PressFade className={styles.confirm} fingerSized disabled={!name.trim()} onPressed={() => confirm(name)}>
          {translate('YES')}
        </PressFade>
      </div>
      <CountedTextInput
        value={name}
        onChanged={setName}
        // The text names one limit; which one holds depends on the language and on what is tagged.
        hint={translate('world_book_create_add_tag_hint_text').replace('20', String(maxLength))}
        maxLength={maxLength}
        height={44}
        oneLine
        showDelete
        autoFocus
        actionKey="done"
        onAction={confirm}
      />
    </div>
  )
})

/** Asks for a tag of the user's own. Resolves with nothing when none was confirmed. */
export const showAddCustomTagSheet = (maxLength: number): Promise<string | undefined> =>
  nav.openSheet<string>(({ close }) => <CustomTagSheet maxLength={maxLength} close={close} />, { barrier: 0.3 })
