// Works on the page and in a worker; older web views have no canvas in workers.

export type AnyCanvas = OffscreenCanvas | HTMLCanvasElement

export const canvasInWorkers = typeof OffscreenCanvas !== 'undefined'

export function makeCanvas(width: number, height: number): AnyCanvas {
  if (canvasInWorkers) return new OffscreenCanvas(width, height)
  return Object.assign(document.createElement('canvas'), { width, height })
}
export function contextOf(canvas: AnyCanvas, options?: CanvasRenderingContext2DSettings) {
  const context = canvas.getContext('2d', options) as OffscreenCanvasRenderingContext2D | CanvasRenderingContext2D | null
  if (!context) throw new Error('No room for the picture')
  context.imageSmoothingQuality = 'high'
  return context
}
type PictureType = 'image/png' | 'image/webp' | 'image/jpeg'
/** Web views that cannot write this type write PNG, as Safari does for WebP. */
export function bytesOf(canvas: AnyCanvas, type: PictureType = 'image/png'): Promise<Blob> {
  const quality = 0.85
  if ('convertToBlob' in canvas) return canvas.convertToBlob({ type, quality })
  return new Promise((resolve, reject) =>
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('No room for the picture'))), type, quality),
  )
}
