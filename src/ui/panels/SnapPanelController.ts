import { observable } from 'mobx'
import { afterPress } from '../../kit/finger'

/** From the most open to the most closed, as distances from the top. */
export type Stops = readonly [first: number, middle: number, last: number]

const fling = 500

/** Where a panel comes to rest when it is let go: a fling goes one stop on, anything slower to the nearest. */
export function stopAfterDrag(position: number, speed: number, [first, middle, last]: Stops) {
  if (speed > fling) return middle > position ? middle : last
  if (speed < -fling) return middle < position ? middle : first
  const distanceTo = (stop: number) => Math.abs(stop - position)
  return [middle, last].reduce((nearest, stop) => (distanceTo(stop) <= distanceTo(nearest) ? stop : nearest), first)
}

/** Lets a page move its panel and read where it stands. */
export class SnapPanelController {
  /** Distance of the panel's upper edge from the top at its last rest. */
  @observable accessor position: number
  constructor(public stops: Stops) {
    this.position = stops[1]
  }
  get isCollapsed() {
    return this.position >= this.stops[2]
  }
  snapToFirst = () => this.moveTo(this.stops[0])
  /**
   * For a field that has got the focus. Not before its tap is over: the field would move away from under the finger or mouse,
   * and the tap would end beside it, which takes the focus away again.
   */
  makeRoomToType = () => afterPress(this.snapToFirst)
  snapToMiddle = () => this.moveTo(this.stops[1])
  snapToLast = () => this.moveTo(this.stops[2])
  moveTo(position: number) {
    this.position = position
  }
  /** For a screen of another size. */
  setStops(stops: Stops) {
    const stop = this.stops.indexOf(this.position)
    this.stops = stops
    this.position = stops[stop < 0 ? 1 : stop] as number
  }
}
