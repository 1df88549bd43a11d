import { expect, test, vi } from 'vitest'
import { setUpAttribution } from './attribution'

vi.mock('./platform', () => ({ isNative: true }))
vi.mock('appsflyer-capacitor-plugin', () => {
  let tell = (_event: object) => {}
  const AppsFlyer = {
    addListener: async (_name: string, listener: typeof tell) => {
      tell = listener
    },
    initSDK: async () => 'ok',
    // The SDK answers only when its server has.
    startSDK() {
      for (const deepLink of [undefined, {}, { link: 7 }, { link: 'https://nuvra.example/?invitationCode=A1' }]) tell({ deepLink })
      return new Promise(() => {})
    },
  }
  return { AppsFlyer, AFConstants: { UDL_CALLBACK: 'udl_callback' } }
})

test('the link that opened the app is heard while the SDK starts, and nobody waits for its server', async () => {
  const links: string[] = []
  await setUpAttribution({ key: '', appId: '', onDeepLink: (link) => links.push(link) })
  expect(links).toEqual(['https://nuvra.example/?invitationCode=A1'])
})
