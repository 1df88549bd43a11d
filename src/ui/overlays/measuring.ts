import type { Box, Room } from './placing'

export const layerOf = (element: Element) => element.closest<HTMLElement>('[data-route]') ?? document.body

/** The position of an element, or of a box in the window, within a layer. */
export function boxWithin(layer: Element, { left, top, width, height }: Box): Box {
  const origin = layer.getBoundingClientRect()
  return { left: left - origin.left, top: top - origin.top, width, height }
}

/** The room for panels in a layer. Its padding is what the phone keeps for itself. */
export function roomOf(layer: HTMLElement): Room {
  const { paddingTop, paddingBottom } = getComputedStyle(layer)
  return {
    width: layer.clientWidth,
    height: layer.clientHeight,
    safeTop: Number.parseFloat(paddingTop),
    safeBottom: Number.parseFloat(paddingBottom),
  }
}
