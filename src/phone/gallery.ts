import { dataAddressOf } from './dataAddress'
import { isNative, platform } from './platform'

const album = 'Nuvra'

/** Android sorts saved pictures into albums, which are folders of the app. */
async function albumFolder() {
  const { Media } = await import('@capacitor-community/media')
  // Also refused when the album is there already.
  await Media.createAlbum({ name: album }).catch((error: { code?: string }) => {
    if (error.code === 'accessDenied') throw error
  })
  return `${(await Media.getAlbumsPath()).path}/${album}`
}
async function saveOnPhone(picture: Blob) {
  const { Media } = await import('@capacitor-community/media')
  const albumIdentifier = platform === 'android' ? await albumFolder() : undefined
  await Media.savePhoto({ path: await dataAddressOf(picture), albumIdentifier })
}
function downloadInBrowser(picture: Blob) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(picture)
  link.download = `nuvra-${Date.now()}.${picture.type.match(/^image\/(\w+)/)?.[1] ?? 'png'}`
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

/** False when the user lets the app save no pictures. */
export async function saveToPhoneGallery(picture: Blob): Promise<boolean> {
  if (!isNative) {
    downloadInBrowser(picture)
    return true
  }
  try {
    await saveOnPhone(picture)
    return true
  } catch (error) {
    if ((error as { code?: string }).code === 'accessDenied') return false
    throw error
  }
}
