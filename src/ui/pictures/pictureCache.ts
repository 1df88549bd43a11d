import { steadyTime } from '../../kit/clock'
import { readPicture } from '../../phone/pictures'
import { bytesAt } from '../../phone/pictureTools'
import { LatestFirst } from './latestFirst'

/** What the user should see in a picture's place: nothing before one that comes soon. */
export type StandIn = 'retry' | { progress?: number } | undefined

/** A place on the screen that waits for a picture. */
export interface PictureView {
  /** Fetches what the place needs, and hands over how to put it there. */
  fetch: (onProgress: (fraction: number) => void) => Promise<() => void>
  onStandIn: (standIn: StandIn) => void
}

const retryOnReturnAfter = 10_000
/** Longer than a quick scroll takes past a picture, so that stand-ins are only drawn where the user rests. */
const slowAfter = 800
const turns = new LatestFirst(12)
/** Those that views wait for, and those that failed. */
const pictures = new Map<string, Picture>()

/** A picture of the back end, as all views of its address see it. */
export class Picture {
  status: 'waiting' | 'failed' = 'waiting'
  private readonly views = new Map<PictureView, number>()
  private slowStandIn: StandIn = {}
  private failedAt = 0

  constructor(readonly address: string) {}

  /** Shows the picture in this view as soon as it is there, until the returned function is called. */
  show(view: PictureView): () => void {
    pictures.set(this.address, this)
    this.views.set(view, performance.now())
    if (this.status === 'waiting') void this.fetch(view)
    else if (steadyTime() - this.failedAt > retryOnReturnAfter) this.load()
    else view.onStandIn('retry')
    return () => this.leave(view)
  }
  /** Tries again after a failure, as the picture itself does once there is a connection. */
  load() {
    if (this.status !== 'failed') return
    this.status = 'waiting'
    this.slowStandIn = {}
    for (const view of this.views.keys()) {
      this.views.set(view, performance.now())
      view.onStandIn(undefined)
      void this.fetch(view)
    }
    if (!this.views.size) pictures.delete(this.address)
  }
  private async fetch(view: PictureView) {
    watchForSlowOnes()
    const isWanted = () => this.views.has(view)
    const onProgress = (progress: number) => {
      this.slowStandIn = { progress }
    }
    try {
      const enter = await turns.run(isWanted, () => view.fetch(onProgress))
      if (!enter || !isWanted()) return
      if (this.status === 'failed') view.onStandIn(undefined)
      this.leave(view)
      enter()
    } catch {
      this.fail()
    }
  }
  private fail() {
    this.status = 'failed'
    this.failedAt = steadyTime()
    for (const view of this.views.keys()) view.onStandIn('retry')
    addEventListener('online', () => this.load(), { once: true })
  }
  private leave(view: PictureView) {
    this.views.delete(view)
    if (!this.views.size && this.status === 'waiting') pictures.delete(this.address)
  }
  tellSlowViews() {
    for (const [view, since] of this.views) if (performance.now() - since > slowAfter) view.onStandIn(this.slowStandIn)
  }
}

export const pictureOf = (address: string) => pictures.get(address) ?? new Picture(address)

let isWatching = false
/** One clock serves all: most pictures come before it strikes. */
function watchForSlowOnes() {
  if (isWatching) return
  isWatching = true
  setTimeout(() => {
    isWatching = false
    const waiting = [...pictures.values()].filter(({ status }) => status === 'waiting')
    for (const picture of waiting) picture.tellSlowViews()
    if (waiting.length) watchForSlowOnes()
  }, slowAfter / 4)
}

/** The bytes behind an address, downloaded once. Rejects when they cannot be had. */
export const pictureBytes = (address: string) => readPicture(address, bytesAt)

/** Fetches a picture ahead of its view, with a second try. */
export async function prefetchPicture(address: string): Promise<Blob | undefined> {
  const bytes = () => pictureBytes(address)
  return bytes()
    .catch(bytes)
    .catch(() => undefined)
}
