import { WorkerCalls } from './workerCalls'

const worker = new WorkerCalls<ImageData>(
  () => new Worker(new URL('./codes.worker.ts', import.meta.url), { type: 'module', name: 'codes' }),
)

interface Picture {
  source: CanvasImageSource
  width: number
  height: number
}
/** Looks for a code in the picture, scaled down to `side`: searching a large one takes long. */
async function readCode({ source, width, height }: Picture, side: number): Promise<string | undefined> {
  const scale = Math.min(1, side / Math.max(width, height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.max(1, Math.round(width * scale))
  canvas.height = Math.max(1, Math.round(height * scale))
  const paper = canvas.getContext('2d', { willReadFrequently: true })
  if (!paper) return
  // White, since transparent parts of the picture would otherwise turn black.
  paper.fillStyle = '#fff'
  paper.fillRect(0, 0, canvas.width, canvas.height)
  paper.drawImage(source, 0, 0, canvas.width, canvas.height)
  return (await worker.ask<string | undefined>(paper.getImageData(0, 0, canvas.width, canvas.height))) || undefined
}

/** What the camera sees of a code right now. */
export const readCodeInVideo = async (video: HTMLVideoElement) =>
  video.videoWidth ? readCode({ source: video, width: video.videoWidth, height: video.videoHeight }, 640) : undefined

/** Tries several sizes, because a code may fill the photo or be a small part of it. Rejects when the file is not a picture. */
export async function readCodeInPhoto(photo: Blob): Promise<string | undefined> {
  const source = await createImageBitmap(photo)
  try {
    const { width, height } = source
    for (const side of [640, 1280, 2560]) {
      const text = await readCode({ source, width, height }, side)
      if (text || side >= Math.max(width, height)) return text
    }
  } finally {
    source.close()
  }
}
