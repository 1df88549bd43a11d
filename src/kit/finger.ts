import type { PointerEvent, TouchEvent } from 'react'

// What the finger or mouse does that is down, or was last: it taps, drags, or marks text.

/** A finger that taps always moves a little. Chromium only reports more than that, iPhones report everything. */
const tremble = 5
/** As far as people's fingers slip when they tap. */
export const slip = 10
const longPress = 400
/** The ends of marked text can be dragged from a little beside it. */
const endOfMark = 20

let press = { time: 0, x: 0, y: 0, target: null as Element | null, isMouse: false }
let lifted = Promise.resolve()
let tellLifted = () => {}
const lift = () => tellLifted()
/** How far the finger has been from where it came down. */
let farthest = 0
let isTaken = false
let marks: boolean | undefined

export function startPress({ timeStamp: time, clientX: x, clientY: y, target, pointerType }: PointerEvent) {
  press = { time, x, y, target: target as Element, isMouse: pointerType === 'mouse' }
  lifted = new Promise((tell) => {
    tellLifted = tell
  })
  for (const type of ['pointerup', 'pointercancel']) addEventListener(type, lift, true)
  farthest = 0
  isTaken = false
  marks = undefined
}

/** Runs it once the tap has reached its aim. A mouse gives a field the focus while it is still down, a finger when it has lifted. */
export const afterPress = (run: () => void) => void lifted.then(() => setTimeout(run))

/** Keeps the smallest movements from the handlers. */
export function followFinger(event: TouchEvent) {
  const finger = event.touches.length === 1 ? event.touches[0] : undefined
  farthest = Math.max(farthest, finger ? Math.hypot(finger.clientX - press.x, finger.clientY - press.y) : Number.POSITIVE_INFINITY)
  if (farthest < tremble) event.stopPropagation()
  else marksText(event.timeStamp)
}

/** Whether it came down on the element or its contents, wherever it is now. */
export const hasBegunOn = (element: Element) => element.contains(press.target)

export type Grip = 'none' | 'taken' | 'dragged'
/**
 * What follows a finger takes it over by cancelling its movements, a little before it lets itself be dragged. Otherwise, an
 * iPhone would begin to scroll, and cannot be stopped any more.
 */
export const gripAt = (distance: number): Grip => (distance < tremble ? 'none' : distance < slip ? 'taken' : 'dragged')

export function noticeTaking(event: TouchEvent) {
  isTaken ||= event.defaultPrevented
}
/** iPhones send no click for a finger that was taken over. If it has only slipped, it gets its click here. */
export function clickAfterSlip(event: TouchEvent) {
  const finger = event.changedTouches[0]
  if (!isTaken || farthest >= slip || !finger || event.defaultPrevented) return
  event.preventDefault()
  const target = event.target as Element
  const field = target.closest<HTMLInputElement>('textarea, [type="text"]')
  if (field && field !== document.activeElement) {
    field.setSelectionRange(field.value.length, field.value.length)
    field.focus()
  }
  const { clientX, clientY } = finger
  target.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX, clientY }))
}

/** The text that is marked, in a field or on the page. */
function markedPlace() {
  const { activeElement: field } = document
  if (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)
    return field.selectionStart === field.selectionEnd ? undefined : field.getBoundingClientRect()
  const selection = getSelection()
  return selection?.isCollapsed === false ? selection.getRangeAt(0).getBoundingClientRect() : undefined
}
function findMarking(now: number) {
  const { target, time, x, y, isMouse } = press
  const isOnText = !!target && getComputedStyle(target).getPropertyValue('-webkit-user-select') === 'text'
  if (isOnText && (isMouse || now - time > longPress)) return true
  const place = markedPlace()
  if (!place) return false
  const { left, right, top, bottom } = place
  return x > left - endOfMark && x < right + endOfMark && y > top - endOfMark && y < bottom + endOfMark
}
/**
 * Whether it marks text or moves the caret, so that nothing may follow it: with a mouse, after a long press, or by an end of
 * what is marked. It shows when the finger sets out.
 */
export function marksText(now: number) {
  marks ??= findMarking(now)
  return marks
}
