import { isNative } from './platform'

/** Rejects when the phone refuses, as it does while the app is not in front. */
export async function copyToClipboard(text: string) {
  if (!isNative) return navigator.clipboard.writeText(text)
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string: text })
}
