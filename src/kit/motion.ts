const reduced = typeof matchMedia === 'undefined' ? undefined : matchMedia('(prefers-reduced-motion: reduce)')
let lessMotion = !!reduced?.matches
reduced?.addEventListener('change', () => {
  lessMotion = reduced.matches
})
/** The phone is set to show less motion. `base.css` does the same for what moves by styles alone. */
export const wantsLessMotion = () => lessMotion

type Frames = Keyframe[] | PropertyIndexedKeyframes
const fading = new Set(['opacity', 'offset', 'easing'])
const onlyFades = (frames: Frames) => [frames].flat().every((frame) => Object.keys(frame).every((name) => fading.has(name)))

/** In place of the element's own `animate`: what would move stands at its end at once where less motion is wanted. */
export function animate(element: Element, frames: Frames, timing: KeyframeAnimationOptions): Animation
export function animate(element: Element | null | undefined, frames: Frames, timing: KeyframeAnimationOptions): Animation | undefined
export function animate(element: Element | null | undefined, frames: Frames, timing: KeyframeAnimationOptions) {
  return element?.animate(frames, wantsLessMotion() && !onlyFades(frames) ? { ...timing, duration: 0, delay: 0 } : timing)
}

/** How a list scrolls by itself. */
export const smoothly = (): ScrollBehavior => (wantsLessMotion() ? 'instant' : 'smooth')

/** For what moves by itself: nobody sees it where the page was scrolled on. Returns the end of the watching. */
export function followSight(element: Element, tell: (isInSight: boolean) => void): () => void {
  const sight = new IntersectionObserver((entries) => tell(!!entries.at(-1)?.isIntersecting))
  sight.observe(element)
  return () => sight.disconnect()
}
