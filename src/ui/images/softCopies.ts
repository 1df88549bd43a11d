import { pictureOf } from './pictureCache'
import { workOnPicture } from './pictureWork'

const mostKept = 300
/** Oldest use first. A copy takes less than a kilobyte. */
const copies = new Map<string, string>()
const running = new Map<string, Promise<string>>()

/** How many pixels the copy of a picture needs, to look blurred by so much when stretched to this width. */
export function copyWidth(shownWidth: number, blurSigma: number) {
  const exact = (4.5 * shownWidth) / Math.max(1, blurSigma)
  return Math.min(160, Math.max(8, Math.round(exact / 4) * 4))
}
const keyOf = (address: string, width: number) => `${width} ${address}`

export function keptSoftCopy(address: string, width: number) {
  const key = keyOf(address, width)
  const copy = copies.get(key)
  if (copy) {
    copies.delete(key)
    copies.set(key, copy)
  }
  return copy
}
async function make(address: string, width: number) {
  const copy = await pictureOf(address).read((source) => workOnPicture({ kind: 'softCopy', source, width }))
  copies.set(keyOf(address, width), copy)
  for (const oldest of copies.keys()) {
    if (copies.size <= mostKept) break
    copies.delete(oldest)
  }
  return copy
}
export function softCopyOf(address: string, width: number): Promise<string> {
  const key = keyOf(address, width)
  let work = running.get(key)
  if (!work) {
    work = make(address, width).finally(() => running.delete(key))
    running.set(key, work)
  }
  return work
}
