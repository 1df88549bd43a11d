import { setAttributionCustomerUserId, setUpAttribution } from '../phone/attribution'
import { setUpLine } from '../phone/line'
import { setUpWeChat } from '../phone/wechat'
import { appConfig } from '../service/config'
import { settings } from '../service/settings'
import { configureLoadingOverlay, whileLoading } from '../ui/feedback/loadingOverlay'
import { sessionService } from './SessionService'

/** What to do with a link that opened the app; set by the feature that resolves links. */
export const deepLinks = { open: (_link: string) => {} }

/**
 * Sign-in and attribution SDKs, once a run. One that fails leaves the others alone.
 * Google's needs no set-up here: the native project carries its options.
 */
export async function initThirdPartySdks() {
  if (appConfig.sdksInitialised) return
  appConfig.sdksInitialised = true
  sessionService.onSessionStart = (userId) => void setAttributionCustomerUserId(userId).catch(() => {})
  configureLoadingOverlay()
  const { attributionKey, appStoreId, wechatAppId, lineChannelId, universalLink } = settings
  await Promise.allSettled([
    setUpAttribution({ key: attributionKey, appId: appStoreId, onDeepLink: (link) => deepLinks.open(link) }),
    appConfig.isOverseas ? setUpLine(lineChannelId) : setUpWeChat(wechatAppId, universalLink),
  ])
}
/** In Chinese app markets nothing is set up before the user agrees, or has agreed to be signed in. */
export const mayInitSdksAtStart = () => appConfig.releaseChannel !== 'ANDROID_MARKET_CN' || sessionService.isSignedIn

/** When the privacy terms are agreed to. */
export async function initSdksAfterConsent() {
  if (appConfig.releaseChannel !== 'ANDROID_MARKET_CN' || appConfig.sdksInitialised) return
  await whileLoading(initThirdPartySdks())
}
