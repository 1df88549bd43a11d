import { slip } from '../../kit/finger'
import type { Size } from '../../phone/pictureTools'
import { largestScale, type Point, settledView, type View, wholePicture, zoomAround } from './zoom'

export type Axis = 'horizontal' | 'vertical'
export interface GestureEvents {
  onTap: () => void
  /** Called while the picture is dragged up or down, and with 0 when it is let go and returns. */
  onDrag: (distance: number) => void
  onDragAway: () => void
  /** A zoomed picture was pulled past its edge. */
  onTurn: (direction: 1 | -1) => void
}

const doubleTapWithin = 250
const awayAfter = 110
const flickSpeed = 0.6
const turnAfter = 70

/** Zooms, moves and dismisses one picture of the preview by touch, mouse and wheel. Turning the pages is left to their scroller. */
export class PictureGestures {
  view: View = wholePicture
  private size?: Size
  private pointers = new Map<number, Point>()
  private start?: { spot: Point; time: number; view: View; spread: number }
  private mode?: 'tap' | 'drag' | 'move' | 'scroll'
  private lastTap = 0
  private tapTimer?: ReturnType<typeof setTimeout>
  private events = new AbortController()

  constructor(
    private page: HTMLElement,
    private layer: HTMLElement,
    private axis: Axis,
    private tell: GestureEvents,
  ) {
    const { signal } = this.events
    page.addEventListener('pointerdown', (event) => this.press(event), { signal })
    page.addEventListener('pointermove', (event) => this.move(event), { signal })
    page.addEventListener('pointerup', (event) => this.lift(event), { signal })
    page.addEventListener('pointercancel', () => this.cancel(), { signal })
    page.addEventListener('wheel', (event) => this.turnWheel(event), { signal, passive: false })
    // Two fingers never turn pages, and neither does one on a zoomed picture.
    const keep = (event: TouchEvent) => (event.touches.length > 1 || this.mode === 'move') && event.cancelable && event.preventDefault()
    page.addEventListener('touchmove', keep, { signal, passive: false })
    this.show(wholePicture)
  }
  end() {
    clearTimeout(this.tapTimer)
    this.events.abort()
  }

  /** Called once the picture has loaded. */
  setPicture(size: Size, scale: number) {
    this.size = size
    this.show({ ...wholePicture, scale })
  }
  show(view: View, smoothly = false) {
    this.view = view
    this.layer.style.transition = smoothly ? 'transform 250ms cubic-bezier(0.2, 0.7, 0.3, 1)' : ''
    this.layer.style.transform = `translate(${view.x}px, ${view.y}px) scale(${view.scale})`
    this.page.style.touchAction = this.isZoomed ? 'none' : this.axis === 'horizontal' ? 'pan-x' : 'pan-y'
  }
  get isZoomed() {
    return this.view.scale > 1.01
  }
  private get pageSize(): Size {
    return { width: this.page.clientWidth, height: this.page.clientHeight }
  }
  private settle() {
    if (this.size) this.show(settledView(this.view, this.size, this.pageSize), true)
  }
  private spotOf(event: MouseEvent): Point {
    const { left, top, width, height } = this.page.getBoundingClientRect()
    return { x: event.clientX - left - width / 2, y: event.clientY - top - height / 2 }
  }

  private press(event: PointerEvent) {
    if ((event.target as Element).closest('button, [role="button"]')) return
    this.page.setPointerCapture(event.pointerId)
    this.pointers.set(event.pointerId, this.spotOf(event))
    this.mode = this.pointers.size > 1 ? 'move' : 'tap'
    this.begin()
  }
  private begin() {
    const { spot, spread } = this.fingers()
    this.start = { spot, spread, view: this.view, time: performance.now() }
  }
  /** The middle of the fingers, and how far they are apart. */
  private fingers() {
    const [first = { x: 0, y: 0 }, second = first] = [...this.pointers.values()]
    const spot = { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 }
    return { spot, spread: Math.hypot(first.x - second.x, first.y - second.y) }
  }
  private travelled() {
    const { spot } = this.fingers()
    const from = this.start?.spot ?? spot
    return { x: spot.x - from.x, y: spot.y - from.y }
  }
  private across({ x, y }: Point) {
    return this.axis === 'horizontal' ? y : x
  }
  private along({ x, y }: Point) {
    return this.axis === 'horizontal' ? x : y
  }

