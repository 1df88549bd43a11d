import type { Size } from '../../phone/pictureTools'

/** From the middle of the page. */
export interface Point {
  x: number
  y: number
}
/** How a picture lies in its page. At scale 1 it fits into the page. */
export interface View extends Point {
  scale: number
}
export const wholePicture: View = { scale: 1, x: 0, y: 0 }

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value))

function containedSize(picture: Size, page: Size): Size {
  const fit = Math.min(page.width / picture.width, page.height / picture.height)
  return { width: picture.width * fit, height: picture.height * fit }
}
/** The scale at which the picture covers the whole page. */
export function coveringScale(picture: Size, page: Size) {
  const { width, height } = containedSize(picture, page)
  return Math.max(page.width / width, page.height / height)
}
export const largestScale = (picture: Size, page: Size) => 2 * coveringScale(picture, page)

/** Zooms so that the point under the fingers stays where it is. */
export function zoomAround(view: View, scale: number, spot: Point): View {
  const by = scale / view.scale
  return { scale, x: spot.x - (spot.x - view.x) * by, y: spot.y - (spot.y - view.y) * by }
}

/** The nearest allowed view: the scale is within its limits, and there is no more empty room than necessary. */
export function settledView(view: View, picture: Size, page: Size): View {
  const scale = Math.min(largestScale(picture, page), Math.max(1, view.scale))
  const { x, y } = zoomAround(view, scale, { x: 0, y: 0 })
  const { width, height } = containedSize(picture, page)
  const spare = (shown: number, room: number) => Math.max(0, (shown * scale - room) / 2)
  return { scale, x: clamp(x, spare(width, page.width)), y: clamp(y, spare(height, page.height)) }
}
