import { observable, observableRef } from 'mobx'
import { translate } from '../../../i18n/translate'
import { fetchWorldBookDescription } from '../../../images/drawing/api'
import { TextRewriter } from '../../../images/drawing/TextRewriter'
import { fetchPaintStyles } from '../../../images/styles/paintStyles'
import { Controller } from '../../../kit/controller'
import { type ArgumentsOf, nav } from '../../../kit/navigator'
import type { PaintStyle } from '../../../records/imageJobs'
import { WorldBookRecord } from '../../../records/worldBook'
import { showToast } from '../../../ui/feedback/toast'
import type { PageStatus } from '../../../ui/lists/PagedListController'

/** Those in which covers are drawn; asked for once. */
let coverStyles: readonly PaintStyle[] = []

/** What a world's cover is to show, and how. Whoever opened the page has it drawn. */
export class WorldBookImageController extends Controller {
  @observable accessor description = ''
  @observable accessor styleId: string | undefined
  @observableRef accessor styles = coverStyles
  @observable accessor status: PageStatus = 'STATUS_LOADING'
  readonly rewriter = new TextRewriter<'description'>(this)
  private readonly worldBookId?: string
  private readonly opened: string

  constructor({ worldBook, description, paintStyleId }: NonNullable<ArgumentsOf<'/world-book-image-create'>> = {}) {
    super()
    if (worldBook instanceof WorldBookRecord) this.worldBookId = worldBook.id
    if (typeof description === 'string') this.description = description
    if (typeof paintStyleId === 'string') this.styleId = paintStyleId
    this.opened = this.description
  }
  override onInit() {
    void this.loadStyles()
  }
  loadStyles = async () => {
    this.status = 'STATUS_LOADING'
    if (!coverStyles.length) {
      const { error, data } = await fetchPaintStyles({ type: 'WORLD_BOOK' })
      if (error) {
        this.status = 'STATUS_ERROR'
        return showToast(error.message || translate('unknown_error'))
      }
      coverStyles = data
    }
    this.styles = coverStyles
    this.status = coverStyles.length ? 'STATUS_CONTENT' : 'STATUS_EMPTY'
  }

  get hasChanges() {
    return this.description !== this.opened
  }
  get selected() {
    return this.styles.find(({ id }) => id !== undefined && id === this.styleId)
  }
  get canConfirm() {
    return this.description !== '' && !!this.selected
  }
  describe = async () => {
    const { worldBookId } = this
    if (worldBookId) await this.rewriter.replace('description', () => fetchWorldBookDescription(worldBookId))
  }
  confirm = () => nav.closeRoute({ description: this.description.trim(), paintStyleId: this.selected?.id })
}
