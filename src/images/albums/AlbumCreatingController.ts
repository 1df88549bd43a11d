import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import type { JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { refusals } from '../../service/api/refusals'
import type { JobWait } from '../../ui/feedback/jobWait'
import { showToast } from '../../ui/feedback/toast'
import { ImageJobController } from '../jobs/ImageJobController'
import { jobRefusals, tellJobError } from '../jobs/ImageJobManager'

/** Has one picture drawn for the album. */
export class AlbumCreatingController extends Controller {
  /** Also shown while the page closes. */
  wait: JobWait | undefined
  private readonly job = new ImageJobController(this, {
    event: 'album_make',
    limitsAcceptance: true,
    limitsDrawing: false,
    savesToAlbum: true,
    onResult: () => this.leave(),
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
    // Nothing is drawn, so the page closes again. It must have opened first.
    if (!this.job.request(this.request)) this.after(0, () => this.leave(true))
    this.wait = this.job.wait
  }
  private leave(isRefused = false) {
    nav.closePageOf(this, isRefused)
  }
}
