import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import type { JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import type { DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import { forgetEntered } from '../../session/FormChanges'
import type { JobWait } from '../../ui/feedback/jobWait'
import { showToast } from '../../ui/feedback/toast'
import { albumPicture } from '../drawing/drawingRequest'
import { ImageJobController, tellJobError } from '../jobs/ImageJobController'
import { jobRefusals } from '../jobs/ImageJobManager'
import { saveJobResultToAlbum } from './saveToAlbum'

/** Has one picture drawn for the album. */
export class AlbumCreatingController extends Controller {
  /** Also shown while the finished picture is saved. */
  wait: JobWait | undefined
  private readonly job = new ImageJobController(this, {
    event: 'album_make',
    acceptWithin: 30_000,
    limitsDrawing: false,
    onAccepted: () => forgetEntered(albumPicture),
    onResult: (result) => void this.save(result),
    onError: (error) => {
      if (error.code === jobRefusals.drawingFailed) showToast(translate('album_generating_error'))
      else tellJobError(error)
      this.leave(error.code !== refusals.full)
    },
    onTimeout: () => {
      showToast(translate('unknown_error'))
      this.leave(true)
    },
  })

  constructor(private readonly request: JsonMap) {
    super()
  }
  override onInit() {
    // There is no connection, so the page closes again. It must have opened first.
    if (!this.job.request(this.request)) this.after(0, () => this.leave(true))
    this.wait = this.job.wait
  }
  private leave(isRefused = false) {
    nav.closePageOf(this, isRefused)
  }
  private async save(result: DreamJobResult) {
    const { error } = await saveJobResultToAlbum(result)
    // The user has already been told that the album is full.
    if (error && error.code !== refusals.full) showToast(error.message)
    this.leave()
  }
}
