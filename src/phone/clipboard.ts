import { isNative } from './platform'

/** Rejects when the phone refuses, as it does while the app is not in front. */
export async function copyToClipboard(text: string) {
  if (!isNative) return navigator.clipboard.writeText(text)
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string: text })
}
/** A browser is asked only where it need not ask the user first. */
export async function readClipboard(): Promise<string | undefined> {
  if (!isNative) {
    const permission = await navigator.permissions.query({ name: 'clipboard-read' as PermissionName })
    return permission.state === 'granted' ? navigator.clipboard.readText() : undefined
  }
  const { Clipboard } = await import('@capacitor/clipboard')
  return (await Clipboard.read()).value
}
