import { animate } from '../../kit/motion'
import { frameElement } from '../theme/AppFrame'

const carryTime = 260
const easing = 'cubic-bezier(0.2, 0.7, 0.3, 1)'

/** The view itself may have none, but fill a card with round corners. */
const cornersOf = (view: Element | null) => Number.parseFloat(view ? getComputedStyle(view).borderRadius : '') || 0

/** Where a view shows its picture: the view's box, and that of the whole picture, which may be larger than what the view shows. */
function placeOf(view: HTMLElement, picture: HTMLImageElement) {
  const box = view.getBoundingClientRect()
  const { naturalWidth, naturalHeight } = picture
  const scale = Math.max(box.width / naturalWidth, box.height / naturalHeight)
  const [width, height] = [naturalWidth * scale, naturalHeight * scale]
  const [, down = '50%'] = getComputedStyle(picture).objectPosition.split(' ')
  const left = box.left + (box.width - width) / 2
  const top = box.top + ((box.height - height) * Number.parseFloat(down)) / 100
  return { box, left, top, width, height, corners: cornersOf(view) || cornersOf(view.parentElement) }
}
type Place = ReturnType<typeof placeOf>

/** The transform that makes a picture at `own` look as if it were at `other`. */
function frameAt(own: Place, other: Place): Keyframe {
  const { box, left, top, width, height, corners } = other
  const scale = width / own.width
  const cut = [box.top - top, left + width - box.right, top + height - box.bottom, box.left - left]
  return {
    transform: `translate(${left - own.left}px, ${top - own.top}px) scale(${scale})`,
    clipPath: `inset(${cut.map((side) => `${side / scale}px`).join(' ')} round ${corners / scale}px)`,
  }
}

export const copyOf = (picture: HTMLImageElement) => {
  const copy = picture.cloneNode() as HTMLImageElement
  copy.decoding = 'sync'
  copy.style.animation = 'none'
  return copy
}

interface Flight {
  picture: HTMLImageElement
  from: HTMLElement
  to: HTMLElement
  /** The element that moves: the picture itself if its view disappears, or else a copy. */
  carried?: HTMLImageElement
}
/** Moves a picture from one view to the other, above both pages. Both views are empty meanwhile. */
export async function carryPicture({ picture, from, to, carried = picture }: Flight) {
  const frame = frameElement()
  const origin = frame.getBoundingClientRect()
  const [start, end] = [placeOf(from, picture), placeOf(to, picture)]
  const place = { left: end.left - origin.left, top: end.top - origin.top, width: end.width, height: end.height }
  const lengths = Object.entries(place).map(([side, length]) => [side, `${length}px`])
  const look = { position: 'absolute', maxWidth: 'none', transformOrigin: '0 0', pointerEvents: 'none' }
  Object.assign(carried.style, look, Object.fromEntries(lengths))
  frame.append(carried)
  for (const view of [from, to]) view.style.visibility = 'hidden'
  await animate(carried, [frameAt(end, start), frameAt(end, end)], { duration: carryTime, easing }).finished.catch(() => {})
  for (const view of [from, to]) view.style.visibility = ''
  carried.remove()
}
