import { action, observable, observableRef } from 'mobx'
import type { ReactNode } from 'react'
import { closeOwned, ownerOf, registerFor } from './registry'

/** Each feature adds its routes: `'/character-chat': { arguments: CharacterRecord; result: undefined }`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Routes {}
export type RouteName = keyof Routes & string
export type ArgumentsOf<N extends RouteName> = Routes[N] extends { arguments: infer A } ? A : undefined
type ResultOf<N extends RouteName> = Routes[N] extends { result: infer R } ? R : undefined

type Page<A> = (props: { arguments: A }) => ReactNode
export type Transition = 'slide' | 'up' | 'fade' | 'none'
/** What a link says after its question mark. */
export type LinkQuery = Readonly<Record<string, string | undefined>>
/** Reads what a page takes out of a link; false when that does not open it. */
type FromLink<N> = (query: LinkQuery) => (N extends RouteName ? ArgumentsOf<N> : never) | false
/** For a page that only makes sense where the app itself opens it. */
export const notByLink = () => false as const

interface RouteSpec<N, Module = unknown> {
  load: () => Promise<Module & { default: Page<N extends RouteName ? ArgumentsOf<N> : never>; untilReady?: () => Promise<unknown> }>
  /** Registers the page's controllers, which close with the route. The page's module exports them, so that they load with it. */
  bind?: (args: N extends RouteName ? ArgumentsOf<N> : never, module: Module) => unknown
  /** Turns a link's query into the page's arguments. Without it, a link opens the page without any. */
  fromLink?: FromLink<N>
  transition?: Transition
  duration?: number
  /** Off: the page below stays visible through this one. */
  opaque?: boolean
  /** Comes up from the bottom over the page below, as `openSheet` does; its name keeps it from opening twice. */
  isSheet?: boolean
}
type Modules = { [N in RouteName]?: unknown }
type Pages<M extends Modules> = { [N in keyof M]: RouteSpec<N, M[N]> }
/** A page with required arguments must say how a link provides them. */
type LinkReader<N> = N extends RouteName ? (undefined extends ArgumentsOf<N> ? object : { fromLink: FromLink<N> }) : never
/** Some routes with their pages. What `bind` is given is the module that `load` fetches. */
export const pagesOf = <M extends Modules>(pages: { [N in keyof M]: RouteSpec<N, M[N]> & LinkReader<N> }): Pages<M> => pages

type OpenOptions = { allowDuplicate?: boolean }
type Rest<N extends RouteName> =
  undefined extends ArgumentsOf<N> ? [args?: ArgumentsOf<N>, options?: OpenOptions] : [args: ArgumentsOf<N>, options?: OpenOptions]

/** A sheet's or dialog's view closes itself through `close`, which answers whoever opened it. */
type Overlay<R> = (props: { close: (result?: R) => void }) => ReactNode
interface OverlayOptions {
  name?: string
  /** What a screen reader calls it, where it has no heading. */
  label?: string
  /** Off: neither a tap beside it nor the way back closes it. */
  dismissible?: boolean
  /** Opacity of the black behind it. */
  barrier?: number
  /** A sheet that comes in from the right and is as high as the screen. */
  fromRight?: boolean
}

interface Look {
  kind: 'page' | 'sheet' | 'dialog'
  transition: Transition
  duration: number
  opaque: boolean
  dismissible: boolean
  barrier: number
  label?: string
}
const failing = (error: unknown) => () => {
  throw error
}
/** The code of a page could not be fetched, as without a connection. */
export class PageNotFetched extends Error {}
let lastId = 0
export class OpenRoute {
  readonly id = ++lastId
  @observable accessor phase: 'opening' | 'open' | 'closing' = 'opening'
  /** How often loading its page was tried again. */
  @observable accessor attempts = 0
  /** Another route takes its place: it is removed once that one has finished its transition. */
  replaced = false
  /** The element that had the focus before another route covered this one. */
  opener?: { element: HTMLElement; focusVisible: boolean }
  /** Asked when the user goes back, the newest first, until one answers that it has dealt with it. */
  readonly backHandlers: (() => boolean)[] = []
  constructor(
    readonly name: string,
    readonly args: unknown,
    public view: (props: never) => ReactNode,
    readonly look: Look,
    readonly answer: (result?: unknown) => void,
    public replaces: readonly OpenRoute[],
  ) {}
  /** Also closes whatever was opened over it. */
  readonly close = (result?: unknown) => {
    if (this.look.kind === 'page' && nav.openRoutes.includes(this)) nav.closeRoutesUntil((route) => route === this)
    nav.closeRoute(result, this)
  }
}

