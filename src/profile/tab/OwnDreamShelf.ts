import { showDreamMenu } from '../../images/dreams/dreamActions'
import { openDreamDetail } from '../../images/openers'
import type { DreamRecord } from '../../records/imageJobs'
import { sessionService } from '../../session/SessionService'
import { type Dreamer, DreamListController } from '../grids/DreamListController'
import { ShelfController } from '../grids/ShelfController'

const signedIn: Dreamer = {
  searchType: 'ME',
  get userId() {
    return sessionService.currentUser?.id
  },
  get canLoad() {
    return sessionService.isSignedIn
  },
}

/** The signed-in user's dreams, and what the user does with them. */
export class OwnDreamShelf extends ShelfController<DreamListController> {
  protected override makeLists() {
    return ([undefined, 'PUBLIC', 'PRIVATE'] as const).map((visible) => new DreamListController(visible, signedIn))
  }

  openDream = (dream: DreamRecord, tag: string) => openDreamDetail({ dream, tag })
  showMenu = showDreamMenu
}
