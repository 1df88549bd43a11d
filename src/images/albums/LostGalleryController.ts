import { translate } from '../../i18n/translate'
import type { DreamImage } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import { postAppEvent } from '../../service/events'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { PagedListController } from '../../ui/lists/PagedListController'
import { imageJobs } from '../jobs/ImageJobManager'
import { fetchTempAlbumPage, saveAlbum } from './api'
import { showAlbumFullNotice } from './saveToAlbum'

/** Pictures that were drawn and never saved. */
export class LostGalleryController extends PagedListController<DreamImage> {
  override onReady() {
    void this.loadOnce()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchTempAlbumPage(pageNumber)
  }
  save = async (image: DreamImage) => {
    const { error } = await whileLoading(saveAlbum(image, image.roleId))
    if (error?.code === refusals.full) return showAlbumFullNotice()
    if (error) return showToast(error.message)
    showToast(translate('album_temp_place_saved'))
    this.removeItem(image)
    imageJobs.syncAlbumJobs([image])
    postAppEvent('refreshAlbumList')
  }
}
