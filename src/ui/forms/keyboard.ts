import { hasBegunOn } from '../../kit/finger'
import { scrollerOf } from '../lists/scroller'
import { caretIntoView, caretLine } from './caretIntoView'

export const textFields = 'input:not([type="range"], [type="checkbox"], [type="radio"]), textarea, [contenteditable="true"]'

/** Spread it on a box around a text field: taps inside the box do not close the keyboard. An example is an input with its send button. */
export const tapRegion = { 'data-tap-region': '' }

const outermostRegion = (field: Element) => {
  let region: Element = field
  for (let box = field.closest('[data-tap-region]'); box; box = box.parentElement?.closest('[data-tap-region]') ?? null) region = box
  return region
}

/** Spread it on a list of entries that are typed: its end, where the next one is added, stays in sight with them. */
export const entryList = { 'data-entries': '' }

/** Takes the focus from the text field that has it, which closes the keyboard. */
export function dismissKeyboard() {
  const { activeElement } = document
  if (activeElement instanceof HTMLElement && activeElement.matches(textFields)) activeElement.blur()
}

/**
 * Closes the keyboard when the user taps outside the field's region. Not before the finger has lifted: the page moves as the
 * keyboard closes, and the tap would reach something else. Any tap beside the text also ends the word that is being composed,
 * so that what was tapped finds the text as it stands. `endWord` tells whether there was one.
 */
export function followTaps(field: HTMLElement, endWord: () => boolean) {
  const region = outermostRegion(field)
  const isInside = (event: Event) => region.contains(event.target as Node)
  const isOnTextField = (event: Event) => !!(event.target as Element).closest?.(textFields)
  const events = new AbortController()
  const options = { capture: true, signal: events.signal }
  const tap = (event: Event) => {
    if (isOnTextField(event)) return
    // Who marks text with a mouse may let go beside the field.
    const stays = isInside(event) || hasBegunOn(region)
    if (!endWord() && stays) return
    field.blur()
    // The phone's keyboard only forgets the word with the focus.
    if (stays) field.focus({ preventScroll: true })
  }
  document.addEventListener('click', tap, options)
  const press = (event: Event) => {
    if (event.target === field) return
    // As the focus goes, Chromium would end the word and scroll to it, away from under the finger.
    if (isOnTextField(event) || !isInside(event)) endWord()
    else event.preventDefault()
  }
  document.addEventListener('mousedown', press, options)
  return () => events.abort()
}

const room = 24
/**
 * The part of the field to show: all of it, with the rest of its list if there is room, or only the caret's line if the field
 * is taller than the room.
 */
function wantedPart(field: Element, height: number) {
  const { top, bottom } = field.getBoundingClientRect()
  const { bottom: end = bottom } = field.closest('[data-entries]')?.getBoundingClientRect() ?? {}
  if (end - top + room <= height) return { top, bottom: end }
  if (bottom - top <= height || !(field instanceof HTMLTextAreaElement)) return { top, bottom }
  const line = caretLine(field)
  return { top: top + line.top - field.scrollTop, bottom: top + line.bottom - field.scrollTop }
}
/** Scrolls up or down to the field that has the focus, when it lies outside what can be seen. */
export function showFocusedField() {
  const field = document.activeElement
  if (!field?.matches(textFields)) return
  // The text area itself may have shrunk, and the caret's line be out of its sight.
  if (field instanceof HTMLTextAreaElement) caretIntoView(field, 'instant')
  const box = scrollerOf(field)
  const shown = box.getBoundingClientRect()
  const wanted = wantedPart(field, shown.height)
  const below = Math.min(wanted.bottom + room - shown.bottom, wanted.top - room - shown.top)
  const above = wanted.top - room - shown.top
  if (below > 0 || above < 0) box.scrollTop += below > 0 ? below : above
}
