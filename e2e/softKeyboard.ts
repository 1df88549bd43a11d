import type { Page } from '@playwright/test'
import { fakeShell } from './shell.ts'

export const keyboardKinds = ['iPhone app', 'Android app', 'Safari'] as const
export type KeyboardKind = (typeof keyboardKinds)[number]

type Covered = Window & { cover: (height: number) => void }

/** The page stays as high as it is, and the visible part of it moves down to the field. */
function fakeVisualViewport() {
  const viewport = Object.assign(new EventTarget(), { scale: 1, offsetLeft: 0, offsetTop: 0, pageLeft: 0 })
  let covered = 0
  Object.defineProperties(viewport, {
    width: { get: () => innerWidth },
    height: { get: () => innerHeight - covered },
    pageTop: { get: () => viewport.offsetTop },
  })
  Object.defineProperty(window, 'visualViewport', { value: viewport })
  const moveTo = (top: number) => {
    viewport.offsetTop = top
    setTimeout(() => viewport.dispatchEvent(new Event('scroll')))
  }
  window.scrollTo = () => viewport.offsetTop && moveTo(0)
  Object.assign(window, {
    cover(height: number) {
      covered = height
      const field = document.activeElement?.getBoundingClientRect()
      moveTo(Math.min(height, Math.max(0, (field?.bottom ?? 0) - innerHeight + height)))
      viewport.dispatchEvent(new Event('resize'))
    },
  })
}
/** As Capacitor's bridge passes on what its keyboard plugin tells; nothing else changes. */
function fakeNotices() {
  Object.assign(window, {
    cover: (keyboardHeight: number) =>
      dispatchEvent(
        Object.assign(new Event(keyboardHeight ? 'keyboardWillShow' : 'keyboardWillHide'), keyboardHeight && { keyboardHeight }),
      ),
  })
}

/** A keyboard that the flow opens and closes. Made before the first page is. */
export async function softKeyboard(page: Page, kind: KeyboardKind, height = 336) {
  const window = page.viewportSize() ?? { width: 393, height: 852 }
  if (kind !== 'Safari') await page.addInitScript(fakeShell, { platform: kind === 'iPhone app' ? 'ios' : 'android' } as const)
  await page.addInitScript(kind === 'iPhone app' ? fakeNotices : fakeVisualViewport)
  const cover = async (covered: number) => {
    // The shell makes the window lower, of which the web view then takes the keyboard off once more.
    if (kind === 'Android app') await page.setViewportSize({ ...window, height: window.height - covered })
    await page.evaluate((by) => (globalThis as unknown as Covered).cover(by), covered)
  }
  return {
    /** The keyboard's upper edge. */
    top: window.height - height,
    open: () => cover(height),
    close: () => cover(0),
  }
}
