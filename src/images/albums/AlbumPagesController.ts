import { observable } from 'mobx'
import type { DreamImage } from '../../records/imageJobs'
import { subscribeAppEvent } from '../../service/events'
import { PagedListController } from '../../ui/lists/PagedListController'
import { albumJobs } from '../jobs/AlbumJobManager'
import { fetchAlbumPage } from './api'

/** The user's album, which changes while it is open: pictures that were being drawn arrive, others are deleted elsewhere. */
export abstract class AlbumPagesController extends PagedListController<DreamImage> {
  protected override readonly isSteady = true
  /** Only pictures of characters, which can be published as dreams. */
  @observable accessor ofCharacters = false
  /** Of the whole album; unknown until it has been read. */
  @observable accessor albumTotal: number | undefined

  override onInit() {
    this.own(subscribeAppEvent('albumHasBeAdded', ({ album }) => this.add(album)))
    this.own(subscribeAppEvent('albumHasBeDeleted', ({ albumIds }) => this.drop(albumIds)))
    this.own(subscribeAppEvent('refreshAlbumList', () => void this.refreshShownPages()))
  }
  override onReady() {
    void this.loadOnce()
  }

  protected override async fetchPage(pageNumber: number) {
    const { ofCharacters } = this
    const reply = await fetchAlbumPage(pageNumber, { ofCharacters })
    if (!reply.error) {
      albumJobs.syncAlbumJobs(reply.data.list)
      if (!ofCharacters) this.albumTotal = reply.data.total ?? 0
    }
    return reply
  }
  private add(album: DreamImage) {
    if (this.albumTotal !== undefined) this.albumTotal++
    if (album.roleId || !this.ofCharacters) this.addItem(album)
  }
  protected drop(albumIds: readonly string[]) {
    if (this.albumTotal !== undefined) this.albumTotal = Math.max(0, this.albumTotal - albumIds.length)
    for (const album of [...this.items]) if (album.id && albumIds.includes(album.id)) this.removeItem(album)
  }
}
