import { platform } from './platform'

interface Notice extends Event {
  keyboardHeight?: number
}

/** On iPhones, the native side announces the keyboard before it moves, so that the page can move along with it. */
export const isToldAhead = platform === 'ios'

/** The part of the keyboard that lies over the page in the app. The native side tells it; the visual viewport does not. */
let covered = 0

/** The part of the window that no keyboard covers. */
export function visiblePart(): { top: number; height: number } {
  // On Android, the window itself gets smaller. Newer web views then also subtract the keyboard from the visual viewport, if
  // only for a moment, so the viewport is not used there.
  if (platform !== 'web') return { top: 0, height: innerHeight - covered }
  return visualViewport ? { top: visualViewport.offsetTop, height: visualViewport.height } : { top: 0, height: innerHeight }
}

/** Android counts its lower bar to the keyboard, although the page may end above that bar. */
const tallestBar = 60

/** `wholeHeight` is the window's height without a keyboard. */
export function followVisiblePart(changed: () => void, wholeHeight: () => number) {
  let keyboard = 0
  const leftByWindow = () => {
    const left = keyboard - (wholeHeight() - innerHeight)
    return left > tallestBar ? left : 0
  }
  // On phones without animations, Android tells of the keyboard before the window makes room for it.
  const uncover = () => {
    covered = Math.min(covered, leftByWindow())
  }
  addEventListener('resize', uncover)
  addEventListener('resize', changed)
  visualViewport?.addEventListener('resize', changed)
  visualViewport?.addEventListener('scroll', changed)
  if (platform === 'web') return
  const hear = (notice: string, partOver: () => number) =>
    addEventListener(notice, ({ keyboardHeight = 0 }: Notice) => {
      keyboard = keyboardHeight
      covered = partOver()
      changed()
    })
  hear('keyboardWillHide', () => 0)
  if (isToldAhead) hear('keyboardWillShow', () => keyboard)
  // Android's window has usually made room for the keyboard by then. If it has not, the page does.
  else hear('keyboardDidShow', leftByWindow)
}
