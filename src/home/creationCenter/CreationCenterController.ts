import { observable } from 'mobx'
import { Controller } from '../../kit/controller'
import { findOpen } from '../../kit/registry'
import { readPlayerCardFeatureShownVersion, savePlayerCardFeatureShownVersion } from '../../service/storedValues'
import { appVersionName } from '../../support/update/versions'
import { TabController } from '../../ui/panels/TabController'
import { MainShellController } from '../main/MainShellController'

const playerCardTab = 1

/** The creation center with its tabs: new creations, and the cards that the user plays with. */
export class CreationCenterController extends Controller {
  /** The player cards were never opened. */
  @observable accessor newPlayerCardMark = !readPlayerCardFeatureShownVersion()
  readonly tabs = new TabController(2, (_, index) => {
    if (index === playerCardTab) this.acknowledgePlayerCards()
  })

  override onInit() {
    findOpen(MainShellController)?.dropNewFeatureMark()
  }
  private acknowledgePlayerCards() {
    if (!this.newPlayerCardMark) return
    this.newPlayerCardMark = false
    appVersionName().then(savePlayerCardFeatureShownVersion, () => {})
  }
}
