import { isNative } from './platform'

const secureStorage = () => import('@aparajita/capacitor-secure-storage')
const prefix = 'secure.'

/** Content that can no longer be decrypted counts as missing. */
export async function readSecure(key: string): Promise<string | undefined> {
  try {
    if (!isNative) return localStorage.getItem(prefix + key) ?? undefined
    const { SecureStorage } = await secureStorage()
    const value = await SecureStorage.get(key)
    return typeof value === 'string' ? value : undefined
  } catch {
    return undefined
  }
}
/** With `staysHere`, the value is not copied to another phone or to backups. */
export async function writeSecure(key: string, value: string, { staysHere = false } = {}) {
  if (!isNative) return localStorage.setItem(prefix + key, value)
  const plugin = await secureStorage()
  const access = staysHere ? plugin.KeychainAccess.afterFirstUnlockThisDeviceOnly : undefined
  await plugin.SecureStorage.set(key, value, false, false, access)
}
export async function removeSecure(key: string) {
  if (!isNative) return localStorage.removeItem(prefix + key)
  const { SecureStorage } = await secureStorage()
  await SecureStorage.remove(key)
}
