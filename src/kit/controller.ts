import { configure, reaction } from 'mobx'
import { steadyTime } from './clock'
import { runAfterNextFrame } from './frame'
import { Signal } from './signal'

configure({ enforceActions: 'never' })

/** There may be a connection again. The phone says so first, perhaps before anything gets through, and then the service. */
export const connected = new Signal<void>()

/** Belongs to one request. It is no longer `current` once the same request was made again or the controller has closed. */
export interface Turn {
  readonly current: boolean
}

/** The state and the work behind a page. What it starts through its own methods ends with it. */
export abstract class Controller {
  closed = false
  private endings = new Set<() => void>()
  private turns = new Map<string, Turn>()
  /** Children that were added before this controller has started, and start with it. None are collected after that. */
  private waitingChildren: Controller[] | undefined = []
  private parent?: Controller
  /** When it last asked for something, by `steadyTime`. */
  lastAsked = Number.NEGATIVE_INFINITY
  /** How many views show it; unknown while none has told. */
  private views?: number
  /** What is done once the user sees it again, by whoever asked for it. */
  private readonly postponed = new Map<() => unknown, Controller>()

  /** When the controller is made. */
  onInit() {}
  /** After the first frame that shows its page. */
  onReady() {}
  onClose() {}

  /** Runs `end` when the controller closes. The returned function runs it earlier. */
  own(end: () => void): () => void {
    if (this.closed) end()
    else this.endings.add(end)
    return () => {
      if (this.endings.delete(end)) end()
    }
  }
  /** Adds a controller for a part of the page. It starts together with this one, and closes with it at the latest. */
  child<C extends Controller>(child: C): C {
    child.own(this.own(() => child.close()))
    child.parent = this
    if (this.waitingChildren) this.waitingChildren.push(child)
    else if (!child.closed) child.start()
    return child
  }

  /** Called when a view of it comes on screen. Returns a function that ends this. */
  appear() {
    this.views = (this.views ?? 0) + 1
    for (const [run, asker] of [...this.postponed]) {
      this.postponed.delete(run)
      asker.whenSeen(run)
    }
    return () => {
      if (this.views) this.views--
    }
  }
  private get hiddenPart(): Controller | undefined {
    return this.views === 0 ? this : this.parent?.hiddenPart
  }
  get isSeen() {
    return !this.hiddenPart
  }
  /** For requests that nobody waits for: out of sight they are put off, and however often they are, they run once. */
  whenSeen<T>(run: () => T): T | undefined {
    const { hiddenPart } = this
    if (hiddenPart) hiddenPart.postponed.set(run, this)
    else if (!this.closed) return run()
  }

  after(ms: number, run: () => void) {
    const timer = setTimeout(() => {
      this.endings.delete(clear)
      run()
    }, ms)
    const clear = () => clearTimeout(timer)
    return this.own(clear)
  }
  every(ms: number, run: () => void) {
    const timer = setInterval(run, ms)
    return this.own(() => clearInterval(timer))
  }
  /**
   * Call it when loading has failed. If that was for want of a connection, it loads again as soon as there is one, so that nobody
   * has to tap "retry". What is out of sight waits until it is seen: nobody should be told of its failures.
   */
  whenOnline({ isLost }: { readonly isLost: boolean }, load: () => void) {
    if (!isLost) return
    const stop = this.own(
      connected.listen(() => {
        stop()
        this.whenSeen(load)
      }),
    )
  }
  react<T>(read: () => T, then: (value: T, previous: T | undefined) => void, options?: { fireImmediately?: boolean; delay?: number }) {
    return this.own(reaction(read, then, options))
  }
  /**
   * Call it before a request and check `current` after it: it is false once the same question was asked again, and the reply
   * is out of date. Requests that change something need none, as their replies always count.
   */
  latest(question = ''): Turn {
    const { turns } = this
    const isClosed = () => this.closed
    const turn: Turn = {
      get current() {
        return turns.get(question) === turn && !isClosed()
      },
    }
    turns.set(question, turn)
    this.lastAsked = steadyTime()
    return turn
  }
  /** Makes replies that are still on their way count as out of date, though nothing new is asked. */
  cancel(question = '') {
    this.turns.delete(question)
  }

  /** Called by the registry, or by `child`. */
  start() {
    const children = this.waitingChildren ?? []
    this.waitingChildren = undefined
    for (const child of children) child.start()
    this.onInit()
    runAfterNextFrame(() => {
      if (!this.closed) this.onReady()
    })
  }
  /** Called by the registry, or by `child`. */
  close() {
    if (this.closed) return
    this.closed = true
    this.onClose()
    for (const end of [...this.endings].reverse()) end()
    this.endings.clear()
  }
}
