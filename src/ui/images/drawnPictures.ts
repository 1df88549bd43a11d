import { when } from 'mobx'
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
const kept = new Map<string, HTMLCanvasElement>()
const drawing = new LatestFirst(3)

const keyOf = ({ address }: Picture, { width, height, covers }: Place) => `${width} ${height} ${covers} ${address}`

async function drawCopy(source: string, { width, height, covers }: Place) {
  const scale = Math.min(sharpEnough, devicePixelRatio)
  const copy = await workOnPicture({ kind: 'fitted', source, room: { width: width * scale, height: height * scale, covers } })
  const canvas = Object.assign(document.createElement('canvas'), { width: copy.width, height: copy.height })
  // Painted with the page around it: a layer for each cell would cost more than the cell.
  canvas.getContext('2d', { willReadFrequently: true })?.drawImage(copy, 0, 0)
  copy.close()
  return canvas
}
const arrived: (() => void)[] = []
/** One picture enters the page a frame, the latest first, so that a row of them holds up no frame. */
function takeTurn(enter: () => void) {
  if (!arrived.length) requestAnimationFrame(enterNext)
  arrived.push(enter)
}
function enterNext() {
  arrived.pop()?.()
  if (arrived.length) requestAnimationFrame(enterNext)
}

async function drawWhole(source: string) {
  const image = new Image()
  image.src = source
  image.draggable = false
  await image.decode()
  return image
}

type Drawn = HTMLCanvasElement | HTMLImageElement

const sizeOf = (drawn: Drawn) =>
  drawn instanceof HTMLImageElement
    ? { width: drawn.naturalWidth, height: drawn.naturalHeight }
    : { width: drawn.width, height: drawn.height }

/**
 * Puts a picture into an element as soon as it is there, until the returned function is called.
 * React has no part in it: a grid full of pictures renders each cell once.
 */
export function showPicture(picture: Picture, parent: HTMLElement, place: Place, onDrawn: (size: Size) => void): () => void {
  const key = keyOf(picture, place)
  const release = picture.use()
  let shown: Drawn | undefined
  let isWanted = true
  let stopWaiting = () => {}
  const show = (drawn: Drawn) => {
    if (!isWanted) return
    shown = drawn
    parent.replaceChildren(drawn)
    onDrawn(sizeOf(drawn))
  }
  const isLarge = place.width * place.height > largestCopy
  const drawFrom = async (source: string): Promise<Drawn | undefined> =>
    isLarge
      ? drawWhole(source)
      : drawing.run(
          () => isWanted,
          () => drawCopy(source, place),
        )
  const draw = () =>
    picture.read(drawFrom).then(
      (drawn) => drawn && takeTurn(() => show(drawn)),
      async (error) => {
        await picture.reject(error)
        // Someone may ask for it again, here or in another view.
        if (isWanted) stopWaiting = when(() => picture.status === 'ready', draw)
      },
    )

  const copy = kept.get(key)
  if (copy) {
    kept.delete(key)
    show(copy)
  } else void draw()
  return () => {
    isWanted = false
    stopWaiting()
    shown?.remove()
    if (shown instanceof HTMLCanvasElement) keep(key, shown)
    release()
  }
}
function keep(key: string, canvas: HTMLCanvasElement) {
  kept.set(key, canvas)
  for (const oldest of kept.keys()) {
    if (kept.size <= mostKept) return
    kept.delete(oldest)
  }
}
