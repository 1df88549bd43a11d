import { Signal } from '../kit/signal'
import { isNative, platform } from './platform'

export const foreground = new Signal<void>()
/** The phone's back button or gesture. */
export const backPressed = new Signal<void>()

// Plugins stay inside their module until they are used: a promise that yields one would call its `then`.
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
/** As Android itself leaves an app. Phones of Apple have no way out but the user's own. */
export async function leaveApp() {
  if (platform === 'android') await (await app()).App.minimizeApp()
}
export async function readPackageInfo(): Promise<{ id: string; version: string; build: string; name: string }> {
  if (!isNative) return { id: '', version: __APP_VERSION__, build: '0', name: 'Nuvra' }
  return (await app()).App.getInfo()
}
