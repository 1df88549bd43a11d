import { observer } from 'mobx-react-lite'
import { textByLocale } from '../../i18n/translate'
import { wordsOf } from '../../i18n/words'
import styles from './forms.module.css'

const word = wordsOf({ missing: { en: 'Still to do: ', zh: '待完成：', ja: '未完了：' } })
export const unfinishedText = (unfinished: readonly string[]) =>
  word('missing') + unfinished.join(textByLocale(', ', { zh: '、', ja: '、' }))

interface UnfinishedNoteProps {
  form: { unfinished: readonly string[] }
  /** It lies in the button's bar; without it, above the bar. */
  inBar?: boolean
}
/** Says why the button below it cannot be pressed yet. */
export const UnfinishedNote = observer(function UnfinishedNote({ form: { unfinished }, inBar }: UnfinishedNoteProps) {
  if (!unfinished.length) return null
  return <p className={`${styles.unfinished} ${inBar ? '' : styles.strip}`}>{unfinishedText(unfinished)}</p>
})
