import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import type { RulesetMode } from '../../records/enums'
import { holdRecords } from '../../service/heldRecords'
import { showToast } from '../../ui/feedback/toast'
import type { PageStatus } from '../../ui/lists/PagedListController'
import { fetchPlayerCardPage } from '../api'
import { openCocPlayerCardCreation } from '../investigator/openCreation'
import { fetchUserCharacterCard, saveCharacterCard } from '../playerCards'
import type { UserCharacterCardDraft } from './cardDraft'
import { showEditSheet } from './EditSaveSheet'

/** Which of the two kinds of player card the user has made already. */
export class CreationCenterPlayerCardController extends Controller {
  @observable accessor status: PageStatus = 'STATUS_LOADING'
  @observable accessor created: Readonly<Record<RulesetMode, boolean>> = { COC: false, DND: false }

  override onInit() {
    holdRecords(this, { reread: this.refreshPlayerCardModes })
  }
  refreshPlayerCardModes = async () => {
    const turn = this.latest('created')
    const [investigators, adventurer] = await Promise.all([fetchPlayerCardPage(1, 1), fetchUserCharacterCard()])
    if (!turn.current) return
    const error = investigators.error ?? adventurer.error
    if (error) {
      showToast(error.message)
      if (this.status === 'STATUS_LOADING') this.status = 'STATUS_ERROR'
      return
    }
    this.created = { COC: !!investigators.data?.list.length, DND: !!adventurer.data?.id }
    this.status = 'STATUS_CONTENT'
  }

  onModeCardTap = async (mode: RulesetMode) => {
    if (mode === 'DND') return showEditSheet(this.saveAdventurer, { saveLabel: translate('user_character_card_save') })
    if (await openCocPlayerCardCreation()) this.created = { ...this.created, COC: true }
  }
  private saveAdventurer = async (draft: UserCharacterCardDraft) => {
    const refresh = () => void this.refreshPlayerCardModes()
    const { error } = await saveCharacterCard(undefined, draft, refresh)
    if (!error) this.created = { ...this.created, DND: true }
    return !error
  }
}
