import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './StyleRetry.module.css'

/** Shown in place of the price if that could not be loaded. */
export const StyleRetry = observer(function StyleRetry({ onRetry }: { onRetry: () => unknown }) {
  return (
    <p className={styles.retry}>
      {translate('load_failed')}
      <PressFade className={styles.again} fingerSized onPressed={() => void onRetry()}>
        {translate('try_again')}
      </PressFade>
    </p>
  )
})
