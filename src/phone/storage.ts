import { isNative } from './platform'

// App-private storage on the phone, which no web page shown inside the app can read.
const preferences = () => import('@capacitor/preferences')
const key = 'store'

export async function readStorage(): Promise<string | null> {
  if (!isNative) return globalThis.localStorage?.getItem(key) ?? null
  const { Preferences } = await preferences()
  return (await Preferences.get({ key })).value
}
export async function writeStorage(value: string) {
  if (!isNative) return globalThis.localStorage?.setItem(key, value)
  const { Preferences } = await preferences()
  await Preferences.set({ key, value })
}
