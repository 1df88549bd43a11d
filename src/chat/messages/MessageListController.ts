import { animate } from '../../kit/motion'
import { KeyedListController } from '../../ui/lists/KeyedListController'

const glideTime = 220
/** Nearer to the end than this many screenfuls, the list follows what is new. */
const nearEnd = 0.25
const flingPause = 500

/** Moves the list of a chat, whose last entry is always there. */
export class MessageListController extends KeyedListController {
  private motion?: Animation
  private wasNearEnd = true
  private movedByUserAt = Number.NEGATIVE_INFINITY

  /** A finger or a wheel moves the list. */
  userMoves = () => {
    this.movedByUserAt = performance.now()
  }
  /** Asked with every scroll event: true while the user moves the list, and as long as its fling goes on. */
  isMovedByUser() {
    const now = performance.now()
    if (now - this.movedByUserAt > flingPause) return false
    this.movedByUserAt = now
    return true
  }

  /** Rows that glide reach further down for a moment. */
  override get remaining() {
    const { element, cells } = this
    return element && cells ? cells.scrollHeight - element.scrollTop - element.clientHeight : super.remaining
  }
  /** While another page covers the list, as it was before. */
  get isNearEnd() {
    const height = this.element?.clientHeight
    if (height) this.wasNearEnd = this.remaining <= height * nearEnd
    return this.wasNearEnd
  }
  /** After items were added in the same step. */
  toLatest(count: number) {
    return this.jumpToIndex(count - 1, { fromBottom: true })
  }
  /** Called before a change at the end of the list: what stands on screen then slides to its new place. */
  glide() {
    const slide = this.slideFromHere()
    if (slide) requestAnimationFrame(slide)
  }
  /** So does a conversation whose last message grows, line by line. */
  override readonly onGrowth = (follow: () => void) => {
    const slide = this.slideFromHere()
    follow()
    slide?.()
  }
  /** Returns what is to be called once everything has its new place. */
  private slideFromHere() {
    const box = this.element?.querySelector('ul')
    const row = box?.lastElementChild?.previousElementSibling
    if (!box || !row) return
    const before = row.getBoundingClientRect().top
    return () => {
      this.motion?.cancel()
      const distance = row.isConnected ? before - row.getBoundingClientRect().top : 0
      if (!distance || Math.abs(distance) > innerHeight) return
      const frames = [{ transform: `translateY(${distance}px)` }, { transform: 'none' }]
      this.motion = animate(box, frames, { duration: glideTime, easing: 'cubic-bezier(0.2, 0.7, 0.3, 1)' })
    }
  }
}
