import { observable } from 'mobx'
import { runAfterNextFrame } from '../../kit/frame'
import type { CharacterListItem } from '../../records/characterParts'

/** An item of the feed and its place there. */
export interface Entry {
  item?: CharacterListItem
  index: number
}
const nothing: Entry = { index: -1 }
/** In the order in which they change. Until its texts have, a card stays at its old place, where nobody sees it. */
const parts = ['title', 'introduction', 'rest', 'place', 'picture'] as const

/** One of the few cards that the whole feed is shown on. */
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
   * For a card beside the screen: to change all of it takes longer than a frame, which a swipe would feel. Its picture
   * comes last, and only when it may.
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
