import type { Page } from '@playwright/test'
import { fakeShell } from './shell.ts'

export const keyboardKinds = ['iPhone app', 'Android app', 'Safari'] as const
export type KeyboardKind = (typeof keyboardKinds)[number]

type Covered = Window & { cover: (height: number) => void }

/** As in a browser: the page keeps its height, and only its visible part becomes smaller. */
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
/** As on an iPhone: Capacitor's keyboard plugin announces the keyboard, and nothing else changes. */
function fakeNotices() {
  Object.assign(window, {
    cover: (keyboardHeight: number) =>
      dispatchEvent(
        Object.assign(new Event(keyboardHeight ? 'keyboardWillShow' : 'keyboardWillHide'), keyboardHeight && { keyboardHeight }),
      ),
  })
}

/** A keyboard that the flow can open and close. Create it before the first page. */
export async function softKeyboard(page: Page, kind: KeyboardKind, height = 336) {
  const window = page.viewportSize() ?? { width: 393, height: 852 }
  if (kind !== 'Safari') await page.addInitScript(fakeShell, { platform: kind === 'iPhone app' ? 'ios' : 'android' } as const)
  await page.addInitScript(kind === 'iPhone app' ? fakeNotices : fakeVisualViewport)
  const cover = async (covered: number) => {
    // On Android, the window becomes smaller, and the web view then subtracts the keyboard once more.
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
