import { askForFile } from './fileInput'
import { bytesAt } from './pictureTools'
import { platform } from './platform'

export type PhotoSource = 'camera' | 'album'

/** Asks the phone's own camera or album. They return a JPEG, whatever format the photo has. */
async function askPlugin(source: PhotoSource): Promise<Blob | undefined> {
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
  const options = { resultType: CameraResultType.Uri, quality: 90 }
  try {
    // The plugin's newer methods return files that web views cannot read, and on iPhones they show a message of their own
    // when access is denied.
    const { webPath } = await Camera.getPhoto({ ...options, source: source === 'camera' ? CameraSource.Camera : CameraSource.Photos })
    return webPath ? await bytesAt(webPath) : undefined
  } catch (error) {
    if (/cancelled/i.test((error as Error).message)) return
    throw error
  }
}
const askBrowser = (source: PhotoSource): Promise<Blob | undefined> =>
  askForFile({ accept: 'image/*', ...(source === 'camera' && { capture: 'environment' }) })

/** Without the plugin an iPhone lets the user choose from the album and asks for no permission. */
const asksPlugin = (source: PhotoSource) => platform === 'android' || (platform === 'ios' && source === 'camera')

/** Returns the photo that the user took or chose, or nothing if they cancelled. */
export const askForPhoto = (source: PhotoSource) => (asksPlugin(source) ? askPlugin : askBrowser)(source)

/** Whether it failed because the user does not allow the app to take photos. */
export const isPhotoRefused = (error: unknown) => /denied/i.test((error as Error).message)
