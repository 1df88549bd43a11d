import { observable } from 'mobx'
import { runAfterNextFrame } from '../../kit/frame'
import type { CharacterListItem } from '../../records/characterParts'

/** An item of the feed and its place there. */
interface Entry {
  item?: CharacterListItem
  index: number
}
const nothing: Entry = { index: -1 }
/** The parts change in this order, so a card gets its new place only after its new texts, and nobody sees them change. */
const parts = ['title', 'introduction', 'rest', 'place', 'picture'] as const

/** One of a few cards that are used in turn to show the whole feed. */
export class BrowseCardController {
  /** What each part of the card shows. */
  readonly shown = observable.object(
    { title: nothing, introduction: nothing, rest: nothing, place: nothing, picture: nothing },
    {},
    { deep: false },
  )
  /** How much of the screen the texts take, from its lower edge. */
  @observable accessor reach = 0.5
  private next = nothing

  get item() {
    return this.shown.place.item
  }
  get index() {
    return this.shown.place.index
  }
  private isFor = ({ item, index }: Entry) => this.next.item === item && this.next.index === index

  show(entry: Entry) {
    if (this.isFor(entry) && this.shown.picture === this.next) return
    this.next = entry
    for (const part of parts) this.shown[part] = entry
  }
  /**
   * Prepares a card beside the screen, part by part, because changing all of it at once takes longer than a frame and would
   * disturb a swipe. Its picture comes last, once it is allowed to load.
   */
  async prepare(entry: Entry, untilPictureMayCome: () => Promise<unknown>) {
    if (this.isFor(entry)) return
    this.next = entry
    for (const part of parts) {
      await new Promise<void>(runAfterNextFrame)
      if (part === 'picture') await untilPictureMayCome()
      if (this.next !== entry) return
      this.shown[part] = entry
    }
  }
}
