import { type AnyCanvas, bytesOf, contextOf, makeCanvas } from './canvas'
import { dataAddressOf } from './dataAddress'

export interface Size {
  width: number
  height: number
}
export interface Area {
  x: number
  y: number
  width: number
  height: number
}

/** The bytes of a picture from the address that an image element uses. Fails if the phone has deleted the file. */
export async function bytesAt(source: string): Promise<Blob> {
  const reply = await fetch(source)
  if (!reply.ok) throw new Error('The file is gone')
  return reply.blob()
}

async function withPicture<T>(bytes: Blob, use: (picture: ImageBitmap) => T | Promise<T>): Promise<T> {
  const picture = await createImageBitmap(bytes)
  try {
    return await use(picture)
  } finally {
    picture.close()
  }
}

/** The place that a picture is to fill, in the screen's own pixels. */
export interface Room {
  width: number
  height: number
  /** The picture may be cut off by its place, rather than leaving some of it empty. */
  covers: boolean
}
function fitInto(room: Room, picture: ImageBitmap, ground?: string) {
  const fits = [room.width / picture.width, room.height / picture.height]
  const scale = Math.min(1, room.covers ? Math.max(...fits) : Math.min(...fits))
  const [width, height] = [picture.width, picture.height].map((side) => Math.max(1, Math.round(side * scale))) as [number, number]
  const canvas = makeCanvas(width, height)
  const context = contextOf(canvas)
  if (ground) {
    context.fillStyle = ground
    context.fillRect(0, 0, width, height)
  }
  context.drawImage(picture, 0, 0, width, height)
  return canvas
}

/** Pictures with a lower alpha value than this somewhere are transparent. In compressed opaque pictures, it is not always exactly 255. */
const seenAsOpaque = 250
function isOpaque(canvas: AnyCanvas) {
  const { data } = contextOf(canvas).getImageData(0, 0, canvas.width, canvas.height)
  for (let at = 3; at < data.length; at += 4) if ((data[at] ?? 0) < seenAsOpaque) return false
  return true
}
let writesWebp = true
/** In the smallest format. As PNG, a photo takes fifteen times as much room. */
async function smallBytesOf(canvas: AnyCanvas): Promise<Blob> {
  if (writesWebp) {
    const bytes = await bytesOf(canvas, 'image/webp')
    writesWebp = bytes.type === 'image/webp'
    if (writesWebp) return bytes
  }
  return bytesOf(canvas, isOpaque(canvas) ? 'image/jpeg' : 'image/png')
}
/** A copy no larger than its place needs, as the address of an image element. */
export const fittedPicture = async (bytes: Blob, room: Room) =>
  dataAddressOf(await withPicture(bytes, (picture) => smallBytesOf(fitInto(room, picture))))

/** The largest size that is useful for drawing from a photo. */
const photoRoom: Room = { width: 2048, height: 2048, covers: false }
/** Draws the photo again, because the original file also contains where, when and with what it was taken. */
export const barePhoto = (bytes: Blob) =>
  // On white, because transparent parts would turn black in a JPEG.
  withPicture(bytes, (picture) => bytesOf(fitInto(photoRoom, picture, '#fff'), 'image/jpeg'))

const ownSize: Room = { width: Number.POSITIVE_INFINITY, height: Number.POSITIVE_INFINITY, covers: false }
/** The whole picture, for those who do not know its format. */
export const pngOf = (bytes: Blob) => withPicture(bytes, (picture) => bytesOf(fitInto(ownSize, picture)))

/** Averaging this many neighbours three times comes close to a Gaussian blur. */
const reach = 4

/** Replaces each value by the mean of its neighbours along one direction; edges go on outward. */
function smooth(from: Uint8ClampedArray, to: Uint8ClampedArray, lines: number, length: number, lineStep: number, step: number) {
  const size = 2 * reach + 1
  for (let line = 0; line < lines; line++) {
    for (let channel = 0; channel < 3; channel++) {
      const start = line * lineStep + channel
      const at = (index: number) => from[start + Math.min(length - 1, Math.max(0, index)) * step] ?? 0
      let sum = 0
      for (let index = -reach; index <= reach; index++) sum += at(index)
      for (let index = 0; index < length; index++) {
        to[start + index * step] = sum / size
        sum += at(index + reach + 1) - at(index - reach)
      }
    }
  }
}

/** A tiny, smooth copy of a picture. Stretched over the picture's place it looks like the picture behind frosted glass. */
export const softCopy = (bytes: Blob, width: number) =>
  withPicture(bytes, async (picture) => {
    const height = Math.max(1, Math.min(4 * width, Math.round((width * picture.height) / picture.width)))
    const canvas = makeCanvas(width, height)
    const context = contextOf(canvas, { willReadFrequently: true })
    // A background for transparent parts, which would look broken.
    context.fillStyle = '#1f1f25'
    context.fillRect(0, 0, width, height)
    context.drawImage(picture, 0, 0, width, height)
    const copy = context.getImageData(0, 0, width, height)
    const other = new Uint8ClampedArray(copy.data)
    for (let time = 0; time < 3; time++) {
      smooth(copy.data, other, height, width, width * 4, 4)
      smooth(other, copy.data, width, height, 4, width * 4)
    }
    context.putImageData(copy, 0, 0)
    return dataAddressOf(await bytesOf(canvas))
  })

/** In pixels: sharp at 80 points on every phone, and small enough for lists full of them. */
const avatarSide = 256

/** A square part of a picture, upright, as the PNG of an avatar. */
export const cropAvatar = (bytes: Blob, areaOf: (picture: Size) => Area) =>
  withPicture(bytes, (picture) => {
    const { x, y, width, height } = areaOf(picture)
    const canvas = makeCanvas(avatarSide, avatarSide)
    contextOf(canvas).drawImage(picture, x, y, width, height, 0, 0, avatarSide, avatarSide)
    return bytesOf(canvas)
  })

/** A tall picture keeps its top, a wide one its left part. */
export const topLeftSquare = ({ width, height }: Size): Area => {
  const side = Math.min(width, height)
  return { x: 0, y: 0, width: side, height: side }
}