  private move(event: PointerEvent) {
    if (!this.pointers.has(event.pointerId) || !this.start) return
    this.pointers.set(event.pointerId, this.spotOf(event))
    const way = this.travelled()
    if (this.mode === 'tap' && Math.hypot(way.x, way.y) > slip) this.mode = this.modeOf(way)
    if (this.mode === 'drag') this.drag(way)
    if (this.mode === 'move') this.follow()
  }
  private modeOf(way: Point) {
    if (this.isZoomed) return 'move'
    return Math.abs(this.across(way)) > Math.abs(this.along(way)) ? 'drag' : 'scroll'
  }
  private drag(way: Point) {
    const distance = this.across(way)
    this.show(this.axis === 'horizontal' ? { scale: 1, x: 0, y: distance } : { scale: 1, x: distance, y: 0 })
    this.tell.onDrag(distance)
  }
  private follow() {
    const { spot, spread } = this.fingers()
    if (!this.start) return
    const { view, spot: from, spread: before } = this.start
    const scale = before > 0 ? view.scale * (spread / before) : view.scale
    const { x, y } = zoomAround(view, Math.max(0.5, scale), from)
    this.show({ scale: Math.max(0.5, scale), x: x + spot.x - from.x, y: y + spot.y - from.y })
  }

  private lift(event: PointerEvent) {
    if (!this.pointers.has(event.pointerId) || !this.start) return
    const way = this.travelled()
    const speed = Math.abs(this.across(way)) / Math.max(1, performance.now() - this.start.time)
    this.pointers.delete(event.pointerId)
    if (this.pointers.size) return this.begin()
    const { mode } = this
    this.mode = undefined
    if (mode === 'tap') this.tap(this.spotOf(event), event.timeStamp)
    else if (mode === 'drag') this.release(Math.abs(this.across(way)) > awayAfter || speed > flickSpeed)
    else if (mode === 'move') this.letGo()
    else if (mode === 'scroll' && event.pointerType === 'mouse' && Math.abs(this.along(way)) > turnAfter)
      this.tell.onTurn(this.along(way) < 0 ? 1 : -1)
  }
  private cancel() {
    this.pointers.clear()
    if (this.mode === 'drag') this.release(false)
    if (this.mode === 'move') this.settle()
    this.mode = undefined
  }
  private release(away: boolean) {
    if (away) return this.tell.onDragAway()
    this.show(wholePicture, true)
    this.tell.onDrag(0)
  }
  private letGo() {
    if (!this.size) return
    const beyond = this.along(this.view) - this.along(settledView(this.view, this.size, this.pageSize))
    this.settle()
    if (this.isZoomed && Math.abs(beyond) > turnAfter) this.tell.onTurn(beyond < 0 ? 1 : -1)
  }
  private tap(spot: Point, time: number) {
    clearTimeout(this.tapTimer)
    if (time - this.lastTap < doubleTapWithin) {
      this.lastTap = 0
      return this.toggleZoom(spot)
    }
    this.lastTap = time
    this.tapTimer = setTimeout(this.tell.onTap, doubleTapWithin)
  }
  toggleZoom(spot: Point) {
    if (!this.size) return
    const scale = this.isZoomed ? 1 : largestScale(this.size, this.pageSize) / 1.5
    this.show(settledView(zoomAround(this.view, scale, spot), this.size, this.pageSize), true)
  }
  private turnWheel(event: WheelEvent) {
    // A pinch on a touchpad arrives as a wheel with Control held.
    if (!event.ctrlKey || !this.size) return
    event.preventDefault()
    const zoomed = zoomAround(this.view, this.view.scale * Math.exp(-event.deltaY / 100), this.spotOf(event))
    this.show(settledView(zoomed, this.size, this.pageSize))
  }
}
