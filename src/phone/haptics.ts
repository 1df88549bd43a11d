import { isNative } from './platform'

/** Makes the phone vibrate for a moment: light for switches, medium for dialogs. */
export async function hapticTap(style: 'light' | 'medium') {
  if (!isNative) return
  const { Haptics, ImpactStyle } = await import('@capacitor/haptics')
  await Haptics.impact({ style: style === 'light' ? ImpactStyle.Light : ImpactStyle.Medium }).catch(() => {})
}
