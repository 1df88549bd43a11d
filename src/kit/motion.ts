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

/** Use it instead of the element's own `animate`: where the phone is set to show less motion, it shows the end of the animation at once. */
export function animate(element: Element, frames: Frames, timing: KeyframeAnimationOptions): Animation
export function animate(element: Element | null | undefined, frames: Frames, timing: KeyframeAnimationOptions): Animation | undefined
export function animate(element: Element | null | undefined, frames: Frames, timing: KeyframeAnimationOptions) {
  return element?.animate(frames, wantsLessMotion() && !onlyFades(frames) ? { ...timing, duration: 0, delay: 0 } : timing)
}

/** How the app scrolls a list: smoothly, unless the phone is set to show less motion. */
export const smoothly = (): ScrollBehavior => (wantsLessMotion() ? 'instant' : 'smooth')

/**
 * Tells when an element comes into sight and leaves it, so that an animation can pause while nobody sees it. Returns a
 * function that ends this.
 */
export function followSight(element: Element, tell: (isInSight: boolean) => void): () => void {
  const sight = new IntersectionObserver((entries) => tell(!!entries.at(-1)?.isIntersecting))
  sight.observe(element)
  return () => sight.disconnect()
}
