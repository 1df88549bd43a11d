import { observer } from 'mobx-react-lite'
import { PressFade } from '../../ui/controls/PressFade'
import { listWord } from '../../ui/lists/words'
import type { DreamCharacterController } from './DreamCharacterController'
import styles from './StyleRetry.module.css'

/** Stands where the price would, when it could not be had. */
export const StyleRetry = observer(function StyleRetry({ dream }: { dream: DreamCharacterController }) {
  return (
    <p className={styles.retry}>
      {listWord('loadFailed')}
      <PressFade className={styles.again} fingerSized onPressed={() => void dream.loadStyle()}>
        {listWord('tryAgain')}
      </PressFade>
    </p>
  )
})
