import { frameElement } from '../theme/AppFrame'

/** How far an element's edges are from those of the app's part of the window, so that a menu can be placed by it. */
export function marginsWithinRoot(element: Element) {
  const box = element.getBoundingClientRect()
  const root = frameElement().getBoundingClientRect()
  return { left: box.left - root.left, top: box.top - root.top, right: root.right - box.right, bottom: root.bottom - box.bottom }
}
