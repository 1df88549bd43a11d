import type { BrowseCardController } from './BrowseCardController'

const pictureShift = 40
/** Neighbours are never quite gone, so that the browser has them drawn before they come into view. */
const barely = 0.002
export const atRest = 0.01

interface Layers {
  picture: HTMLElement
  texts: HTMLElement
}

/** Moves and fades pictures and texts with the finger, past React: this runs for every frame of a swipe. */
export class FeedMotion {
  private readonly layers = new Map<BrowseCardController, Partial<Layers>>()
  private position = 0

  place = (card: BrowseCardController, part: keyof Layers) => (element: HTMLElement | null) => {
    const layers = this.layers.get(card) ?? {}
    this.layers.set(card, { ...layers, [part]: element ?? undefined })
    this.paint(card)
  }
  /** In pages: 1.5 lies half way between the second and the third. */
  moveTo(position: number) {
    this.position = position
    for (const card of this.layers.keys()) this.paint(card)
  }
  paint = (card: BrowseCardController) => {
    const { picture, texts } = this.layers.get(card) ?? {}
    const distance = card.index - this.position
    const nearness = Math.max(0, 1 - Math.abs(distance))
    if (picture) {
      picture.style.opacity = String(Math.abs(distance) > 1 ? 0 : Math.max(barely, nearness))
      picture.style.transform = `translateX(${pictureShift * Math.max(-1, Math.min(1, distance))}px)`
    }
    if (texts) {
      texts.style.opacity = String(nearness ** 3)
      // What scrolls or fades inside the texts costs a layer of its own in every frame, so it does so only at rest.
      texts.toggleAttribute('data-moving', Math.abs(distance) > atRest)
    }
  }
}
