import { isNative } from './platform'

/** Rejects when the phone does not allow it, for example while the app is in the background. */
export async function copyToClipboard(text: string) {
  if (!isNative) return navigator.clipboard.writeText(text)
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string: text })
}
/** In a browser, only reads the clipboard if that is possible without asking the user for permission. */
export async function readClipboard(): Promise<string | undefined> {
  if (!isNative) {
    const permission = await navigator.permissions.query({ name: 'clipboard-read' as PermissionName })
    return permission.state === 'granted' ? navigator.clipboard.readText() : undefined
  }
  const { Clipboard } = await import('@capacitor/clipboard')
  return (await Clipboard.read()).value
}
