/** The camera at the back of the phone. Its light stays on until every track of the stream has been stopped. */
export async function openCamera(): Promise<MediaStream> {
  // Browsers only offer it on secure pages.
  if (!navigator.mediaDevices) throw new DOMException('No cameras here', 'NotFoundError')
  return navigator.mediaDevices.getUserMedia({ audio: false, video: { facingMode: 'environment', width: { ideal: 1280 } } })
}
export const isCameraRefused = (error: unknown) => error instanceof DOMException && error.name === 'NotAllowedError'
