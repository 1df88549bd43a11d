import { sessionService } from '../../app/SessionService'
import { askVisibility } from '../../discovery/reports/ownCreations'
import { translate } from '../../i18n/translate'
import { deleteDream, updateDreamVisibility } from '../../images/dreams/api'
import { openDreamDetail } from '../../images/openers'
import type { DreamRecord } from '../../records/imageJobs'
import { profileCellActionLabel } from '../../records/labels'
import { reportedChange } from '../../ui/feedback/reportedChange'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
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
    const action = await showOptionSheet(['PERMISSION_SETTING', 'DELETE'] as const, profileCellActionLabel)
    if (action === 'PERMISSION_SETTING') await this.changeVisibility(dream)
    if (action === 'DELETE') await this.confirmRemoval(dream)
  }
  private async changeVisibility(dream: DreamRecord) {
    const level = await askVisibility(dream)
    if (level && (await reportedChange(updateDreamVisibility(dream.id, level === 'PRIVATE' ? 'NO' : 'YES')))) await this.reload()
  }
  private async confirmRemoval(dream: DreamRecord) {
    const answer = await showConfirmDialog({
      title: translate('profile_dream_delete_title'),
      content: translate('profile_dream_delete_content'),
      confirmLabel: translate('profile_confirm_delete'),
    })
    if (answer === 'confirm' && (await reportedChange(deleteDream(dream.id)))) for (const list of this.lists) list.drop(dream)
  }
}
