import { observableRef } from 'mobx'
import type { DreamImage } from '../../records/imageJobs'
import type { AlbumSelectionState } from '../../ui/pictures/AlbumImageCard'
import { AlbumPagesController } from './AlbumPagesController'
import { confirmAlbumRemoval, createAlbumImage } from './albumItems'

/** The whole album, where the user draws new pictures and tidies up. */
export class AlbumListController extends AlbumPagesController {
  /** Ids of the marked pictures. Not set while the user is not selecting any. */
  @observableRef accessor marked: ReadonlySet<string> | undefined

  get markedAlbums() {
    return this.items.filter(({ id }) => id && this.marked?.has(id))
  }
  get areAllMarked() {
    return this.items.length > 0 && this.markedAlbums.length === this.items.length
  }
  stateOf({ id = '' }: DreamImage): AlbumSelectionState {
    return this.marked ? (this.marked.has(id) ? 'selected' : 'unselected') : 'normal'
  }

  startMarking = () => {
    this.marked = new Set()
  }
  stopMarking = () => {
    this.marked = undefined
  }
  toggle = ({ id = '' }: DreamImage) => {
    const marked = new Set(this.marked)
    if (!marked.delete(id)) marked.add(id)
    this.marked = marked
  }
  toggleAll = () => {
    this.marked = new Set(this.areAllMarked ? [] : this.items.flatMap(({ id }) => id || []))
  }
  deleteMarked = async () => {
    if (await confirmAlbumRemoval(this.markedAlbums)) this.stopMarking()
  }

  showOnly = (ofCharacters: boolean) => {
    if (ofCharacters === this.ofCharacters) return
    this.stopMarking()
    this.ofCharacters = ofCharacters
    void this.startOver()
  }
  create = () => createAlbumImage(this.albumTotal ?? 0)
}