const pageLook: Look = { kind: 'page', transition: 'slide', duration: 300, opaque: true, dismissible: true, barrier: 0 }
const sheetLook: Look = { kind: 'sheet', transition: 'up', duration: 250, opaque: false, dismissible: true, barrier: 0.46 }
const pageOfOtherLinks = '/web'

class Navigator {
  @observableRef accessor stack: readonly OpenRoute[] = []
  private table = new Map<string, RouteSpec<RouteName>>()
  private loading?: string
  private arrival: Promise<unknown> = Promise.resolve()
  private generation = 0
  /** Called when the user goes back from the last page. The app sets it, and may close itself. */
  onLeave = () => {}
  /** True while the app waits for something that must not be interrupted. */
  isBlocked = () => false
  private moves = typeof document !== 'undefined'

  addRoutes<M extends Modules>(pages: Pages<M>) {
    for (const [name, route] of Object.entries(pages)) this.table.set(name, route as RouteSpec<RouteName>)
  }
  /** Oldest first, with their arguments. */
  get openRoutes() {
    return this.stack.filter((route) => route.phase !== 'closing' && !route.replaced)
  }
  get top(): OpenRoute | undefined {
    return this.openRoutes.at(-1)
  }

  /** Resolves with the route's result. A name that is already on top is refused unless duplicates are allowed. */
  openRoute<N extends RouteName>(name: N, ...[args, options]: Rest<N>) {
    return this.open(name, args, { ...options }) as Promise<ResultOf<N> | undefined>
  }
  replaceRoute<N extends RouteName>(name: N, ...[args, options]: Rest<N>) {
    return this.open(name, args, { ...options, replacing: () => this.openRoutes.slice(-1) }) as Promise<ResultOf<N> | undefined>
  }
  replaceAllRoutes<N extends RouteName>(name: N, ...[args]: Rest<N>) {
    this.generation++
    this.arrival = Promise.resolve()
    return this.open(name, args, { allowDuplicate: true, replacing: () => this.openRoutes }) as Promise<ResultOf<N> | undefined>
  }
  /** Removes the routes above the newest one that passes the test. */
  openRouteRemovingUntil<N extends RouteName>(name: N, test: (route: OpenRoute) => boolean, ...[args]: Rest<N>) {
    const replacing = () => this.openRoutes.slice(this.openRoutes.findLastIndex(test) + 1)
    return this.open(name, args, { allowDuplicate: true, replacing }) as Promise<ResultOf<N> | undefined>
  }
  /** For links from outside the app. One that matches no page is opened in the web page's view. */
  openLink(name: string, query: LinkQuery = {}) {
    const args = this.readLink(name, query)
    return args === false ? this.open(pageOfOtherLinks, this.readLink(pageOfOtherLinks, query), {}) : this.open(name, args, {})
  }
  /** The page's arguments, or false when the page does not accept the link. */
  private readLink(name: string, query: LinkQuery): unknown {
    const spec = this.table.get(name)
    if (!spec) return false
    return spec.fromLink?.(query)
  }
  private async open(name: string, args: unknown, options: OpenOptions & { replacing?: () => readonly OpenRoute[] }) {
    if (!options.allowDuplicate && (this.top?.name === name || this.loading === name)) return
    const spec = this.specOf(name)
    const { generation } = this
    this.loading = name
    // A page that cannot be loaded opens all the same and fails there, where the user finds a way back.
    const loaded = spec.load().then(
      async (module) => {
        await module.untilReady?.()
        return { view: module.default, bind: () => spec.bind?.(args as never, module) }
      },
      (error) => ({ view: failing(new PageNotFetched(String(error))), bind: undefined }),
    )
    // Pages open in the order in which they were asked for.
    const arrival = this.arrival.then(() => loaded)
    this.arrival = arrival
    const { view, bind } = await arrival
    if (this.loading === name) this.loading = undefined
    if (generation !== this.generation) return
    const { transition, duration, opaque = true, isSheet } = spec
    const look = isSheet ? sheetLook : { ...pageLook, ...(transition && { transition }), ...(duration && { duration }), opaque }
    return this.push(name, args, view, look, bind, options.replacing?.())
  }
  private specOf(name: string) {
    const spec = this.table.get(name)
    if (!spec) throw new Error(`No route ${name}`)
    return spec
  }
  /** Tries again after `PageNotFetched`. Whoever opened the page still gets its result. */
  async fetchAgain(route: OpenRoute) {
    const { load, bind } = this.specOf(route.name)
    const module = await load()
    if (!this.openRoutes.includes(route)) return
    route.view = module.default
    this.bind(route, () => bind?.(route.args as never, module))
    route.attempts++
  }
  private bind(route: OpenRoute, bind: () => unknown) {
    try {
      registerFor(route, bind)
    } catch (error) {
      route.view = failing(error)
    }
  }
  /** A page without a name of its own. */
  openPage(view: () => ReactNode, look: { transition?: Transition; opaque?: boolean; name?: string } = {}) {
    return this.push(look.name ?? '', undefined, view, { ...pageLook, ...look })
  }
  openSheet<R = undefined>(
    view: Overlay<R>,
    { name = '', label, dismissible = true, barrier = sheetLook.barrier, fromRight }: OverlayOptions = {},
  ) {
    const look: Look = { ...sheetLook, ...(fromRight && { transition: 'slide', duration: 350 }), dismissible, barrier, label }
    return this.push(name, undefined, view, look) as Promise<R | undefined>
  }
  openDialog<R = undefined>(view: Overlay<R>, { name = '', label, dismissible = true, barrier = 0.46 }: OverlayOptions = {}) {
    const look: Look = { kind: 'dialog', transition: 'fade', duration: 200, opaque: false, dismissible, barrier, label }
    return this.push(name, undefined, view, look) as Promise<R | undefined>
  }
  @action private push(
    name: string,
    args: unknown,
    view: (props: never) => ReactNode,
    look: Look,
    bind: () => unknown = () => {},
    replaces: readonly OpenRoute[] = [],
  ) {
    return new Promise<unknown>((answer) => {
      const route = new OpenRoute(name, args, view, look, answer, replaces)
      this.bind(route, bind)
      this.rememberFocus()
      for (const old of replaces) {
        old.replaced = true
        old.answer()
      }
      this.stack = [...this.stack, route]
      this.syncHistory()
      if (!this.moves) this.settled(route)
    })
  }

