import { runInAction } from 'mobx'
import { textFields } from '../forms/keyboard'
import { designHeight, designWidth, screen } from './scale'

const widestPhone = 600
const tallestFrame = 932
const smallestKeyboard = 120
const keyboardCloses = 500

const isTouchScreen = () => matchMedia('(pointer: coarse)').matches
let leftFieldAt = Number.NEGATIVE_INFINITY
/** The keyboard stays a moment longer than the focus. */
const isTyping = () => !!document.activeElement?.matches(textFields) || performance.now() - leftFieldAt < keyboardCloses
/** Zooming with two fingers also shrinks the visible part, but is no keyboard. */
const visibleHeight = () => (visualViewport && visualViewport.scale === 1 ? visualViewport.height : innerHeight)

function measure() {
  if (innerWidth > widestPhone) {
    const height = Math.min(innerHeight, tallestFrame)
    return { width: Math.round((height * designWidth) / designHeight), height, keyboardHeight: 0 }
  }
  const visible = visibleHeight()
  // Without a field to type in, the window itself has become lower.
  const hasKeyboard = isTyping() && innerWidth === screen.width && isTouchScreen()
  const height = hasKeyboard ? Math.max(screen.height, visible) : visible
  const hidden = height - visible
  return { width: innerWidth, height, keyboardHeight: hidden > smallestKeyboard ? hidden : 0 }
}

function update() {
  const size = measure()
  if (size.width > 0 && size.height > 0) runInAction(() => Object.assign(screen, size))
}

/** iPhones zoom into a field whose letters are below 16 px, and stay there, unless told not to. Two fingers can still zoom. */
function keepScaleOnFocus() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]')
  if (viewport && CSS.supports('-webkit-touch-callout', 'none')) viewport.content += ', maximum-scale=1'
}

export function followWindow() {
  keepScaleOnFocus()
  update()
  document.addEventListener('focusout', () => {
    leftFieldAt = performance.now()
    setTimeout(update, keyboardCloses + 1)
  })
  addEventListener('resize', update)
  visualViewport?.addEventListener('resize', update)
  // Some phones push the page up to bring a focused input into view; the frame has already made room.
  const stay = () => visualViewport?.scale === 1 && scrollTo(0, 0)
  visualViewport?.addEventListener('scroll', stay)
  addEventListener('scroll', stay)
}
