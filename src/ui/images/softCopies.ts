import { takeTurn } from './frameTurns'
import { LatestFirst } from './latestFirst'
import { pictureOf } from './pictureCache'
import { workOnPicture } from './pictureWork'

const mostKept = 300
/** Oldest use first. A copy takes less than a kilobyte. */
const copies = new Map<string, string>()
const making = new LatestFirst(3)

/** How many pixels the copy of a picture needs, to look blurred by so much when stretched to this width. */
export function copyWidth(shownWidth: number, blurSigma: number) {
  const exact = (4.5 * shownWidth) / Math.max(1, blurSigma)
  return Math.min(160, Math.max(8, Math.round(exact / 4) * 4))
}
function keptCopy(key: string) {
  const copy = copies.get(key)
  if (copy) keepCopy(key, copy)
  return copy
}
function keepCopy(key: string, copy: string) {
  copies.delete(key)
  copies.set(key, copy)
  for (const oldest of copies.keys()) {
    if (copies.size <= mostKept) return
    copies.delete(oldest)
  }
}

/** Hands over the copy as soon as it is there, until the returned function is called. */
export function showSoftCopy(address: string, width: number, draw: (copy: string) => void): () => void {
  const key = `${width} ${address}`
  const kept = keptCopy(key)
  if (kept) {
    draw(kept)
    return () => {}
  }
  let isWanted = true
  const picture = pictureOf(address)
  const release = picture.use()
  const make = (source: string) =>
    making.run(
      () => isWanted,
      () => workOnPicture({ kind: 'softCopy', source, width }),
    )
  const take = (copy: string | undefined) => {
    if (!copy) return
    keepCopy(key, copy)
    takeTurn(() => isWanted && draw(copy))
  }
  // Without the picture the cover stays plain.
  picture.read(make).then(take, () => {})
  return () => {
    isWanted = false
    release()
  }
}
