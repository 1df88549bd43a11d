import { isNative } from './platform'

export async function lockPortrait() {
  if (!isNative) return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait' })
}
/** Light texts and icons in the phone's own bars, whichever look the phone has. */
export async function lightenSystemBars() {
  if (!isNative) return
  const { SystemBars, SystemBarsStyle } = await import('@capacitor/core')
  await SystemBars.setStyle({ style: SystemBarsStyle.Dark })
}
/** The phone's text size never changes the app's texts. */
export async function fixTextScale() {
  if (!isNative) return
  const { TextZoom } = await import('@capacitor/text-zoom')
  await TextZoom.set({ value: 1 })
}
