import { parseAddress } from '../kit/text'
import { isNative } from './platform'

const plugin = () => import('@capacitor/inappbrowser')

const isWebAddress = (address: string) => /^https?:\/\//i.test(address) && !!parseAddress(address)

/** Opens a web page in a browser over the app. Does nothing for other kinds of addresses, or where there is no browser. */
export async function launchExternalUrl(address: string) {
  if (!isWebAddress(address)) return
  try {
    if (!isNative) return void window.open(address, '_blank', 'noopener,noreferrer')
    const { DefaultSystemBrowserOptions, InAppBrowser } = await plugin()
    await InAppBrowser.openInSystemBrowser({ url: address, options: DefaultSystemBrowserOptions })
  } catch {}
}

/** Deletes the cookies of web pages, so that they do not recognise the last user. */
export async function forgetWebPages() {
  if (isNative) await (await import('@capacitor/core')).CapacitorCookies.clearAllCookies()
}

interface WebViewEvents {
  onLoaded: () => void
  onClosed: () => void
}
/**
 * Opens a web view over the whole app that has no access to the app's plugins and storage. Phones only. Returns a function
 * that closes it.
 */
export async function openSeparateWebView(address: string, closeLabel: string, { onLoaded, onClosed }: WebViewEvents) {
  const { DefaultWebViewOptions, InAppBrowser } = await plugin()
  const loaded = await InAppBrowser.addListener('browserPageLoaded', onLoaded)
  const closed = await InAppBrowser.addListener('browserClosed', onClosed)
  const end = async () => {
    await Promise.all([loaded.remove(), closed.remove()])
    // Not awaited: an iPhone does not answer when the user has closed it already.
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
