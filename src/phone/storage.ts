import { isNative } from './platform'

// App-private storage on the phone, which no web page shown inside the app can read. It holds texts by their names.

const preferences = () => import('@capacitor/preferences')

/** Fails when the storage itself cannot be read. */
export async function readStorage(isOwn: (name: string) => boolean): Promise<Record<string, string>> {
  if (!isNative) return Object.fromEntries(Object.entries(globalThis.localStorage ?? {}).filter(([name]) => isOwn(name)))
  const { Preferences } = await preferences()
  const { keys } = await Preferences.keys()
  const read = async (key: string) => [key, (await Preferences.get({ key })).value ?? '']
  return Object.fromEntries(await Promise.all(keys.filter(isOwn).map(read)))
}
export async function writeStorage(key: string, value: string | undefined) {
  if (!isNative) return value === undefined ? globalThis.localStorage?.removeItem(key) : globalThis.localStorage?.setItem(key, value)
  const { Preferences } = await preferences()
  await (value === undefined ? Preferences.remove({ key }) : Preferences.set({ key, value }))
}
