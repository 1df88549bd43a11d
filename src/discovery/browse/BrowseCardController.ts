import { observable, observableRef } from 'mobx'
import type { CharacterListItem } from '../../records/characterParts'
import { isYes } from '../../records/record'

/** One of the few cards that the whole feed is shown on. */
export class BrowseCardController {
  /** What it shows, and that item's place in the feed. */
  @observableRef accessor content: { item?: CharacterListItem; index: number } = { index: -1 }
  /** How much of the screen the texts take, from its lower edge. */
  @observable accessor reach = 0.5

  get item() {
    return this.content.item
  }
  get index() {
    return this.content.index
  }
  get isFavorite() {
    return isYes(this.item?.isCollect)
  }
}
