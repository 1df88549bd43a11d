import { isNative } from './platform'

export async function lockPortrait() {
  if (!isNative) return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait' })
}
/** The phone's text size never changes the app's texts. */
export async function fixTextScale() {
  if (!isNative) return
  const { TextZoom } = await import('@capacitor/text-zoom')
  await TextZoom.set({ value: 1 })
}
/** Takes away the start screen, under which the app has drawn its own. */
export async function uncoverApp() {
  if (!isNative) return
  const { SplashScreen } = await import('@capacitor/splash-screen')
  await SplashScreen.hide()
}
