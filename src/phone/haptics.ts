import { isNative } from './platform'

/** A short tap against the hand: light for switches, medium for dialogs. */
export async function hapticTap(style: 'light' | 'medium') {
  if (!isNative) return
  const { Haptics, ImpactStyle } = await import('@capacitor/haptics')
  await Haptics.impact({ style: style === 'light' ? ImpactStyle.Light : ImpactStyle.Medium }).catch(() => {})
}
