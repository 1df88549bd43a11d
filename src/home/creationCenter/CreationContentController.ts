import { AlbumPagesController } from '../../images/albums/AlbumPagesController'
import { createAlbumImage } from '../../images/albums/albumItems'
import { nav } from '../../kit/navigator'

/** The newest pictures of the user's album, which creations can be made from. */
export class CreationContentController extends AlbumPagesController {
  protected override drop(albumIds: readonly string[]) {
    super.drop(albumIds)
    // Others move up.
    void this.refreshFirstPage()
  }
  createAlbum = () => createAlbumImage(this.albumTotal ?? 0)
  openAllAlbums = () => void nav.openRoute('/album-list')
}
