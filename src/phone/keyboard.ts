import { platform } from './platform'

interface Notice extends Event {
  keyboardHeight?: number
}

/** An iPhone's shell tells of the keyboard before it moves, so that the page can move along. */
export const isToldAhead = platform === 'ios'

/** What the keyboard covers of an iPhone's app, which its shell tells and the visual viewport does not. */
let covered = 0

/** The part of the window that no keyboard covers. */
export function visiblePart(): { top: number; height: number } {
  // Android makes the window lower. Newer web views then take the keyboard off the visual viewport once more, if only for a moment.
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
