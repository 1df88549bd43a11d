import { observable, observableRef } from 'mobx'
import { AppController } from '../../app/AppController'
import { guardForbiddenContent } from '../../discovery/reports/forbiddenContent'
import { translate } from '../../i18n/translate'
import { albumItem, createAlbumImage, removeAlbums } from '../../images/albums/albumItems'
import { fetchAlbumPage } from '../../images/albums/api'
import { albumJobs } from '../../images/jobs/AlbumJobManager'
import { nav } from '../../kit/navigator'
import { showToast } from '../../ui/feedback/toast'
import type { AlbumListItem } from '../../ui/images/AlbumImageCard'

const itemOf = (album: AlbumListItem['album']) => albumItem('creation_center', album)

/** The newest pictures of the user's album, which creations can be made from. */
export class CreationContentController extends AppController {
  @observableRef accessor albums: readonly AlbumListItem[] = []
  /** Of all pictures in the album; unknown until it has been read. */
  @observable accessor albumTotal: number | undefined
  @observable accessor hasFailed = false
  private wasAsked = false

  override onInit() {
    this.onEvent('albumHasBeAdded', ({ album }) => {
      this.albums = [itemOf(album), ...this.albums.filter(({ album: { id } }) => id !== album.id)]
      if (this.albumTotal !== undefined) this.albumTotal++
    })
    this.onEvent('albumHasBeDeleted', ({ albumIds }) => {
      if (this.albumTotal !== undefined) this.albumTotal = Math.max(0, this.albumTotal - albumIds.length)
      void this.loadAlbums()
    })
    this.onEvent('refreshAlbumList', () => void this.loadAlbums())
  }

  /** From the second call on nothing happens. */
  loadAlbumsOnce = () => {
    if (!this.wasAsked) void this.loadAlbums()
  }
  loadAlbums = async () => {
    const turn = this.latest('albums')
    this.wasAsked = true
    this.hasFailed = false
    const { error, data } = await fetchAlbumPage(1)
    if (!turn.current) return
    if (error) {
      this.hasFailed = true
      return showToast(error.message || translate('unknown_error'))
    }
    this.albums = data.list.map(itemOf)
    this.albumTotal = data.total ?? 0
    albumJobs.syncAlbumJobs(data.list)
  }

  createAlbum = () => createAlbumImage(this.albumTotal ?? 0)
  openAlbum = (item: AlbumListItem) => nav.openRoute('/album-detail', item)
  openAllAlbums = () => void nav.openRoute('/album-list')
  removeForbidden = ({ album }: AlbumListItem) =>
    guardForbiddenContent(album, async () => {
      if (await removeAlbums([album])) await this.loadAlbums()
    })
}
