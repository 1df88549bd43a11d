import { isNative } from './platform'

// App-private storage on the phone, which no web page shown inside the app can read.
const preferences = () => import('@capacitor/preferences').then((module) => module.Preferences)
const key = 'store'

export async function readStorage(): Promise<string | null> {
  if (!isNative) return globalThis.localStorage?.getItem(key) ?? null
  return (await (await preferences()).get({ key })).value
}
export async function writeStorage(value: string) {
  if (!isNative) globalThis.localStorage?.setItem(key, value)
  else await (await preferences()).set({ key, value })
}
