import type { MouseEvent, PointerEvent, TouchEvent } from 'react'
import { nav, type OpenRoute } from './navigator'

/** Presses that follow each other so soon, at one place, belong together. WebKit on phones does not count them. */
const longestPause = 350
const fingertip = 20

let last = { time: Number.NEGATIVE_INFINITY, x: 0, y: 0 }
/** What lay on top when the first of them began. */
let aim: OpenRoute | undefined
let isPressed = false
let isResting = false

export function rememberPress({ timeStamp: time, clientX: x, clientY: y }: PointerEvent) {
  const isNext = time - last.time < longestPause && Math.hypot(x - last.x, y - last.y) < fingertip
  if (!isNext) aim = nav.top
  last = { time, x, y }
  isPressed = true
  isResting = true
}

const slip = 5
/**
 * A finger that taps slips by a little. Chromium tells of it only once it goes on; iPhones do at once, and send no click when
 * somebody takes that for the start of a drag and cancels it.
 */
export function holdBackSlip(event: TouchEvent) {
  const finger = event.touches[0]
  isResting &&= event.touches.length === 1 && !!finger && Math.hypot(finger.clientX - last.x, finger.clientY - last.y) < slip
  if (isResting) event.stopPropagation()
}

/**
 * The second of two quick taps was meant for what the first one has closed or covered. So is the end of a long press, under
 * which a sheet has opened.
 */
export function dropSecondTap(event: MouseEvent) {
  // Keys and screen readers press without a pointer.
  const isMeant = !isPressed || aim === nav.top
  isPressed = false
  if (isMeant) return
  event.preventDefault()
  event.stopPropagation()
}
/** After typing, a tap is a new one. */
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
