import { dataAddressOf } from './dataAddress'
import { pngOf } from './pictureTools'
import { isNative, platform } from './platform'

const album = 'Nuvra'

/** The first bytes of the formats that every gallery can show. The phone does not store the type of a picture. */
const beginnings = { png: '\x89PNG', jpg: '\xff\xd8\xff', gif: 'GIF8' }

async function fileOf(picture: Blob) {
  const bytes = new Uint8Array(await picture.slice(0, 4).arrayBuffer())
  const beginning = String.fromCharCode(...bytes)
  const extension = Object.entries(beginnings).find(([, start]) => beginning.startsWith(start))?.[0]
  return { name: `nuvra-${Date.now()}.${extension ?? 'png'}`, bytes: extension ? picture : await pngOf(picture) }
}
type PictureFile = Awaited<ReturnType<typeof fileOf>>

/** Saves to the folder that all apps share. Files in the app's own folder would be deleted with the app. */
async function saveOnAndroid({ name, bytes }: PictureFile) {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const place = { path: `Pictures/${album}/${name}`, directory: Directory.ExternalStorage, recursive: true }
  await Filesystem.writeFile({ ...place, data: await dataAddressOf(bytes) })
}
async function saveOnIphone({ bytes }: PictureFile) {
  const { Media } = await import('@capacitor-community/media')
  await Media.savePhoto({ path: await dataAddressOf(bytes) })
}
function downloadInBrowser({ name, bytes }: PictureFile) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(bytes)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

const refusals = new Set(['accessDenied', 'OS-PLUG-FILE-0007'])

/** Returns false when the user does not allow the app to save pictures. */
export async function saveToPhoneGallery(picture: Blob): Promise<boolean> {
  const file = await fileOf(picture)
  try {
    if (!isNative) downloadInBrowser(file)
    else await (platform === 'android' ? saveOnAndroid : saveOnIphone)(file)
    return true
  } catch (error) {
    if (refusals.has((error as { code?: string }).code ?? '')) return false
    throw error
  }
}
