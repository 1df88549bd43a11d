import { isNative } from './platform'

export type PhotoSource = 'camera' | 'album'

const cancelled = new Set(['OS-PLUG-CAMR-0006', 'OS-PLUG-CAMR-0013', 'OS-PLUG-CAMR-0020'])

async function askPhone(source: PhotoSource): Promise<Blob | undefined> {
  const { Camera } = await import('@capacitor/camera')
  try {
    const photo = source === 'camera' ? await Camera.takePhoto({}) : (await Camera.chooseFromGallery({})).results[0]
    return photo?.webPath ? await (await fetch(photo.webPath)).blob() : undefined
  } catch (error) {
    if (cancelled.has((error as { code?: string }).code ?? '')) return
    throw error
  }
}
const askBrowser = (source: PhotoSource) =>
  new Promise<Blob | undefined>((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = 'image/*'
    if (source === 'camera') input.capture = 'environment'
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = () => resolve(undefined)
    input.click()
  })

/** One photo as the user took or chose it, or none when they thought better of it. Rejects without the permission. */
export const askForPhoto = isNative ? askPhone : askBrowser
