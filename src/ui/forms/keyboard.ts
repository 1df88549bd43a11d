const textFields = 'input:not([type="range"], [type="checkbox"], [type="radio"]), textarea, [contenteditable="true"]'

/** Spread over a box whose inside keeps the keyboard open, such as an input with its send button. */
export const tapRegion = { 'data-tap-region': '' }

const outermostRegion = (field: Element) => {
  let region: Element = field
  for (let box = field.closest('[data-tap-region]'); box; box = box.parentElement?.closest('[data-tap-region]') ?? null) region = box
  return region
}

/** Takes the focus from the text field that has it, which closes the keyboard. */
export function dismissKeyboard() {
  const { activeElement } = document
  if (activeElement instanceof HTMLElement && activeElement.matches(textFields)) activeElement.blur()
}

/** While the field has the focus: a tap outside its region takes the focus away, and still reaches what it lands on. */
export function followTaps(field: HTMLElement) {
  const region = outermostRegion(field)
  const isInside = (event: Event) => region.contains(event.target as Node)
  const isOnTextField = (event: Event) => !!(event.target as Element).closest?.(textFields)
  const events = new AbortController()
  const options = { capture: true, signal: events.signal }
  document.addEventListener('pointerdown', (event) => !isInside(event) && !isOnTextField(event) && field.blur(), options)
  document.addEventListener('mousedown', (event) => isInside(event) && !isOnTextField(event) && event.preventDefault(), options)
  return () => events.abort()
}
