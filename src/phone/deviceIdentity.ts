import { randomAlphanumeric } from '../kit/text'
import { isNative } from './platform'
import { readSecure, writeSecure } from './secureStore'

const key = 'device_id_key'

async function phoneId(): Promise<string | undefined> {
  if (!isNative) return
  const { Device } = await import('@capacitor/device')
  return (await Device.getId()).identifier
}
// Browsers make UUIDs only on secure pages.
const newId = () => crypto.randomUUID?.() ?? randomAlphanumeric(32)

/** Identifies users who sign in with nothing but this phone. It must never be lost, or they lose their account. */
export async function readOrCreateDeviceId(): Promise<string> {
  const kept = await readSecure(key)
  if (kept) return kept
  const phone = await phoneId().catch(() => undefined)
  const id = phone || newId()
  // An id from the phone itself will be the same next time, so a failure to store it can be ignored. One that was made up must be stored.
  await writeSecure(key, id).catch((error) => {
    if (!phone) throw error
  })
  return id
}
