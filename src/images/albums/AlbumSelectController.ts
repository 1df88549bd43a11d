import { observable } from 'mobx'
import type { DreamImage } from '../../records/imageJobs'
import type { AlbumSelectionState } from '../../ui/pictures/AlbumImageCard'
import { AlbumPagesController } from './AlbumPagesController'

/** One picture of the album for a form. */
export class AlbumSelectController extends AlbumPagesController {
  @observable private accessor chosenId: string | undefined

  get chosen(): DreamImage | undefined {
    return this.items.find(({ id }) => id && id === this.chosenId)
  }
  stateOf({ id }: DreamImage): AlbumSelectionState {
    return id && id === this.chosenId ? 'selected' : 'unselected'
  }
  /** A second tap takes the choice back. */
  choose({ id }: DreamImage) {
    this.chosenId = this.chosenId === id ? undefined : id
  }
}
