import type { BrowseCardController } from './BrowseCardController'

const pictureShift = 40
/** Neighbours are never quite gone, so that the browser has them drawn before they come into view. */
const barely = 0.002
// A page comes to rest in steps, as they do not fit into one frame: it can be used, the feed turns to it, its texts settle.
const settled = 0.01
const usable = 0.1

interface Layers {
  page: HTMLElement
  picture: HTMLElement
  texts: HTMLElement
}

/** Moves and fades pictures and texts with the finger, past React: this runs for every frame of a swipe. */
export class FeedMotion {
  private readonly layers = new Map<BrowseCardController, Partial<Layers>>()
  private position = 0
  private current = 0

  place = (card: BrowseCardController, part: keyof Layers) => (element: HTMLElement | null) => {
    const layers = this.layers.get(card) ?? {}
    this.layers.set(card, { ...layers, [part]: element ?? undefined })
    this.paint(card)
  }
  /** In pages: 1.5 lies half way between the second and the third. */
  moveTo(position: number) {
    this.position = position
    const nearest = Math.round(position)
    if (Math.abs(position - nearest) < usable) this.current = nearest
    for (const card of this.layers.keys()) this.paint(card)
  }
  paint = (card: BrowseCardController) => {
    const { page, picture, texts } = this.layers.get(card) ?? {}
    const distance = card.index - this.position
    const nearness = Math.max(0, 1 - Math.abs(distance))
    for (const layer of [page, picture]) layer?.toggleAttribute('inert', card.index !== this.current)
    if (picture) {
      picture.style.opacity = String(Math.max(barely, nearness))
      picture.style.transform = `translateX(${pictureShift * Math.max(-1, Math.min(1, distance))}px)`
    }
    if (texts) {
      texts.style.opacity = String(nearness ** 3)
      // What scrolls or fades inside the texts costs a layer of its own in every frame, so it does so only at rest.
      texts.toggleAttribute('data-moving', Math.abs(distance) > settled)
    }
  }
}
