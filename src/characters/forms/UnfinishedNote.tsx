import { observer } from 'mobx-react-lite'
import { textByLocale } from '../../i18n/translate'
import { wordsOf } from '../../i18n/words'
import styles from './forms.module.css'

const word = wordsOf({ missing: { en: 'Still to do: ', zh: '待完成：', ja: '未完了：' } })
export const unfinishedText = (unfinished: readonly string[]) =>
  word('missing') + unfinished.join(textByLocale(', ', { zh: '、', ja: '、' }))

/** Says why the button below it cannot be pressed yet. */
export const UnfinishedNote = observer(function UnfinishedNote({ form }: { form: { unfinished: readonly string[] } }) {
  const { unfinished } = form
  if (!unfinished.length) return null
  return <p className={styles.unfinished}>{unfinishedText(unfinished)}</p>
})
