import { platform } from './platform'

interface Notice extends Event {
  keyboardHeight?: number
}

/** On iPhones, the native side announces the keyboard before it moves, so that the page can move along with it. */
export const isToldAhead = platform === 'ios'

/** The height that the keyboard covers on iPhones. The native side reports it; the visual viewport does not. */
let covered = 0

/** The part of the window that no keyboard covers. */
export function visiblePart(): { top: number; height: number } {
  // On Android, the window itself gets smaller. Newer web views then also subtract the keyboard from the visual viewport, if
  // only for a moment, so the viewport is not used there.
  if (platform !== 'web') return { top: 0, height: innerHeight - covered }
  return visualViewport ? { top: visualViewport.offsetTop, height: visualViewport.height } : { top: 0, height: innerHeight }
}

export function followVisiblePart(changed: () => void) {
  addEventListener('resize', changed)
  visualViewport?.addEventListener('resize', changed)
  visualViewport?.addEventListener('scroll', changed)
  if (!isToldAhead) return
  const cover = (notice: Notice) => {
    covered = notice.keyboardHeight ?? 0
    changed()
  }
  addEventListener('keyboardWillShow', cover)
  addEventListener('keyboardWillHide', cover)
}
