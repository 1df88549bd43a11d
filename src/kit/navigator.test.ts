import { beforeEach, expect, test, vi } from 'vitest'
import { Controller } from './controller'
import { nav, type OpenRoute, PageNotFetched } from './navigator'
import { find, findOrRegister, isRegistered, register } from './registry'

declare module './navigator' {
  interface Routes {
    '/test-home': { arguments: undefined }
    '/test-page': { arguments: { id: string }; result: number }
  }
}
class PageController extends Controller {
  constructor(readonly id: string) {
    super()
  }
}
const page = { default: () => null }
const names = () => nav.openRoutes.map((route) => route.name)

beforeEach(async () => {
  nav.addRoutes({
    '/test-home': { load: async () => page },
    '/test-page': { load: async () => page, bind: ({ id }) => void register(new PageController(id)) },
  })
  await Promise.race([nav.replaceAllRoutes('/test-home'), Promise.resolve()])
  await Promise.resolve()
})
const settle = () => new Promise((done) => setTimeout(done, 0))

test('a page answers its opener, and its controller closes with it', async () => {
  await settle()
  const answer = nav.openRoute('/test-page', { id: 'a' })
  const second = nav.openRoute('/test-page', { id: 'double tap' })
  await settle()
  expect(names()).toEqual(['/test-home', '/test-page'])
  expect(await second).toBeUndefined()
  const controller = find(PageController)
  nav.closeRoute(7)
  expect(await answer).toBe(7)
  expect([controller.id, controller.closed, isRegistered(PageController)]).toEqual(['a', true, false])
})

test('copies of a page keep controllers of their own', async () => {
  await settle()
  void nav.openRoute('/test-page', { id: 'a' })
  await settle()
  void nav.openRoute('/test-page', { id: 'b' }, { allowDuplicate: true })
  await settle()
  const [, lower, upper] = nav.openRoutes
  expect([find(PageController, undefined, lower).id, find(PageController, undefined, upper).id]).toEqual(['a', 'b'])
  nav.back()
  expect(find(PageController).id).toBe('a')
})

test('replacing everything answers all openers and drops a page that was still loading', async () => {
  await settle()
  const dialog = nav.openDialog(() => null)
  let loaded = () => {}
  nav.addRoutes({ '/test-page': { load: () => new Promise<typeof page>((done) => (loaded = () => done(page))) } })
  const late = nav.openRoute('/test-page', { id: 'late' })
  void nav.replaceAllRoutes('/test-home')
  await settle()
  loaded()
  expect([await dialog, await late]).toEqual([undefined, undefined])
  expect(names()).toEqual(['/test-home'])
})

test('pages open in the order in which they were asked for', async () => {
  await settle()
  let loaded = () => {}
  nav.addRoutes({ '/test-page': { load: () => new Promise<typeof page>((done) => (loaded = () => done(page))) } })
  void nav.openRoute('/test-page', { id: 'slow' })
  void nav.openRoute('/test-home', undefined, { allowDuplicate: true })
  await settle()
  expect(names()).toEqual(['/test-home'])
  loaded()
  await settle()
  expect(names()).toEqual(['/test-home', '/test-page', '/test-home'])
})

test.each([
  ['cannot be loaded', { load: () => Promise.reject(new Error('broken')) }],
  [
    'has a controller that fails',
    {
      load: async () => page,
      bind: () => {
        throw new Error('broken')
      },
    },
  ],
])('a page that %s opens and fails there, where the user finds a way back', async (_case, spec) => {
  await settle()
  nav.addRoutes({ '/test-page': spec })
  void nav.openRoute('/test-page', { id: '' })
  await settle()
  expect(names()).toEqual(['/test-home', '/test-page'])
  expect(() => nav.top?.view(undefined as never)).toThrow('broken')
})

test('a page that did not come can be fetched again, and still answers its opener', async () => {
  await settle()
  const load = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(page)
  const bind = vi.fn()
  nav.addRoutes({ '/test-page': { load, bind } })
  const result = nav.openRoute('/test-page', { id: '7' })
  await settle()
  const { top } = nav
  expect(() => top?.view(undefined as never)).toThrow(PageNotFetched)
  await nav.fetchAgain(top as OpenRoute)
  expect([nav.top, top?.view, bind.mock.calls]).toEqual([top, page.default, [[{ id: '7' }, page]]])
  nav.closeRoute(7)
  expect(await result).toBe(7)
})

