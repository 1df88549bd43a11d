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
export async function writeSecure(key: string, value: string) {
  if (!isNative) return localStorage.setItem(prefix + key, value)
  const { SecureStorage } = await secureStorage()
  await SecureStorage.set(key, value)
}
