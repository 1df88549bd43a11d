import { observable } from 'mobx'
import { readPlayerCardFeatureShownVersion, savePlayerCardFeatureShownVersion } from '../../app/storedValues'
import { appVersionName } from '../../app/update/versions'
import { Controller } from '../../kit/controller'
import { TabController } from '../../ui/panels/TabController'

const playerCardTab = 1

/** The creation center with its tabs: new creations, and the cards that the user plays with. */
export class CreationCenterController extends Controller {
  /** The player cards were never opened. */
  @observable accessor newPlayerCardMark = !readPlayerCardFeatureShownVersion()
  readonly tabs = new TabController(2, (_, index) => {
    if (index === playerCardTab) this.acknowledgePlayerCards()
  })

  private acknowledgePlayerCards() {
    if (!this.newPlayerCardMark) return
    this.newPlayerCardMark = false
    appVersionName().then(savePlayerCardFeatureShownVersion, () => {})
  }
}
