import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { worldBookChatRoute } from '../../play/openers'
import type { PlayerCard } from '../../records/playerCard'
import type { WorldBookRecord } from '../../records/worldBook'
import { mapData } from '../../service/api/result'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { PagedListController } from '../../ui/lists/PagedListController'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { fetchSystemPlayerCards } from '../api'
import { openCocPlayerCardCreation } from '../investigator/openCreation'
import { sendNewCard } from '../sendNewCard'

async function confirmEnterWithIdentity() {
  const answer = await showConfirmDialog({
    title: translate('enter_world_with_identity_dialog_title'),
    content: translate('enter_world_with_identity_dialog_content'),
    cancelLabel: translate('enter_world_with_identity_dialog_cancel'),
    confirmLabel: translate('enter_world_with_identity_dialog_continue'),
  })
  return answer === 'confirm'
}

/** A new user chooses a character for the first story: one of the ready-made investigators, or one of their own. */
export class PlayerCardSelectionController extends PagedListController<PlayerCard> {
  @observable private accessor selectedId: string | undefined
  private isEntering = false

  constructor(private readonly worldBook: WorldBookRecord) {
    super()
  }
  override onInit() {
    void this.loadOnce()
  }
  protected fetchPage() {
    return mapData(fetchSystemPlayerCards(), (list) => ({ list }))
  }

  /** Found by its id, because the cards are loaded again when the language changes. */
  get selectedCard() {
    return this.items.find(({ id }) => id !== undefined && id === this.selectedId)
  }
  selectPlayerCard = ({ id }: PlayerCard) => {
    this.selectedId = id
  }

  confirmEnter = async () => {
    const answer = await showConfirmDialog({
      title: translate('choose_world_to_begin_title'),
      content: translate('choose_world_to_begin_content'),
      cancelLabel: translate('choose_world_to_begin_cancel'),
      confirmLabel: translate('choose_world_to_begin_continue'),
    })
    if (answer === 'confirm') await this.enterWithSelectedCard()
  }
  enterWithSelectedCard = async () => {
    const card = this.selectedCard
    if (!card || this.isEntering) return
    this.isEntering = true
    // A copy, whose id tells the back end who the player is.
    const { error, data: own } = await whileLoading(sendNewCard(card))
    this.isEntering = false
    if (error) showToast(error.message)
    else this.startPlay(own)
  }
  createIdentity = async () => {
    const isMade = await openCocPlayerCardCreation({ offerDraftOnExit: false, confirmBeforeSubmit: confirmEnterWithIdentity })
    if (isMade) this.startPlay()
  }
  /** The end of the first steps. The user cannot go back to them. */
  private startPlay(playerCard?: PlayerCard) {
    const { worldBook, closed } = this
    if (closed) return
    void nav.replaceAllRoutes(worldBookChatRoute(worldBook), { worldBook, isForNewbieGuide: true, playerCard })
  }
}
