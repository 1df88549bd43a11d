import { AlbumPagesController } from '../../images/albums/AlbumPagesController'
import { createAlbumImage } from '../../images/albums/albumItems'
import { nav } from '../../kit/navigator'
import type { HeldRecord } from '../../service/heldRecords'

/** The newest pictures of the user's album, which creations can be made from. */
export class CreationContentController extends AlbumPagesController {
  override gone(record: HeldRecord) {
    super.gone(record)
    // Others move up.
    this.refreshSoon()
  }
  createAlbum = () => createAlbumImage(this.albumTotal ?? 0)
  openAllAlbums = () => void nav.openRoute('/album-list')
}
