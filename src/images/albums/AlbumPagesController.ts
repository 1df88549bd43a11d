import { observable } from 'mobx'
import { DreamImage } from '../../records/imageJobs'
import type { HeldRecord } from '../../service/heldRecords'
import { PagedListController } from '../../ui/lists/PagedListController'
import { imageJobs } from '../jobs/ImageJobManager'
import { fetchAlbumPage } from './api'

/** The user's album, which changes while it is open: pictures that were being drawn arrive, others are deleted elsewhere. */
export abstract class AlbumPagesController extends PagedListController<DreamImage> {
  override readonly rereadAfter = ['refreshAlbumList'] as const
  /** Only pictures of characters, which can be published as dreams. */
  @observable accessor ofCharacters = false
  /** The number of pictures in the whole album. Unknown until it was read. */
  @observable accessor albumTotal: number | undefined

  override onReady() {
    void this.loadOnce()
  }

  protected override async fetchPage(pageNumber: number) {
    const { ofCharacters } = this
    const reply = await fetchAlbumPage(pageNumber, { ofCharacters })
    if (!reply.error) {
      imageJobs.syncAlbumJobs(reply.data.list)
      if (!ofCharacters) this.albumTotal = reply.data.total ?? 0
    }
    return reply
  }
  /** A new picture is added at the top. */
  override changed(record: HeldRecord) {
    if (!(record instanceof DreamImage)) return
    if (this.isSeen) imageJobs.syncAlbumJobs([record])
    if (this.albumTotal !== undefined) this.albumTotal++
    if (record.roleId || !this.ofCharacters) this.addItem(record)
  }
  override gone(record: HeldRecord) {
    if (record instanceof DreamImage && this.albumTotal) this.albumTotal--
    super.gone(record)
  }
}
