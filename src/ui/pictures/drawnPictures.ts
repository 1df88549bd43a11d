import { readPicture } from '../../phone/pictures'
import type { Size } from '../../phone/pictureTools'
import { showCopy } from './copies'
import { type PictureView, pictureOf } from './pictureCache'

/** The place that a picture fills on the screen. */
export interface Place extends Size {
  covers: boolean
}
interface Watcher extends Pick<PictureView, 'onStandIn'> {
  onDrawn: (size: Size) => void
}

/** Up to this area in pixels, a copy of the exact size is drawn in a worker. The browser itself scales larger ones. */
const largestCopy = 100_000
const sharpEnough = 2
/** A picture that arrives within this time is shown at once. Only those that took longer fade in. */
const atHand = 200

function imageOf(source: string) {
  const image = new Image()
  image.decoding = 'async'
  image.draggable = false
  image.alt = ''
  image.src = source
  return image
}
async function decodedImage(source: string) {
  const image = imageOf(source)
  await image.decode()
  return image
}

/**
 * Shows a picture in an element as soon as it has loaded, until the returned function is called. This happens without React,
 * so that each cell in a grid of pictures renders only once.
 */
export function showPicture(address: string, parent: HTMLElement, place: Place, { onDrawn, onStandIn }: Watcher): () => void {
  const askedAt = performance.now()
  let shown: HTMLImageElement | undefined
  const enter = (image: HTMLImageElement, size: Size) => {
    shown = image
    if (performance.now() - askedAt < atHand) image.style.animation = 'none'
    parent.prepend(image)
    onDrawn(size)
  }
  const showSmall = () => {
    const scale = Math.min(sharpEnough, devicePixelRatio)
    const room = { width: place.width * scale, height: place.height * scale, covers: place.covers }
    return showCopy(address, { kind: 'fitted', room }, (copy) => enter(imageOf(copy), place), onStandIn)
  }
  const showLarge = () =>
    pictureOf(address).show({
      onStandIn,
      async fetch(onProgress) {
        const image = await readPicture(address, decodedImage, onProgress)
        return () => enter(image, { width: image.naturalWidth, height: image.naturalHeight })
      },
    })
  const leave = place.width * place.height > largestCopy ? showLarge() : showSmall()
  return () => {
    leave()
    shown?.remove()
  }
}
