import { type Drawing, drawPicture } from '../../phone/pictures'
import { type PictureView, pictureOf } from './pictureCache'

type Copied = Exclude<Drawing, { kind: 'topLeftSquare' }>

const mostKept = 300
/** In the order of their last use. A copy takes a few kilobytes. */
const copies = new Map<string, string>()

function keep(key: string, copy: string) {
  copies.delete(key)
  copies.set(key, copy)
  for (const oldest of copies.keys()) {
    if (copies.size <= mostKept) return
    copies.delete(oldest)
  }
}

/** Calls back with a small copy of a picture, at once or as soon as it exists, unless the returned function was called. */
export function showCopy(
  address: string,
  drawing: Copied,
  show: (copy: string) => void,
  onStandIn: PictureView['onStandIn'] = () => {},
): () => void {
  const key = `${address} ${JSON.stringify(drawing)}`
  const kept = copies.get(key)
  if (kept) {
    keep(key, kept)
    show(kept)
    return () => {}
  }
  return pictureOf(address).show({
    onStandIn,
    async fetch(onProgress) {
      const copy = copies.get(key) ?? (await drawPicture(address, drawing, onProgress))
      keep(key, copy)
      return () => show(copy)
    },
  })
}
