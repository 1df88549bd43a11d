import { observer } from 'mobx-react-lite'
import { textByLocale } from '../../i18n/translate'
import { wordsOf } from '../../i18n/words'
import styles from './UnfinishedNote.module.css'

const word = wordsOf({ missing: { en: 'Still to do: ', zh: '待完成：', ja: '未完了：' } })
export const unfinishedText = (unfinished: readonly string[]) =>
  word('missing') + unfinished.join(textByLocale(', ', { zh: '、', ja: '、' }))

/** Says in a form's bar why the button below it cannot be pressed yet. */
export const UnfinishedNote = observer(function UnfinishedNote({ form: { unfinished } }: { form: { unfinished: readonly string[] } }) {
  return unfinished.length > 0 && <p className={styles.note}>{unfinishedText(unfinished)}</p>
})