  private rememberFocus() {
    const element = typeof document === 'undefined' ? undefined : (document.activeElement as HTMLElement | null)
    // The menu that was just closed has not returned the focus yet.
    if (!this.top || this.top.opener || !element) return
    this.top.opener = { element, focusVisible: element.matches(':focus-visible') }
  }

  /** Closes the top route, or the given one, and answers its opener. The last page stays. */
  @action closeRoute(result?: unknown, route = this.top) {
    if (!route || route.phase === 'closing' || route.replaced || this.openRoutes.length < 2) return
    route.phase = 'closing'
    route.answer(result)
    if (!this.moves) this.settled(route)
  }
  /**
   * Closes the controller's page when its work is done. If the user has left the page by then, or opened another one over
   * it, nothing else is closed.
   */
  closePageOf(controller: object, result?: unknown) {
    const page = ownerOf(controller)
    if (page instanceof OpenRoute) this.closeRoute(result, page)
  }
  closeRoutesUntil(test: (route: OpenRoute) => boolean) {
    while (this.top && !test(this.top) && this.openRoutes.length > 1) this.closeRoute()
  }
  /** Closes the routes of this name, also below others. */
  closeRoutesNamed(name: string) {
    for (const route of this.openRoutes) if (route.name === name) route.close()
  }
  /** False when that led out of the app. */
  back(): boolean {
    const { top } = this
    if (this.isBlocked()) return true
    if (!top || top.backHandlers.findLast((handle) => handle()) || !top.look.dismissible) return true
    const stays = this.openRoutes.length > 1
    if (stays) this.closeRoute()
    else this.onLeave()
    return stays
  }

  /** Called by the view when a route has come to rest or has left the screen. */
  @action settled(route: OpenRoute) {
    if (route.phase === 'closing') return this.remove(route)
    route.phase = 'open'
    this.removeReplaced(route)
  }
  private removeReplaced(route: OpenRoute) {
    const { replaces } = route
    route.replaces = []
    for (const old of replaces) this.remove(old)
  }
  private remove(route: OpenRoute) {
    // A route may be closed before its opening transition has ended.
    this.removeReplaced(route)
    this.stack = this.stack.filter((other) => other !== route)
    closeOwned(route)
  }

  /** Loads the pages that the user may open next, so that opening them waits for nothing. */
  async preload(names: readonly RouteName[] = [...this.table.keys()] as RouteName[]) {
    for (const name of names)
      await this.table
        .get(name)
        ?.load()
        .catch(() => {})
  }

  // The browser's history holds a single extra entry while there is something to close, so that the phone's back gesture
  // reaches the app. It never mirrors the stack of pages.
  private armed = false
  private followsHistory = false
  /** Call it whenever a route or a back handler was added. */
  syncHistory() {
    if (!this.followsHistory || this.armed || (this.openRoutes.length < 2 && !this.top?.backHandlers.length)) return
    this.armed = true
    history.pushState('back', '')
  }
  followHistory() {
    this.followsHistory = true
    this.armed = history.state === 'back'
    addEventListener('popstate', (event) => {
      this.armed = event.state === 'back'
      if (this.armed) return
      if (this.back()) this.syncHistory()
    })
  }
}
export const nav = new Navigator()
