import { askForFile } from './fileInput'
import { bytesAt } from './pictureTools'
import { platform } from './platform'

export type PhotoSource = 'camera' | 'album'

/** The phone's own camera and album, which hand over a JPEG whatever the photo was. */
async function askPlugin(source: PhotoSource): Promise<Blob | undefined> {
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
  const options = { resultType: CameraResultType.Uri, quality: 90 }
  try {
    // Its successors hand over files that no web view reads, and on iPhones tell a refusal themselves.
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

/** One photo as the user took or chose it, or none when they thought better of it. */
export const askForPhoto = (source: PhotoSource) => (asksPlugin(source) ? askPlugin : askBrowser)(source)

/** Whether it failed because the user lets the app take none. */
export const isPhotoRefused = (error: unknown) => /denied/i.test((error as Error).message)
