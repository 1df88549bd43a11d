import { sessionService } from '../../app/SessionService'
import { showDreamMenu } from '../../images/dreams/dreamActions'
import { openDreamDetail } from '../../images/openers'
import type { DreamRecord } from '../../records/imageJobs'
import { type Dreamer, DreamListController } from '../grids/DreamListController'
import { ShelfController } from '../grids/ShelfController'

const signedIn: Dreamer = {
  searchType: 'ME',
  get userId() {
    return sessionService.currentUser?.id
  },
  get canLoad() {
    return sessionService.hasUserId
  },
}

/** The signed-in user's dreams, and what the user does with them. */
export class OwnDreamShelf extends ShelfController<DreamListController> {
  override onInit() {
    super.onInit()
    this.onEvent('addDream', this.reload)
  }
  protected override makeLists() {
    return ([undefined, 'YES', 'NO'] as const).map((visible) => new DreamListController(visible, signedIn))
  }

  openDream = (dream: DreamRecord, tag: string) => openDreamDetail({ dream, tag, refreshAction: this.reload })

  showMenu = async (dream: DreamRecord) => {
    const done = await showDreamMenu(dream)
    if (done === 'changed') await this.reload()
    if (done === 'removed') for (const list of this.lists) list.drop(dream)
  }
}
