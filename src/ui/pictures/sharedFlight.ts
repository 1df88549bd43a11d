import { animate } from '../../kit/motion'
import { frameElement } from '../theme/AppFrame'

const flightTime = 260

/** The view with this tag on the page below, if it is visible. */
export function viewWithTag(tag: string, own: Element) {
  const views = [...frameElement().querySelectorAll<HTMLElement>('[data-shared-tag]')]
  return views.findLast((view) => {
    if (view.dataset.sharedTag !== tag || own.contains(view)) return false
    const { width, height, top, bottom } = view.getBoundingClientRect()
    return width > 0 && height > 0 && bottom > 0 && top < innerHeight
  })
}

/** Moves a picture that fills `page` from the view it came from, or back to it. False when there is no such view. */
export function flyPicture(tag: string | undefined, page: HTMLElement, mode: 'from' | 'to'): Promise<unknown> | undefined {
  const view = tag?.trim() ? viewWithTag(tag, page) : undefined
  if (!view) return
  const there = view.getBoundingClientRect()
  const here = page.getBoundingClientRect()
  const x = there.left + there.width / 2 - (here.left + here.width / 2)
  const y = there.top + there.height / 2 - (here.top + here.height / 2)
  const apart: Keyframe = { transform: `translate(${x}px, ${y}px) scale(${there.width / here.width})`, opacity: 0.4 }
  const whole: Keyframe = { transform: 'none', opacity: 1 }
  const motion = animate(page, mode === 'from' ? [apart, whole] : [whole, apart], {
    duration: flightTime,
    easing: 'cubic-bezier(0.2, 0.7, 0.3, 1)',
    fill: mode === 'to' ? 'forwards' : 'none',
  })
  return motion.finished.catch(() => {})
}
