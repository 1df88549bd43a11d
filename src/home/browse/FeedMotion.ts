import { wantsLessMotion } from '../../kit/motion'
import type { BrowseCardController } from './BrowseCardController'

const pictureShift = wantsLessMotion() ? 0 : 40
/** Neighbours are never quite gone, so that the browser has them drawn before they come into view. */
const barely = 0.002
// A page comes to rest in steps, as they do not fit into one frame: it can be used, the feed turns to it, its texts settle.
const settled = 0.01
const usable = 0.1

/** What a picture goes through from one page before the screen to one page after it. */
const passingFrames = [
  { opacity: barely, transform: `translateX(${pictureShift}px)` },
  { opacity: 1, transform: 'translateX(0)' },
  { opacity: barely, transform: `translateX(${-pictureShift}px)` },
]
/** Not quite a page, as browsers take an animation that has reached its end for none. */
const farthest = 0.999
const passings = new WeakMap<HTMLElement, Animation>()

/**
 * A stopped animation that each frame winds to its place. The browser then moves the picture's layer and no more;
 * after a new transform in its style it would arrange all layers of the app anew.
 */
function passingOf(picture: HTMLElement) {
  let passing = passings.get(picture)
  if (!passing) {
    passing = picture.animate(passingFrames, { duration: 2, fill: 'both' })
    passing.pause()
    passings.set(picture, passing)
  }
  return passing
}

/** The browser keeps a page in memory for as long as one of its animations has not ended. */
function endPassing(picture: HTMLElement) {
  passings.get(picture)?.cancel()
  passings.delete(picture)
}

interface Layers {
  page: HTMLElement
  picture: HTMLElement
  texts: HTMLElement
}

/** Moves and fades pictures and texts with the finger, past React: this runs for every frame of a swipe. */
export class FeedMotion {
  private readonly layers = new Map<BrowseCardController, Partial<Layers>>()
  /** In pages: 1.5 lies half way between the second and the third. */
  position = 0

  place = (card: BrowseCardController, part: keyof Layers) => (element: HTMLElement | null) => {
    const layers = this.layers.get(card) ?? {}
    if (!element && part === 'picture' && layers.picture) endPassing(layers.picture)
    this.layers.set(card, { ...layers, [part]: element ?? undefined })
    this.paint(card)
  }
  moveTo(position: number) {
    this.position = position
    for (const card of this.layers.keys()) this.paint(card)
  }
  paint = (card: BrowseCardController) => {
    const { page, picture, texts } = this.layers.get(card) ?? {}
    const distance = card.index - this.position
    const away = Math.abs(distance)
    const nearness = Math.max(0, 1 - away)
    // One card lets go of the user before the next one takes over: each costs a new style for everything on it.
    if (away < usable || away > 0.5) for (const layer of [page, picture]) layer?.toggleAttribute('inert', away > usable)
    if (picture) {
      const passing = passingOf(picture)
      const time = 1 - Math.max(-farthest, Math.min(farthest, distance))
      if (passing.currentTime !== time) passing.currentTime = time
    }
    if (texts) {
      texts.style.opacity = String(nearness ** 3)
      // What scrolls or fades inside the texts costs a layer of its own in every frame, so it does so only at rest.
      texts.toggleAttribute('data-moving', away > settled)
    }
  }
}
