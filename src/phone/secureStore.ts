import { isNative } from './platform'

const secureStorage = () => import('@aparajita/capacitor-secure-storage').then((module) => module.SecureStorage)
const prefix = 'secure.'

/** Content that can no longer be decrypted counts as missing. */
export async function readSecure(key: string): Promise<string | undefined> {
  try {
    if (!isNative) return localStorage.getItem(prefix + key) ?? undefined
    const value = await (await secureStorage()).get(key)
    return typeof value === 'string' ? value : undefined
  } catch {
    return undefined
  }
}
export async function writeSecure(key: string, value: string) {
  if (!isNative) localStorage.setItem(prefix + key, value)
  else await (await secureStorage()).set(key, value)
}
