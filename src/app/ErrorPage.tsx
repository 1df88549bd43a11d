import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { translate } from '../i18n/translate'
import type { OpenRoute } from '../kit/navigator'
import { nav } from '../kit/navigator'
import { AppButton } from '../ui/controls/AppButton'
import { AssetImage } from '../ui/controls/AssetImage'
import { PageFrame } from '../ui/controls/PageFrame'
import { spokenName } from '../ui/text/spokenNames'
import styles from './ErrorPage.module.css'
import { logError } from './log'
import { sessionService } from './SessionService'

/** Takes the place of a page that failed while it was drawn. */
export const ErrorPage = observer(function ErrorPage({ error, route }: { error: unknown; route: OpenRoute }) {
  useEffect(() => {
    logError(`Page error: ${route.name}`, error)
  }, [error, route])
  const leave = () => (nav.openRoutes.length > 1 ? nav.closeRoute(undefined, route) : sessionService.goToStartRoute())
  return (
    <PageFrame onLeadingTap={leave}>
      <div className={styles.page}>
        <AssetImage name="assets/images/common/common_empty_icon.png" size={120} />
        <p>{translate('unknown_error')}</p>
        <AppButton label={spokenName('back')} width={160} onPressed={leave} />
      </div>
    </PageFrame>
  )
})
