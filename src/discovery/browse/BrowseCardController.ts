import { observable, observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import type { CharacterListItem } from '../../records/characterParts'
import { isYes } from '../../records/record'

/** One of the three cards that the whole feed is shown on. */
export class BrowseCardController {
  @observableRef accessor item: CharacterListItem | undefined
  /** The item's place in the feed. */
  @observable accessor index = -1
  /** How much of the screen the texts take, from its lower edge. */
  @observable accessor reach = 0.5

  bindItem(item: CharacterListItem | undefined, index: number) {
    this.item = item
    this.index = index
  }
  get isFavorite() {
    return isYes(this.item?.isCollect)
  }
  get creatorName() {
    return this.item?.creator ? this.item.creator.nickname : `@${translate('Nuvra')}`
  }
}
