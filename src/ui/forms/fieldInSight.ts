import { screen } from '../theme/scale'
import { showFocusedField } from './keyboard'

/** The user has scrolled since they typed. The field then stays where it is until the next letter. */
let isLeft = false

/** Call it when the page has moved around the field that the user types into. */
export function keepFieldInSight() {
  if (!isLeft) showFocusedField()
}

/** Keeps that field in sight while the keyboard changes the size of the app. Returns a function that ends this. */
export function followField(frame: HTMLElement) {
  const events = new AbortController()
  const listen = (types: readonly string[], run: () => void) => {
    for (const type of types) document.addEventListener(type, run, { passive: true, signal: events.signal })
  }
  listen(['touchmove', 'wheel'], () => {
    isLeft = true
  })
  // A tap into a field that still has the focus opens the keyboard again.
  listen(['focusin', 'click'], () => {
    isLeft = false
  })
  listen(['input'], () => {
    if (isLeft) showFocusedField()
    isLeft = false
  })
  // An iPhone's shell shows the field that opens the keyboard, and not the next one.
  listen(['focusin'], () => {
    if (screen.keyboardShown) requestAnimationFrame(keepFieldInSight)
  })
  const size = new ResizeObserver(keepFieldInSight)
  size.observe(frame)
  return () => {
    events.abort()
    size.disconnect()
  }
}
