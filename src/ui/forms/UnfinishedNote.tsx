import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import styles from './UnfinishedNote.module.css'

export const unfinishedText = (unfinished: readonly string[]) => translate('form_unfinished_prefix') + unfinished.join(translate('comma'))

/** Explains why the button below cannot be pressed yet. */
export const UnfinishedNote = observer(function UnfinishedNote({ form: { unfinished } }: { form: { unfinished: readonly string[] } }) {
  return unfinished.length > 0 && <p className={styles.note}>{unfinishedText(unfinished)}</p>
})
