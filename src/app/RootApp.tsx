import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { translate } from '../i18n/translate'
import { NavigatorView } from '../kit/NavigatorView'
import type { OpenRoute } from '../kit/navigator'
import { platform } from '../phone/platform'
import { StartLogoOverlay } from '../signin/launch/StartLogoOverlay'
import { LoadingOverlayHost } from '../ui/feedback/loadingOverlay'
import { ToastHost } from '../ui/feedback/toast'
import { AppFrame } from '../ui/theme/AppFrame'
import { ErrorPage } from './ErrorPage'

const errorPage = (error: unknown, route: OpenRoute) => <ErrorPage error={error} route={route} />

export const RootApp = observer(function RootApp() {
  const title = translate('Nuvra')
  useEffect(() => {
    document.title = title
  }, [title])
  return (
    <AppFrame>
      <NavigatorView fallback={errorPage} edgeSwipe={platform === 'ios'} />
      <StartLogoOverlay />
      <LoadingOverlayHost />
      <ToastHost />
    </AppFrame>
  )
})
