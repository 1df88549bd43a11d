import { smoothly } from '../../kit/motion'

const copied = ['padding', 'font', 'letter-spacing', 'white-space', 'overflow-wrap', 'word-break', 'text-align'] as const

/** The caret's line, from the top of what the area scrolls. */
export function caretLine(area: HTMLTextAreaElement) {
  const mirror = document.createElement('div')
  const style = getComputedStyle(area)
  for (const name of copied) mirror.style.setProperty(name, style.getPropertyValue(name))
  Object.assign(mirror.style, { position: 'absolute', visibility: 'hidden', width: `${area.clientWidth}px` })
  const caret = document.createElement('span')
  caret.textContent = '\u200b'
  mirror.append(area.value.slice(0, area.selectionStart), caret)
  area.parentElement?.append(mirror)
  const top = caret.offsetTop
  const bottom = top + caret.offsetHeight
  mirror.remove()
  return { top, bottom }
}

/** Scrolls a text area just so far that the caret's line can be seen. */
export function caretIntoView(area: HTMLTextAreaElement, behavior = smoothly()) {
  if (area !== document.activeElement) return
  const { top, bottom } = caretLine(area)
  const { scrollTop, clientHeight } = area
  const target = top < scrollTop ? top : bottom > scrollTop + clientHeight ? bottom - clientHeight : scrollTop
  if (target !== scrollTop) area.scrollTo({ top: target, behavior })
}
