import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../controls/AssetImage'
import styles from './ForbiddenCover.module.css'

/** Lies over a picture that the service has taken down. Its parent is the picture's box. */
export const ForbiddenCover = observer(function ForbiddenCover() {
  return (
    <div className={styles.cover}>
      <AssetImage name="assets/images/common/forbidden.png" className={styles.sign} />
      {/* In Japanese the last phrase is longer than a line of the smallest covers. */}
      <span className={styles.text}>{translate('content_forbidden_title').replace('ください', '\u200bください')}</span>
    </div>
  )
})
