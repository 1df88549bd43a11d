import { expect, test, vi } from 'vitest'
import { askLineAccount } from './line'

const phone = vi.hoisted(() => ({ platform: '', asked: [] as object[] }))
vi.mock('./platform', () => ({
  isNative: true,
  get platform() {
    return phone.platform
  },
}))
vi.mock('@capgo/capacitor-social-login', () => ({
  SocialLogin: {
    logout: async () => {},
    // As where the LINE app fails to sign in by itself.
    async login({ options }: { options: { additionalParameters?: { disable_auto_login?: string } } }) {
      phone.asked.push(options.additionalParameters ?? {})
      if (!options.additionalParameters?.disable_auto_login) throw new Error('State mismatch during OAuth2 login')
      return { result: { idToken: 'l' } }
    },
  },
}))

const withoutApp = { disable_auto_login: 'true' }
test.each([
  ['android', [{}, withoutApp, withoutApp]],
  ['ios', [withoutApp, withoutApp]],
])('on %s who cannot sign in with the LINE app does so in the browser, and the next time at once', async (platform, asked) => {
  Object.assign(phone, { platform, asked: [] })
  expect(await askLineAccount()).toMatchObject({ idToken: 'l' })
  await vi.dynamicImportSettled()
  await askLineAccount()
  expect(phone.asked).toEqual(asked)
})
