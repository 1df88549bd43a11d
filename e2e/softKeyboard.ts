import type { Page } from '@playwright/test'
import { fakeShell } from './shell.ts'

/** The last one is an Android phone whose window keeps its height. */
export const keyboardKinds = ['iPhone app', 'Android app', 'Safari', 'covered Android app'] as const
export type KeyboardKind = (typeof keyboardKinds)[number]

/** The part of the window that the keyboard covers. */
const share = 0.4

export interface Typist extends Window {
  /** Covers the lower part of the window, whoever is typing. */
  cover: (height: number) => Promise<void>
  /** Whether the keyboard is about to open or to close. */
  keyboardMoves: boolean
  resizeWindow?: (covered: number) => Promise<void>
}

/**
 * A phone's keyboard, which opens a moment after a text field has got the focus, and closes a moment after it has lost it.
 * In browsers the page keeps its height, and only its visible part becomes smaller. In the app, Capacitor's keyboard plugin
 * announces it.
 */
function fakeKeyboard(share: number) {
  const opensAfter = 70
  const closesAfter = 50
  const phone = window as unknown as Typist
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
  phone.cover = async (height) => {
    await phone.resizeWindow?.(height)
    covered = height
    const field = document.activeElement?.getBoundingClientRect()
    moveTo(Math.min(height, Math.max(0, (field?.bottom ?? 0) - innerHeight + height)))
    viewport.dispatchEvent(new Event('resize'))
    if (!('Capacitor' in window)) return
    // A window that becomes smaller ends above the phone's lower bar, which counts to the keyboard.
    const keyboardHeight = phone.resizeWindow ? height + 48 : height
    const notices = height ? ['keyboardWillShow', 'keyboardDidShow'] : ['keyboardWillHide', 'keyboardDidHide']
    for (const name of notices) dispatchEvent(Object.assign(new Event(name), height && { keyboardHeight }))
  }

  let isOpen = false
  let move = 0
  const follow = () => {
    const isTyping = !!document.activeElement?.matches('textarea, input[type="text"]')
    if (isTyping === isOpen) return
    isOpen = isTyping
    clearTimeout(move)
    phone.keyboardMoves = true
    const run = async () => {
      await phone.cover(isOpen ? Math.round(innerHeight * share) : 0)
      phone.keyboardMoves = false
    }
    move = window.setTimeout(run, isOpen ? opensAfter : closesAfter)
  }
  document.addEventListener('focusin', follow)
  document.addEventListener('focusout', follow)
}

export const openKeyboardForFields = (page: Page) => page.addInitScript(fakeKeyboard, share)

/** What people do before they press a button that is hidden while they type. */
export const closeKeyboard = (page: Page) => page.locator(':focus').blur()

/** Lets the app run where the keyboard is of this kind. Call it before the first page. Returns the keyboard's upper edge. */
export async function softKeyboard(page: Page, kind: KeyboardKind) {
  const window = page.viewportSize() ?? { width: 393, height: 852 }
  if (kind !== 'Safari') await page.addInitScript(fakeShell, { platform: kind === 'iPhone app' ? 'ios' : 'android' } as const)
  // On Android, the window becomes smaller, and the web view then subtracts the keyboard once more.
  if (kind === 'Android app')
    await page.exposeFunction('resizeWindow', (covered: number) => page.setViewportSize({ ...window, height: window.height - covered }))
  return window.height - Math.round(window.height * share)
}
