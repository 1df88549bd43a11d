import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { launchExternalUrl } from '../../phone/browser'
import { isNative } from '../../phone/platform'
import { IconButton } from '../controls/IconButton'
import { PageFrame } from '../controls/PageFrame'
import styles from './WebPage.module.css'
import { WebPageController } from './WebPageController'

export { WebPageController }

// Scripts may run, but without `allow-same-origin`: they cannot reach the app's storage or the page around them.
const allowed = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox'

export default observer(function WebPage() {
  const page = useController(WebPageController)
  return (
    <PageFrame
      title={page.title}
      topBarBottom={
        <div className={styles.track}>
          {page.isLoading && <div className={styles.progress} role="progressbar" aria-label={translate('spoken_loading')} />}
        </div>
      }
      trailing={
        // Many pages do not allow to be shown inside another one.
        !isNative && (
          <IconButton
            icon="assets/images/icons/icon_link.png"
            label={translate('open_in_browser')}
            onPressed={() => launchExternalUrl(page.address)}
          />
        )
      }
    >
      {!isNative && (
        <iframe
          className={`${styles.frame} ${page.isLoading ? styles.loading : ''}`}
          title={page.title}
          src={page.address}
          sandbox={allowed}
          referrerPolicy="no-referrer"
          onLoad={() => page.finishLoading()}
        />
      )}
    </PageFrame>
  )
})
