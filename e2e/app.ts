import { type APIRequestContext, test as base, expect, type Page } from '@playwright/test'
import axe from 'axe-core'
import type { Planned } from '../backend/frame/control.ts'
import { tapAsPeopleDo, tellMisses } from './finger.ts'
import { openKeyboardForFields } from './softKeyboard.ts'

export { expect }

/** What `Backend` needs from a page, in any browser. */
export interface AnyPage {
  request: APIRequestContext
  addInitScript(script: (value: string) => void, value: string): Promise<unknown>
}

/** A user who belongs to this test alone, and the controls of the stand-in back end. */
export class Backend {
  readonly account = `e2e${Math.random().toString(36).slice(2, 12)}`
  readonly token = `token-${this.account}`
  private readonly page: AnyPage
  constructor(page: AnyPage) {
    this.page = page
  }
  private post = async (path: string, data: object) => {
    await this.page.request.post(`/control/${path}`, { data: { token: this.token, ...data } })
  }
  /** Reads something from the back end as this user. */
  read = async (path: string) => (await (await this.page.request.get(path, { headers: { token: this.token } })).json()).data
  /** Changes something as this user would on another device. */
  write = (method: 'POST' | 'PUT', path: string, data: unknown) =>
    this.page.request.fetch(path, { method, headers: { token: this.token, 'content-type': 'application/json' }, data })
  /** Sets what the next reply to this user looks like. */
  next = (planned: Planned) => this.post('next', planned)
  /** From now on, this user reads what was stored so many milliseconds ago. */
  readLate = (by: number) => this.post('late', { by })
  dropSockets = () => this.post('drop', {})
  emit = (event: string, data: unknown, code?: number, msg?: string) => this.post('emit', { event, data, code, msg })
  /** Signs a user in who has been here before, so that the app opens at home. */
  async signIn(user: object = {}) {
    const record = { id: `u${this.account}`, nickname: 'Mira', gender: 'FEMALE', ...user }
    const store = JSON.stringify({ _token_key: this.token, user_info_key: JSON.stringify(record), local_key: 'en_US' })
    await this.page.addInitScript((value) => {
      if (!localStorage.getItem('store')) localStorage.setItem('store', value)
    }, store)
  }
}

/** Holds back requests to this address until the returned function is called. */
export async function hold(page: Page, address: RegExp) {
  const { promise, resolve } = Promise.withResolvers<void>()
  await page.route(address, async (route) => {
    await promise
    await route.continue()
  })
  return resolve
}

/**
 * The back end carries out the next request to this address, but its reply is lost: when it comes, or as soon as the
 * connection breaks after so many milliseconds.
 */
export const loseReply = (page: Page, address: RegExp, breaksAfter = Number.POSITIVE_INFINITY) =>
  page.route(
    address,
    async (route) => {
      const answered = route.fetch().catch(() => {})
      await (breaksAfter === Number.POSITIVE_INFINITY ? answered : new Promise((done) => setTimeout(done, breaksAfter)))
      await route.abort()
    },
    { times: 1 },
  )

/** Problems of the page that keep people from using it, according to axe. */
async function barriersOn(page: Page) {
  if (!(await page.locator('[data-route]').count())) return []
  await page.evaluate(axe.source)
  return page.evaluate(async () => {
    const passes = ({ playState, effect }: Animation) => playState === 'running' && effect?.getComputedTiming().endTime !== Infinity
    const moving = () => document.getAnimations().filter(passes)
    // Another animation may begin when one ends.
    while (moving().length) await Promise.all(moving().map(({ finished }) => finished.catch(() => {})))
    const rules = {
      // Menus and tips lie over a page, outside its landmarks.
      region: { enabled: false },
      // Browsers already let the keyboard scroll elements without anything to focus.
      'scrollable-region-focusable': { enabled: false },
    }
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({ resultTypes: ['violations'], rules })
    return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`))
  })
}

interface Options {
  /** Whether the logo covers the first screen for three seconds, as it does for users. */
  startLogo: boolean
}
const hideStartLogo = () => {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync('[data-start-logo] { display: none }')
  document.adoptedStyleSheets = [sheet]
}

/**
 * Every flow also fails if there is an uncaught error or a request that does not follow the back end's contract, or if its
 * last page is not accessible.
 */
export const test = base.extend<{ backend: Backend; forEveryone: undefined } & Options>({
  startLogo: [false, { option: true }],
  page: async ({ page }, use) => {
    await openKeyboardForFields(page)
    await page.addInitScript(tellMisses)
    tapAsPeopleDo(page)
    await use(page)
  },
  backend: async ({ page, startLogo }, use) => {
    if (!startLogo) await page.addInitScript(hideStartLogo)
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(error.stack || `${error.name} ${error.message}`))
    page.on('console', (message) => /^No text for|Content Security Policy/.test(message.text()) && errors.push(message.text()))
    const backend = new Backend(page)
    await use(backend)
    const refusals = await page.request.get(`/control/refusals?token=${backend.token}`)
    expect(await refusals.json(), 'requests outside the contract').toEqual([])
    expect(errors, 'uncaught errors').toEqual([])
  },
  forEveryone: [
    async ({ page }, use, flow) => {
      await use(undefined)
      if (flow.status === flow.expectedStatus) expect(await barriersOn(page), 'barriers').toEqual([])
    },
    { auto: true },
  ],
})
