import type { MouseEvent, PointerEvent, TouchEvent } from 'react'
import { nav, type OpenRoute } from './navigator'

/** Taps closer together than this, at one place, count as a double tap. WebKit on phones does not count them itself. */
const longestPause = 350
const fingertip = 20
/** The click follows this soon after the finger or mouse button was lifted. */
const echo = 400

let last = { time: Number.NEGATIVE_INFINITY, x: 0, y: 0 }
/** The route that was on top when the first of these taps began. */
let aim: OpenRoute | undefined
let liftedAt = Number.NEGATIVE_INFINITY

export function rememberPress({ timeStamp: time, clientX: x, clientY: y }: PointerEvent) {
  const isNext = time - last.time < longestPause && Math.hypot(x - last.x, y - last.y) < fingertip
  if (!isNext) aim = nav.top
  last = { time, x, y }
}
export function rememberLift() {
  liftedAt = performance.now()
}

/**
 * Ignores the second of two quick taps when the first one has opened or closed something: it was meant for what is now gone.
 * The same goes for lifting the finger after a long press that has opened a sheet.
 */
export function dropSecondTap(event: MouseEvent) {
  // Keys and screen readers press without a pointer.
  const isMeant = event.timeStamp - liftedAt > echo || aim === nav.top
  liftedAt = Number.NEGATIVE_INFINITY
  if (isMeant) return
  event.preventDefault()
  event.stopPropagation()
}
/** A tap after a key press is never the second half of a double tap. */
export function forgetTap() {
  last.time = Number.NEGATIVE_INFINITY
}

/** Presses a button as the finger leaves it. The browser's own click comes noticeably later on a slow phone. */
export function pressAtOnce(event: TouchEvent<HTMLButtonElement>) {
  const { currentTarget: button, touches, changedTouches } = event
  const finger = changedTouches[0]
  const under = finger && document.elementFromPoint(finger.clientX, finger.clientY)
  if (!event.cancelable || touches.length || !button.contains(under ?? null)) return
  event.preventDefault()
  button.click()
}
