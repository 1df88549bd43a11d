import { isNative } from './platform'

export async function lockPortrait() {
  if (!isNative) return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait' })
}
/** Keeps the phone's text size from changing the app's texts. */
export async function fixTextScale() {
  if (!isNative) return
  const { TextZoom } = await import('@capacitor/text-zoom')
  await TextZoom.set({ value: 1 })
}
/** Removes the phone's start screen. The app has drawn its own below it. */
export async function hideStartScreen() {
  if (!isNative) return
  const { SplashScreen } = await import('@capacitor/splash-screen')
  await SplashScreen.hide()
}
