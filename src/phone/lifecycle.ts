import { Signal } from '../kit/signal'
import { isNative, platform } from './platform'

export const foreground = new Signal<void>()
/** The phone's back button or gesture. */
export const backPressed = new Signal<void>()

// Returns the module, not the plugin: the plugin has a method of every name, also `then`, so a promise would treat it as another promise.
const app = () => import('@capacitor/app')

export async function followLifecycle() {
  if (!isNative) {
    document.addEventListener('visibilitychange', () => !document.hidden && foreground.emit())
    return
  }
  const { App } = await app()
  await App.addListener('resume', () => foreground.emit())
  await App.addListener('backButton', () => backPressed.emit())
}
/** Does what Android's own back button does in the last page. iPhones have no such function. */
export async function leaveApp() {
  if (platform === 'android') await (await app()).App.minimizeApp()
}
export async function readPackageInfo(): Promise<{ id: string; version: string; build: string; name: string }> {
  if (!isNative) return { id: '', version: __APP_VERSION__, build: '0', name: 'Nuvra' }
  return (await app()).App.getInfo()
}
