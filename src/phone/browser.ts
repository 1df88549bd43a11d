import { parseAddress } from '../kit/text'
import { isNative } from './platform'

const plugin = () => import('@capacitor/inappbrowser')

const isWebAddress = (address: string) => /^https?:\/\//i.test(address) && !!parseAddress(address)

/** Shows a web page over the app, in a browser of its own. Other addresses, and a phone without a browser, do nothing. */
export async function launchExternalUrl(address: string) {
  if (!isWebAddress(address)) return
  try {
    if (!isNative) return void window.open(address, '_blank', 'noopener,noreferrer')
    const { DefaultSystemBrowserOptions, InAppBrowser } = await plugin()
    await InAppBrowser.openInSystemBrowser({ url: address, options: DefaultSystemBrowserOptions })
  } catch {}
}

/** Some pages know by their cookies who saw them. */
export async function forgetWebPages() {
  if (isNative) await (await import('@capacitor/core')).CapacitorCookies.clearAllCookies()
}

export interface WebViewEvents {
  onLoaded: () => void
  onClosed: () => void
}
/** On the phone only: a web view without the app's plugins and storage, over the whole app. Returns its end. */
export async function openSeparateWebView(address: string, closeLabel: string, { onLoaded, onClosed }: WebViewEvents) {
  const { DefaultWebViewOptions, InAppBrowser } = await plugin()
  const loaded = await InAppBrowser.addListener('browserPageLoaded', onLoaded)
  const closed = await InAppBrowser.addListener('browserClosed', onClosed)
  const end = async () => {
    await Promise.all([loaded.remove(), closed.remove()])
    // An iPhone gives no answer when the user has closed it.
    InAppBrowser.close().catch(() => {})
  }
  try {
    const options = { ...DefaultWebViewOptions, showURL: false, closeButtonText: closeLabel }
    await InAppBrowser.openInWebView({ url: address, options })
  } catch (error) {
    await end()
    throw error
  }
  return end
}
