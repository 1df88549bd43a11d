import { when } from 'mobx'
import { takeTurn } from './frameTurns'
import { LatestFirst } from './latestFirst'
import type { Picture } from './pictureCache'
import { workOnPicture } from './pictureWork'
import type { Size } from './zoom'

/** The place that a picture fills on the screen. */
export interface Place {
  width: number
  height: number
  covers: boolean
}

/** Up to here a copy of just the right size is drawn beside the page; larger ones are left to the browser. */
const largestCopy = 100_000
const sharpEnough = 2
const mostKept = 40

/** Copies that left the screen, oldest first: scrolling back shows them at once. */
const kept = new Map<string, HTMLImageElement>()
const drawing = new LatestFirst(3)

const keyOf = ({ address }: Picture, { width, height, covers }: Place) => `${width} ${height} ${covers} ${address}`

async function drawnImage(source: string) {
  const image = new Image()
  image.src = source
  image.alt = ''
  image.draggable = false
  await image.decode()
  return image
}
/** Made beside the page: neither a large picture's pixels nor the work of shrinking them weigh on a grid. */
async function drawCopy(source: string, { width, height, covers }: Place) {
  const scale = Math.min(sharpEnough, devicePixelRatio)
  return drawnImage(await workOnPicture({ kind: 'fitted', source, room: { width: width * scale, height: height * scale, covers } }))
}

/**
 * Puts a picture into an element as soon as it is there, until the returned function is called.
 * React has no part in it: a grid full of pictures renders each cell once.
 */
export function showPicture(picture: Picture, parent: HTMLElement, place: Place, onDrawn: (size: Size) => void): () => void {
  const key = keyOf(picture, place)
  const release = picture.use()
  let shown: HTMLImageElement | undefined
  let isWanted = true
  let stopWaiting = () => {}
  const show = (drawn: HTMLImageElement) => {
    if (!isWanted) return
    shown = drawn
    parent.replaceChildren(drawn)
    onDrawn({ width: drawn.naturalWidth, height: drawn.naturalHeight })
  }
  const isLarge = place.width * place.height > largestCopy
  const drawFrom = async (source: string): Promise<HTMLImageElement | undefined> =>
    isLarge
      ? drawnImage(source)
      : drawing.run(
          () => isWanted,
          () => drawCopy(source, place),
        )
  const draw = () =>
    picture.read(drawFrom).then(
      (drawn) => drawn && takeTurn(() => show(drawn)),
      (error) => picture.reject(error).then(waitForRetry),
    )
  // Someone may ask for it again, here or in another view.
  const waitForRetry = () => {
    if (isWanted) stopWaiting = when(() => picture.status === 'ready', draw)
  }

  const copy = kept.get(key)
  if (copy) {
    kept.delete(key)
    show(copy)
  } else if (picture.status === 'failed') waitForRetry()
  else void draw()
  return () => {
    isWanted = false
    stopWaiting()
    shown?.remove()
    if (shown && !isLarge) keep(key, shown)
    release()
  }
}
function keep(key: string, image: HTMLImageElement) {
  kept.set(key, image)
  for (const oldest of kept.keys()) {
    if (kept.size <= mostKept) return
    kept.delete(oldest)
  }
}
