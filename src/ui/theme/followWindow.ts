import { runInAction } from 'mobx'
import { followVisiblePart, visiblePart } from '../../phone/keyboard'
import { textFields } from '../forms/keyboard'
import { designHeight, designWidth, screen } from './scale'

const widestPhone = 600
const tallestFrame = 932
const smallestKeyboard = 120
const keyboardCloses = 500

const isTouchScreen = () => matchMedia('(pointer: coarse)').matches
let leftFieldAt = Number.NEGATIVE_INFINITY
/** The keyboard stays open for a moment after the field has lost the focus. */
const isTyping = () => !!document.activeElement?.matches(textFields) || performance.now() - leftFieldAt < keyboardCloses
/** Zooming with two fingers also changes the visible part, and must not be taken for a keyboard. */
const isZoomed = () => !!visualViewport && visualViewport.scale !== 1

/** The size of the window without a keyboard. */
let whole = { width: 0, height: 0 }

function measure() {
  const hasField = isTyping()
  // Without a field in use, a smaller window has nothing to do with the keyboard.
  const mayBeLowered = hasField && innerWidth === whole.width && isTouchScreen()
  whole = { width: innerWidth, height: mayBeLowered ? Math.max(whole.height, innerHeight) : innerHeight }
  // The same goes for a smaller visible part: that keyboard belongs to another app.
  const visible = hasField ? visiblePart() : { top: 0, height: innerHeight }
  const hidden = whole.height - visible.height

  const isWide = innerWidth > widestPhone
  const tallest = isWide ? Math.min(whole.height, tallestFrame) : whole.height
  const width = isWide ? Math.max(designWidth, Math.round((tallest * designWidth) / designHeight)) : innerWidth
  const shown = Math.min(tallest, visible.height)
  const keyboardHeight = hidden > smallestKeyboard ? tallest - shown : 0
  const above = Math.floor((visible.height - shown) / 2)
  return { width, height: shown + keyboardHeight, keyboardHeight, top: visible.top + above, above, below: hidden + above }
}

function update() {
  if (isZoomed()) return
  const size = measure()
  if (size.width > 0 && size.height > 0) runInAction(() => Object.assign(screen, size))
}

/**
 * iPhones zoom in on a focused field whose text is smaller than 16 px, and do not zoom out again. This prevents it, and two
 * fingers can still zoom.
 */
function keepScaleOnFocus() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]')
  if (viewport && CSS.supports('-webkit-touch-callout', 'none')) viewport.content += ', maximum-scale=1'
}

export function followWindow() {
  keepScaleOnFocus()
  update()
  // Some phones scroll the page to show a focused input. The frame makes room itself, so that is undone.
  const stay = () => isZoomed() || scrollTo(0, 0)
  visualViewport?.addEventListener('scroll', stay)
  addEventListener('scroll', stay)
  document.addEventListener('focusout', () => {
    leftFieldAt = performance.now()
    setTimeout(update, keyboardCloses + 1)
  })
  followVisiblePart(update, () => whole.height)
}
