import { Signal } from '../kit/signal'
import { isNative } from './platform'

export const foreground = new Signal<void>()
/** The phone's back button or gesture. */
export const backPressed = new Signal<void>()

const app = () => import('@capacitor/app').then((module) => module.App)

export async function followLifecycle() {
  if (!isNative) {
    document.addEventListener('visibilitychange', () => !document.hidden && foreground.emit())
    return
  }
  const plugin = await app()
  await plugin.addListener('resume', () => foreground.emit())
  await plugin.addListener('backButton', () => backPressed.emit())
}
export async function leaveApp() {
  if (isNative) await (await app()).exitApp()
}
export async function readPackageInfo(): Promise<{ version: string; build: string; name: string }> {
  if (!isNative) return { version: __APP_VERSION__, build: '0', name: 'Nuvra' }
  return (await app()).getInfo()
}
