import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { translate } from '../i18n/translate'
import type { OpenRoute } from '../kit/navigator'
import { nav, PageNotFetched } from '../kit/navigator'
import { logError } from '../service/log'
import { sessionService } from '../session/SessionService'
import { AppButton } from '../ui/controls/AppButton'
import { AssetImage } from '../ui/controls/AssetImage'
import { PageFrame } from '../ui/controls/PageFrame'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import styles from './ErrorPage.module.css'

/**
 * Loads the app anew. Browsers from before 2026 do not try again to fetch a module that failed to load, and after an update
 * its file has another name.
 */
async function startAnew() {
  await fetch(location.href, { cache: 'no-store' })
  location.reload()
}
const fetchAgain = (route: OpenRoute) =>
  whileLoading(nav.fetchAgain(route).catch(startAnew)).catch(() => showToast(translate('connect_error')))

/** Shown in place of a page that threw an error or could not be loaded. */
export const ErrorPage = observer(function ErrorPage({ error, route }: { error: unknown; route: OpenRoute }) {
  useEffect(() => {
    logError(`Page error: ${route.name}`, error)
  }, [error, route])
  const isMissing = error instanceof PageNotFetched
  const leave = () => (nav.openRoutes.length > 1 ? nav.closeRoute(undefined, route) : sessionService.goToStartRoute())
  return (
    <PageFrame onLeadingTap={leave}>
      <div className={styles.page}>
        <AssetImage name="assets/images/common/common_empty_icon.png" size={120} />
        <p>{translate(isMissing ? 'connect_error' : 'unknown_error')}</p>
        {isMissing && <AppButton label={translate('try_again')} width={160} onPressed={() => void fetchAgain(route)} />}
        <AppButton label={translate('back')} width={160} backgroundColor={isMissing ? 'card' : undefined} onPressed={leave} />
      </div>
    </PageFrame>
  )
})