test.each([
  ['opens a page with what the page reads in it', '/test-page', { id: '7' }, ['/test-page', { id: '7' }]],
  ['opens a page that takes nothing', '/test-home', { id: '7' }, ['/test-home', undefined]],
  ['without what a page needs opens the web page', '/test-page', { name: 'x' }, ['/web', 'nothing']],
  ['to no page opens the web page, which reads it too', '/nowhere', { url: 'https://a.example' }, ['/web', 'https://a.example']],
])('a link %s', async (_case, name, query, [route, args]) => {
  await settle()
  const load = async () => page
  nav.addRoutes({
    '/test-page': { load, fromLink: ({ id }) => !!id && { id } },
    '/web': { load, fromLink: ({ url = 'nothing' }) => url },
  })
  void nav.openDialog(() => null)
  void nav.openLink(name, query)
  await settle()
  expect([nav.top?.name, nav.top?.args]).toEqual([route, args])
})

test('a route is closed by its name also while another lies over it', async () => {
  await settle()
  void nav.openDialog(() => null, { name: 'progress', dismissible: false })
  void nav.openDialog(() => null, { name: 'news' })
  nav.closeRoutesNamed('progress')
  expect(names()).toEqual(['/test-home', 'news'])
})

test('what was opened over a page leaves with it, but not when only its work is done', async () => {
  await settle()
  const open = async () => {
    void nav.openRoute('/test-page', { id: 'story' })
    await settle()
    void nav.openPage(() => null, { name: 'map' })
    void nav.openDialog(() => null, { name: 'price' })
  }
  await open()
  nav.openRoutes[1]?.close()
  expect(names()).toEqual(['/test-home'])
  await open()
  nav.closePageOf(find(PageController))
  expect(names()).toEqual(['/test-home', 'map', 'price'])
})

test('a page that closes during its transition also removes the page that it replaced', async () => {
  await settle()
  void nav.openRoute('/test-page', { id: 'old' })
  await settle()
  Object.assign(nav, { moves: true })
  void nav.replaceRoute('/test-page', { id: 'new' }, { allowDuplicate: true })
  await settle()
  const [, old, replacing] = nav.stack
  nav.back()
  if (replacing) nav.settled(replacing)
  Object.assign(nav, { moves: false })
  expect([old?.replaced, nav.stack.map((route) => route.name)]).toEqual([true, ['/test-home']])
  expect(isRegistered(PageController)).toBe(false)
})

test('back asks the top route first, closes only what may be closed, and leaves the app from the last page', async () => {
  await settle()
  const left: string[] = []
  nav.onLeave = () => left.push('left')
  void nav.openDialog(() => null, { name: 'must answer', dismissible: false })
  nav.back()
  expect(names()).toEqual(['/test-home', 'must answer'])
  nav.closeRoutesNamed('must answer')
  const home = nav.top
  home?.backHandlers.push(() => left.push('asked') === 1)
  nav.back()
  nav.back()
  expect(left).toEqual(['asked', 'asked', 'left'])
})

test('a child starts with its controller, or at once when that has begun, and ends with it at the latest', () => {
  const steps: string[] = []
  class Part extends Controller {
    constructor(readonly name: string) {
      super()
    }
    override onInit() {
      steps.push(`${this.name} starts`)
    }
    override onClose() {
      steps.push(`${this.name} ends`)
    }
  }
  class Whole extends Part {
    readonly first = this.child(new Part('first'))
    readonly second = this.child(new Part('second'))
  }
  const whole = new Whole('whole')
  expect(steps).toEqual([])
  whole.start()
  whole.second.close()
  whole.child(new Part('third'))
  whole.close()
  whole.child(new Part('late'))
  const started = ['first starts', 'second starts', 'whole starts', 'second ends', 'third starts']
  expect(steps).toEqual([...started, 'whole ends', 'third ends', 'first ends', 'late ends'])
})

test('controllers of views that load later close with their page', async () => {
  await settle()
  let ticks = 0
  class Clock extends Controller {
    override onInit() {
      this.every(1, () => ticks++)
    }
  }
  nav.addRoutes({ '/test-page': { load: async () => page, bind: () => {} } })
  void nav.openRoute('/test-page', { id: '' })
  await settle()
  findOrRegister(Clock, () => new Clock(), nav.top as OpenRoute)
  await new Promise((done) => setTimeout(done, 10))
  nav.closeRoute()
  const atClose = ticks
  await new Promise((done) => setTimeout(done, 10))
  expect(atClose).toBeGreaterThan(0)
  expect(ticks).toBe(atClose)
})

test('only the latest of several equal requests is current, and none after the controller has closed', () => {
  const controller = new PageController('')
  const [first, other, second] = [controller.latest('list'), controller.latest('count'), controller.latest('list')]
  expect([first.current, other.current, second.current]).toEqual([false, true, true])
  controller.close()
  expect(second.current).toBe(false)
})
