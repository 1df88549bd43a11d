import { wantsLessMotion } from '../../kit/motion'
import type { BrowseCardController } from './BrowseCardController'

const pictureShift = wantsLessMotion() ? 0 : 40
/** Neighbouring pages keep this opacity, so that the browser has drawn them before they come into view. */
const barely = 0.002
// A page comes to rest in several steps, because together they take longer than a frame: it can be used, the feed turns to
// it, and its texts settle.
const settled = 0.01
const usable = 0.1

/** The animation of a picture on its way from one side of the screen to the other. */
const passingFrames = [
  { opacity: barely, transform: `translateX(${pictureShift}px)` },
  { opacity: 1, transform: 'translateX(0)' },
  { opacity: barely, transform: `translateX(${-pictureShift}px)` },
]
/** Slightly less than a page, because browsers remove an animation that has reached its end. */
const farthest = 0.999
const passings = new WeakMap<HTMLElement, Animation>()

/**
 * A paused animation whose time is set in each frame. The browser then only moves the picture's layer; if the transform in
 * its style was changed instead, it would arrange all layers of the app again.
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

/** Cancels the animation: as long as it exists, the browser keeps the removed page in memory. */
function endPassing(picture: HTMLElement) {
  passings.get(picture)?.cancel()
  passings.delete(picture)
}

interface Layers {
  page: HTMLElement
  picture: HTMLElement
  texts: HTMLElement
}

/** Moves and fades pictures and texts during a swipe. This happens without React, because it runs in every frame. */
export class FeedMotion {
  private readonly layers = new Map<BrowseCardController, Partial<Layers>>()
  /** In pages: 1.5 is halfway between the second and the third. */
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
    // One card becomes inert before the next one can be used, not both in one frame, because each change recalculates the
    // styles of the whole card.
    if (away < usable || away > 0.5) for (const layer of [page, picture]) layer?.toggleAttribute('inert', away > usable)
    if (picture) {
      const passing = passingOf(picture)
      const time = 1 - Math.max(-farthest, Math.min(farthest, distance))
      if (passing.currentTime !== time) passing.currentTime = time
    }
    if (texts) {
      texts.style.opacity = String(nearness ** 3)
      // Parts of the texts that scroll or fade need a layer of their own in every frame, so they only do so at rest.
      texts.toggleAttribute('data-moving', away > settled)
    }
  }
}
