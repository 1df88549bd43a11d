import { askForFile } from './fileInput'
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
const askBrowser = (source: PhotoSource): Promise<Blob | undefined> =>
  askForFile({ accept: 'image/*', ...(source === 'camera' && { capture: 'environment' }) })

/** One photo as the user took or chose it, or none when they thought better of it. Rejects without the permission. */
export const askForPhoto = isNative ? askPhone : askBrowser
