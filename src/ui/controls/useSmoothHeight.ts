import { useLayoutEffect, useRef } from 'react'
import { animate } from '../../kit/motion'

export const unfoldTime = 350

interface Options {
  easing?: string
  onEnd?: () => void
}

/**
 * Lets a box grow and shrink smoothly when the user unfolds it. The height itself is animated, so that what stands below
 * moves along. Call `beforeChange` right before the change.
 */
export function useSmoothHeight<E extends HTMLElement = HTMLDivElement>({
  easing = 'cubic-bezier(0.42, 0, 0.58, 1)',
  onEnd,
}: Options = {}) {
  const box = useRef<E>(null)
  const from = useRef<number>(undefined)
  const motion = useRef<Animation>(undefined)
  useLayoutEffect(() => {
    const element = box.current
    const start = from.current
    from.current = undefined
    if (!element || start === undefined) return
    motion.current?.cancel()
    const end = element.offsetHeight
    if (start === end) return
    const frame = (height: number) => ({ height: `${height}px`, minHeight: 0, overflow: 'hidden' })
    motion.current = animate(element, [frame(start), frame(end)], { duration: unfoldTime, easing })
    if (onEnd) motion.current.onfinish = onEnd
  })
  const beforeChange = () => {
    from.current = box.current?.offsetHeight
  }
  return { box, beforeChange }
}
