import { beforeEach, expect, test, vi } from 'vitest'
import { saveToPhoneGallery } from './gallery'

const phone = vi.hoisted(() => ({ platform: '', saved: [] as string[], refusal: '' }))
const take = (place: string, data: string) => {
  if (phone.refusal) throw Object.assign(new Error('No'), { code: phone.refusal })
  phone.saved.push(`${place.replace(/\d+/, '1')} ${data}`)
}
vi.mock('./platform', () => ({
  isNative: true,
  get platform() {
    return phone.platform
  },
}))
vi.mock('./dataAddress', () => ({ dataAddressOf: (bytes: Blob) => bytes.text() }))
vi.mock('./pictureTools', () => ({ pngOf: async () => new Blob(['drawn as PNG']) }))
vi.mock('@capacitor/filesystem', () => ({
  Directory: { ExternalStorage: 'shared' },
  Filesystem: { writeFile: async (file: Record<string, string>) => take(`${file.directory}/${file.path}`, file.data ?? '') },
}))
vi.mock('@capacitor-community/media', () => ({ Media: { savePhoto: async ({ path }: { path: string }) => take('Photos', path) } }))

beforeEach(() => Object.assign(phone, { saved: [], refusal: '' }))

const [gif, webp] = ['GIF89a', 'RIFF....WEBP']
test.each([
  // An iPhone gives every file that it keeps for the app the type of a web page.
  ['ios', webp, 'Photos drawn as PNG'],
  ['ios', gif, 'Photos GIF89a'],
  ['android', webp, 'shared/Pictures/Nuvra/nuvra-1.png drawn as PNG'],
  ['android', gif, 'shared/Pictures/Nuvra/nuvra-1.gif GIF89a'],
])('%s: %s lies where all apps find it, in a format that they know', async (platform, bytes, saved) => {
  phone.platform = platform
  expect(await saveToPhoneGallery(new Blob([bytes], { type: 'text/html' }))).toBe(true)
  expect(phone.saved).toEqual([saved])
})
test.each([
  ['ios', 'accessDenied'],
  ['android', 'OS-PLUG-FILE-0007'],
])('%s: a refusal is one, a full phone is not', async (platform, refusal) => {
  Object.assign(phone, { platform, refusal })
  expect(await saveToPhoneGallery(new Blob([gif]))).toBe(false)
  phone.refusal = 'OS-PLUG-FILE-0013'
  await expect(saveToPhoneGallery(new Blob([gif]))).rejects.toThrow()
})
