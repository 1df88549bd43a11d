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

/** Who signs in with nothing but this phone. Kept for good: whoever loses it loses the account. */
export async function readOrCreateDeviceId(): Promise<string> {
  const kept = await readSecure(key)
  if (kept) return kept
  const phone = await phoneId().catch(() => undefined)
  const id = phone || newId()
  // The phone will say the same again; a made-up one is worth nothing unless it is kept.
  await writeSecure(key, id).catch((error) => {
    if (!phone) throw error
  })
  return id
}
