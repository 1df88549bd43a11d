import type { MouseEvent, TouchEvent } from 'react'
import { nav, type OpenRoute } from './navigator'

let pressed: OpenRoute | undefined
let tapped: OpenRoute | undefined
export const rememberPress = () => {
  pressed = nav.top
}
/**
 * The second of two quick taps was meant for what the first one has closed or covered. So is the end of a long press, under
 * which a sheet has opened.
 */
export function dropSecondTap(event: MouseEvent) {
  const meant = event.detail < 2 ? pressed : tapped
  // Keys and screen readers press without a pointer.
  pressed = undefined
  if (event.detail < 2) tapped = nav.top
  if (!meant || nav.top === meant) return
  event.preventDefault()
  event.stopPropagation()
}
/** After typing, a tap is a new one. */
export function forgetTap() {
  tapped = nav.top
}

/** Presses a button as the finger leaves it. The browser's own click comes noticeably later on a slow phone. */
export function pressAtOnce(event: TouchEvent<HTMLButtonElement>) {
  const { currentTarget: button, touches, changedTouches } = event
  const finger = changedTouches[0]
  const under = finger && document.elementFromPoint(finger.clientX, finger.clientY)
  // What could be a second tap is left to the click, which counts them.
  if (!event.cancelable || touches.length || tapped !== nav.top || !button.contains(under ?? null)) return
  event.preventDefault()
  button.click()
}
